namespace GameScene.Pindle;

/// <summary>What a face was to show, and who made it.</summary>
public sealed class GalleryCardUiElements : ElementSet
{
    public VelkText Text { get; private set; } = null!;
    public UserIconUiElements Maker { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Text, Maker) = (mapper.Get<VelkText>("Text"), mapper.Child<UserIconUiElements>("Avatar"));
    }
}
