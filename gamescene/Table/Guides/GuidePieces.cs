using System.Numerics;
using Ludaro.Ui.Pieces;

namespace GameScene;

/// <summary>
/// How guides look where a game gives them no look of its own. They begin hidden, and lie in the middle of their places: two that are to be
/// seen at the same time need places that don't meet at their full size.
/// </summary>
public static class GuidePieces
{
    /// <summary>The room that a balloon takes at most, without its tip.</summary>
    public static Vector2 BalloonSize { get; } = new(300, 48);

    /// <summary>The room that a description takes at most.</summary>
    public static Vector2 DescriptionSize { get; } = new(380, 66);

    public static Vector2 PhaseTitleSize { get; } = new(400, 48);

    public static Vector2 ChoiceSize { get; } = new(210, 28);

    private const float Letters = 16;

    /// <summary>For a <see cref="NaviUiElements"/>.</summary>
    /// <param name="at">As for a box: (0.5, 0) the lower edge of the parent, and of the balloon without its tip.</param>
    public static SceneObject GuideBalloon(this SceneObject parent, string name, Vector2 at, Vector2 offset)
    {
        var balloon = parent.Box(name, at, offset, BalloonSize).Centered();
        balloon.AddSpeech(Palette.Paper, Palette.Ink);
        return balloon.Hidden();
    }

    /// <summary>For a <see cref="SelfOtherNaviUiElements"/>: orange to whom it speaks, like all that calls a player.</summary>
    public static SceneObject SelfOtherBalloon(this SceneObject parent, string name, Vector2 at, Vector2 offset)
    {
        var balloon = parent.Box(name, at, offset, BalloonSize).Centered();
        balloon.Cover("Self").AddSpeech(Palette.Orange, Palette.Paper);
        balloon.Cover("Other").AddSpeech(Palette.Paper, Palette.Ink);
        return balloon.Hidden();
    }

    /// <summary>For an <see cref="AvatarNaviUiElements"/>.</summary>
    public static SceneObject AvatarBalloon(this SceneObject parent, string name, Vector2 at, Vector2 offset)
    {
        const float Picture = 42;
        var balloon = parent.Box(name, at, offset, BalloonSize - new Vector2(40, 0)).Centered();
        balloon.AddSpeech(Palette.Paper, Palette.Ink);
        balloon.Avatar("Avatar", new(0, 0.5f), new(3, 0), Picture);
        balloon.Indicator(new(0.5f, 0), new(0, 3));
        var text = balloon.Find("./Text").Rect;
        (text.Size, text.AnchoredPosition) = (text.Size - new Vector2(Picture - 8, 0), new(Picture / 2, 0));
        text.Object.Get<BalancedLines>()!.Widest = text.Size.X;
        return balloon.Hidden();
    }

    /// <summary>For a <see cref="ChoicePatternAlphaUiElements"/>: it comes out of the side that it is placed at.</summary>
    public static SceneObject ChoiceItem(this SceneObject parent, string name, Vector2 at, Vector2 offset)
    {
        var item = parent.AddLabel(name, at, offset, ChoiceSize, 13, Palette.Paper, Palette.Ink, new(26, 8), side: at.X);
        item.Rect.SetPivotWithKeepingPosition(at.X, 0.5f);
        return item;
    }

    /// <summary>Up to three lines, for a <see cref="DescriptionUiElements"/> or a <see cref="PhaseDescUiElements"/>.</summary>
    public static SceneObject Description(this SceneObject parent, string name, Vector2 at, Vector2 offset)
    {
        var label = parent.AddLabel(name, at, offset, DescriptionSize, 14, Palette.Paper, Palette.Ink, new(36, 14));
        label.Find("./Base").Get<Panel>()!.Radius = 18;
        return label;
    }

    /// <summary>For a <see cref="PhaseTitleUiElements"/>.</summary>
    public static SceneObject PhaseTitle(this SceneObject parent, string name, Vector2 at, Vector2 offset) =>
        parent.AddLabel(name, at, offset, PhaseTitleSize, 26, Palette.Title, Palette.Paper, new(52, 12));

    /// <summary>A text in a plate with a tip below it. The element set makes the plate as wide as it takes.</summary>
    private static void AddSpeech(this SceneObject balloon, Shade plate, Color ink)
    {
        var tip = balloon.Box("Tip", new(0.5f, 0), default, new(18)).With(new Image { Sprite = Signs.Tip, Color = plate.Lower });
        tip.Rect.Pivot = new(0.5f, 0.94f);
        balloon.Base("Base", Build.Plate(plate));
        var room = balloon.Rect.Size - new Vector2(40, 12);
        balloon.Text("Text", Letters, ink, Build.Middle, default, room).Balanced();
    }

    /// <param name="side">Where the plate begins when it isn't full: 0 at the left.</param>
    private static SceneObject AddLabel(
        this SceneObject parent, string name, Vector2 at, Vector2 offset, Vector2 size, float letters, Shade plate, Color ink,
        Vector2 margins, float side = 0.5f)
    {
        var label = parent.Box(name, at, offset, size).Centered();
        var ground = label.Box("Base", new(side, 0.5f), default, size).With(Build.Plate(plate));
        label.Text("Text", letters, ink, new(side, 0.5f), new(margins.X * (0.5f - side), 0), size - margins).Balanced();
        ground.Add(new FittedPlate { Margins = margins });
        return label.Hidden();
    }

    private static SceneObject Balanced(this SceneObject text) =>
        text.Wrapped(VerticalAlignment.Middle).With(new BalancedLines { Widest = text.Rect.Size.X });
}
