/*
 * Turns a question into a task that ends with the chosen answer. Ask has ShowAnswers build the
 * buttons, each of which tries to complete the same TaskCompletionSource, then waits for it, hides
 * the buttons and returns the result. ClearAnswers runs however the question ends. The question
 * line, the buttons and the back button belong to the whole window, so only one question can be up
 * at a time.
 */
namespace GameScene.Morvane.Window;

/// <content>One question: a button for each answer, and the first click counts.</content>
public sealed partial class InGameWindow
{
    private AnswerAnimation answers = null!;

    /// <param name="question">With the number of treasures that the player carries.</param>
    private async Task<T> Ask<T>(
        PlayerId playerId, (MorvaneText Text, int Treasures) question, (MorvaneText Text, T Result)[] choices,
        CancellationToken cancellationToken)
    {
        // Only a user or guest can be asked: another kind of player fails on the cast, and an id
        // without a seat fails on the lookup.
        var player = (IUserOrGuestPlayer)profiles[playerId];
        var answer = new TaskCompletionSource<T>();
        try
        {
            var buttons = ShowAnswers(choices, answer);
            ui.Question.Text = Text.Get(question.Text, question.Treasures);
            ui.Question.Object.Active = true;
            menuEventReceiver.Set(player.LocalIndex, new HorizontalSelector([.. buttons.Select(button => button.Button)]), ui.Back.Button);
            // The click handlers are attached already, so a click during the animation is kept by
            // the task and taken up by the wait below.
            await answers.Show([.. buttons.Select(button => button.Root.Rect)], cancellationToken, skipTokenFactory());
            // Cancelling ends only this wait, by an exception; the hiding animation is then left
            // out and ClearAnswers removes everything at once.
            var result = await answer.Task.WaitAsync(cancellationToken);
            await answers.Hide(cancellationToken, skipTokenFactory());
            return result;
        }
        finally
        {
            ClearAnswers();
        }
    }

    private List<TextButtonUiElements> ShowAnswers<T>((MorvaneText Text, T Result)[] choices, TaskCompletionSource<T> answer)
    {
        List<TextButtonUiElements> buttons = [];
        ui.Back.SetActive(false);
        using var edit = ui.Buttons.Edit();
        foreach (var (text, result) in choices)
        {
            // Going back uses the fixed button instead of a new one and is not in the returned
            // list. Two answers and a way back thus give a list of two.
            if (text == MorvaneText.ButtonUiBack)
            {
                ui.Back.SetActive(true);
                ui.Back.Text = Text.Get(text);
                ui.Back.OnClickEvent(model, Se.Submit, () => answer.TrySetResult(result));
                continue;
            }
            var button = edit.Create();
            button.Text = Text.Get(text);
            button.Mapper.Get<VelkText>("Hint").Text = Text.Get(text.ToHint());
            if (text is MorvaneText.ButtonBack or MorvaneText.ButtonNoop)
                button.Mapper.Get<Panel>("Base").Paint(Palette.Orange);
            // A second click finds the task completed; TrySetResult then returns false where
            // SetResult would throw.
            button.OnClickEvent(model, Se.Submit, () => answer.TrySetResult(result));
            buttons.Add(button);
        }
        return buttons;
    }

    /// <summary>Whatever ended the question. When the game is left, the window may have gone before.</summary>
    private void ClearAnswers()
    {
        if (window.Root.IsDestroyed)
            return;
        ui.Question.Object.Active = false;
        ui.Buttons.Edit().Dispose();
        // This button outlives the question, so its handler must go, or it would still point to
        // the old answer.
        ui.Back.ClearClickEvents();
        ui.Back.SetActive(false);
        menuEventReceiver.Set(new NullSelector(), null);
    }
}
