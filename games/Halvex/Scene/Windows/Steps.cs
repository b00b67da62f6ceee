namespace GameScene.Halvex.Window;

/// <summary>What the player does with the buttons below the hand.</summary>
public enum StepInput
{
    Turn,
    Ok,
    Back,
}

/// <summary>Stays for as long as the player tries cards out. A controller's directions belong to the cards meanwhile.</summary>
public sealed class Steps(StepsUiElements ui, IModel model, MenuEventReceiver receiver)
{
    private const float HintRoom = 8;

    private readonly Subject<StepInput> pressed = new();

    public Observable<StepInput> Pressed => pressed;

    /// <summary>Shows the buttons until it is disposed.</summary>
    /// <param name="turn">On the button that turns cards over, where there is one.</param>
    /// <param name="back">Where there is a way back.</param>
    /// <param name="allowsSubmit">The key that confirms presses the button; otherwise it belongs to the cards too.</param>
    public IDisposable Show(string question, string? turn, string? ok, string? back, bool allowsSubmit = true)
    {
        ui.Question.Text = question;
        Fill(ui.Turn, turn, UiControlInput.Triangle, StepInput.Turn);
        Fill(ui.Ok, ok, UiControlInput.Submit, StepInput.Ok);
        Fill(ui.Back, back, UiControlInput.Cancel, StepInput.Back);
        ui.Ok.LayoutRect.AnchoredPosition = ui.Ok.LayoutRect.AnchoredPosition with { X = turn == null ? 0 : InGameLayout.StepAside };
        Bar(null, "");
        var keys = new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Triangle] = ui.Turn.Button };
        if (allowsSubmit && ok != null)
            keys[UiControlInput.Submit] = ui.Ok.Button;
        receiver.Set(new NullSelector(), back == null ? null : ui.Back.Button, keys);
        ui.Root.Active = true;
        return Disposable.Create(Hide);
    }

    /// <param name="reason">Why the cards can't be confirmed as they are.</param>
    /// <param name="hint">What comes of it if they can.</param>
    public void Bar(string? reason, string hint)
    {
        ui.OkHint.Text = reason ?? hint;
        ui.OkBase.Paint(reason == null ? Palette.Blue : Palette.Quiet);
        ui.Ok.TextObject.LayoutRect.AnchoredPosition = new(0, ui.OkHint.Text == "" ? 0 : HintRoom);
    }

    private void Fill(KeymapTextButtonUiElements button, string? text, UiControlInput key, StepInput input)
    {
        button.SetActive(text != null);
        button.ClearClickEvents();
        if (text == null)
            return;
        button.Text = text;
        button.TextObject.LayoutRect.AnchoredPosition = default;
        button.Set(key);
        button.OnClickEvent(model, Se.None, () => pressed.OnNext(input));
    }

    /// <summary>When the game is left, the window may have gone before.</summary>
    private void Hide()
    {
        if (ui.Root.IsDestroyed)
            return;
        receiver.Set(new NullSelector(), null, null);
        ui.Root.Active = false;
    }
}
