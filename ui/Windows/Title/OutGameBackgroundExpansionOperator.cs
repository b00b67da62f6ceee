namespace Ui.Window;

/// <summary>Tells the box of Morvane whether the expansion die lies on it.</summary>
public sealed class OutGameBackgroundExpansionOperator
{
    public ReactiveProperty<bool> ShowMorvaneExpansionDie { get; } = new(false);
}
