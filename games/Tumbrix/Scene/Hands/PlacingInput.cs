using GameScene.Tumbrix.Window;

namespace GameScene.Tumbrix;

/// <summary>What a player wants to do with the piece in this frame.</summary>
/// <param name="Move">From where it is, in units of the pile.</param>
/// <param name="Degrees">It turns by so much.</param>
/// <param name="IsDragged">A pointer holds it.</param>
internal readonly record struct PlacingWish(Vector2 Move, float Degrees, bool IsDragged, bool Puts, bool GoesBack);

/// <summary>Reads pointer, keys and controller of one player.</summary>
internal sealed class PlacingInput(SceneElements scene, PlacingUi ui, Operator player)
{
    /// <summary>Units a second, with the stick pushed all the way, and how long it takes to get there.</summary>
    private const float StickSpeed = 15;
    private const float SecondsToFullSpeed = 0.5f;

    /// <summary>Degrees, for a short press and a notch of the wheel.</summary>
    private const float Step = 12;

    private readonly OneHand hand = new(player);
    private readonly HeldTurning turning = new(Step, acceleration: 120);
    private float pushing;

    /// <summary>The last place of the pointer on the level on which the piece is dragged.</summary>
    private (float Level, Vector2 Place)? drag;

    /// <summary>The controller, while one is used.</summary>
    public Controller? Pad => Mode == InputMode.Gamepad ? hand.Controller : null;

    /// <summary>A drag goes on, whatever friends press meanwhile.</summary>
    private InputMode Mode => drag == null ? InputManager.Mode.CurrentValue : InputMode.Touch;

    /// <param name="height">Of the piece, in the world: a drag keeps it, whatever the piece climbs meanwhile.</param>
    public PlacingWish Read(float height)
    {
        var mode = Mode;
        var move = Drag(mode, height) + Push(mode);
        var (puts, back, direction, wheel) = (ui.TakePut(), ui.TakeBack(), ui.Turning, 0f);
        var pad = WindowManager.Instance.AllowTouchObjectInGame() ? hand.Controller?.InGame : null;
        if (mode == InputMode.Gamepad && pad != null)
        {
            puts |= pad.SubmitPressingConsume();
            back |= pad.CancelPressingConsume();
        }
        else
        {
            wheel = ReadWheel();
        }

        // Also what is dragged.
        if (pad is { SquarePressing: false })
            direction += (pad.R1Pressing ? 1 : 0) - (pad.L1Pressing ? 1 : 0);
        return new PlacingWish(move, turning.Turn(Math.Clamp(direction, -1, 1)) + wheel, drag != null, puts, back);
    }

    private Vector2 Drag(InputMode mode, float height)
    {
        var press = mode == InputMode.Gamepad ? default : hand.Read(
            mode, place => !WindowManager.Instance.IsSelectingUi(place), canRest: true);
        if (!press.IsDown || press.Place is not { } screen)
        {
            drag = null;
            return default;
        }
        var level = drag?.Level ?? height;
        if (scene.MainCamera.ScreenToRay(screen).MeetLevel(level) is not { } met)
            return default;
        var place = new Vector2(met.X, met.Z) / TableScene.Scale;
        var moved = !press.IsNew && drag is { } before ? place - before.Place : default;
        drag = (level, place);
        return moved;
    }

    private Vector2 Push(InputMode mode)
    {
        var stick = mode == InputMode.Gamepad ? hand.Stick : default;
        if (stick.Length() < 0.1f)
        {
            pushing = 0;
            return default;
        }
        pushing += GameTime.DeltaTime;
        var (sin, cos) = MathF.SinCos(scene.GazePoint.Turn * MathF.PI / 180);
        var way = new Vector2(stick.X * cos + stick.Y * sin, stick.Y * cos - stick.X * sin);
        return way * (MathF.Min(pushing / SecondsToFullSpeed, 1) * StickSpeed * GameTime.DeltaTime);
    }

    private static float ReadWheel()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is Pointer { Kind: PointerKind.Mouse, IsOver: true } mouse && !WindowManager.Instance.IsSelectingUi(mouse.Position))
                return -mouse.Scroll.Y * Step;
        }
        return 0;
    }
}
