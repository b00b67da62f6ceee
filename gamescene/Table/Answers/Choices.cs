namespace GameScene;

/// <summary>A button that a player can press. With a child "Active", its mark, it beats; others have the usual cursor.</summary>
/// <param name="Barred">Why it can't be chosen now: a press says so, and chooses nothing.</param>
/// <param name="Sound">Of its press, where it isn't the usual one.</param>
public sealed record Choice<T>(VelkButton Button, T Value, string? Barred = null, Se? Sound = null);

/// <summary>Buttons of which a player presses one: all lit for a finger, or the one that a controller points at.</summary>
public sealed class Choices(IModel model, MenuEventReceiver receiver)
{
    public Se Pressed { get; init; } = Se.Submit;

    /// <summary>Marks show what can be pressed, and not only the focus.</summary>
    public bool MarksAll { get; init; }

    /// <summary>Tells the player why something can't be chosen.</summary>
    public Action<string>? Explain { get; init; }

    /// <summary>For buttons in rows and columns: their places, to the right and downwards.</summary>
    /// <param name="first">Where the focus begins.</param>
    public static Func<VelkButton[], IUiSelector> Grid(IEnumerable<Vector2Int> places, int first = 0) => buttons =>
    {
        (Vector2Int Place, VelkSelectable Button)[] cells = [.. places.Zip(buttons, (place, button) => (place, (VelkSelectable)button))];
        return new GridSelector(cells, cells[first].Place, GridSelectorType.DefaultLoop);
    };

    /// <summary>Ends with the first press. Before and after it, and when nobody waits any more, the buttons do nothing.</summary>
    /// <param name="order">How a controller goes from button to button.</param>
    /// <param name="player">Who alone is asked; none for everybody who plays at this device.</param>
    /// <param name="back">Has a place and a key of its own.</param>
    public async Task<T> Ask<T>(
        Func<VelkButton[], IUiSelector> order, IReadOnlyList<Choice<T>> choices, IPlayer? player, CancellationToken cancellationToken,
        Choice<T>? back = null)
    {
        var chosen = new TaskCompletionSource<T>();
        VelkButton[] buttons = [.. choices.Select(choice => choice.Button)];
        foreach (var choice in back == null ? choices : [.. choices, back])
        {
            choice.Button.Interactable = true;
            choice.Button.OnClickEvent(model, SoundOf(choice), () => Press(choice));
        }
        receiver.ShowCursor.Value = !buttons.Any(button => FindMark(button) != null);
        receiver.Set(order(buttons), back?.Button);
        using var calling = AskedPlayers.Call(player);
        using var light = Light(choices);
        try
        {
            return await chosen.Task.WaitAsync(cancellationToken);
        }
        finally
        {
            receiver.Set(new NullSelector(), null);
            foreach (var button in buttons.Append(back?.Button).Where(button => button is { Exists: true }))
            {
                button!.Interactable = false;
                button.ClearClickEvents();
            }
        }

        Se SoundOf(Choice<T> choice) => choice.Barred != null ? Se.SubmitFailed : choice.Sound ?? (choice == back ? Se.Cancel : Pressed);

        void Press(Choice<T> choice)
        {
            if (choice.Barred == null)
                chosen.TrySetResult(choice.Value);
            else
                Explain?.Invoke(choice.Barred);
        }
    }

    /// <summary>Until it is disposed, the buttons beat that a finger can choose, or the one that a controller points at. What is barred keeps still.</summary>
    private IDisposable Light<T>(IReadOnlyList<Choice<T>> choices)
    {
        (VelkButton Button, SceneObject? Mark, bool IsBarred)[] marked =
            [.. choices.Select(choice => (choice.Button, FindMark(choice.Button), choice.Barred != null)).Where(button => button.Item2 != null)];
        var following = InputManager.Mode.CombineLatest(receiver.Selecting, (mode, focus) => (mode, focus)).Subscribe(now =>
        {
            foreach (var (button, mark, isBarred) in marked)
            {
                var hasFocus = now.mode == InputMode.Gamepad && now.focus == button;
                var isLit = hasFocus || (now.mode == InputMode.Touch && button.Interactable && !isBarred);
                Show(button, mark!, beats: isLit && !isBarred, isMarked: MarksAll ? isLit : hasFocus);
            }
        });
        return Disposable.Create(() =>
        {
            following.Dispose();
            foreach (var (button, mark, _) in marked.Where(marked => marked.Button.Exists))
                Show(button, mark!, beats: false, isMarked: false);
        });
    }

    private static SceneObject? FindMark(VelkButton button) => button.Object.Children.FirstOrDefault(child => child.Name == "Active");

    private static void Show(VelkButton button, SceneObject mark, bool beats, bool isMarked)
    {
        button.Object.SetActiveAnimation(beats);
        mark.Active = isMarked;
    }
}
