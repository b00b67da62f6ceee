namespace GameScene;

/// <summary>A running game as its windows, the program and the tools see it, whatever its records are.</summary>
public interface IMatch : IDisposable
{
    /// <summary>The player of each seat, in the order of the lobby.</summary>
    IReadOnlyDictionary<PlayerId, IPlayer> Seats { get; }

    /// <summary>The seats played on this device; none for somebody who watches.</summary>
    IReadOnlyList<PlayerId> MyPlayerIds { get; }

    /// <summary>All seats in the order of play, this device's first seat in front.</summary>
    PlayerId[] OrderedPlayers { get; }

    /// <summary>Whether this member has caught up with the game.</summary>
    bool IsSynced { get; }

    /// <summary>Whose decision the game waits for now.</summary>
    ReadOnlyReactiveProperty<Decision?> Awaited { get; }

    /// <summary>The time of this device's people ran out, and the game decided: for this seat, or for all who had to answer.</summary>
    Observable<PlayerId?> TimeRanOut { get; }

    /// <summary>This device has answered for its people. The token is cancelled when the answer has come back and counts.</summary>
    Observable<CancellationToken> Answered { get; }

    /// <summary>There when the game has been decided. Who only watched gets no record and no achievements.</summary>
    Task<(ICommitCommand<PlayRecordStorage>? Record, GameAchievement[] Achievements)> Outcome { get; }

    /// <summary>All that members must agree on, as text.</summary>
    string State { get; }

    /// <summary>Seats the computer players. The table comes first, so that it hears of everything before them.</summary>
    void SetupNpcs();

    /// <summary>Decides for the people of this device, as anybody could at that moment, until it is disposed. Only tools and tests do so.</summary>
    IDisposable SimulatePeople(VelkCore.Random.IRandom random, float secondsToThink);

    /// <summary>
    /// Lets computer players do what people could, in games that computers don't play. Only tools do so.
    /// </summary>
    void SimulateOthers(VelkCore.Random.IRandom random, float secondsToThink);

    /// <summary>The moves that the rules have taken so far.</summary>
    IReadOnlyList<IInGameEvent> History { get; }

    /// <summary>Lets everybody do what was done in an earlier game with the same setup. Only tools and tests do so.</summary>
    void Repeat(IReadOnlyList<IInGameEvent> history, float secondsToThink);

    /// <summary>Gives this user's answer to what everybody is asked now, if anybody still is.</summary>
    void Answer();

    /// <summary>Writes down what happens.</summary>
    void Tell(TextWriter notes);

    /// <summary>Plays to the closed result.</summary>
    Task Run(Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken);
}
