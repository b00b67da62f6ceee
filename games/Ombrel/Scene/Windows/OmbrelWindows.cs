namespace GameScene.Ombrel.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class OmbrelWindows(
    Match match, ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, Color> colors, Pictures pictures)
    : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(match.Board, match.Seats, match.MyPlayerIds, model, chatModel, pictures);

    public async Task Open(ITransition transition)
    {
        await Preload(InGameUiElements.StaticAddress, OmbrelResultUiElements.StaticAddress);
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
    public async Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var closing = new ResultClosing(
            result.Closed, result.NeedClose, Time.CountdownFinished, () => match.InputEvents.Queue(new InputResultClose(Model.UserId)));
        var window = await Open(new ResultWindow(Model, result.Board, match.Seats, closing, colors, pictures), ResultLayer, cancellationToken);
        await window.Show(cancellationToken, skipToken);
    }
}
