namespace GameScene;

/// <summary>One thing that a player can do.</summary>
/// <param name="Text">On its button.</param>
/// <param name="Hint">What will come of it, below.</param>
/// <param name="Base">The button's colour, where it isn't the usual one.</param>
/// <param name="IsBack">It leads back to the question before and has a button of its own.</param>
/// <param name="Sign">Before the words.</param>
public sealed record Answer<T>(
    string Text, T Result, string Hint = "", Shade? Base = null, bool IsBack = false, Sprite? Sign = null);

/// <summary>Asks the players of this device one question at a time: a button for each answer, and the first click counts.</summary>
/// <param name="skipToken">Whether answers come and go at once.</param>
public sealed class Answers(AnswersUiElements ui, IModel model, MenuEventReceiver receiver, Func<SkipToken> skipToken)
{
    private readonly AnswerAnimation animation = new(ui);

    /// <summary>Ends with the answer, or with its token; nothing of the question is left then.</summary>
    public async Task<T> Ask<T>(IPlayer player, string question, IReadOnlyList<Answer<T>> answers, CancellationToken cancellationToken)
    {
        var answer = new TaskCompletionSource<T>();
        try
        {
            var buttons = Show(answers, answer);
            ui.Question.Text = question;
            ui.Question.Object.Active = true;
            receiver.Set(
                ((IUserOrGuestPlayer)player).LocalIndex, new HorizontalSelector([.. buttons.Select(button => button.Button)]), ui.Back.Button);
            await animation.Show([.. buttons.Select(button => button.Root.Rect)], cancellationToken, skipToken());
            var result = await answer.Task.WaitAsync(cancellationToken);
            await animation.Hide(cancellationToken, skipToken());
            return result;
        }
        finally
        {
            Clear();
        }
    }

    private List<TextButtonUiElements> Show<T>(IReadOnlyList<Answer<T>> answers, TaskCompletionSource<T> chosen)
    {
        List<TextButtonUiElements> buttons = [];
        ui.Back.SetActive(false);
        using var edit = ui.Buttons.Edit();
        foreach (var answer in answers)
        {
            if (answer.IsBack)
            {
                ui.Back.SetActive(true);
                ui.Back.Text = answer.Text;
                ui.Back.OnClickEvent(model, Se.Submit, () => chosen.TrySetResult(answer.Result));
                continue;
            }
            var button = edit.Create();
            button.Text = answer.Text;
            button.Mapper.Get<VelkText>("Hint").Text = answer.Hint;
            AnswersLayout.SetSign(button.Root, answer.Sign);
            if (answer.Base is { } shade)
                button.Mapper.Get<Panel>("Base").Paint(shade);
            button.OnClickEvent(model, Se.Submit, () => chosen.TrySetResult(answer.Result));
            buttons.Add(button);
        }
        return buttons;
    }

    /// <summary>Whatever ended the question. When the game is left, the window may have gone before.</summary>
    private void Clear()
    {
        if (ui.Root.IsDestroyed)
            return;
        ui.Question.Object.Active = false;
        ui.Buttons.Edit().Dispose();
        ui.Back.ClearClickEvents();
        ui.Back.SetActive(false);
        receiver.Set(new NullSelector(), null);
    }
}
