namespace GameScene.Tessaly.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class TessalyWindows(Match match, ILobbyModel model, IChatModel chatModel, SceneElements scene) : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(model, chatModel, scene, SkipOldQuestions(match));

    /// <summary>Only while roles and the order of play are chosen.</summary>
    public CrewWindow? Crew { get; private set; }

    public async Task Open(ITransition transition)
    {
        await Preload(InGameUiElements.Address, CrewUiElements.Address, TessalyResultUiElements.Address, HelpUiElements.Address);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: false, TimeUiElements.CountdownRedLong);
        InGame.Line.Follow(match).AddTo(this);
    }

    public async Task OpenCrew(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Crew = new CrewWindow(Model, match.Seats, board);
        await Open(Crew, ResultLayer, cancellationToken);
        await Crew.Opening(cancellationToken, skipToken);
    }

    public async Task CloseCrew(CancellationToken cancellationToken, SkipToken skipToken)
    {
        await Crew!.Closing(cancellationToken, skipToken);
        Crew.Close();
        Crew = null;
    }

    /// <summary>Done when the result can be read; it stays. It belongs to those who sat down, whoever has played for them.</summary>
    /// <param name="fanfare">Over when it has been heard.</param>
    public Task ShowResult(ShowGameResult result, Task fanfare, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var seats = SeatOrder.Of(match.Setup);
        return ShowResult(
            match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, seats, closing, fanfare, InGame.PieceColors),
            cancellationToken, skipToken, InGame.Seats);
    }
}
