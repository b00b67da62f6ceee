namespace GameScene.Glimmet.Window;

/// <summary>All windows of one game, as its desk fills them.</summary>
public sealed class GlimmetWindows(Match match, ILobbyModel model, IChatModel chatModel) : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(model, chatModel, match);

    public async Task Open(ITransition transition)
    {
        await Preload(InGameUiElements.Address, GlimmetResultUiElements.Address);
        await Open(InGame);

        // While all draw at once, none has begun.
        var isRound = match.Board.ScreenMode == ScreenMode.Share && !match.IsMakeOnly;
        await OpenCommon(chatModel, transition, isRound, TimeUiElements.CountdownRedNormal);
    }

    /// <summary>Done when the result can be read; it stays.</summary>
    public Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken) => ShowResult(
        match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, match.Seats, closing), cancellationToken, skipToken,
        InGame.Seats);
}
