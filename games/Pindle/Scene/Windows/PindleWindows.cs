namespace GameScene.Pindle.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class PindleWindows(Match match, ILobbyModel model, IChatModel chatModel, SpotLightAsset spotLight) : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(match, model, chatModel, spotLight);

    public async Task Open(ITransition transition)
    {
        await Preload(InGameUiElements.Address, PindleRoundResultUiElements.Address, PindleResultUiElements.Address);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: true, TimeUiElements.CountdownRedNormal);
    }

    /// <summary>Shows who gained what in this round; ends when it has been seen.</summary>
    public Task ShowRoundResult(Board board, Action stopMusic, CancellationToken cancellationToken, SkipToken skipToken) => ShowRoundResult(
        new RoundResultWindow(Model, board, match.Seats), () => InGame.UpdateScore(board, cancellationToken, skipToken), cancellationToken,
        skipToken, stopMusic);

    /// <summary>Done when the result can be read; it stays.</summary>
    public Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken) => ShowResult(
        match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, match.Seats, closing), cancellationToken, skipToken,
        InGame.Seats);
}
