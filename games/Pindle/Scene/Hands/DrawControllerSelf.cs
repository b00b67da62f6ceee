using GameScene.StageComponent;

namespace GameScene.Pindle;

/// <summary>
/// The hand of this device's face maker. A pointer drags chips; a controller picks one up and lays it down. What was laid stays chosen, to
/// be turned, until the next one is taken. The others see all of it, and what lies counts once another chip is chosen, the face is done, or
/// somebody comes who has missed it.
/// </summary>
internal sealed partial class DrawControllerSelf(PartsController parent, HandMessages messages, Operator @operator) : IDrawController
{
    /// <summary>In units of the canvas, with the stick pushed all the way.</summary>
    private const float ControllerCursorSpeed = 200;

    /// <summary>A chip in the hand moves only while the stick is pushed that far.</summary>
    private const float Pushed = 0.8f;

    private const float SecondsToFinish = 1;

    private readonly TaskCompletionSource finished = new();
    private readonly HeldTurning turning = new(step: 15, acceleration: 540);
    private readonly OnePointer pointer = new();
    private readonly HandSteps steps = new(Core.Host.Presses);
    private PartsControllerViewer? target;
    private Hand hand;
    private Vector2 cursor = Core.Host.Screen.Size / 2;
    private Vector2 grip;
    private Vector2? pointedAt;
    private float pushing;
    private float finishing;
    private bool isPointerDown;
    private bool wasSubmitDown;

    /// <summary>Somebody has come who doesn't know where the chosen chip is.</summary>
    private bool hasNewcomer;

    /// <summary>A press that has just closed a menu or put a chip back doesn't also end the face.</summary>
    private bool canFinish;

    private enum Hand
    {
        Empty,
        Pointer,
        Controller,
    }

    /// <summary>The player says that the face is done.</summary>
    public Task Finished => finished.Task;

    public ChipId? Held => hand == Hand.Empty ? null : target?.ChipId;

    public ChipId? Pointed { get; private set; }

    public bool HasMoved(ChipId chip) => messages.HasNamed(chip) || target?.ChipId == chip;

    public void Update()
    {
        if (finished.Task.IsCompleted)
            return;

        // Also while a pointer is used, or a menu is open.
        wasSubmitDown &= OneHand.FindController(@operator)?.InGame.SubmitPressing == true;
        if (WindowManager.Instance.AllowTouchObjectInGame())
            FollowInput();
        else
            Rest();
        if (hasNewcomer && hand == Hand.Empty)
            LayAgain();
        if (target == null)
            return;
        target.Update();
        messages.Move(target);
    }

    /// <summary>Shows the chosen chip also to whoever has just come, as soon as it lies.</summary>
    public void TellNewcomer() => hasNewcomer = true;

    /// <summary>Lets go of the chip and ends.</summary>
    public void Let()
    {
        if (hand != Hand.Empty)
            Release(toStock: false);
        Finish();
    }

    /// <summary>A window is open.</summary>
    private void Rest()
    {
        pointer.LetGo();
        (isPointerDown, canFinish, parent.Ui.Peeking.Value, Pointed, pointedAt) = (false, false, false, null, null);
    }

    private void FollowInput()
    {
        var mode = hand switch
        {
            Hand.Pointer => InputMode.Touch,
            Hand.Controller => InputMode.Gamepad,
            _ => InputManager.Mode.CurrentValue,
        };
        var pad = OneHand.FindController(@operator)?.InGame;
        parent.Ui.Peeking.Value = hand == Hand.Empty && (parent.Ui.IsPeekHeld || pad?.R3Pressing == true);
        if (parent.Ui.Peeking.Value)
            return;
        var touching = pointer.Follow(
            finger => finger.Buttons.WasPressed(PointerButton.Main) && !WindowManager.Instance.IsSelectingUi(finger.Position),
            isBusy: hand == Hand.Pointer);
        isPointerDown = touching?.Buttons.WasDown(PointerButton.Main) == true;
        if (mode == InputMode.Touch)
            FollowPointer(touching?.Position);
        else if (pad != null)
            FollowPad(pad);
        FollowFinish(pad);
        if (!finished.Task.IsCompleted)
            parent.ShowTools(ToolsFor(mode), cursor, target?.ChipObject);
    }

    private CursorNaviType ToolsFor(InputMode mode) => (mode, hand) switch
    {
        (InputMode.Gamepad, Hand.Empty) => CursorNaviType.ControllerWaiting,
        (InputMode.Gamepad, _) => CursorNaviType.ControllerHolding,
        (_, Hand.Empty) => target == null ? CursorNaviType.TouchWaitingFirst : CursorNaviType.TouchWaiting,
        _ => CursorNaviType.TouchHolding,
    };

    /// <summary>Held long enough, the face is done: nobody ends it by mistake.</summary>
    private void FollowFinish(InGameInputCallback? pad)
    {
        // Friends who press something meanwhile change nothing.
        var isHeld = parent.Ui.IsFinishHeld || pad?.CancelPressing == true;
        canFinish |= !isHeld;
        finishing = isHeld && canFinish && hand == Hand.Empty ? finishing + GameTime.DeltaTime : 0;
        parent.Ui.FinishTimer = finishing / SecondsToFinish;
        if (finishing > SecondsToFinish)
            Finish();
    }

    private void TurnAndFlip(bool flips, int direction)
    {
        if (target == null)
            return;
        if (flips && target.Flip(force: false))
            messages.Flip(target.ChipId);
        target.Rotation += turning.Turn(direction);
    }

    private ChipId? Find(Vector2? screen) =>
        screen is { } point && parent.PlaceAt(point, 0) is { } place ? ChipPicking.Find(parent.Chips, parent.Face, place) : null;

    /// <summary>Chooses the chip at the cursor. What was chosen before counts from now on.</summary>
    private bool Pick()
    {
        if (parent.PlaceAt(cursor, 0) == null)
            return false;
        var chip = Find(cursor);
        if (target?.ChipId != chip)
            Commit();
        if (chip is not { } picked)
            return false;
        Grab(picked);
        return true;
    }

    private void Grab(ChipId chip)
    {
        target ??= parent.View(chip);
        target.Grab();
        messages.Grab(chip);

        // The others know the chosen chip by its way: without one they would miss what happens to it next.
        messages.Move(target);
    }

    /// <summary>The chosen chip counts where it lies, and stays chosen.</summary>
    private void LayAgain()
    {
        hasNewcomer = false;
        if (target is not { ChipId: var chip })
            return;
        Commit();
        Grab(chip);
        Release(toStock: false);
    }

    private void Carry(Vector2 screen)
    {
        if (parent.PlaceAt(screen, (ChipPlaces.Lying + ChipPlaces.Held) * ChipPlaces.Scale) is { } place)
            target!.SetPosition(place);
    }

    private void Release(bool toStock)
    {
        target!.Update();
        var onFace = !toStock && parent.IsOnFace(target.Landing);
        target.Release(onFace);
        messages.Release(target.ChipId, onFace);
        hand = Hand.Empty;
        if (!onFace)
            Drop();
    }

    /// <summary>From now on the chosen chip counts where it lies.</summary>
    private void Commit()
    {
        if (target == null)
            return;
        target.FixAnimation();
        messages.Lay(target);
        Drop();
    }

    private void Finish()
    {
        Commit();
        SoundHolder.Play(Se.Submit);
        finished.TrySetResult();
    }

    private void Drop()
    {
        target?.Dispose();
        target = null;
    }
}
