/*
 * Puts questions to explorers on a sample board and answers them with keys, clicks or a direct
 * choice. A test builds its board, opens an ExplorerTable on it and starts a question without
 * waiting for it, because the answer has to be entered while the question is open. Only then is
 * the task awaited and its result compared. Most of the checks look at the reported changes or at
 * the texts on the table along the way.
 */
using System.Numerics;
using Game.Tessaly;
using GameScene.Tessaly;
using GameScene.Tessaly.Text;
using Ludaro.Ui.Pieces;
using static Ludaro.Tessaly.Tests.SampleCrew;
using static VelkUi.UiControlInput;

namespace Ludaro.Tessaly.Tests.Windows;

/// <summary>What explorers are asked, and what comes back.</summary>
public sealed class QuestionTests : IDisposable
{
    /// <summary>
    /// Set by the running test and disposed after it, as xUnit makes a new instance for each test
    /// case. It stays null when a test fails before its table is built.
    /// </summary>
    private ExplorerTable? table;

    public void Dispose() => table?.Dispose();

    [Fact]
    public void ASwapIsAnyMixAndSaysWhyItIsNotPossible()
    {
        var board = Neighbours(points: 3);
        var (one, other) = (board.TurnPlayer, board.PlayerOrder[1]);
        // These two supplies fill the neighbour's backpack, so a card given without one in return
        // can't be accepted.
        other.SupplyChips = [new(Constant.SupplyChips[0]), new(Constant.SupplyChips[8])];
        table = new ExplorerTable(board);
        var changes = new List<ContainerSharing>();
        var asked = table.Ask(() => table.Window.Trays.AskForSwap(board, other, (table.Own, table.Seats[other.Id]), changes.Add, default));

        // From the left: two cards, the button, and what the neighbour has, whose backpack is full.
        table.Press(Submit);
        Assert.Equal([one.OxygenCards[0].Id], changes[^1].SentOxygenCards);
        Assert.Contains("It doesn't fit into the other backpack.", table.Texts);
        // From the first card, two steps right pass the second card and reach the button. Pressing
        // it must leave the question open, since one card for none doesn't fit.
        table.Press(Right, Right, Submit);
        Assert.False(asked.IsCompleted);
        // Two more steps from the button reach the neighbour's second card, index 1. One card each
        // way then fits, and two steps left lead back to the button, which now answers.
        table.Press(Right, Right, Submit);
        Assert.Equal([other.OxygenCards[1].Id], changes[^1].ReceivedOxygenCards);
        table.Press(Left, Left, Submit);
        var sharing = table.Program.Await(() => asked)!;
        Assert.Equal((1, 1), (sharing.SentOxygenCards.Length, sharing.ReceivedOxygenCards.Length));
        Assert.Equal((0, 0), (sharing.SentSupplyChips.Length, sharing.ReceivedSupplyChips.Length));
        board.TakeAction(one.Id, sharing);
    }

    [Fact]
    public void WhoeverHasChosenSeesItToo()
    {
        table = new ExplorerTable(Neighbours(points: 3));
        foreach (var (choice, text) in new[] { (0, "Draw oxygen"), (1, "End turn") })
        {
            table.Program.Do(() => table.Window.Options.Show(
                table.Scene.DiceRollRoot.Object, isOwn: true, TessalyText.ActionReplenishOxygen, TessalyText.ActionTurnEnd, default, default)).Detach();
            // The text must be absent before the choice, or finding it later would prove nothing.
            // In the second round this also needs the first choice to have been cleared away.
            Assert.DoesNotContain(text, table.Texts);
            // The task is kept rather than awaited at once: the chosen text is only on show while
            // it runs, so it is looked for after 0.6 and must be gone at the end.
            var chosen = table.Program.Do(() => table.Window.Options.Choose(choice, default, default));
            table.Program.Pass(0.6);
            Assert.Contains(text, table.Texts);
            table.Program.Await(() => chosen);
            Assert.DoesNotContain(text, table.Texts);
        }
    }

    /// <summary>Only the second click of a double one, which has hardly moved, is a mistake.</summary>
    [Fact]
    public void QuickClicksAtSeveralThingsAllCount()
    {
        var board = Neighbours(points: 3);
        var other = board.PlayerOrder[1];
        table = new ExplorerTable(board);
        var changes = new List<ContainerSharing>();
        table.Ask(() => table.Window.Trays.AskForSwap(board, other, (table.Own, table.Seats[other.Id]), changes.Add, default)).Detach();
        var things = MenusProgram.Below(table.Program.Canvas).First(item => item.Name == "Own Tray").Children
            .Where(item => item.Get<VelkButton>() is { IsActive: true }).ToArray();
        table.Program.Click(things[0]);
        table.Program.Click(things[0]);
        table.Program.Click(things[1]);
        // Three clicks have to give two cards. If the repeated click took the first card back, or
        // the quick click on the second card were dropped, only one would be left.
        Assert.Equal(2, changes[^1].SentOxygenCards.Length);
    }

    [Fact]
    public void ASpaceIsPressedAsWellAsItsSign()
    {
        var board = Neighbours(points: 3);
        table = new ExplorerTable(board);
        // Each offer carries its own place as its value, so the answer can be compared with the
        // number of the space directly.
        PlaceOffer<int>[] offers = [.. new[] { 1, 2, 5 }.Select(place => new PlaceOffer<int>(TrackPlace.On(place, cost: 1), place))];
        var asked = table.Ask(() => table.Window.Places.Ask(offers, Signs.Check, from: 3, table.Own, canGoBack: true, default));
        table.Program.Mouse.Move(table.Scene.Camera.WorldToScreen(table.Scene.PlaceOf(TrackPlace.On(2))));
        table.Program.Click();
        Assert.Equal(2, table.Program.Await(() => asked)!.Value);
    }

    /// <summary>Space 8 is where the way bends: what comes next lies below it, and what was before above.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void KeysLeadWhereTheSpacesLieInThePicture(int width, int height)
    {
        table = new ExplorerTable(Neighbours(points: 3));
        table.Program.Host.Screen.Size = new Vector2(width, height);
        PlaceOffer<int>[] offers = [.. new[] { 5, 7, 8, 9, 10 }.Select(place => new PlaceOffer<int>(TrackPlace.On(place, cost: 1), place))];
        // Every case asks anew, so the focus starts again at 8, the next offer after 7. Down,
        // Left, Up then goes 8, 9, 10, 5: the last step follows the picture and not the order of
        // the track. The same must hold on a wide and a tall screen.
        foreach (var (keys, reached) in new (UiControlInput[], int)[]
            { ([], 8), ([Down], 9), ([Up], 7), ([Down, Left], 10), ([Down, Up], 8), ([Down, Left, Up], 5), ([Up, Down], 8) })
        {
            var asked = table.Ask(() => table.Window.Places.Ask(offers, Signs.Check, from: 7, table.Own, canGoBack: true, default));
            table.Press([.. keys, Submit]);
            // The same keys stand on both sides, so only the space decides, but a failure shows
            // which keys led astray.
            Assert.Equal((keys, reached), (keys, table.Program.Await(() => asked)!.Value));
        }
    }

    [Theory]
    [InlineData(1, ActionType.Move)]
    [InlineData(0, null)]
    public void TheFocusIsOnWhatCanStillBeDone(int points, ActionType? focus)
    {
        var board = Neighbours(points);
        table = new ExplorerTable(board);
        var asked = table.Ask(() => table.Window.Menu.Ask(board, table.Own, new MenuItem(ActionType.Move), default));
        table.Press(Submit);
        Assert.True(asked.IsCompleted);
        // The menu is given Move both times. With 1 point Submit returns it; with 0 points the
        // focus has gone elsewhere and the item without an action comes back.
        Assert.Equal(new MenuItem(focus), table.Program.Await(() => asked));
    }

    /// <summary>Two cards and one supply against three cards.</summary>
    private static Board Neighbours(int points)
    {
        // The fixed seed keeps the hands the same, which the tests rely on when they pick cards by
        // index. Elements 4 and 5 put the two explorers on spaces next to each other.
        var board = Begin(2, seed: 4);
        var player = Roll(board, points);
        Put(player, board.Track.ElementAt(4));
        Put(board.PlayerOrder[1], board.Track.ElementAt(5));
        return board;
    }
}
