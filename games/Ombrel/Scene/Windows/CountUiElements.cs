namespace GameScene.Ombrel;

/// <summary>How many stones a player has bid.</summary>
public sealed class CountUiElements : ElementSet
{
    public VelkText Value { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Value = mapper.Get<VelkText>("Text");
    }
}
