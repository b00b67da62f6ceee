/*
 * Drives a whole game as one asynchronous sequence that changes the board, publishes view events
 * and waits for the seats' moves. Play sets up the board, has lines drawn, repeats rounds through
 * Spot while the board's phase asks for another, and ends with the result. With
 * ScreenMode.Exclusive everybody draws once before the rounds; with ScreenMode.Share the main
 * player draws inside each round. Moment names the move now awaited and has to be set before the
 * wait, as ChoicesOf reads it.
 */
using VelkCore.Random;

namespace GameScene.Glimmet;

/// <summary>One game, from the hiding of lines to the closed result.</summary>
public sealed partial class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;

    /// <inheritdoc cref="Match.Moment"/>
    public Moment Moment { get; private set; }

    private PlayerId[] Everybody => [.. board.Players.Keys];

    protected override Task Begin() => Publish(new Setup(board));

    protected override async Task Play()
    {
        board.SetUpGame();
        await Publish(new GameStart(board));
        if (match.IsMakeOnly)
            await MakeOnly();
        if (board.ScreenMode == ScreenMode.Exclusive)
            await MakeAtOnce();
        while (board.Phase == Phase.SetUpRound)
        {
            board.SetUpRound();
            // Drawing comes after SetUpRound because it is board.MainPlayer who is asked to draw.
            if (board.ScreenMode == ScreenMode.Share)
                await MakeAtSharedDevice();
            await Spot();
        }
        match.Decide<GlimmetPlayRecord>(match.Count, board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new ShowGameResult(board, closed, needClose)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    /// <summary>Everybody draws at an own device. Where several share one, they draw there one after the other.</summary>
    private async Task MakeAtOnce()
    {
        Moment = Moment.Make;
        await Publish(new StartMakeDifferences(board, Everybody));
        await WaitForAll<InputMakeDifference>(Everybody, Make, made => Publish(new FinishMakeDifferences(board, made.Player)));
        await Publish(new SetupFinishMakeDifferencesAll(board));
        await Publish(new StartFinishMakeDifferencesAll(board));
    }

    /// <summary>One draws, and the others close their eyes.</summary>
    private async Task MakeAtSharedDevice()
    {
        var drawer = board.MainPlayer!.Id;
        await Publish(new SetupMakeDifferences(board, drawer));
        Moment = Moment.StartMaking;
        await Wait<InputOfflineWaitMakeStart>([drawer], move => Require(move.Player == drawer));
        Moment = Moment.Make;
        await Publish(new StartMakeDifferences(board, [drawer]));
        await Wait<InputMakeDifference>([drawer], Make);
        await Publish(new FinishMakeDifferences(board, drawer));
        await Publish(new SetupFinishMakeDifferencesAll(board));
        // MakeOnly waits for this same move itself, after it has published MakeOnlySetup.
        if (!match.IsMakeOnly)
            await FinishMaking(drawer);
        await Publish(new StartFinishMakeDifferencesAll(board));
    }

    private Task FinishMaking(PlayerId drawer)
    {
        Moment = Moment.FinishMaking;
        return Wait<InputOfflineWaitMakeFinish>([drawer], move => Require(move.Player == drawer));
    }

    /// <summary>Somebody alone draws for pleasure, until they leave.</summary>
    private async Task MakeOnly()
    {
        board.SetUpRound();
        await MakeAtSharedDevice();
        await Publish(new MakeOnlySetup(board, board.MainPlayer!));
        await FinishMaking(board.MainPlayer!.Id);
        await Publish(new MakeOnlyStart(board, board.MainPlayer!));
        // The condition never holds, so only Running can end this wait, and Play gets no further
        // than MakeOnly.
        await Frame.Until(() => false, Running);
    }

    /// <summary>In place of lines that nobody could have drawn, all boards take the same ones of the game.</summary>
    private void Make(InputMakeDifference made)
    {
        // Unknown seats are refused here, so player is set below.
        Require(board.Players.TryGetValue(made.Player, out var player));
        // Missing strokes, or a single one that fails IsDrawable, cause the whole drawing and the
        // chosen picture to be replaced. The seed comes from the match and the seat alone: 100 and
        // a seat of value 2 give Random(102) on all devices.
        var (illust, strokes) = made.LineStrokes is { } drawn && drawn.All(StrokeExtensions.IsDrawable)
            ? (made.Illust, drawn!)
            : StandIn.Draw(player.IllustOptions, board.Differences, new SystemRandom(new Random(match.RandomSeed + made.Player.Value)));
        board.MakeDifferences(made.Player, illust, strokes!);
    }
}
