namespace GameScene.Halvex.Window;

/// <summary>What the player does with the buttons below the hand.</summary>
public enum StepInput
{
    Turn,
    Ok,
    Back,
}

/// <summary>Stays for as long as the player tries cards out. A controller's directions belong to the cards meanwhile.</summary>
public sealed class Steps
{
    private const float HintRoom = 8;

    private readonly StepsUiElements ui;
    private readonly IModel model;
    private readonly MenuEventReceiver receiver;
    private readonly Func<SkipToken> skipToken;
    private readonly Subject<StepInput> pressed = new();
    private string confirm = "";

    public Steps(StepsUiElements ui, IModel model, MenuEventReceiver receiver, Func<SkipToken> skipToken)
    {
        (this.ui, this.model, this.receiver, this.skipToken) = (ui, model, receiver, skipToken);

        // They lie close together.
        foreach (var button in new[] { ui.Turn, ui.Ok })
            button.Root.SetActiveAnimationMaxScale(1.03f);
    }

    public Observable<StepInput> Pressed => pressed;

    /// <summary>Shows the buttons until it is disposed.</summary>
    /// <param name="turn">On the button that turns cards over, where there is one.</param>
    /// <param name="back">Where there is a way back.</param>
    /// <param name="allowsSubmit">The key that confirms presses the button; otherwise it belongs to the cards too.</param>
    public IDisposable Show(string question, string? turn, string? ok, string? back, bool allowsSubmit = true)
    {
        Ask(question);
        confirm = ok ?? "";
        Fill(ui.Turn, turn, StepInput.Turn).Set(KeymapInput.SpecialKeyIndexRl);
        Fill(ui.Ok, ok, StepInput.Ok, allowsSubmit ? Se.Submit : Se.None).Set(UiControlInput.Submit);
        Fill(ui.Back, back, StepInput.Back).Set(UiControlInput.Cancel);
        ui.Ok.Active = allowsSubmit;
        ui.Ok.LayoutRect.AnchoredPosition = ui.Ok.LayoutRect.AnchoredPosition with { X = turn == null ? 0 : InGameLayout.StepAside };
        Bar(null, "");
        ui.Turn.Root.SetActiveAnimation(turn != null);
        ui.Root.Active = receiver.ShowCursor.Value = true;

        // The other keys beside the cards belong to the chat.
        var keys = new Dictionary<UiControlInput, VelkButton>();
        if (turn != null)
            keys[UiControlInput.L1] = keys[UiControlInput.R1] = ui.Turn.Button;
        if (allowsSubmit && ok != null)
            keys[UiControlInput.Submit] = ui.Ok.Button;
        receiver.Set(new NullSelector(), back == null ? null : ui.Back.Button, keys);
        return Disposable.Create(Hide);
    }

    /// <summary>A controller goes from the cards down to the button that confirms, and back.</summary>
    public void Focus(bool isOnOk)
    {
        ui.Ok.Active = isOnOk;
        receiver.Set(
            isOnOk ? new HorizontalSelector([ui.Ok.Button], 0, DirectionalSelectorOption.None) : new NullSelector(), ui.Back.Button);
    }

    /// <summary>Another question, while the player goes on.</summary>
    public void Ask(string question) => ui.Question.Text = question;

    /// <summary>Tells in place of the question why a press did nothing.</summary>
    public void Refuse(string reason)
    {
        SoundHolder.Play(Se.SubmitFailed);
        Ask(reason);
        ui.Question.Object.PopIn(0.3f, Ease.OutBack, default, skipToken()).Detach();
    }

    /// <summary>The button breathes for as long as it does something.</summary>
    /// <param name="reason">Why the cards can't be confirmed as they are.</param>
    /// <param name="hint">What comes of it if they can.</param>
    /// <param name="isBelow">A controller has to go down to it.</param>
    public void Bar(string? reason, string hint, bool isBelow = false)
    {
        ui.Ok.Text = isBelow ? $"↓ {confirm}" : confirm;
        ui.OkHint.Text = reason ?? hint;
        ui.OkBase.Paint(reason == null ? Palette.Blue : Palette.Quiet);
        ui.Ok.Root.SetActiveAnimation(reason == null);
        ui.Ok.TextObject.LayoutRect.AnchoredPosition = new(0, ui.OkHint.Text == "" ? 0 : HintRoom);
    }

    /// <param name="sound">None where it depends on the cards whether the press counts.</param>
    private KeymapTextButtonUiElements Fill(KeymapTextButtonUiElements button, string? text, StepInput input, Se sound = Se.Submit)
    {
        button.SetActive(text != null);
        button.ClearClickEvents();
        button.Text = text ?? "";
        button.TextObject.LayoutRect.AnchoredPosition = default;
        if (text != null)
            button.Button.OnClickEvent(model, sound, () => pressed.OnNext(input));
        return button;
    }

    /// <summary>When the game is left, the window may have gone before.</summary>
    private void Hide()
    {
        if (ui.Root.IsDestroyed)
            return;
        receiver.Set(new NullSelector(), null, null);
        ui.Turn.Root.StopActiveAnimation();
        ui.Ok.Root.StopActiveAnimation();
        ui.Root.Active = false;
    }
}
