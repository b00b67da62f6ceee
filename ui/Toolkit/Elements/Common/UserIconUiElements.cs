namespace Ui.UiElements;

public enum UserState
{
    Online,
    Offline,
}

/// <summary>A player's picture on a disc in the player's colour.</summary>
public sealed class UserIconUiElements : ElementSet
{
    private (Sprite? Picture, Color32 Color) icon;

    public UserIconUiElements(UiMapper mapper)
        : base(mapper)
    {
        Base = mapper.Get<VelkImage>("./Base");
        Image = mapper.Get<VelkImage>("./Masked Image/Image");
        Image.Color = Color.White;

        // The whole picture is seen: ears may stand out over the disc.
        var frame = mapper.Get("Masked Image");
        frame.Get<Mask>()?.Enabled = false;
        frame.Get<Image>()?.Enabled = false;
    }

    public VelkImage Base { get; }
    public VelkImage Image { get; }

    public (Sprite? Picture, Color32 Color) Icon
    {
        get => icon;
        set
        {
            icon = value;
            Image.Picture = value.Picture;
            Base.Color = value.Color;
        }
    }

    /// <summary>The picture of somebody who isn't there is faded.</summary>
    public void SetState(UserState state) => Image.Color = Color.White.WithAlpha(state == UserState.Offline ? 0.3f : 1);
}
