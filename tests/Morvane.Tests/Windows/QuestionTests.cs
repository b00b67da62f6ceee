/*
 * Puts questions to divers through the in-game window and compares the answers with the buttons
 * pressed. Sit lays out a board at a chosen point of a sample dive and has to come first, as the
 * other steps use its table. Ask starts a question and leaves its task open, so that a test can
 * press, undo or look around before it awaits the result. One question is cancelled instead, and
 * the last test follows chat balloons from the seats to the pieces and the result list.
 */
using Game.Morvane;
using GameScene.Morvane;
using Ludaro.Stage.Samples.Windows;
using R3;
using static GameScene.Morvane.Window.InGameWindow;

namespace Ludaro.Morvane.Tests.Windows;

/// <summary>What divers are asked, and what comes back.</summary>
public sealed class QuestionTests : IDisposable
{
    /// <summary>
    /// Set by Sit inside a test, so it is still null if a test fails before sitting down; Dispose
    /// allows for that.
    /// </summary>
    private MorvaneTable? table;

    public void Dispose() => table?.Dispose();

    [Fact]
    public void WhoGoesOnCanThinkAgainUntilTheDiceAreThrown()
    {
        Sit(SampleDive.Until(9, Phase.ChangeDirection));
        var asked = Ask(token => table!.View.OnChangeDirection(table.Board, table.Turn, table.Passing.AsObserver(), token));
        Assert.Equal(["Dive deeper", "Head home"], table!.Answers);
        Assert.Contains("You carry 1 treasure. Which way?", table.Texts);
        table.Press("Dive deeper");
        Assert.Empty(table.Answers);
        // The buttons of the second step come only after a moment; right after the press there are
        // none.
        table.Program.Pass(1);
        Assert.Equal(["Undo", "Roll the dice"], table.Answers);
        table.Press("Undo");
        Assert.Equal(["Dive deeper", "Head home"], table.Answers);
        // Going forward has already started the dice, and Undo stops them again. The question
        // itself stays open.
        Assert.Equal(["DiceRollStart", "DiceRollStop"], table.Passed);
        table.Press("Dive deeper");
        table.Program.Pass(1);
        table.Press("Roll the dice");
        // Forward is returned only after the throw, whereas Head home below answers at once.
        Assert.Equal(ChangeDirectionResult.Forward, table.Program.Await(() => asked));
        Assert.Empty(table.Answers);

        asked = Ask(token => table.View.OnChangeDirection(table.Board, table.Turn, table.Passing.AsObserver(), token));
        table.Press("Head home");
        Assert.Equal(ChangeDirectionResult.Back, table.Program.Await(() => asked));
    }

    [Fact]
    public void TheWayDependsOnWhereTheDiverIs()
    {
        Sit(SampleDive.Until(0, Phase.ChangeDirection));
        Assert.Equal(["ButtonForwardFirst"], Directions());
        var board = SampleDive.Until(9, Phase.ChangeDirection);
        // Once the diver has turned back, the way home is the only choice left. The choices come
        // from the board passed in, so this board need not be the table's.
        board.ChangeDirection(board.TurnPlayer, true);
        var choices = table!.View.OnChangeDirectionChoice(board, board.Players[board.TurnPlayer]);
        Assert.Equal(["ButtonBack"], choices.Select(choice => $"{choice.Text}"));

        string[] Directions() =>
            [.. table!.View.OnChangeDirectionChoice(table.Board, table.Turn).Select(choice => $"{choice.Text}")];
    }

    [Fact]
    public void ADiverCanLookAtTheCarriedTreasuresBeforeDroppingOne()
    {
        Sit(SampleDive.Until(18, Phase.Search));
        var asked = Ask(token => table!.View.OnSearch(table.Board, table.Turn, token));
        Assert.Equal(["Do nothing", "Drop a treasure"], table!.Answers);
        Assert.Contains("Leave a treasure here?", table.Texts);
        table.Press("Drop a treasure");
        Assert.DoesNotContain("Leave a treasure here?", table.Texts);
        // Back returns to the first step without answering, so the same question can still end in
        // a drop.
        table.Press("Back");
        Assert.Equal(["Do nothing", "Drop a treasure"], table.Answers);
        table.Press("Drop a treasure");
        table.Program.Press(UiControlInput.Right);
        table.Program.Press(UiControlInput.Right);
        table.Program.Press(UiControlInput.Submit);
        table.Program.Frames(3);
        // Two steps to the right and a submit select the treasure at index 1, so an answer that
        // ignored the steps and gave the first one would fail.
        Assert.Equal((SearchResult.Drop, table.Turn.TakenChips[1]), table.Program.Await(() => asked));
        Assert.Empty(table.Answers);
    }

    [Fact]
    public void AQuestionThatNobodyWaitsForLeavesNothingBehind()
    {
        Sit(SampleDive.Until(18, Phase.Search));
        using var over = new CancellationTokenSource();
        // Started without Ask, which passes a token that can never be cancelled.
        var asked = table!.Program.Do(() => table.View.OnSearch(table.Board, table.Turn, over.Token));
        table.Press("Drop a treasure");
        Assert.Equal(["Back"], table.Answers);
        // Cancelled while the treasures are open for choosing, so the inner step has to clear away
        // its buttons too.
        table.Program.Do(over.Cancel);
        table.Program.Frames(3);
        Assert.True(asked.IsCanceled);
        Assert.Empty(table.Answers);

        // A new question right after the cancelled one shows that no leftover state blocks the
        // window.
        var placed = Ask(token => table.View.OnPutMyExplorer(table.Turn.Id, token));
        Assert.Equal("Mira", $"{table.View.Called.Value?.Name}");
        table.Press("Place your diver");
        Assert.True(placed.IsCompletedSuccessfully);
        Assert.Null(table.View.PutMyExplorerSelecting.CurrentValue);
    }

    [Fact]
    public void BalloonsAppearWhereTheGameWantsThemAndOldOnesNever()
    {
        Sit(SampleDive.Until(0, Phase.ChangeDirection));
        var seat = table!.Window.Root.FindAll("Players/Player").First(seat => seat.Active).Find("Chat Message");
        var message = new DisplayChatMessage(true, SamplePeople.Get(0), new TextChatBody("Hello"));
        // This balloon's time ended a second ago, so it must not appear; the next one has three
        // seconds left.
        table.Program.Do(() => table.Chat.Said.Value = new ChatBalloon(ChatTime.Time - 1, 0, message));
        Assert.False(seat.Active);
        table.Program.Do(() => table.Chat.Said.Value = new ChatBalloon(ChatTime.Time + 3, 0, message));
        Assert.True(seat.Active);
        // The balloon moves from the seat to the piece: the seat's one is hidden, while the text
        // can still be seen.
        table.Program.Do(() => table.View.Seats.ChatFromPieces.Value = true);
        Assert.False(seat.Active);
        Assert.Contains("Hello", table.Texts);

        // At the end the list's rows speak.
        var closing = new GameScene.ResultClosing(new ReactiveProperty<UserId[]>([]), true, new ReactiveProperty<bool>(false), () => { });
        var result = new GameScene.Morvane.Window.ResultWindow(table.Room, table.Board, table.Seats, closing, table.View.PieceColors);
        var opened = table.Program.Await(() => WindowManager.Instance.OpenAsync(table.Room, result, WindowLayer.Game));
        // Hands the balloons over to the result's rows. The whole parent of the seat's balloon
        // goes inactive, and one balloon is left in the result window.
        table.Program.Do(() => table.View.Seats.MakeWay(result.Balloons));
        table.Program.Frames(3);
        Assert.False(seat.Parent!.Active);
        Assert.Single(opened.Root.FindAll("Chat Message"), balloon => balloon.ActiveInTree);
    }

    private void Sit(Board board) => table = new MorvaneTable(board);

    /// <summary>
    /// Do returns the running task without waiting for it, and three frames give the buttons time
    /// to appear.
    /// </summary>
    private Task<T> Ask<T>(Func<CancellationToken, Task<T>> ask)
    {
        var asked = table!.Program.Do(() => ask(default));
        table.Program.Frames(3);
        return asked;
    }
}
