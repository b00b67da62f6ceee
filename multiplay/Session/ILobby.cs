namespace Multiplay;

/// <summary>A way to come to a table: alone on this device, with people nearby, or online.</summary>
public interface ILobby : IAsyncDisposable
{
    /// <summary>Whether rooms can still be opened and joined through it.</summary>
    bool Active { get; }
}
