using VelkMultiplay;

namespace ZaboCore;

/// <summary>The codes under which messages travel in a room; those from <see cref="Min"/> on are kept for later members.</summary>
public static class EventCode
{
    public static readonly CommandCode Volatile = new(0);

    /// <summary>Stays on the own device.</summary>
    public static readonly CommandCode Local = new(1);

    public static readonly CommandCode Lobby = new(100);
    public static readonly CommandCode InGame = new(101);
    public static readonly CommandCode Min = new(100);
    public static readonly CommandCode Max = new(uint.MaxValue);
}
