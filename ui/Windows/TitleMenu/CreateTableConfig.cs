namespace Ui.Window.TitleMenu;

/// <summary>What the players chose for their last table, until the program ends.</summary>
public sealed class CreateTableConfig : IStorable<CreateTableConfig, VolatileStorage>
{
    public ReactiveProperty<bool> EnableTextChat { get; } = new(true);
}
