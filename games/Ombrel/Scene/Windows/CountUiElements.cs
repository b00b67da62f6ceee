namespace GameScene.Ombrel;

/// <summary>How many stones a player has bid.</summary>
public sealed class CountUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Value { get; } = mapper.Get<VelkText>("Text");
}
