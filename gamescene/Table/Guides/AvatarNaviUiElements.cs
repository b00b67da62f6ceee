/*
 * Fills a balloon with a text and, when it is about a player, with that player's icon and
 * indicator. SetText switches the parts on or off, passes the text on to SetRawText, and then puts
 * it in its place. SetRawText alone neither activates the balloon nor touches the picture, so it
 * suits a balloon that SetText has already set up.
 */
using System.Numerics;

namespace GameScene;

/// <summary>A balloon with the picture of the player it is about.</summary>
public sealed class AvatarNaviUiElements : BalloonElementSet
{
    private readonly VelkText textObject;
    private readonly UserIconUiElements icon;
    private readonly IndicatorUiElements indicator;
    private readonly float defaultTextX;

    public AvatarNaviUiElements(UiMapper mapper)
        : base(mapper)
    {
        textObject = Centered(mapper.Get<VelkText>("Text"));
        Centered(mapper.Get<VelkImage>("./Base"));
        icon = mapper.Child<UserIconUiElements>("Avatar");
        indicator = mapper.Child<IndicatorUiElements>("Indicator");
        InitLocalPosition = new Vector2(LayoutRect.LocalPosition.X, LayoutRect.LocalPosition.Y);
        // Read before SetText first moves the text, since this is the place to return to after a
        // text about nobody.
        defaultTextX = textObject.Transform.LocalPosition.X;
    }

    public Vector2 InitLocalPosition { get; }

    /// <param name="player">None when it is about nobody.</param>
    public void SetText<T>(IPlayer? player, ICategoryTranslator<T> translator, T text, params object?[] args)
    {
        (Root.Active, icon.Root.Active, indicator.Root.Active) = (true, player != null, player != null);
        if (player != null)
        {
            icon.Icon = UserIcon.Get(player.Icon, player.Color);
            indicator.Set(player);
        }
        SetRawText(translator, text, args);
        // Beside the picture the text has its built place; without one it moves to the middle, x =
        // 0.
        textObject.Transform.LocalPosition = new Vector3(player != null ? defaultTextX : 0, 0, 0);
    }

    /// <summary>Leaves the picture and the place of the text.</summary>
    public void SetRawText<T>(ICategoryTranslator<T> translator, T text, params object?[] args) =>
        Write(textObject, translator.Get(text, args));
}
