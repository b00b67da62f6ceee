namespace GameScene;

/// <summary>Says whose turn it is for as long as it lasts.</summary>
public sealed class TurnLineUiElements : ElementSet
{
    public Panel Base { get; private set; } = null!;
    public VelkText Text { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Base = mapper.Get<Panel>("Base");
        Text = mapper.Get<VelkText>("Text");
    }
}
