namespace GameScene.Ferrow;

/// <summary>A finger, a pen or the mouse on the table.</summary>
/// <param name="Place">In pixels; where it let go, once it has.</param>
/// <param name="IsNew">It begins in this frame, whether or not it was down before.</param>
/// <param name="IsDown">False in the frame in which it lets go. A tap that was shorter than a frame lets go in the next one.</param>
public readonly record struct Touch(Vector2 Place, bool IsNew, bool IsDown)
{
    /// <summary>Two thumbs take turns: the second one may be down before the first has let go.</summary>
    public static bool IsAnyDown
    {
        get
        {
            foreach (var device in Core.Host.Input.Devices)
            {
                if (device is Pointer pointer && pointer.Buttons.WasDown(PointerButton.Main))
                    return true;
            }
            return false;
        }
    }

    /// <summary>None while nobody touches anything.</summary>
    public static Touch? Read()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is not Pointer pointer)
                continue;
            var buttons = pointer.Buttons;
            if (buttons.WasDown(PointerButton.Main) || buttons.WasReleased(PointerButton.Main))
                return new Touch(pointer.Position, buttons.WasPressed(PointerButton.Main), buttons.WasDown(PointerButton.Main));
        }
        return null;
    }
}
