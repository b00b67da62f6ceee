/*
 * Opens the windows of one game and picks the one for its end. Open preloads all three layouts, so
 * that no result has to be loaded when the game is over, then opens the table and the common parts
 * on it. ShowResult branches on the kind of game: a battle shows the board of its result, a time
 * attack the best times on record.
 */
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
    public Task ShowResult(GameResult result, CancellationToken cancellationToken, SkipToken skipToken)
    {
        if (!match.IsTimeAttack)
        {
            // Reads InGame.Seats, which SetPlayer creates, so the seats must have been given out
            // by now.
            return ShowResult(
                match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, match.Seats, closing),
                cancellationToken, skipToken, InGame.Seats);
        }
        var record = Static.Repository.LoadOrDefault(Tag<FerrowPlayRecord5>.Type, () => FerrowPlayRecord5.Default);
        // High scores are kept by WinPoints; without any for this number, an empty list is sorted.
        var best = FerrowPlayRecordHighScore.Sort(record.HighScore?.GetValueOrDefault(match.Board.WinPoints) ?? []);
        return ShowResult(
            match, result.Closed, result.NeedClose, closing => TimeAttackResultWindow.Create(Model, match, best, result.PlayDate, closing),
            cancellationToken, skipToken);
    }
}
