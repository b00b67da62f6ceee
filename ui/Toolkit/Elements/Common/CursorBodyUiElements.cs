namespace Ui.UiElements;

/// <summary>Points at what has the focus.</summary>
public sealed class CursorBodyUiElements : ElementSet
{
    public SceneObject Base { get; private set; } = null!;
    public Image Image { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Base = mapper.Get("Base");
        Image = mapper.Get<Image>("Base");
    }
}
