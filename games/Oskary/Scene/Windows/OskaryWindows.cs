namespace GameScene.Oskary.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class OskaryWindows(
    Match match, ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, DetectiveChip> colors, Pictures pictures)
    : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(model, chatModel, match.Seats, colors, pictures);

    public async Task Open(ITransition transition)
    {
        await Preload(InGameUiElements.Address, RoundResultUiElements.Address, OskaryResultUiElements.Address);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: true, TimeUiElements.CountdownRedNormal);
        InGame.Line.Follow(match).AddTo(this);
    }

    /// <summary>Who took chips in this round.</summary>
    public Task<Window<RoundResultWindow>> OpenRoundResult(Board board, CancellationToken cancellationToken) => Model.OpenWhenPossible(
        new RoundResultWindow(Model, board, match.Seats, colors, pictures), ResultLayer, cancellationToken);

    /// <summary>Done when the result can be read; it stays.</summary>
    public Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken) => ShowResult(
        match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, match.Seats, closing, colors, pictures),
        cancellationToken, skipToken, InGame.Seats);
}
