/*
 * Runs games in which the controller asks and the test answers by pressing buttons or by queueing
 * input events itself. Press turns MorvaneText values into the English labels on the buttons, and
 * Listen collects the moves the match has taken from this device's players. The tests then wait
 * for a number of moves or a phase of the board, so they follow the game's progress and not a
 * fixed time.
 */
using Game.Morvane;
using GameScene;
using GameScene.Morvane;
using GameScene.Morvane.Text;
using R3;

namespace Ludaro.Morvane.Tests.Windows;

/// <summary>The game asks, the players of this device answer.</summary>
public sealed class ControllerRunnerTests
{
    private static readonly ICategoryTranslator<MorvaneText> Words = ShippedTexts.English.GetTranslator<MorvaneText>();

    [Fact]
    public void ATurnIsPlayedWithOneThrowAndWhoTurnsBackThrowsAfterwards()
    {
        using var game = new GameOnScreen(GameTitle.Morvane, people: 1, computers: 1);
        // Subscribed before the first press, so that the counts below start from the first move.
        var taken = Listen(game);
        // Four presses, yet three moves are awaited: putting the explorer in does not show up in
        // the list, as the names below prove.
        Press(game, MorvaneText.ButtonPutMyExplorer, MorvaneText.ButtonForwardFirst, MorvaneText.ButtonRollDice, MorvaneText.ButtonNoop);
        game.PassUntil(() => taken.Count == 3);
        Assert.Equal(["InputChangeDirection", "InputRollDiceAndMove", "InputSearch"], taken.Select(record => record.GetType().Name));

        Press(game, MorvaneText.ButtonBack);
        // The turn back is taken before the dice are pressed, which is why the fourth move is
        // awaited on its own and the throw makes the fifth.
        game.PassUntil(() => taken.Count == 4);
        Assert.True(Assert.IsType<InputChangeDirection>(taken[^1]).ChangeDirection);
        Press(game, MorvaneText.ButtonRollDice);
        game.PassUntil(() => taken.Count == 5);
    }

    /// <summary>Another version may know more that can be done on a space.</summary>
    [Fact]
    public void AnUnknownSearchIsNone()
    {
        using var game = new GameOnScreen(GameTitle.Morvane, people: 1, computers: 1);
        var (match, taken) = ((Match)game.Flow.Match, Listen(game));
        Press(game, MorvaneText.ButtonPutMyExplorer, MorvaneText.ButtonForwardFirst, MorvaneText.ButtonRollDice);
        // The search has to be queued in its own phase and in this device's turn, so both are
        // awaited first.
        game.PassUntil(() => match.Board.Phase == Phase.Search && match.MyPlayerIds.Contains(match.Board.TurnPlayer));
        // The null takes the place of a search this version does not know. It must still be
        // recorded as the third move and let the game go on to the next ChangeDirection.
        match.InputEvents.Queue(new InputSearch(match.MyPlayerIds[0], null));
        game.PassUntil(() => taken.Count == 3 && match.Board.Phase == Phase.ChangeDirection);
    }

    [Fact]
    public void AllExplorersOfADeviceArePlacedBeforeTheGameGoesOn()
    {
        using var game = new GameOnScreen(GameTitle.Morvane, people: 2, computers: 0);
        var board = ((Match)game.Flow.Match).Board;
        Press(game, MorvaneText.ButtonPutMyExplorer);
        // Two seconds would be enough to go on if one explorer sufficed; the phase must still be
        // ReduceAir.
        game.Program.Pass(2);
        Assert.Equal(Phase.ReduceAir, board.Phase);
        Press(game, MorvaneText.ButtonPutMyExplorer);
        game.PassUntil(() => board.Phase == Phase.ChangeDirection);
    }

    /// <summary>One has put an explorer in, the other holds it until the time is over.</summary>
    [Fact]
    public void LateExplorersComeDownByThemselves()
    {
        using var game = new GameOnScreen(GameTitle.Morvane, people: 2, computers: 1);
        Press(game, MorvaneText.ButtonPutMyExplorer);
        var match = (Match)game.Flow.Match;
        game.Program.Pass(1);
        // Queued by the test in place of the second press, as when time runs out. All three
        // explorers, the computer's included, must then stand at the same height.
        match.InputEvents.Queue(new InputPutMyExplorer(match.Model.UserId));
        game.PassUntil(() => match.Board.Phase == Phase.ChangeDirection);
        var explorers = game.Program.Scene.Root.Find("World").Children.Where(piece => piece.FindAll("Explorer").Count > 0).ToArray();
        Assert.Equal(3, explorers.Length);
        Assert.All(explorers, explorer => Assert.Equal(0.025f, explorer.Transform.Position.Y, 0.001f));
    }

    [Fact]
    public void TheGameGoesOnWithoutThoseWhoseTimeIsOver()
    {
        using var game = new GameOnScreen(
            GameTitle.Morvane, people: 1, computers: 1, rule => rule with
            {
                TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Morvane] = GameTimeLimit.VeryShort },
            });
        var taken = Listen(game);
        // Nothing is pressed in the whole game; the very short limit alone has to bring it to its
        // end.
        game.PassUntil(() => game.IsOver);
        Assert.Contains(taken, record => record is InputSearch);
        Assert.NotNull(game.Program.Await(() => game.Flow.Outcome).PlayRecord);
    }

    private static void Press(GameOnScreen game, params MorvaneText[] buttons)
    {
        foreach (var button in buttons)
            game.Press(Words.Get(button));
    }

    /// <summary>The moves of this device's user.</summary>
    private static List<IGameInputEvent> Listen(GameOnScreen game)
    {
        // Keeps events that belong to a seat of this device, so the computers' moves do not count.
        // The list goes on filling after it is returned.
        var (match, taken) = ((Match)game.Flow.Match, new List<IGameInputEvent>());
        match.Taken.Where(record => record is ISeatEvent move && match.MyPlayerIds.Contains(move.Player)).Subscribe(taken.Add);
        return taken;
    }
}
