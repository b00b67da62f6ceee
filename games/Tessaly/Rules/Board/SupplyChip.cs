namespace Game.Tessaly;

/// <summary>A supply, on the track or in somebody's container.</summary>
public sealed class SupplyChip(Constant.SupplyChip look)
{
    public SupplyChipId Id => look.Id;

    /// <inheritdoc cref="Constant.SupplyChip.Area"/>
    public int Area => look.Area;

    /// <inheritdoc cref="Constant.SupplyChip.Undamaged"/>
    public bool Undamaged => look.Undamaged;

    /// <summary>Everybody sees whether it is damaged.</summary>
    public bool IsFacedUp { get; internal set; }

    public override string ToString() => IsFacedUp ? $"{Id}!" : $"{Id}";
}
