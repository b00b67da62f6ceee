namespace GameScene.Krandel.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class KrandelWindows(Match match, ILobbyModel model, IChatModel chatModel) : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(model, chatModel, match.Seats, SkipOldQuestions(match));

    public async Task Open(ITransition transition)
    {
        await Preload(InGameUiElements.Address, KrandelResultUiElements.Address);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: true, TimeUiElements.CountdownRedNormal);
        InGame.Line.Follow(match).AddTo(this);

        // Of those who choose whom to back a note says it better than their names.
        match.Awaited.Where(decision => match.Board.Phase == Phase.BetOnPlayer && decision?.Asks(match.MyPlayerIds, Model.UserId) == false)
            .Subscribe(_ => InGame.Line.Hide()).AddTo(this);
    }

    /// <summary>Done when the result can be read; it stays.</summary>
    public Task ShowResult(GameResult result, CancellationToken cancellationToken, SkipToken skipToken) => ShowResult(
        match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, match.Seats, closing), cancellationToken, skipToken,
        InGame.Seats);
}
