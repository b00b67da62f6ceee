namespace GameScene.StageComponent;

/// <summary>Finds the pieces that pointers touch on the table, and lets a player pick one of several.</summary>
public sealed class GameObjectSelector : Component, IUpdate
{
    private readonly Subject<PieceTouch> touched = new();
    private readonly ReactiveProperty<SceneObject?> pointed = new(null);
    private PieceQuestion? question;
    private double offeredAt = double.MinValue;

    /// <summary>The one that touches pieces, if that counted: whichever was put down on one last. Others that are still down only rest.</summary>
    private Pointer? meant;

    public enum GamepadType
    {
        All,

        /// <summary>A press at the end of the row moves nothing, but is heard.</summary>
        LeftRight,

        /// <summary>Each move ends the choice, not yet decided.</summary>
        LeftRightEachSelect,
    }

    public Camera TargetCamera { get; set; } = null!;

    /// <summary>Which of the offered pieces a controller points at; none without a choice or a controller.</summary>
    public int? Focus => InputManager.Mode.CurrentValue == InputMode.Gamepad ? question?.Focus : null;

    /// <summary>What is touched, in every frame for as long as it is.</summary>
    internal Observable<PieceTouch> Touched => touched;

    /// <summary>What the mouse is over.</summary>
    internal ReadOnlyReactiveProperty<SceneObject?> Pointed => pointed;

    public void Update()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is not Pointer pointer)
                continue;
            if (pointed.HasObservers && pointer is { Kind: PointerKind.Mouse, IsOver: true })
                pointed.Value = Find(pointer);
            if (!pointer.Buttons.WasDown(PointerButton.Main))
                continue;
            var piece = Find(pointer);
            var isNew = pointer.Buttons.WasPressed(PointerButton.Main);

            // A pen can be gone as soon as it is lifted.
            if (isNew && (piece != null || meant?.Buttons.IsDown(PointerButton.Main) != true || Find(meant) == null))
                meant = (piece == null ? Core.Host.Presses.IsAsked(pointer.Kind) : Takes(pointer.Kind)) ? pointer : null;
            if (meant == pointer && piece != null)
                touched.OnNext(new PieceTouch(piece, isNew));
        }
    }

    /// <summary>Offers pieces until it is disposed.</summary>
    /// <param name="inRow">They come from left to right, wherever they are now: some may still be on their way.</param>
    public Offer Offer(IEnumerable<SceneObject> pieces, bool inRow = false)
    {
        offeredAt = Core.Host.Loop.Time.Elapsed;
        return new Offer(this, pieces, inRow);
    }

    /// <summary>
    /// Highlights the pieces until one is picked. Then the highlights stay: the caller takes them away. A wait that is cancelled leaves none.
    /// An index of -1 means that something was touched that is not offered.
    /// </summary>
    /// <param name="selectSe">Heard when the focus moves.</param>
    public async Task<(int Index, bool Decided)> Wait(
        IEnumerable<SceneObject> targets, int initIndex, GamepadType gamepadType, Se selectSe, CancellationToken cancellationToken)
    {
        var offer = Offer(targets);
        try
        {
            return await Ask(new PieceQuestion(offer, initIndex, gamepadType, selectSe, withOthers: true), cancellationToken);
        }
        catch (OperationCanceledException)
        {
            offer.Dispose();
            throw;
        }
    }

    /// <summary>As <see cref="Wait"/>, but touches beside the offered pieces do nothing, and no highlight stays.</summary>
    public async Task<(int Index, bool Decided)> Choose(
        IEnumerable<SceneObject> targets, int initIndex, GamepadType gamepadType, Se selectSe, CancellationToken cancellationToken,
        bool inRow = false)
    {
        using var offer = Offer(targets, inRow);
        return await Ask(new PieceQuestion(offer, initIndex, gamepadType, selectSe, withOthers: false), cancellationToken);
    }

    private SceneObject? Find(Pointer pointer) => WindowManager.Instance.GetTouchGameObject(TargetCamera, pointer.Position);

    private async Task<(int Index, bool Decided)> Ask(PieceQuestion next, CancellationToken cancellationToken)
    {
        question = next;
        try
        {
            return await next.Answer(cancellationToken);
        }
        finally
        {
            if (question == next)
                question = null;
        }
    }

    /// <summary>Whether the latest press counts for what is offered now. Whoever made it awaits what comes of it.</summary>
    /// <param name="with">The device, where others may have pressed after it.</param>
    /// <param name="byFocus">With keys, and not by pointing at it.</param>
    internal bool Takes(object? with, bool byFocus = false)
    {
        if (Core.Host.Presses.Judge(null, offeredAt, with, byFocus) != Verdict.Counts)
            return false;
        Core.Host.Presses.NoteAnswer();
        return true;
    }
}

/// <param name="IsNew">It has just begun, and hasn't come here from another piece.</param>
internal readonly record struct PieceTouch(SceneObject Highlight, bool IsNew);
