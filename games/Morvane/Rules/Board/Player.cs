namespace Game.Morvane;

/// <summary>A diver as everybody but the board sees it.</summary>
public interface IReadOnlyPlayer
{
    PlayerId Id { get; }

    /// <summary>The stacks carried in this round, in the order in which they were picked up.</summary>
    IReadOnlyList<IReadOnlyList<Chip>> TakenChips { get; }

    /// <summary>What was brought home in this game.</summary>
    IReadOnlyList<Chip> PointChips { get; }

    /// <summary>The space of the track; -1 in the submarine.</summary>
    int Position { get; }

    /// <summary>Still on the way down.</summary>
    bool LookForward { get; }

    /// <summary>Turned back and got home.</summary>
    bool Returned { get; }
}

/// <summary>A diver. Only the board changes it.</summary>
public sealed class Player(PlayerId id) : IReadOnlyPlayer
{
    public PlayerId Id { get; } = id;

    public List<IReadOnlyList<Chip>> TakenChips { get; } = [];

    public List<Chip> PointChips { get; } = [];

    public int Position { get; set; } = -1;

    public bool LookForward { get; set; } = true;

    public bool Returned => Position < 0 && !LookForward;

    IReadOnlyList<IReadOnlyList<Chip>> IReadOnlyPlayer.TakenChips => TakenChips;

    IReadOnlyList<Chip> IReadOnlyPlayer.PointChips => PointChips;
}
