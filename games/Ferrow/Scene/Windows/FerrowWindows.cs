namespace GameScene.Ferrow.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class FerrowWindows(Match match, ILobbyModel model, IChatModel chatModel, ComponentAsset component, bool isOnline)
    : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(match, model, chatModel, component, isOnline);

    /// <param name="saveChoices">Called before the game is left, too.</param>
    public async Task Open(ITransition transition, Func<Task> saveChoices)
    {
        await Preload(InGameUiElements.Address, FerrowResultUiElements.Address, TimeAttackResultUiElements.Address);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: false, TimeUiElements.CountdownRedNormal, saveChoices);
        if (match.MyPlayerIds.Count > 1)
            Common.TellBelow();
    }

    /// <summary>Done when the result can be read; it stays.</summary>
    public async Task ShowResult(GameResult result, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var closing = new ResultClosing(
            result.Closed, result.NeedClose, Time.CountdownFinished, () => match.InputEvents.Queue(new InputResultClose(Model.UserId)));
        if (match.IsTimeAttack)
        {
            var record = Static.Repository.LoadOrDefault(Tag<FerrowPlayRecord5>.Type, () => FerrowPlayRecord5.Default);
            var best = FerrowPlayRecordHighScore.Sort(record.HighScore?.GetValueOrDefault(match.Board.WinPoints) ?? []);
            var list = TimeAttackResultWindow.Create(Model, match, best, result.PlayDate, closing);
            await (await Open(list, ResultLayer, cancellationToken)).Show(cancellationToken, skipToken);
            return;
        }
        var window = await Open(new ResultWindow(Model, result.Board, match.Seats, closing), ResultLayer, cancellationToken);
        await window.Show(cancellationToken, skipToken);
    }
}
