namespace GameScene.Ferrow;

/// <summary>What a player's hand shows and is shown in the window.</summary>
/// <param name="FinishTimer">How much of the time is over for which somebody must hold the finish.</param>
/// <param name="Cursor">The hand of a controller.</param>
/// <param name="Touch">What only the one player of a device has, who may also use fingers or a mouse.</param>
public sealed record TileControlUi(ReactiveProperty<float> FinishTimer, CursorUiElements Cursor, TouchControlUi? Touch);

/// <param name="FinishButton">For fingers.</param>
/// <param name="FinishBottom">For a controller.</param>
/// <param name="FlipButtons">Remind of what a tap does, place by place.</param>
public sealed record TouchControlUi(TouchImage FinishButton, SceneObject FinishBottom, IReadOnlyList<RectTransform> FlipButtons)
{
    /// <summary>The button that finishes breathes for as long as it is there.</summary>
    /// <param name="offered">One of the two; none while nobody plays.</param>
    public void OfferFinish(SceneObject? offered)
    {
        foreach (var button in new[] { FinishButton.Object, FinishBottom })
        {
            button.Active = button == offered;
            button.SetActiveAnimation(button.Active);
        }
    }
}

/// <summary>One way to lay tiles, from the beginning of a round or a change of the device on.</summary>
public interface IState : IDisposable
{
    /// <summary>In every frame.</summary>
    /// <param name="controller">The player's, if there is one now.</param>
    /// <param name="touch">Of a finger or the mouse, until it has let go.</param>
    /// <returns>Whether the player says that the tiles are right.</returns>
    bool Update(Controller? controller, Touch? touch);

    /// <summary>Lets go of whatever is in the hand.</summary>
    void Drop();
}

/// <summary>Lets somebody at this device lay one seat's tiles, and tells everybody when that seat is done.</summary>
public sealed class TileController : DisposableDisposer
{
    private readonly Match match;
    private readonly PlayerId playerId;
    private readonly TileHand hand;
    private readonly bool allowTouch;
    private readonly Operator player;
    private readonly ReactiveProperty<FerrowControllerControlType> controlType;
    private readonly Action<long> sent;
    private readonly Func<Pointer, bool> isOnTile;
    private IState? state;
    private IDisposable tileSync = Disposable.Empty;
    private readonly OnePointer pointer = new();
    private Pointer? touching;

    /// <param name="allowTouch">This seat is the only one here.</param>
    /// <param name="sent">The player is done at that time, in milliseconds.</param>
    public TileController(
        Match match, PlayerId playerId, TileSquare square, TileControlUi ui, Camera camera, bool allowTouch,
        ReactiveProperty<FerrowControllerControlType> controlType, InGameSoundPlayer sounds, Action<long> sent)
    {
        this.sent = sent;
        (this.match, this.playerId, this.allowTouch, this.controlType) = (match, playerId, allowTouch, controlType);
        player = ((IUserOrGuestPlayer)match.Seats[playerId]).ToOperator();
        hand = new TileHand(square, match.Board.Players[playerId].TileSet.Copy(), ui, camera, sounds);
        isOnTile = finger => hand.FindTile(finger.Position) != null;
        Observable.EveryUpdate().Subscribe(_ => Update()).AddTo(this);
        Disposable.Create(Finish).AddTo(this);
    }

    /// <summary>Whether the player is laying tiles now.</summary>
    public bool IsPlaying => state != null;

    /// <summary>A round begins, or goes on for somebody who was away.</summary>
    public void Start()
    {
        hand.TileSet.SyncFromData(match.TilesOf(playerId).GetSyncData());
        tileSync = new TileSync(match, playerId, hand.TileSet);

        // Held since before the call, the button that finishes would end the round at once.
        _ = OneHand.FindController(player)?.InGame.CancelPressingConsume();
        ChangeState();
    }

    /// <summary>The seat is done, whoever has decided that.</summary>
    public void Finish()
    {
        tileSync.Dispose();
        state?.Dispose();
        state = null;
    }

    private void Update()
    {
        var isAllowed = WindowManager.Instance?.AllowTouchObjectInGame() == true;
        if (!isAllowed)
            pointer.LetGo();
        var (controller, touch) = isAllowed ? Read() : default;
        if (state == null)
            return;

        // The press that changes the device still counts for the hand that it was made with.
        if (allowTouch && !InputManager.ModeChangedFrame && state is TouchState != IsTouchMode())
            ChangeState();
        if (state.Update(controller, touch))
            Send(hand.TileSet.Shows(match.Board.CurrentTheme) ? FinishType.Correct : FinishType.Wrong);
        else if (match.Clock.LimitReached.CurrentValue)
            Send(FinishType.TimeUp);
    }

    private (Controller? Controller, Touch? Touch) Read()
    {
        var controller = OneHand.FindController(player);
        if (controller?.InGame.R3PressingConsume() == true)
            ChangeControlType();
        if (controller != null && IsEscape(controller))
            OpenMenu(controller);
        return (controller, allowTouch ? ReadTouch() : null);
    }

    /// <summary>Two thumbs take turns: the second one may be down before the first has let go.</summary>
    private Touch? ReadTouch()
    {
        var before = touching;
        touching = pointer.Follow(isOnTile);
        if (touching == null)
            return null;
        var buttons = touching.Buttons;
        var isNew = touching != before || buttons.WasPressed(PointerButton.Main);
        return new Touch(touching.Position, isNew, buttons.WasDown(PointerButton.Main));
    }

    private void ChangeControlType()
    {
        hand.Play(Se.FerrowModeChange);
        controlType.Value = (FerrowControllerControlType)(((int)controlType.Value + 1) % (int)FerrowControllerControlType.Max);
        state?.Drop();
    }

    /// <summary>Escape is a cancel key too, and whoever wants to get out must not finish the round by it.</summary>
    private static bool IsEscape(Controller controller) => controller.Device is Keyboard keyboard && keyboard.Keys.WasDown(Key.Escape);

    /// <summary>A press that has just closed a window counts no more.</summary>
    private static void OpenMenu(Controller controller)
    {
        controller.InGame.CancelPressing = false;
        if (controller.InGame.CancelPressingConsume())
            WindowManager.Instance.RaiseEvent(new ZaboControllerUiEvent(UiControlInput.Start, false, controller.ControllerId, false));
    }

    private bool IsTouchMode() => allowTouch && InputManager.Mode.CurrentValue == InputMode.Touch;

    private void ChangeState()
    {
        state?.Dispose();
        hand.Reset();
        state = IsTouchMode() ? new TouchState(hand) : new ControllerState(hand, controlType);
    }

    private void Send(FinishType type)
    {
        var finish = new InputFinish(playerId, match.Time, hand.TileSet.GetSyncData(), type);
        Finish();
        sent(finish.Time);
        match.InputEvents.Queue(finish);
    }
}
