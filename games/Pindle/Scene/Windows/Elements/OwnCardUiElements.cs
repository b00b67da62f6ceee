namespace GameScene.Pindle;

/// <summary>The card that the face is to show, over everything else.</summary>
public sealed class OwnCardUiElements : ElementSet
{
    public SceneObject Warning { get; private set; } = null!;
    public SceneObject Card { get; private set; } = null!;
    public VelkText Phrase { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Warning, Card, Phrase) = (mapper.Get("Warning"), mapper.Get("Card"), mapper.Get<VelkText>("Card/Text"));
    }

    public void Fill(string warning, string marker) =>
        (Warning.Get<VelkText>()!.Text, Mapper.Get<VelkText>("Card/Marker/Text").Text) = (warning, marker);
}
