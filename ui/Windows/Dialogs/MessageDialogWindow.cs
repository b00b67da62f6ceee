using System.Numerics;

namespace Ui.Window;

/// <summary>The program's one message box: a text, up to two answers, and what the player has answered.</summary>
public sealed class MessageDialogWindow : DisposableDisposer,
    IWindowView<MessageDialogUiElements, MessageDialogText>, IWindowCustomAnimation, IMessageDialog
{
    private const float FadeSeconds = 0.3f;

    private readonly IModel model;
    private readonly DialogType type;
    private readonly MessageDialogText text;
    private readonly object[] textArgs;
    private readonly string? debugText;
    private readonly TaskCompletionSource<DialogResult> result = new();
    private readonly TaskCompletionSource animating = new();
    private MessageDialogUiElements ui = null!;
    private bool closing;

    private MessageDialogWindow(IModel model, DialogType type, MessageDialogText text, object[]? textArgs, string? debugText) =>
        (this.model, this.type, this.text, this.textArgs, this.debugText) = (model, type, text, textArgs ?? [], debugText);

    public MenuEventReceiver EventReceiver { get; private set; } = null!;

    /// <summary>Cancelled when the dialog goes without an answer.</summary>
    public Task<DialogResult> Result => result.Task;

    /// <summary>Until the dialog is gone, however that came.</summary>
    public Task Animating => animating.Task;

    private AnimationUiElements Moving => new([ui.Container, ui.Ok.Root, ui.Cancel.Root]);

    /// <summary>Ends when the message can be read, which may have to wait for another window that is just opening.</summary>
    /// <param name="debugText">Shown below the message to those who work on the program.</param>
    public static Task<Window<MessageDialogWindow>> Open(
        IModel model, DialogType type, MessageDialogText text, object[]? textArgs = null, string? debugText = null) =>
        model.OpenWhenPossible(new MessageDialogWindow(model, type, text, textArgs, debugText), WindowLayer.Dialog, default);

    /// <summary>Shows those who work on the program what went wrong.</summary>
    public static Task<Window<MessageDialogWindow>> Open(IModel model, DialogType type, MessageDialogText text, Result debugResult) =>
        Open(model, type, text, debugText: debugResult.IsSuccess ? "Success" : $"{debugResult.Exception}");

    /// <inheritdoc cref="Open(IModel, DialogType, MessageDialogText, Result)"/>
    public static Task<Window<MessageDialogWindow>> Open<T>(IModel model, DialogType type, MessageDialogText text, Result<T> debugResult) =>
        Open(model, type, text, debugText: debugResult.IsSuccess ? "Success" : $"{debugResult.Exception}");

    public Task<IEventReceiver?> LoadAsync(
        IWindow window, MessageDialogUiElements elements, ICategoryTranslator<MessageDialogText> translator)
    {
        ui = elements;
        ui.Barrier.RaycastTarget = true;
        var answers = DialogAnswers.Of(type);
        SetUp(ui.Ok, answers.Ok, Se.Submit, DialogResult.Ok);
        SetUp(ui.Cancel, answers.Cancel, answers.CancelSe, DialogResult.Cancel);
        if (answers.Back is { } back)
            window.Barrier!.SetupButton().OnClickEvent(model, Se.Cancel, () => Answer(window, back));
        ShowText(translator);
        FillPlaces(answers);
        CommonUiAnimation.ResetButtons(Moving);
        EventReceiver = new MenuEventReceiver(
            model, window, new VerticalSelector([ui.Ok.Button, ui.Cancel.Button]), answers.CancelKey ? ui.Cancel.Button : null);
        return Task.FromResult<IEventReceiver?>(EventReceiver);

        void SetUp(TextButtonUiElements button, MessageDialogText? label, Se se, DialogResult answer)
        {
            button.SetActive(label != null);
            if (label != null)
                button.Text = translator.Get(label.Value);
            button.OnClickEvent(model, se, () => Answer(window, answer));
        }
    }

    /// <summary>Whoever has read it answers, while the last of it still comes in.</summary>
    public async Task OpenAnimation(SceneObject root)
    {
        using var free = model.ReduceDisableInputs();
        CommonUiAnimation.ResetButtons(Moving);
        ui.Background.Color = ui.Background.Color.WithAlpha(0);
        await Task.WhenAll(Fade(1), CommonUiAnimation.ShowButtons(Moving));
    }

    /// <summary>The window below can be used while the dialog leaves, but not once the program is about to end.</summary>
    public async Task CloseAnimation(SceneObject root)
    {
        using var free = type == DialogType.QuitOnly ? null : model.ReduceDisableInputs();
        await Task.WhenAll(Fade(0), CommonUiAnimation.HideButtons(Moving));
    }

    /// <summary>Nothing takes inputs until the dialog is gone.</summary>
    public async Task WaitClose()
    {
        EventReceiver.ShowCursor.Value = false;
        using var busy = model.DisableInputs();
        await Animating;
    }

    public override void Dispose()
    {
        result.TrySetCanceled();
        animating.TrySetResult();
        base.Dispose();
    }

    /// <summary>The first answer counts.</summary>
    private async Task Answer(IWindow window, DialogResult answer)
    {
        if (closing)
            return;
        closing = true;
        result.TrySetResult(answer);
        await window.Close(model);
    }

    /// <summary>All lines begin at the same place; a short message stands in the middle.</summary>
    private void ShowText(ICategoryTranslator<MessageDialogText> translator)
    {
        var message = translator.Get(text, textArgs);
        if (Core.IsEditorOrDevelopmentBuild && !string.IsNullOrWhiteSpace(debugText))
            message += $"\n---\n{debugText}";
        (ui.Text.Text, ui.Text.HorizontalAlignment, ui.Text.VerticalAlignment) = (message, HorizontalAlignment.Left, VerticalAlignment.Middle);
        Balance(ui.Text);
        var free = ui.Text.LayoutRect.Size.X - ui.Text.GetRenderedValues().X;
        ui.Text.LayoutRect.AnchoredPosition += new Vector2(Math.Max(free, 0) / 2, 0);
    }

    /// <summary>The sheet has places for two answers; with fewer the others and the message move down.</summary>
    private void FillPlaces(DialogAnswers answers)
    {
        var place = ui.Ok.LayoutRect.AnchoredPosition - ui.Cancel.LayoutRect.AnchoredPosition;
        if (answers.Ok == null)
            ui.Text.LayoutRect.AnchoredPosition -= place / 2;
        if (answers.Cancel != null)
            return;
        ui.Text.LayoutRect.AnchoredPosition -= place / 2;
        ui.Ok.LayoutRect.AnchoredPosition -= place;
    }

    /// <summary>Makes the box as narrow as the same lines allow, so that no word is left alone in the last one.</summary>
    private static void Balance(VelkText text)
    {
        var (full, height, letters) = (text.LayoutRect.Size, text.GetRenderedValues().Y, text.Raw.ShownLetters);
        var (narrow, wide) = (0f, full.X);
        while (wide - narrow > 2)
        {
            var middle = (narrow + wide) / 2;
            text.LayoutRect.Size = full with { X = middle };
            if (text.GetRenderedValues().Y > height || text.Raw.ShownLetters < letters)
                narrow = middle;
            else
                wide = middle;
        }
        text.LayoutRect.Size = full with { X = wide };
    }

    private Task Fade(float alpha) => ui.Background.TintTo(ui.Background.Color.WithAlpha(alpha), FadeSeconds, Ease.OutQuart);
}
