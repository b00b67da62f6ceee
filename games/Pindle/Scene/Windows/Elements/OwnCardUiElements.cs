namespace GameScene.Pindle;

/// <summary>The card that the face is to show, over everything else.</summary>
public sealed class OwnCardUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject Warning { get; } = mapper.Get("Warning");
    public SceneObject Card { get; } = mapper.Get("Card");
    public VelkText Phrase { get; } = mapper.Get<VelkText>("Card/Text");

    public void Fill(string warning, string marker) =>
        (Warning.Get<VelkText>()!.Text, Mapper.Get<VelkText>("Card/Marker/Text").Text) = (warning, marker);
}
