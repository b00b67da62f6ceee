/*
 * Opens the table of one game and lays its result windows over it. Open preloads both layouts
 * before it opens the table and the common windows. ShowRoundResult keeps its window in
 * roundResult and makes the seats give way; HideRoundResult needs that window, closes it and
 * brings the seats back, so the two are called in turn.
 */
namespace GameScene.Zentro.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class ZentroWindows(Match match, ILobbyModel model, IChatModel chatModel) : GameWindows(model)
{
    private Window<ResultWindow>? roundResult;

    public InGameWindow InGame { get; } = new(model, chatModel, match.Seats);

    public async Task Open(ITransition transition)
    {
        await Preload(InGameUiElements.Address, ZentroResultUiElements.Address);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: true, TimeUiElements.CountdownRedNormal);
    }

    /// <summary>Done when the result can be read; it stays until it is hidden.</summary>
    public async Task ShowRoundResult(ShowRoundResult result, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var closing = new ResultClosing(result.Closed, result.NeedClose, Time.CountdownFinished, match.Answer);
        roundResult = await Model.OpenWhenPossible(
            new ResultWindow(Model, result.Board, match.Seats, closing, isGameOver: false), ResultLayer, cancellationToken);
        // Ties the window to this object, so a round result still open at disposal is closed too.
        Disposable.Create(CloseRoundResult).AddTo(this);
        InGame.Seats.MakeWay(roundResult.View.Balloons);
        await roundResult.View.Show(cancellationToken, skipToken);
    }

    public async Task HideRoundResult(CancellationToken cancellationToken, SkipToken skipToken)
    {
        Time.Hide();
        // The window is hidden first and closed only afterwards, as closing is immediate.
        await roundResult!.View.Hide(cancellationToken, skipToken);
        CloseRoundResult();
        InGame.Seats.ComeBack();
    }

    /// <summary>Done when the result can be read; it stays.</summary>
    public Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken) => ShowResult(
        match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, match.Seats, closing, isGameOver: true),
        cancellationToken, skipToken, InGame.Seats);

    private void CloseRoundResult()
    {
        // Runs after hiding and again at disposal. The field keeps its old window, so the check
        // for a destroyed root is what stops a second close.
        if (roundResult is { Root.IsDestroyed: false })
            roundResult.CloseImmediate();
    }
}
