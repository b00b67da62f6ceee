namespace GameScene.Halvex.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class HalvexWindows(Match match, ILobbyModel model, IChatModel chatModel) : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(
        model, chatModel, match.Seats, match.OrderedPlayers, match.Setup.Rule.ThemeHalvex, SkipOldQuestions(match));

    public async Task Open(ITransition transition)
    {
        await Preload(
            InGameUiElements.Address, HalvexRoundResultUiElements.Address, HalvexResultUiElements.Address, HelpUiElements.Address);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: true, TimeUiElements.CountdownRedNormal);

        // All decide at once how to hold their cards, and whoever starts matters for that.
        InGame.Line.Follow(match, () => match.Board.Phase == Phase.Play
            ? null
            : InGame.Text.Get(HalvexText.NaviStartPlayer, InGame.NameOf(match.Board.StartPlayer.Id))).AddTo(this);
    }

    /// <summary>Ends when it has been seen. The music goes on until the next round.</summary>
    public Task ShowRoundResult(Board board, CancellationToken cancellationToken, SkipToken skipToken) => ShowRoundResult(
        new RoundResultWindow(Model, board, match.Seats), () => InGame.ShowTotals(board, cancellationToken, skipToken), cancellationToken,
        skipToken);

    /// <summary>Done when the result can be read; it stays.</summary>
    public Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken) => ShowResult(
        match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, match.Seats, closing), cancellationToken,
        skipToken, InGame.Seats);
}
