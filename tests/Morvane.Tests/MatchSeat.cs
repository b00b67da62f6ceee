/*
 * Takes one member through a match with no view. Play builds the match on the member's room model,
 * subscribes to its view events and starts it. Each InputWaiting event is answered by queueing an
 * input, and the chips are counted after turns and scorings. The owner steps the program until
 * IsOver and only then reads Result.
 */
using Game.Morvane;
using GameScene;
using GameScene.Morvane;
using Multiplay;
using R3;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Morvane.Tests;

/// <summary>A member whose player always takes the quickest move, and counts the chips after every turn.</summary>
public sealed class MatchSeat(Connection connection)
{
    private Task? game;

    public Connection Connection => connection;

    public RoomModel Model { get; } = new(connection);

    public Match Match { get; private set; } = null!;

    /// <summary>
    /// False before Play, and true as well for a run that failed.
    /// </summary>
    public bool IsOver => game is { IsCompleted: true };

    /// <summary>
    /// Blocks until the outcome is there, so it should be read after the end.
    /// </summary>
    public (ICommitCommand<PlayRecordStorage>? Record, GameAchievement[] Achievements) Result => Match.Outcome.GetAwaiter().GetResult();

    public void Play(GameSetupParams setup)
    {
        Match = new Match(setup, Model, Model);
        // The subscriptions come before Run, so that no event is missed.
        Match.ViewEvents.Subscribe<InputWaiting>((waiting, _) => Answer(waiting));
        Match.ViewEvents.Subscribe<TurnFinish>((_, _) => CountChips());
        Match.ViewEvents.Subscribe<PointCalculation>((_, _) => CountChips());
        Match.ViewEvents.Subscribe<ShowGameResult>((result, _) =>
        {
            if (result.NeedClose)
                Match.InputEvents.Queue(new InputResultClose(Model.UserId));
            return Task.CompletedTask;
        });
        Match.SetupNpcs();
        game = Match.Run(new Subject<InGameFlowEvent>().AsObserver(), CancellationToken.None);
    }

    private Task Answer(InputWaiting waiting)
    {
        // Every member places its own diver, whoever's turn it is. Later phases are answered only
        // for seats played here.
        if (waiting.Phase == InGameFlowPhase.PutMyExplorer)
            Match.InputEvents.Queue(new InputPutMyExplorer(Model.UserId));
        else if (Match.MyPlayerIds.Contains(waiting.Board.TurnPlayer))
            Match.InputEvents.Queue(QuickActionNpc.Action(waiting.Board.TurnPlayer, waiting.Board));
        return Task.CompletedTask;
    }

    private Task CountChips()
    {
        var board = Match.Board;
        var players = board.Players.Values;
        // A chip is on the track, carried or scored. Together these must give each chip exactly
        // once.
        Assert.Equal(Constant.Chips, board.BoardChips.Concat(players.SelectMany(player => player.TakenChips)).SelectMany(stack => stack)
            .Concat(players.SelectMany(player => player.PointChips)).OrderBy(chip => chip.Id));
        return Task.CompletedTask;
    }
}
