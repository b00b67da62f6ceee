/*
 * Runs a game as a fixed sequence of published events: setup, game start, one pass through
 * FlowRound for as long as the board's phase asks for another round, then the records and the
 * result. Each round gets a fresh clock from the match, waits for the devices, and then collects
 * one finish per player. Take writes a finish to the board, and Show reads the outcome back from
 * there, so Take has to come first.
 */
using R3;

namespace GameScene.Ferrow;

/// <summary>One game from the first round to the closed result. Within a round all play at once, each against the same clock.</summary>
public sealed class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;

    /// <summary>Mostly the right tiles, sometimes with one turned over.</summary>
    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat)
    {
        var right = new TileSet(board.CurrentTheme.SyncData);
        var wrong = right.Copy();
        wrong.Flip(new TileId(0));
        // Picked evenly, three of the four entries are right. The comparison is by reference,
        // since TileSet defines no equality of its own.
        return new[] { right, right, right, wrong }.Select(
            tiles => new InputFinish(seat, match.Time, tiles.GetSyncData(), tiles == right ? FinishType.Correct : FinishType.Wrong));
    }

    protected override Task Begin() => Publish(new Setup(board));

    protected override async Task Play()
    {
        await Publish(new GameStart(board));
        while (board.Phase == Phase.SetUpRound)
            await FlowRound();
        // Taken once, so that a saved high score and the shown result carry the same date.
        var playDate = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        if (match.IsTimeAttack)
            await match.SaveHighScore(playDate);
        match.Decide<FerrowPlayRecord5>(
            (record, _) => record.In(match.Model.PlayMode).Count(match.Seats.Count), board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new GameResult(board, closed, needClose, playDate)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    protected override bool Fits(IGameViewEvent passing) => passing is not SyncTileState state || match.Fits(state);

    private async Task FlowRound()
    {
        board.SetUpRound();
        // The clock is disposed when this block is left, also by an exception, and so before the
        // result is worked out.
        using (match.BeginRound())
        {
            await Publish(new RoundStart(board));
            await WaitUntilReady();
            await Publish(new ReadyGo(board, match.Clock));
            match.StartRound();
            await WaitForAll<InputFinish>([.. board.Players.Keys], Take, Show);
        }
        board.RoundResult();
        await Publish(new RoundResult(board));
    }

    /// <summary>Nobody begins before all devices are ready; each says so by itself.</summary>
    private async Task WaitUntilReady()
    {
        using var telling = new SerialDisposable();
        await CloseByEveryone(
            (_, isAsked) =>
            {
                // A new call replaces the former subscription, so at most one waits for the match
                // to be synced, and it answers once.
                telling.Disposable = match.Synced.Where(isSynced => isSynced && isAsked).Take(1)
                    .Subscribe(_ => match.InputEvents.Queue(new InputRoundStartSync(match.Model.UserId)));
                return Task.CompletedTask;
            },
            user => new InputRoundStartSync(user), users => new InputRoundStartSyncAll(users));
    }

    private void Take(InputFinish finish)
    {
        Require(finish.Time is >= 0 and <= Board.LongestTime);
        // A square that fails its check throws here, before the board marks the player as done.
        // The calls below get only player and time, so the tiles must already lie.
        board.Players[finish.Player].TileSet.SyncFromData(finish.TileSet);
        if (finish.Type == FinishType.TimeUp)
            board.TimeUp(finish.Player, finish.Time);
        else
            board.Finish(finish.Player, finish.Time);
    }

    private Task Show(InputFinish finish)
    {
        // Goes by the board's verdict and not by the type that was sent.
        var type = board.Players[finish.Player].State switch
        {
            PlayerState.FinishCorrect => FinishType.Correct,
            PlayerState.FinishWrong => FinishType.Wrong,
            _ => FinishType.TimeUp,
        };
        // A correct finish can only bring the end nearer. With 10000 ms of additional time, one at
        // 42000 ms sets the limit to 52 s; a later one at 45000 ms would give 55 s and changes
        // nothing.
        if (type == FinishType.Correct)
            match.Clock.Limit = Math.Min(match.Clock.Limit, (finish.Time + board.AdditionalTime) / 1000.0);
        return Publish(new Finish(board, board.Rounds, finish.Player, finish.Time, type));
    }
}
