namespace GameScene;

/// <summary>The way into a game: the program sets it up, runs it to its end, and disposes it with its table.</summary>
public interface IMainFlow : IDisposable
{
    /// <summary>Done when the table stands and the computer players sit at it.</summary>
    Task Setup(ILobbyModel model, IChatModel chatModel, IInGameConnectionFactory inGameConnectionFactory);

    /// <summary>Gives what is to be saved of the game, nothing for those who watched, and what was achieved.</summary>
    Task<(ICommitCommand<PlayRecordStorage>? PlayRecord, GameAchievement[] Achievements)> Run(
        Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken);
}
