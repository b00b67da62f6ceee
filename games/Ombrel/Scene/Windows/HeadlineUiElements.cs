namespace GameScene.Ombrel;

/// <summary>What happens now, above the table.</summary>
public sealed class HeadlineUiElements : ElementSet
{
    public Panel Base { get; private set; } = null!;
    public VelkText Title { get; private set; } = null!;
    public VelkText Detail { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Base, Title, Detail) = (mapper.Get<Panel>("Base"), mapper.Get<VelkText>("Title"), mapper.Get<VelkText>("Detail"));
    }
}
