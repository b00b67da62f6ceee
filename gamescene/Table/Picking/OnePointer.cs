namespace GameScene.StageComponent;

/// <summary>The finger, pen or mouse that a hand follows: the same one until it has let go, whatever else touches the screen.</summary>
public sealed class OnePointer
{
    private readonly List<Pointer> ignored = [];
    private Pointer? current;

    public static bool IsAnyDown => FindDown().Any();

    public static bool IsMouseDown => FindDown().Any(pointer => pointer.Kind == PointerKind.Mouse);

    /// <summary>Where the mouse is, if it is over the window.</summary>
    public static Vector2? FindMouse()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is Pointer { Kind: PointerKind.Mouse, IsOver: true } mouse)
                return mouse.Position;
        }
        return null;
    }

    /// <summary>The one to follow in this frame, also when it lets go in it.</summary>
    /// <param name="canBegin">A thumb that rests where nothing can be done leaves the screen to the others.</param>
    /// <param name="isBusy">Without anything in hand it makes way for the next one that can begin.</param>
    public Pointer? Follow(Func<Pointer, bool> canBegin, bool isBusy = true)
    {
        ignored.RemoveAll(pointer => !IsStill(pointer));
        if (current != null && !IsStill(current) && !current.Buttons.WasReleased(PointerButton.Main))
            current = null;
        if (current == null || !isBusy)
            current = FindNew(canBegin) ?? current;
        return current;
    }

    /// <summary>Follows another finger from now on, if the one before only rests on the screen and this one moves.</summary>
    public Pointer? MakeWay(Func<Pointer, bool> canBegin)
    {
        if (current == null || Core.Host.Ui.IsDrag(current) || FindNew(finger => Core.Host.Ui.IsDrag(finger) && canBegin(finger)) is not { } moving)
            return null;
        return current = moving;
    }

    /// <summary>Whatever else is down now counts only when it is put down again.</summary>
    public void IgnoreOthers()
    {
        ignored.Clear();
        ignored.AddRange(FindDown().Where(pointer => pointer != current));
    }

    /// <summary>Whatever is down now counts only when it is put down again.</summary>
    public void LetGo()
    {
        current = null;
        IgnoreOthers();
    }

    private Pointer? FindNew(Func<Pointer, bool> canBegin)
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is Pointer pointer && pointer.Buttons.WasDown(PointerButton.Main) && !ignored.Contains(pointer)
                && canBegin(pointer) && IsOfAsked(pointer))
                return pointer;
        }
        return null;
    }

    /// <summary>Whoever isn't asked learns that when they press.</summary>
    private static bool IsOfAsked(Pointer pointer) => pointer.Buttons.WasPressed(PointerButton.Main)
        ? Core.Host.Presses.Judge(null, with: pointer.Kind) != Verdict.Others
        : Core.Host.Presses.IsAsked(pointer.Kind);

    private static IEnumerable<Pointer> FindDown() =>
        Core.Host.Input.Devices.OfType<Pointer>().Where(pointer => pointer.Buttons.WasDown(PointerButton.Main));

    /// <summary>Since an earlier frame.</summary>
    private static bool IsStill(Pointer pointer) =>
        pointer.Buttons.IsDown(PointerButton.Main) && !pointer.Buttons.WasPressed(PointerButton.Main);
}
