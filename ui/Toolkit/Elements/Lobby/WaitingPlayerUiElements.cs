namespace Ui.UiElements;

/// <summary>Tells that players are still awaited.</summary>
public sealed class WaitingPlayerUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UiGroup AlphaGroup { get; } = mapper.Root.GetOrAdd<UiGroup>();
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}
