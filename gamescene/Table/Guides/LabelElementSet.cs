namespace GameScene;

/// <summary>A text that comes and goes as one thing.</summary>
public abstract class LabelElementSet : ElementSet
{
    public RectTransform RectTransform => LayoutRect;

    public VelkText Text { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Text = mapper.Get<VelkText>("Text");
    }
}
