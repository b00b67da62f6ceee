namespace GameScene.Ruskle.Window;

/// <summary>Buttons of which a player presses one: with a pointer, or with a controller that goes from one to the next.</summary>
/// <param name="line">Says whose controller counts when another one is pressed.</param>
internal sealed class ChoiceGrid(IModel model, MenuEventReceiver receiver, TurnLine? line = null)
{
    /// <summary>Ends with the first press. Before and after it, and when nobody waits any more, the buttons do nothing.</summary>
    /// <param name="choices">Their places, to the right and downwards.</param>
    /// <param name="player">Whose controller counts; none for all of them.</param>
    public async Task<T> Ask<T>(
        IReadOnlyList<(Vector2Int Place, ActiveTextButtonUiElements Button, T Value)> choices, IPlayer? player, Se pressed,
        CancellationToken cancellationToken)
    {
        var chosen = new TaskCompletionSource<T>();
        foreach (var (_, button, value) in choices)
        {
            button.Interactable = true;
            button.OnClickEvent(model, pressed, () => chosen.TrySetResult(value));
        }
        receiver.ShowCursor.Value = false;
        receiver.Set(
            (player as IUserOrGuestPlayer)?.LocalIndex,
            new GridSelector([.. choices.Select(choice => (choice.Place, (VelkSelectable)choice.Button.Button))], choices[0].Place, GridSelectorType.DefaultLoop));
        receiver.Refused = () => line?.ExplainController(player!).Detach();
        using var marking = InputManager.Mode.CombineLatest(receiver.Selecting, (mode, focus) => (mode, focus)).Subscribe(now =>
        {
            foreach (var (_, button, _) in choices)
            {
                button.Active = now.focus == button.Button;
                button.Root.SetActiveAnimation(now.mode == InputMode.Touch || button.Active);
            }
        });
        try
        {
            return await chosen.Task.WaitAsync(cancellationToken);
        }
        finally
        {
            marking.Dispose();
            foreach (var (_, button, _) in choices.Where(choice => !choice.Button.Root.IsDestroyed))
            {
                (button.Interactable, button.Active) = (false, false);
                button.ClearClickEvents();
                button.Root.SetActiveAnimation(false);
            }
            receiver.Set(new NullSelector(), null);
        }
    }
}
