namespace GameScene.Ruskle;

/// <summary>Where the hand of a player of this device is on the paper, whatever it holds: mouse, finger or controller.</summary>
internal sealed class Pen(RectTransform paper, Operator player, Vector2 start)
{
    /// <summary>Of a controller, in units of the paper.</summary>
    private const float Speed = 200;

    /// <summary>So far a stick, which is never quite exact, can leave the paper. Keys keep all of a line on it.</summary>
    private const float Margin = 30;
    private const float MarginOfKeys = -4;

    private readonly OneHand hand = new(player);
    private Vector2 cursor = start;

    /// <summary>From the paper's middle.</summary>
    public Vector2 Place
    {
        get;
        private set
        {
            HasMoved |= field != value;
            field = value;
        }
    } = start;

    /// <summary>Where it was last held down: on its way after that it leads no line on.</summary>
    public Vector2 LineEnd { get; private set; } = start;

    /// <summary>Another finger leads it from now on, and what the one before did is no part of the line.</summary>
    public bool IsTakenOver { get; private set; }

    /// <summary>Whether anybody has taken it yet.</summary>
    public bool HasMoved { get; private set; }

    /// <summary>Of those who are asked the player has pressed last, when they could, and with a device of their own: nobody else has the pen.</summary>
    public bool IsOwn =>
        Core.Host.Presses.LatestOfAsked is { } press && press.IsAsked(press.With) && InputManager.FindPlayer(press.With) == player.LocalIndex;

    /// <summary>The controller that draws isn't there any more.</summary>
    public bool IsLost => FixedMode == InputMode.Gamepad && hand.Controller == null;

    /// <summary>What the player began to draw with.</summary>
    public InputMode? FixedMode { get; set; }

    /// <summary>Until then whatever was used last. Friends who press meanwhile take no mouse from the player who holds it.</summary>
    public InputMode Mode => FixedMode
        ?? (OnePointer.IsMouseDown && IsOwn && Core.Host.Presses.LatestOfAsked is { With: PointerKind.Mouse }
            ? InputMode.Touch : InputManager.Mode.CurrentValue);

    /// <summary>Whether it draws now, and whether it can begin to.</summary>
    public (bool IsDown, bool IsNew) Read()
    {
        if (!WindowManager.Instance.AllowTouchObjectInGame())
            return default;
        var margin = hand.Controller?.Type == InputGamepadType.Keyboard ? MarginOfKeys : Margin;
        if (hand.Stick is var stick && stick != Vector2.Zero)
            cursor = KeepNear(cursor + stick * (Speed * GameTime.DeltaTime), margin);
        var mode = Mode;
        var press = hand.Read(mode, CanDrawAt, canRest: FixedMode == null);
        IsTakenOver = press.IsNew;
        if (mode == InputMode.Gamepad)
        {
            Place = cursor;
            if (press.IsDown)
                LineEnd = cursor;
            return IsOnPaper(cursor) ? (press.IsDown, press.IsNew) : default;
        }
        if (press is not { IsDown: true, Place: { } touched })
        {
            Place = OnePointer.FindMouse() is { } mouse ? paper.ToLocal(mouse) : cursor;
            return default;
        }
        Place = LineEnd = paper.ToLocal(touched);
        if (!CanDrawAt(touched))
            return default;
        cursor = Place;
        return (true, true);
    }

    /// <summary>A hand that is still on the screen leaves the paper to the next finger.</summary>
    public void LetGo() => hand.LetGo();

    private static bool IsOnPaper(Vector2 place) => Vector2.Clamp(place, -Constant.Paper / 2, Constant.Paper / 2) == place;

    private bool CanDrawAt(Vector2 screen) => IsOnPaper(paper.ToLocal(screen)) && !WindowManager.Instance.IsSelectingUi(screen);

    /// <summary>On the screen, too.</summary>
    private Vector2 KeepNear(Vector2 place, float margin)
    {
        var reach = Constant.Paper / 2 + new Vector2(margin);
        var (low, high) = (paper.ToLocal(Vector2.Zero), paper.ToLocal(Core.Host.Scene.Screen.Size));
        return Vector2.Clamp(place, Vector2.Max(low, -reach), Vector2.Min(high, reach));
    }
}
