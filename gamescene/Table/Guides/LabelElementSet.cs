namespace GameScene;

/// <summary>A text that comes and goes as one thing.</summary>
public abstract class LabelElementSet(UiMapper mapper) : ElementSet(mapper)
{
    public RectTransform RectTransform => LayoutRect;

    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}
