/*
 * Plays the part of the game towards a ControllerRunner: the tests publish view events through the
 * broker, press the answers that appear at the table and look at what was queued in SentEvents.
 * Nothing sent reaches the board by itself, so a test applies the move to table.Board before it
 * calls Wait for the next step. Sit has to come first, as it makes the table and the runner that
 * the other helpers and Dispose use.
 */
using Game;
using Game.Morvane;
using GameScene.Morvane;
using Ludaro.Stage.Samples.Windows;
using R3;

namespace Ludaro.Menus.Tests.Morvane;

/// <summary>The game asks, the players of this device answer.</summary>
public sealed class ControllerRunnerTests : IDisposable
{
    private readonly SentEvents sent = new();
    private readonly TypedTaskMessageBroker<IGameViewEvent> game = new();
    private readonly ReactiveProperty<bool> timeOver = new(false);
    private MorvaneTable table = null!;
    private ControllerRunner runner = null!;

    public void Dispose()
    {
        // The runner goes first, since it works on the view that the table owns.
        runner.Dispose();
        table.Dispose();
    }

    [Fact]
    public void ATurnIsPlayedWithOneThrow()
    {
        Sit(SampleDive.Until(9, Phase.ChangeDirection));
        // After this event the start of the throw is sent as well, as the first event below shows;
        // the next test leaves it out and gets only the two inputs.
        Tell(new Synced(default, 0));
        Wait(InGameFlowPhase.InGame);
        table.Press("Dive deeper");
        table.Program.Pass(1);
        table.Press("Roll the dice");
        var turn = table.Turn.Id;
        Assert.Equal(new InputChangeDirection(turn, false), Last);
        Assert.IsType<DiceRollStart>(((InputViewTemporaryEvent)sent.Events[0]).Event);

        Tell(new InputWaitFinished());
        table.Board.ChangeDirection(turn, false);
        Wait(InGameFlowPhase.InGame);
        // No button is pressed here: the dice thrown together with the decision to dive are sent
        // as soon as the game asks for them.
        var dice = Assert.IsType<InputRollDiceAndMove>(Last);
        table.Board.RollDiceAndMove(turn, dice.Dice);

        Wait(InGameFlowPhase.InGame);
        table.Press("Leave it");
        Assert.Equal(new InputSearch(turn, new SearchOperation.NoOperation()), Last);
        table.Board.Search(turn, new SearchOperation.NoOperation());

        var count = sent.Events.Count;
        Wait(InGameFlowPhase.InGame);
        // The search has ended the turn, so this device is asked nothing and sends nothing.
        Assert.Empty(table.Answers);
        Assert.Equal(count, sent.Events.Count);
    }

    [Fact]
    public void WhoTurnsBackThrowsTheDiceAfterwards()
    {
        Sit(SampleDive.Until(9, Phase.ChangeDirection));
        Wait(InGameFlowPhase.InGame);
        table.Press("Turn back");
        var turn = table.Turn.Id;
        Assert.Equal([new InputChangeDirection(turn, true)], sent.Events);
        table.Board.ChangeDirection(turn, true);
        Wait(InGameFlowPhase.InGame);
        Assert.Equal(["Roll the dice"], table.Answers);
        table.Press("Roll the dice");
        Assert.IsType<InputRollDiceAndMove>(Last);

        // Before a device has caught up, nobody hears of its dice.
        Assert.Equal(2, sent.Events.Count);
    }

    [Fact]
    public void OneRecordPlacesAllExplorersOfAUser()
    {
        Sit(SampleDive.Until(0, Phase.ReduceAir), seats: 2);
        Wait(InGameFlowPhase.PutMyExplorer);
        table.Press("Place your diver");
        // With two seats the first press sends nothing; the one event for the user follows the
        // second.
        Assert.Empty(sent.Events);
        table.Press("Place your diver");
        Assert.Equal([new InputPutMyExplorer(table.Room.UserId)], sent.Events);
    }

    [Fact]
    public void TheGameGoesOnWithoutThoseWhoseTimeIsOver()
    {
        Sit(SampleDive.Until(9, Phase.ChangeDirection));
        Wait(InGameFlowPhase.InGame);
        table.Program.Do(() => timeOver.Value = true);
        table.Program.Frames(2);
        // When time runs out, the runner itself answers to dive on, without any press.
        Assert.Equal([new InputChangeDirection(table.Turn.Id, false)], sent.Events);
        Tell(new InputWaitFinished());
        Assert.Empty(table.Answers);
        Wait(InGameFlowPhase.PutMyExplorer);
        // The time is still over, so the next question is answered at once too.
        Assert.Equal(new InputPutMyExplorer(table.Room.UserId), Last);
    }

    /// <summary>
    /// Throws if nothing has been sent yet.
    /// </summary>
    private IGameInputEvent Last => sent.Events[^1];

    private void Sit(Board board, int seats = 1)
    {
        table = new MorvaneTable(board);
        // The player whose turn it is comes first, so the device is asked. Seats wrap at six: turn
        // player 5 with two seats gives 5 and 0.
        PlayerId[] own = [.. Enumerable.Range(0, seats).Select(seat => new PlayerId((board.TurnPlayer.Value + seat) % 6))];
        runner = table.Program.Do(() => new ControllerRunner(table.Room.UserId, own, game, sent, table.View, timeOver));
    }

    private void Wait(InGameFlowPhase phase) => Tell(new InputWaiting(phase, table.Board));

    private void Tell<T>(T viewEvent)
        where T : IGameViewEvent
    {
        table.Program.Await(() => game.PublishAsync(viewEvent, default));
        // The frames let the runner react and the answers appear before the test goes on.
        table.Program.Frames(3);
    }
}
