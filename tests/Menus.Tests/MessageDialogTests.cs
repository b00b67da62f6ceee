/*
 * Opens message dialogs and answers them by keys, mouse and a second controller, then compares
 * what their Result holds. AnswerOf turns that task into a string, in which an empty one means
 * that there is no answer. Much depends on timing: a press right after somebody else has moved the
 * focus does not count, so the tests let time pass between steps on purpose. Other tests cover
 * closing, the count of disabled inputs and the layout of the message.
 */
using System.Numerics;

namespace Ludaro.Menus.Tests;

public sealed class MessageDialogTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly TestModel model = new();

    public void Dispose() => program.Dispose();

    /// <summary>
    /// For each type, labels are the visible buttons, beside is the answer to a press outside and
    /// cancel the answer to the cancel key. YesNoWithoutBackButton, for example, ignores the press
    /// outside but takes the key as "Cancel".
    /// </summary>
    [Theory]
    [InlineData(DialogType.CloseOnly, "Close", "Ok", "")]
    [InlineData(DialogType.CloseOnlyWithoutBackButton, "Close", "", "")]
    [InlineData(DialogType.YesNo, "Yes No", "Cancel", "Cancel")]
    [InlineData(DialogType.YesNoWithoutBackButton, "Yes No", "", "Cancel")]
    [InlineData(DialogType.OkCancel, "OK Cancel", "Cancel", "Cancel")]
    [InlineData(DialogType.Never, "", "", "")]
    [InlineData(DialogType.QuitOnly, "Quit", "", "")]
    [InlineData(DialogType.JoinPublic, "Wait there New table", "", "")]
    public void EachTypeHasItsButtonsAndItsWaysBack(DialogType type, string labels, string beside, string cancel)
    {
        var dialog = Open(type);
        // Both buttons are looked up in the tree for all types; those a type doesn't use are there
        // but inactive.
        var shown = new[] { "OK Button", "Cancel Button" }.Select(name => dialog.Root.Find(name)).Where(button => button.Active);
        Assert.Equal(labels, string.Join(' ', shown.Select(button => button.Find<VelkText>("Text").Text)));
        program.Press(UiControlInput.Cancel);
        Assert.Equal(cancel, AnswerOf(dialog));
        dialog.CloseImmediate();
        program.Frames();

        // A new dialog is needed, because the first answer counts and the cancel key may have
        // given one.
        dialog = Open(type);
        // A click on the barrier itself must not answer for any type; only the press at (2, 2)
        // further down may.
        program.Click(dialog.Root.Find("Barrier"));
        Assert.Equal("", AnswerOf(dialog));
        program.Mouse.Move(new(2, 2));
        program.Frames();
        // Frames pass between pressing and releasing, so that the two are seen as separate
        // changes.
        program.Mouse.Set(PointerButton.Main, true);
        program.Frames();
        program.Mouse.Set(PointerButton.Main, false);
        program.Frames();
        Assert.Equal(beside, AnswerOf(dialog));
    }

    /// <summary>A direction after a click means one of two answers; the key that confirms takes the only one, or shows the focus.</summary>
    [Theory]
    [InlineData(DialogType.YesNo, UiControlInput.Down, "", "Cancel")]
    [InlineData(DialogType.YesNo, UiControlInput.Submit, "", "Ok")]
    [InlineData(DialogType.CloseOnly, UiControlInput.Submit, "Ok", "Ok")]
    public void WhoeverGoesOnWithKeysAfterAClickAnswersWhatTheyMean(DialogType type, UiControlInput first, string soon, string answer)
    {
        var dialog = Open(type);
        program.Click(dialog.Root.Find("Content/Text"));
        program.Pass(0.6);
        // With YesNo, Down moves to the second answer and the later Submit gives "Cancel", while
        // Submit first only shows the focus and gives "Ok" the second time. CloseOnly has one
        // answer, which the first Submit gives already.
        program.Press(first);
        program.Pass(0.6);
        Assert.Equal(soon, AnswerOf(dialog));
        program.Press(UiControlInput.Submit);
        Assert.Equal(answer, AnswerOf(dialog));
    }

    [Fact]
    public void AStickThatAFriendHoldsAlreadyChoosesNothing()
    {
        var friend = program.Connect(1);
        // The stick is tilted before the dialog opens and stays so. If it moved the focus, Submit
        // would answer "Cancel".
        friend.Tilt(right: false, -Vector2.UnitY);
        program.Pass(1);
        var dialog = Open(DialogType.YesNo);
        program.Pass(1.5);
        program.Press(UiControlInput.Submit);
        Assert.Equal("Ok", AnswerOf(dialog));
    }

    /// <summary>They meant the answer that had the focus.</summary>
    [Fact]
    public void WhoeverPressesJustAsAFriendMovesTheFocusAnswersNothing()
    {
        var dialog = Open(DialogType.YesNo);
        var friend = program.Connect(1);
        program.Pass(1);
        program.Press(UiControlInput.Down, friend);
        // No time passes after the friend's direction, so this press is dropped. After 0.6 seconds
        // the same key answers with the new focus.
        program.Press(UiControlInput.Submit);
        program.Pass(0.6);
        Assert.Equal("", AnswerOf(dialog));
        program.Press(UiControlInput.Submit);
        Assert.Equal("Cancel", AnswerOf(dialog));
    }

    /// <summary>What another friend has just answered has nothing to do with it.</summary>
    [Fact]
    public void WhoeverSeesWhereAFriendHasMovedTheFocusAnswers()
    {
        var dialog = Open(DialogType.YesNo);
        var friend = program.Connect(1);
        program.Pass(1);
        program.Do(() => Core.Host.Presses.Note("Another friend", 1));
        // The note of an answer by someone else must not make the later Submit count as too early.
        program.Do(Core.Host.Presses.NoteAnswer);
        program.Pass(0.5);
        program.Press(UiControlInput.Down, friend);
        // 0.4 seconds after the friend's move are enough for the press to count.
        program.Pass(0.4);
        program.Press(UiControlInput.Submit);
        Assert.Equal("Cancel", AnswerOf(dialog));
    }

    [Fact]
    public void TheFirstAnswerCountsAndTheNextWindowWaitsUntilTheDialogIsGone()
    {
        var dialog = Open(DialogType.YesNo);
        program.Pass(0.3);
        // The sounds of opening are taken out here, so that the list below holds only what the
        // answer causes.
        program.Heard();
        var answered = program.Do(async () =>
        {
            // Inputs are disabled around the whole flow and let through only while the answer is
            // awaited. Once it is there they are blocked again until WaitClose ends, which keeps
            // the next window from opening over this one.
            using var click = model.DisableInputs();
            using (model.ReduceDisableInputs())
                await dialog.View.Result;
            await dialog.View.WaitClose();
        });
        program.Press(UiControlInput.Submit);
        // The second answer comes while the dialog is still closing: it changes neither the result
        // nor the sounds.
        program.Click(dialog.Root.Find("Cancel Button"));
        Assert.Equal([Se.Submit], program.Heard());
        Assert.False(answered.IsCompleted);
        Assert.False(model.IsOperable().CurrentValue);
        program.Pass(0.5);
        Assert.True(answered.IsCompletedSuccessfully);
        Assert.Equal(("Ok", 0), (AnswerOf(dialog), model.DisableInputsCount.Value));
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
    }

    [Fact]
    public void ADialogThatIsTakenAwayLetsEverybodyGoOn()
    {
        var never = Open(DialogType.Never);
        var result = never.View.Result;
        program.Await(() => never.Close(model));
        program.Frames();
        // Without an answer the result is cancelled, so whoever awaits it doesn't hang.
        Assert.True(result.IsCanceled);

        var dialog = Open(DialogType.CloseOnly);
        program.Press(UiControlInput.Submit);
        // WaitClose begins before the window is removed, as a caller would already be waiting
        // then.
        var closed = program.Do(dialog.View.WaitClose);
        dialog.CloseImmediate();
        program.Pass(1);
        Assert.True(closed.IsCompletedSuccessfully);
        Assert.Equal(0, model.DisableInputsCount.Value);
    }

    [Theory]
    [InlineData(DialogType.CloseOnly)]
    [InlineData(DialogType.JoinPublic)]
    [InlineData(DialogType.Never)]
    public void NoControllerReachesPastADialog(DialogType type)
    {
        Open(type);
        // Submit is left out because it may answer. Cancel gives no answer in these three types,
        // so it doesn't end the dialog before the next input is tried.
        foreach (var input in Enum.GetValues<UiControlInput>().Except([UiControlInput.Submit]))
            Assert.False(program.Do(() => WindowManager.Instance.RaiseEvent(new ZaboControllerUiEvent(input, false, new(1), false))));
    }

    [Fact]
    public void AShortMessageStandsInTheMiddleAndALongOneFillsItsLines()
    {
        foreach (var text in Enum.GetValues<MessageDialogText>())
        {
            var dialog = program.Await(() => MessageDialogWindow.Open(model, DialogType.CloseOnly, text, ["Mira", "Otto", "3"]));
            var message = dialog.Root.Find<VelkText>("Content/Text");
            var left = message.LayoutRect.LocalPosition.X + message.LayoutRect.Corner.X;
            // The text begins at its left edge, so half the rendered width leads to its middle,
            // which has to lie at 0. A message 240 wide has to begin at about -120.
            var middle = left + message.GetRenderedValues().X / 2;
            Assert.True(MathF.Abs(middle) < 1 && !message.Raw.Overflows, $"{text} begins at {left}.");
            dialog.CloseImmediate();
            program.Frames();
        }
    }

    [Fact]
    public void NoWordIsLeftAloneInTheLastLine()
    {
        var text = Open(DialogType.YesNo).Root.Find<VelkText>("Content/Text");
        Assert.Equal("End this game and take everyone back to the lobby?", text.Text);
        // The text itself holds no line break, so how it is broken shows only in the rendered
        // width.
        Assert.InRange(text.GetRenderedValues().X, 200, 280);
        Assert.Equal(17, text.Raw.ShownLetters);
    }

    /// <summary>
    /// The state is checked before Result is read, so this neither blocks nor throws. Pending,
    /// cancelled and failed tasks all give an empty string.
    /// </summary>
    private static string AnswerOf(Window<MessageDialogWindow> dialog) =>
        dialog.View.Result is { IsCompletedSuccessfully: true, Result: var answer } ? $"{answer}" : "";

    private Window<MessageDialogWindow> Open(DialogType type) =>
        program.Await(() => MessageDialogWindow.Open(model, type, MessageDialogText.ConfirmQuitDecidedGame));
}
