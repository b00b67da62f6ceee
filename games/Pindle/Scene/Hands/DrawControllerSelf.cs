using GameScene.Spline;
using GameScene.StageComponent;

namespace GameScene.Pindle;

/// <summary>
/// The hand of this device's face maker. A pointer drags chips; a controller picks one up and lays it down. What was laid stays chosen, to be
/// turned, until the next one is taken. The others see all of it, and what lies counts once another chip is chosen or the face is done.
/// </summary>
internal sealed class DrawControllerSelf(PartsController parent, EventQueue<IGameInputEvent> events, PlayerId player, Operator @operator)
    : IDrawController
{
    /// <summary>In units of the canvas, with the stick pushed all the way.</summary>
    private const float ControllerCursorSpeed = 200;

    /// <summary>A chip in the hand moves only while the stick is pushed that far.</summary>
    private const float Pushed = 0.8f;

    private const float SecondsToFinish = 1;

    private readonly TaskCompletionSource finished = new();
    private readonly Dictionary<ChipId, CommandCode> sent = [];
    private readonly ChipTurning turning = new();
    private MovingChip? target;
    private Hand hand;
    private Vector2 cursor = Core.Host.Screen.Size / 2;
    private Vector2 grip;
    private float pushing;
    private float finishing;
    private bool isPointerDown;
    private bool wasSubmitDown;

    private enum Hand
    {
        Empty,
        Pointer,
        Controller,
    }

    /// <summary>The player says that the face is done.</summary>
    public Task Finished => finished.Task;

    public bool HasMoved(ChipId chip) => sent.ContainsKey(chip) || target?.Viewer.ChipId == chip;

    public void Update()
    {
        if (finished.Task.IsCompleted)
            return;
        if (WindowManager.Instance.AllowTouchObjectInGame())
            FollowInput();
        else
            isPointerDown = false;
        if (target == null)
            return;
        target.Viewer.Update();
        Send(target);
    }

    /// <summary>Lets go of the chip and ends.</summary>
    public void Let()
    {
        if (hand != Hand.Empty)
            Release(toStock: false);
        Finish();
    }

    private void FollowInput()
    {
        var mode = hand switch
        {
            Hand.Pointer => InputMode.Touch,
            Hand.Controller => InputMode.Gamepad,
            _ => InputManager.Mode.CurrentValue,
        };
        var pad = CursorSelector.FindGamepad(@operator)?.InGame;
        var pointer = CursorSelector.ReadPointers();
        isPointerDown = pointer.IsHeld && (isPointerDown || (pointer.IsNew && !WindowManager.Instance.IsSelectingUi(pointer.Place!.Value)));
        if (mode == InputMode.Touch)
            FollowPointer(pointer.Place);
        else if (pad != null)
            FollowPad(pad);
        FollowFinish(mode, pad);
        if (!finished.Task.IsCompleted)
            parent.ShowTools(ToolsFor(mode), cursor, target?.Viewer.ChipObject);
    }

    private CursorNaviType ToolsFor(InputMode mode) => (mode, hand) switch
    {
        (InputMode.Gamepad, Hand.Empty) => CursorNaviType.ControllerWaiting,
        (InputMode.Gamepad, _) => CursorNaviType.ControllerHolding,
        (_, Hand.Empty) => target == null ? CursorNaviType.TouchWaitingFirst : CursorNaviType.TouchWaiting,
        _ => CursorNaviType.TouchHolding,
    };

    private void FollowPointer(Vector2? place)
    {
        if (hand == Hand.Empty)
            TurnAndFlip(parent.Ui.TakeFlip(), parent.Ui.Turning);
        if (isPointerDown)
            cursor = place!.Value;
        if (hand == Hand.Empty && isPointerDown && Pick())
            (hand, grip) = (Hand.Pointer, parent.ScreenPlaceOf(target!.Viewer.ChipObject) - cursor);
        if (hand != Hand.Pointer)
            return;
        Carry(cursor + grip);
        if (!isPointerDown)
            Release(toStock: false);
    }

    private void FollowPad(InGameInputCallback pad)
    {
        MoveCursor(pad.Vector);
        var isPressed = pad.SubmitPressing && !wasSubmitDown;
        wasSubmitDown = pad.SubmitPressing;
        TurnAndFlip(pad.SquarePressingConsume(), pad.R1Pressing ? 1 : pad.L1Pressing ? -1 : 0);
        if (hand == Hand.Empty)
        {
            if (!isPressed || !Pick())
                return;
            (hand, cursor) = (Hand.Controller, parent.ScreenPlaceOf(target!.Viewer.ChipObject));
        }
        else if (pad.CancelPressingConsume())
        {
            Release(toStock: true);
        }
        else
        {
            Carry(cursor);
            if (isPressed)
                Release(toStock: false);
        }
    }

    private void MoveCursor(Vector2 stick)
    {
        pushing = stick.Length() > Pushed ? pushing + GameTime.DeltaTime : 0;
        if (hand == Hand.Controller)
            stick *= MathF.Min(pushing * 3, 1);
        cursor = Vector2.Clamp(
            cursor + stick * (parent.Ui.UnitPixels * ControllerCursorSpeed * GameTime.DeltaTime), Vector2.Zero, Core.Host.Screen.Size);
    }

    /// <summary>Held long enough, the face is done: nobody ends it by mistake.</summary>
    private void FollowFinish(InputMode mode, InGameInputCallback? pad)
    {
        var isHeld = hand == Hand.Empty && (mode == InputMode.Touch ? parent.Ui.IsFinishHeld : pad?.CancelPressing == true);
        finishing = isHeld ? finishing + GameTime.DeltaTime : 0;
        parent.Ui.FinishTimer = finishing / SecondsToFinish;
        if (finishing > SecondsToFinish)
            Finish();
    }

    private void TurnAndFlip(bool flips, int direction)
    {
        if (target?.Viewer is not { } viewer)
            return;
        if (flips && viewer.Flip(force: false))
            Pass(new FlipChip(player, viewer.ChipId));
        viewer.Rotation += turning.Turn(direction);
    }

    /// <summary>Chooses the chip at the cursor. What was chosen before counts from now on.</summary>
    private bool Pick()
    {
        if (parent.PlaceAt(cursor, 0) is not { } place)
            return false;
        var chip = ChipPicking.Find(parent.Chips, parent.Face, place);
        if (target?.Viewer.ChipId != chip)
            Commit();
        if (chip is not { } picked)
            return false;
        target ??= new MovingChip(parent.View(picked));
        target.Viewer.Grab();
        Pass(new GrabChip(player, picked));
        return true;
    }

    private void Carry(Vector2 screen)
    {
        if (parent.PlaceAt(screen, (ChipPlaces.Lying + ChipPlaces.Held) * ChipPlaces.Scale) is { } place)
            target!.Viewer.SetPosition(place);
    }

    private void Release(bool toStock)
    {
        var viewer = target!.Viewer;
        viewer.Update();
        var onFace = !toStock && parent.IsOnFace(viewer.ChipObject.Position);
        viewer.Release(onFace);
        Pass(new ReleaseChip(player, viewer.ChipId, onFace));
        hand = Hand.Empty;
        if (onFace)
            return;
        events.Queue(new InputMakeFacePartsRelease(NewCode(viewer.ChipId), player, viewer.ChipId));
        Drop();
    }

    /// <summary>Tells everybody where the chosen chip lies.</summary>
    private void Commit()
    {
        if (target?.Viewer is not { } viewer)
            return;
        viewer.FixAnimation();
        var chip = viewer.ChipObject;
        events.Queue(new InputMakeFaceParts(NewCode(viewer.ChipId), player, new(viewer.ChipId, chip.LocalPosition, chip.LocalRotation)));
        Drop();
    }

    /// <summary>The room keeps only the latest of each chip.</summary>
    private CommandCode NewCode(ChipId chip)
    {
        if (sent.TryGetValue(chip, out var before))
            events.Delete(before);
        return sent[chip] = events.GetUniqueCommandCode();
    }

    private void Finish()
    {
        Commit();
        SoundHolder.Play(Se.Submit);
        finished.TrySetResult();
    }

    private void Drop()
    {
        target?.Viewer.Dispose();
        target = null;
    }

    /// <summary>The way of the chosen chip, a few points a second.</summary>
    private void Send(MovingChip moving)
    {
        var points = moving.StrokeRecorder.Points;
        var before = points.Count;
        moving.SplinePointController.AddPoint((float)GameTime.Time, moving.Viewer.ChipObject.Position, holding: true);
        if (points.Count > before)
            Pass(new MoveChip(player, moving.Viewer.ChipId, before, [.. points.Skip(before)], moving.Viewer.Rotation));
    }

    private void Pass(IHandEvent seen) => events.Queue(new InputViewTemporaryEvent(seen));

    private sealed class MovingChip
    {
        public MovingChip(PartsControllerViewer viewer)
        {
            Viewer = viewer;
            SplinePointController = new(StrokeRecorder, new HermiteSpline3(), PartsController.SplineSamplingRate);
        }

        public PartsControllerViewer Viewer { get; }

        public StrokeRecorder3 StrokeRecorder { get; } = new();

        public SplinePointController3 SplinePointController { get; }
    }
}
