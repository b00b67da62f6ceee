using Multiplay;

namespace Ludaro.Testing;

/// <summary>A room in which everybody has a device of their own.</summary>
public interface ITable
{
    /// <summary>The first to sit down opens the room, the others join it.</summary>
    Task<Connection> Sit(string name);

    /// <summary>Breaks a member's line.</summary>
    void CutOff(Connection member);
}
