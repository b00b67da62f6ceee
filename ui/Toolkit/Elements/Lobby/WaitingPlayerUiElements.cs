namespace Ui.UiElements;

/// <summary>Tells that players are still awaited.</summary>
public sealed class WaitingPlayerUiElements : ElementSet
{
    public UiGroup AlphaGroup { get; private set; } = null!;
    public VelkText Text { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        AlphaGroup = Root.GetOrAdd<UiGroup>();
        Text = mapper.Get<VelkText>("Text");
    }
}
