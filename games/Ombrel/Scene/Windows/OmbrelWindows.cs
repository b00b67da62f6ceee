namespace GameScene.Ombrel.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class OmbrelWindows(
    Match match, ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, Color> colors, Pictures pictures)
    : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(
        match.Board, match.Seats, match.MyPlayerIds, match.Board.PlayerOrder.FirstOrDefault(player => match.MaySee(player.Id)), model, chatModel,
        pictures);

    public async Task Open(ITransition transition)
    {
        await Preload(InGameUiElements.Address, OmbrelResultUiElements.Address);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: true, TimeUiElements.CountdownRedNormal);

        // Who has bid steps back.
        match.Awaited.Subscribe(decision =>
        {
            if (match.Board.Phase is Phase.BidAtAuction or Phase.AuctionResult)
                InGame.TellBidding([.. decision?.Seats ?? []]);
        }).AddTo(this);
    }

    /// <summary>Done when the result can be read; it stays.</summary>
    public Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken) => ShowResult(
        match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, match.Seats, closing, colors, pictures),
        cancellationToken, skipToken, InGame.Seats);
}
