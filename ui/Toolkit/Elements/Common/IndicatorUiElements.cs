namespace Ui.UiElements;

/// <summary>
/// Four lights beside a player's name. Nothing lights them yet: windows tell here whom they show, and place the name by
/// <see cref="Enabled"/>.
/// </summary>
public sealed class IndicatorUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage[] Lights { get; } = [.. new[] { "A", "B", "C", "D" }.Select(light => mapper.Get<VelkImage>(light).Hidden())];

    public bool Enabled => Lights[0].Object.Active;

    public int IndicatorValue
    {
        set { }
    }

    public void Set(IPlayer player)
    {
        if (player is IUserOrGuestPlayer human)
            SetLocalIndex(human.LocalIndex);
    }

    public void SetLocalIndex(int localIndex)
    {
    }
}
