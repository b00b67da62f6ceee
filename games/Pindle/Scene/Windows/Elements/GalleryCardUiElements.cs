namespace GameScene.Pindle;

/// <summary>What a face was to show, and who made it.</summary>
public sealed class GalleryCardUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public UserIconUiElements Maker { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public SceneObject Crown { get; } = mapper.Get("Crown");
}
