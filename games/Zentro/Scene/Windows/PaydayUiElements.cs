namespace GameScene.Zentro;

/// <summary>The company whose cards are counted, and who pays for it.</summary>
public sealed class PaydayUiElements : ElementSet
{
    public VelkImage Base { get; private set; } = null!;

    public VelkText Company { get; private set; } = null!;

    public VelkText Text { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Base, Company, Text) = (mapper.Get<VelkImage>("Base"), mapper.Get<VelkText>("Company"), mapper.Get<VelkText>("Text"));
    }
}

/// <summary>What has happened last, and before that.</summary>
public sealed class LastMovesUiElements : ElementSet
{
    public VelkText Earlier { get; private set; } = null!;

    public VelkText Latest { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Earlier, Latest) = (mapper.Get<VelkText>("Earlier"), mapper.Get<VelkText>("Latest"));
    }
}
