namespace Game.Morvane;

/// <summary>The steps of a turn; the first is also that between turns and between rounds.</summary>
public enum Phase
{
    ReduceAir,
    ChangeDirection,
    RollDiceAndMove,
    Search,
}

/// <summary>The board as views and players see it. It is the live one: what is read later is the later state.</summary>
public interface IReadOnlyBoard
{
    int Air { get; }

    /// <summary>The spaces from the submarine down, each with its stack; an empty one is blank.</summary>
    IReadOnlyList<IReadOnlyList<Chip>> BoardChips { get; }

    Phase Phase { get; }

    int Round { get; }

    IReadOnlyDictionary<PlayerId, IReadOnlyPlayer> Players { get; }

    PlayerId TurnPlayer { get; }

    PlayerId RoundStartPlayer { get; }

    bool InPlay { get; }

    bool GameFinished { get; }

    /// <summary>Groups of equal players, the best first.</summary>
    IReadOnlyList<IReadOnlyList<IReadOnlyPlayer>> Ranking { get; }

    bool CanChangeDirection(PlayerId id, bool changeDirection);

    bool CanSearch(PlayerId id, SearchOperation? operation);

    /// <summary>Two faces, for the device that rolls.</summary>
    int[] SampleRollDice();

    /// <summary>The same for a computer player, which is a little less lucky with ordinary dice.</summary>
    int[] SampleRollDiceForNpc();
}
