using Ui.Text;

namespace GameScene.Morvane.Window;

/// <summary>
/// Lets a player choose one of the carried stacks to put down, or none. The answer goes into the completion source; whoever asked closes
/// the window.
/// </summary>
public sealed class DropChipWindow(IModel model, IReadOnlyPlayer player, TaskCompletionSource<IReadOnlyList<Chip>?> taskCompletionSource)
    : DisposableDisposer, IWindowView<DropChipUiElements, UiText>, INoBarrier
{
    /// <summary>From one chip of a stack to the next.</summary>
    private const float ChipStep = 10;
    private const float SheetMargins = 30;
    private const float MoveSeconds = 0.15f;

    /// <summary>As they were asked about: the player's own change with the answer, while the window still closes.</summary>
    private readonly List<(VelkButton Button, int Chips)> stacks = [];

    private DropChipUiElements ui = null!;
    private SkipToken skipToken = SkipToken.Always;

    public Task<IEventReceiver?> LoadAsync(IWindow window, DropChipUiElements ui, ICategoryTranslator<UiText> text)
    {
        this.ui = ui;
        using (var buttons = ui.Chips.Edit())
        {
            foreach (var stack in player.TakenChips)
                stacks.Add((Show(stack, buttons.Create()), stack.Count));
        }
        var width = ui.Chips.Elements.Sum(button => button.Root.Rect.Size.X) + SheetMargins;
        ui.Sheet.Size = ui.Sheet.Size with { X = Math.Max(width, ui.Sheet.Size.Y * 2) };
        ui.Back.OnClickEvent(model, Se.Cancel, () => taskCompletionSource.TrySetResult(null));
        ui.Back.Text = text.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        var receiver = new MenuEventReceiver(model, window);
        receiver.ShowCursor.Value = false;
        receiver.Set(new HorizontalSelector([.. stacks.Select(stack => stack.Button)], DirectionalSelectorOption.Loop), ui.Back.Button);
        receiver.Selecting.SubscribeToTask(window.Root.Lifetime, Highlight).AddTo(this);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>The chips stand side by side, later ones in front.</summary>
    private VelkButton Show(IReadOnlyList<Chip> stack, DropChipButtonUiElements button)
    {
        button.Button.OnClickEvent(model, Se.Submit, () => taskCompletionSource.TrySetResult(stack));
        button.Root.Rect.Size += new Vector2((stack.Count - 1) * ChipStep, 0);
        foreach (var (i, chip) in stack.Index())
        {
            var picture = button.Levels[chip.Level - 1].Duplicate();
            picture.RectTransform.AnchoredPosition += new Vector2((i - (stack.Count - 1) * 0.5f) * ChipStep, 0);
            picture.Root.Transform.MoveToFront();
        }
        foreach (var template in button.Levels)
            template.Root.Active = false;
        return button.Button;
    }

    /// <summary>The first time it is simply there.</summary>
    private Task Highlight(VelkSelectable? selected, CancellationToken cancellationToken)
    {
        ui.Active.Active = selected != null;
        if (selected == null)
            return Task.CompletedTask;
        var skip = skipToken;
        skipToken = default;
        var (frame, chips) = (ui.ActiveRect, stacks.Find(stack => stack.Button == selected).Chips);
        var (from, to) = (frame.Size, ui.ActiveRectSize + new Vector2((chips - 1) * ChipStep, 0));
        return Task.WhenAll(
            ui.Active.Transform.MoveAxisTo(0, selected.Transform.Position.X, MoveSeconds, Ease.OutExpo, cancellationToken, skip),
            Tween.Run(MoveSeconds, Ease.OutExpo, way => frame.Size = from + (to - from) * way, cancellationToken, skip));
    }
}
