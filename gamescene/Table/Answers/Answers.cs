namespace GameScene;

/// <summary>One thing that a player can do.</summary>
/// <param name="Text">On its button.</param>
/// <param name="Hint">What will come of it, below.</param>
/// <param name="Base">The button's colour, where it isn't the usual one.</param>
/// <param name="IsBack">It leads back to the question before and has a button of its own.</param>
/// <param name="Sign">Before the words.</param>
/// <param name="Barred">Why it can't be chosen now; it stands there in place of the hint.</param>
/// <param name="Sound">Of its press, where it isn't the usual one.</param>
public sealed record Answer<T>(
    string Text, T Result, string Hint = "", Shade? Base = null, bool IsBack = false, Sprite? Sign = null, string? Barred = null, Se? Sound = null);

/// <summary>Asks the players of this device one question at a time: a button for each answer, and the first click counts.</summary>
/// <param name="skipToken">Whether answers come and go at once.</param>
public sealed class Answers(AnswersUiElements ui, IModel model, MenuEventReceiver receiver, Func<SkipToken> skipToken)
{
    private readonly AnswerAnimation animation = new(ui);
    private readonly Choices choices = new(model, receiver);
    private Task? choosing;

    /// <summary>Whether the latest question has its answer; the buttons may still be there.</summary>
    public bool IsAnswered => choosing is { IsCompletedSuccessfully: true };

    /// <summary>Ends with the answer, or with its token; nothing of the question is left then.</summary>
    /// <param name="focus">At which answer a controller begins.</param>
    /// <param name="option">Whether it goes on at the other end.</param>
    public async Task<T> Ask<T>(
        IPlayer player, string question, IReadOnlyList<Answer<T>> answers, CancellationToken cancellationToken, int focus = 0,
        DirectionalSelectorOption option = DirectionalSelectorOption.None)
    {
        try
        {
            var buttons = Show(answers.Where(answer => !answer.IsBack));
            var chosen = choices.Ask(
                all => new HorizontalSelector(all, focus, option), [.. buttons.Select(button => button.Choice)],
                player, cancellationToken, ShowBack(answers.FirstOrDefault(answer => answer.IsBack)));
            choosing = chosen;
            (ui.Question.Text, ui.Question.Object.Active) = (question, true);
            await animation.Show([.. buttons.Select(button => button.Ui.Root.Rect)], cancellationToken, skipToken());
            var result = await chosen;
            await animation.Hide(cancellationToken, skipToken());
            return result;
        }
        finally
        {
            Clear();
        }
    }

    private List<(TextButtonUiElements Ui, Choice<T> Choice)> Show<T>(IEnumerable<Answer<T>> answers)
    {
        List<(TextButtonUiElements, Choice<T>)> buttons = [];
        using var edit = ui.Buttons.Edit();
        foreach (var answer in answers)
        {
            var button = edit.Create();
            button.Text = answer.Text;
            button.Mapper.Get<VelkText>("Hint").Text = answer.Barred ?? answer.Hint;
            AnswersLayout.SetSign(button.Root, answer.Sign, hasHint: (answer.Barred ?? answer.Hint).Length > 0);
            if (answer.Barred != null)
                button.Mapper.Get<Panel>("Base").Paint(Palette.Quiet);
            else if (answer.Base is { } shade)
                button.Mapper.Get<Panel>("Base").Paint(shade);
            buttons.Add((button, new Choice<T>(button.Button, answer.Result, answer.Barred, answer.Sound)));
        }
        return buttons;
    }

    private Choice<T>? ShowBack<T>(Answer<T>? answer)
    {
        ui.Back.SetActive(answer != null);
        if (answer == null)
            return null;
        ui.Back.Text = answer.Text;
        return new Choice<T>(ui.Back.Button, answer.Result, Sound: answer.Sound);
    }

    /// <summary>Whatever ended the question. When the game is left, the window may have gone before.</summary>
    private void Clear()
    {
        if (ui.Root.IsDestroyed)
            return;
        ui.Question.Object.Active = false;
        ui.Buttons.Edit().Dispose();
        ui.Back.SetActive(false);
    }
}
