namespace GameScene;

/// <summary>The way into a game: the program sets it up, runs it to its end, and disposes it with its table.</summary>
public interface IMainFlow : IDisposable
{
    /// <summary>There once it is set up.</summary>
    IMatch Match { get; }

    /// <summary>Done when the table stands and the computer players sit at it.</summary>
    Task Setup(ILobbyModel model, IChatModel chatModel, IInGameConnectionFactory inGameConnectionFactory);

    /// <summary>
    /// What is to be saved of the game, nothing for those who watched, and what was achieved. It is there as soon as the result is, so
    /// that nobody loses a game by leaving without closing its result.
    /// </summary>
    Task<(ICommitCommand<PlayRecordStorage>? PlayRecord, GameAchievement[] Achievements)> Outcome { get; }

    /// <summary>Until everybody has closed the result.</summary>
    Task Run(Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken);
}
