/*
 * Puts a diver's questions on the screen and returns the result that was chosen. The public
 * methods go through the generic Ask, which turns pairs of text and result into answers. Direction
 * and search are loops: stepping back from the dice or from the window of stacks asks the earlier
 * question again, with its choices worked out anew. The player is looked up in profiles, so
 * SetPlayer has to come before any question.
 */
using Ui.Window;

namespace GameScene.Morvane.Window;

/// <content>The questions to the players of this device, one at a time. Each ends with the answer, or with its token.</content>
public sealed partial class InGameWindow
{
    /// <summary>So long the dice are shaken before they can be thrown.</summary>
    private const float DiceReadySeconds = 0.9f;

    /// <summary>
    /// Marks the player as the one being asked for as long as the question is open. The finally
    /// block takes the marks back after an answer and after a cancellation alike.
    /// </summary>
    public async Task<PutMyExplorerResult> OnPutMyExplorer(PlayerId playerId, CancellationToken cancellationToken)
    {
        (putMyExplorerSelecting.Value, Called.Value) = (playerId, profiles[playerId]);
        Seats.ShowTurn([playerId]);

        // Where several people play, the banner says it.
        var isShared = profiles.Values.Count(player => player.IsHere(Model)) > 1;
        if (isShared)
            Line.Hide();
        try
        {
            // Disposed on leaving the try block, so before the marks are taken back below.
            using var calling = AskedPlayers.Call(profiles[playerId]);
            CommonInGameWindow.ControllerVibration(Model, profiles[playerId], default);
            return await Ask(
                playerId, (MorvaneText.AskPutMyExplorer, 0), [(MorvaneText.ButtonPutMyExplorer, PutMyExplorerResult.Put)],
                cancellationToken);
        }
        finally
        {
            (putMyExplorerSelecting.Value, Called.Value) = (null, null);
            // The two values are reset in any case, but seats and banner are touched only while
            // the window still has its root.
            if (!Window.Root.IsDestroyed)
            {
                Seats.ShowTurn([]);
                if (isShared)
                    Line.Hide();
            }
        }
    }

    /// <summary>Who goes on also throws the dice here, and can think again until then.</summary>
    public async Task<ChangeDirectionResult> OnChangeDirection(
        IReadOnlyBoard board, IReadOnlyPlayer player, Observer<IGameViewTemporaryEvent> temporaryEventPublisher,
        CancellationToken cancellationToken)
    {
        while (true)
        {
            // Ends the loop before another question is put once the token is cancelled.
            cancellationToken.ThrowIfCancellationRequested();
            var direction = await Ask(player.Id, WayQuestion(player), OnChangeDirectionChoice(board, player), cancellationToken);
            // Turning round is an answer by itself. A player who already looks back also gets Back
            // here, but changes nothing with it and so goes on to the dice.
            if (direction == ChangeDirectionResult.Back && player.LookForward)
                return direction;
            var rolled = await OnRollDice(
                board, player, temporaryEventPublisher, enableBack: true, waitAnimation: true, cancellationToken);
            if (rolled == RollDiceResult.RollDice)
                return direction;
            // The player stepped back, so no throw follows the DiceRollStart that OnRollDice sent;
            // this ends the shaking before the direction is asked again.
            temporaryEventPublisher.OnNext(new DiceRollStop());
        }
    }

    /// <summary>
    /// Without enableBack there is one answer, and the result can only be RollDice. With
    /// waitAnimation the question appears 0.9 seconds after the shaking starts.
    /// </summary>
    public async Task<RollDiceResult> OnRollDice(
        IReadOnlyBoard board, IReadOnlyPlayer player, Observer<IGameViewTemporaryEvent> temporaryEventPublisher, bool enableBack,
        bool waitAnimation, CancellationToken cancellationToken)
    {
        // Sent before the wait and the question, so that the shaking is seen during both.
        temporaryEventPublisher.OnNext(new DiceRollStart(board.GenerateRandomValue()));
        if (waitAnimation)
            await Frame.Delay(DiceReadySeconds, cancellationToken);
        (MorvaneText, RollDiceResult) roll = (MorvaneText.ButtonRollDice, RollDiceResult.RollDice);
        (MorvaneText, RollDiceResult)[] choices = enableBack ? [roll, (MorvaneText.ButtonUiBack, RollDiceResult.Back)] : [roll];
        return await Ask(player.Id, (MorvaneText.AskRoll, 0), choices, cancellationToken);
    }

    /// <summary>With <see cref="SearchResult.Drop"/> also the stack to put down.</summary>
    public async Task<(SearchResult Result, IReadOnlyList<Chip>? Stack)> OnSearch(
        IReadOnlyBoard board, IReadOnlyPlayer player, CancellationToken cancellationToken)
    {
        while (true)
        {
            cancellationToken.ThrowIfCancellationRequested();
            var choices = OnSearchChoice(board, player);
            var result = await Ask(player.Id, (SearchQuestion(choices), 0), choices, cancellationToken);
            // Noop and Pickup are complete as they are; Drop still needs its stack.
            if (result != SearchResult.Drop)
                return (result, null);
            // Null means that the player went back from the window, and the loop asks the search
            // question again.
            if (await AskForStack(player, cancellationToken) is { } stack)
                return (result, stack);
        }
    }

    /// <summary>None when the player thinks again.</summary>
    private async Task<IReadOnlyList<Chip>?> AskForStack(IReadOnlyPlayer player, CancellationToken cancellationToken)
    {
        // Completed by the window: with the pressed stack, or with null from its back button. Both
        // use TrySetResult, so a second press changes nothing.
        var answer = new TaskCompletionSource<IReadOnlyList<Chip>?>();
        var opened = await Model.OpenWhenPossible(new DropChipWindow(Model, player, answer), WindowLayer.Game, cancellationToken);
        try
        {
            // The window doesn't complete the source on a cancellation, so the token has to end
            // the wait here.
            return await answer.Task.WaitAsync(cancellationToken);
        }
        finally
        {
            // Reached after an answer and after a cancellation, since the window doesn't close
            // itself.
            if (!opened.Root.IsDestroyed)
                opened.CloseImmediate();
        }
    }

    /// <param name="question">With the number of treasures that the player carries.</param>
    private Task<T> Ask<T>(
        PlayerId player, (MorvaneText Text, int Treasures) question, (MorvaneText Text, T Result)[] choices,
        CancellationToken cancellationToken) =>
        answers.Ask(
            profiles[player], Text.Get(question.Text, question.Treasures),
            [.. choices.Select(choice => ToAnswer(choice, hasHint: question.Text != MorvaneText.AskOnWayHome))], cancellationToken);

    /// <param name="hasHint">Not for what was decided long ago.</param>
    private Answer<T> ToAnswer<T>((MorvaneText Text, T Result) choice, bool hasHint) => choice.Text == MorvaneText.ButtonUiBack
        ? new Answer<T>(Text.Get(choice.Text), choice.Result, IsBack: true, Sound: Se.Submit)
        : new Answer<T>(
            Text.Get(choice.Text), choice.Result, hasHint ? Text.Get(choice.Text.ToHint()) : "", Sign: choice.Text switch
            {
                MorvaneText.ButtonForward or MorvaneText.ButtonForwardFirst => Signs.Down,
                MorvaneText.ButtonBack => Signs.Up,
                MorvaneText.ButtonRollDice => Signs.Die,
                MorvaneText.ButtonPickup => Signs.Take,
                MorvaneText.ButtonDrop => Signs.PutDown,
                MorvaneText.ButtonPutMyExplorer => Signs.Pawn,
                _ => Signs.Right,
            });
}
