namespace GameScene.Pindle;

public enum CursorType
{
    Hide,
    Normal,
    Grab,
}

/// <summary>What the face maker can do now, and with what.</summary>
public enum CursorNaviType
{
    Hide,
    ControllerWaiting,
    ControllerHolding,

    /// <summary>The chip that was laid last can be turned.</summary>
    TouchWaiting,
    TouchWaitingFirst,
    TouchHolding,
}

/// <summary>Shows the face maker the own hand and what it can do, and the others where that hand is.</summary>
public sealed class InGameEditUi : DisposableDisposer
{
    private const float PopSeconds = 0.4f;
    private const float TimerSeconds = 0.3f;

    private readonly EditUiElements ui;
    private readonly IChatModel chatModel;
    private readonly ICategoryTranslator<PindleText> text;

    public InGameEditUi(EditUiElements ui, IChatModel chatModel, ICategoryTranslator<PindleText> text)
    {
        (this.ui, this.chatModel, this.text) = (ui, chatModel, text);
        ui.Grab.Set(UiControlInput.Submit, text.Get(PindleText.ButtonGrab));
        ui.Release.Set(UiControlInput.Submit, text.Get(PindleText.ButtonPut));
        ui.FinishKey.Set(UiControlInput.Cancel);
        ui.Peek.Set(UiControlInput.R3);
        ui.Peek.Text = text.Get(PindleText.ButtonPeek);
        ui.RotateL.Set(UiControlInput.L1, text.Get(PindleText.ButtonRotateLeft));
        ui.RotateR.Set(UiControlInput.R1, text.Get(PindleText.ButtonRotateRight));
        ui.Flip.Set(UiControlInput.Square, text.Get(PindleText.ButtonFlip));
        ui.MenuFlipText.Text = text.Get(PindleText.ButtonFlip);
        Hide();
        ui.CursorNormal.Transform.Bob(-3, 3, 0.8f, ui.CursorNormal.Lifetime).Detach();

        // The chat lies over all of it.
        chatModel.WindowOpen.Subscribe(isOpen => ui.Root.Active = !isOpen).AddTo(this);
    }

    public float UnitPixels => ui.Root.Rect.Scale.X;

    public bool IsFinishHeld => ui.Finish.Holding;

    public bool IsPeekHeld => ui.Peek.Root.Get<Ui.TouchImage>()!.Holding;

    /// <summary>The face maker wants to see the own card again.</summary>
    public ReactiveProperty<bool> Peeking { get; } = new(false);

    /// <summary>Whoever ends it now gives the round up: the button says so, and doesn't ask for it.</summary>
    public bool IsFaceEmpty
    {
        set
        {
            ui.FinishText.Text = text.Get(value ? PindleText.ButtonGiveUp : PindleText.ButtonComplete);
            ui.FinishText.Color = value ? Palette.Quiet : Palette.Paper;
            ui.FinishPlate.Paint(value ? Palette.Paper : Palette.Orange);
        }
    }

    /// <summary>1 for clockwise, -1 for the other way.</summary>
    public int Turning => ui.MenuRotateR.Holding ? 1 : ui.MenuRotateL.Holding ? -1 : 0;

    /// <summary>How much of the time is over for which the end of the face has to be held.</summary>
    public float FinishTimer
    {
        set
        {
            var isShown = value > 0.01f && !chatModel.WindowOpen.CurrentValue;
            if (isShown)
                ui.FinishFill.Fill = MathF.Min(value, 1);
            Show(ui.FinishTimer, isShown, TimerSeconds);
        }
    }

    /// <summary>Once for each press.</summary>
    public bool TakeFlip()
    {
        var isHeld = ui.MenuFlip.Holding;
        ui.MenuFlip.Take();
        return isHeld;
    }

    /// <param name="chosen">Where the chip is that can be turned, in pixels.</param>
    /// <param name="face">The middle of the face and a point of its edge, in pixels.</param>
    /// <param name="canGrab">There is a chip below the cursor.</param>
    public void Show(CursorNaviType type, Vector2 cursor, Vector2? chosen, (Vector2 Middle, float Radius) face, bool canGrab)
    {
        var isHolding = type == CursorNaviType.ControllerHolding;
        var hasKeys = isHolding || type == CursorNaviType.ControllerWaiting;
        ShowHand(cursor, hasKeys ? isHolding ? CursorType.Grab : CursorType.Normal : CursorType.Hide);
        Show(ui.Grab.Root, hasKeys && !isHolding && canGrab);
        Show(ui.Release.Root, isHolding);
        foreach (var tool in (KeymapNaviUiElements[])[ui.RotateL, ui.RotateR, ui.Flip])
            Show(tool.Root, isHolding || (hasKeys && chosen != null));
        var isWaiting = type is CursorNaviType.ControllerWaiting or CursorNaviType.TouchWaiting or CursorNaviType.TouchWaitingFirst;
        Show(ui.Finish.Object, isWaiting);
        Show(ui.Peek.Root, isWaiting);
        Show(ui.Menu.Object, type is CursorNaviType.TouchWaiting);
        Show(ui.Chosen.Object, chosen != null && !isHolding && type != CursorNaviType.TouchHolding);
        if (chosen is { } place)
            ui.Chosen.Position = new Vector3(place, 0);
        ui.Menu.Position = new Vector3(face.Middle - new Vector2(0, face.Radius + EditLayout.MenuSize.Y * UnitPixels * 0.6f), 0);
    }

    public void ShowHand(Vector2 place, CursorType type)
    {
        ui.Cursor.Position = new Vector3(place, 0);
        ui.CursorNormal.Active = type == CursorType.Normal;
        ui.CursorGrab.Active = type == CursorType.Grab;
    }

    public void Hide()
    {
        Show(CursorNaviType.Hide, Vector2.Zero, null, default, canGrab: false);
        (FinishTimer, Peeking.Value) = (0, false);
    }

    private static void Show(SceneObject item, bool isShown, float seconds = PopSeconds)
    {
        if (item.Active == isShown)
            return;
        var token = Tween.Renew(item);
        if (isShown)
            item.PopIn(seconds, Ease.OutBack, token, default).Detach();
        else
            item.Active = false;
    }
}
