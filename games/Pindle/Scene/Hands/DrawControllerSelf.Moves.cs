/*
 * Turns one frame of input into changes to the chosen chip; FollowInput calls FollowPointer or
 * FollowPad, depending on the input mode. Both first settle what is pointed at, then pick, carry
 * or release through the shared hand, cursor and target. A released chip stays the target only if
 * it lands on the face, so target may be null after any Release.
 */
namespace GameScene.Pindle;

/// <content>What a pointer does with the chips, and what a controller does.</content>
internal sealed partial class DrawControllerSelf
{
    private void FollowPointer(Vector2? place)
    {
        var mouse = MouseHand.Read();
        PointAt(mouse.Place);
        if (hand == Hand.Empty)
            TurnAndFlip(parent.Ui.TakeFlip(), parent.Ui.Turning);
        // Degrees or a flip come only together with a place, so the place is not null here.
        if (mouse.Degrees != 0 || mouse.Flips)
            FollowMouse(mouse.Place!.Value, mouse.Degrees, mouse.Flips);
        // Also followed in the frame of letting go, so that the chip falls at the last place.
        if (place is { } at && (isPointerDown || hand == Hand.Pointer))
            cursor = at;
        // The grip keeps the chip's distance from the pointer, or it would jump below it.
        if (hand == Hand.Empty && isPointerDown && Pick())
            (hand, grip) = (Hand.Pointer, parent.ScreenPlaceOf(target!.ChipObject) - cursor);
        if (hand != Hand.Pointer)
            return;
        Carry(cursor + grip);
        if (!isPointerDown)
            Release(toStock: false);
    }

    /// <summary>Turns the chip in the hand, or else the one on the face that the mouse points at. Those that wait keep still.</summary>
    private void FollowMouse(Vector2 place, float degrees, bool flips)
    {
        if (Pointed is { } other && other != target?.ChipId)
        {
            if (!parent.Face.Contains(other))
                return;
            // Picking and releasing at once makes this chip the target; the one chosen before is
            // committed.
            cursor = place;
            Pick();
            Release(toStock: false);
        }
        TurnAndFlip(flips, 0);
        target?.Rotation += degrees;
    }

    private void FollowPad(InGameInputCallback pad)
    {
        MoveCursor(pad.Vector);
        PointAt(cursor);
        var isPressed = pad.SubmitPressing && !wasSubmitDown && steps.Allows(OneHand.FindController(@operator)?.ControllerId);
        wasSubmitDown = pad.SubmitPressing;
        TurnAndFlip(pad.SquarePressingConsume(), pad.R1Pressing ? 1 : pad.L1Pressing ? -1 : 0);
        if (hand == Hand.Empty)
        {
            if (!isPressed || !Pick())
                return;
            steps.Note();
            (hand, cursor) = (Hand.Controller, parent.ScreenPlaceOf(target!.ChipObject));
        }
        else if (pad.CancelPressingConsume())
        {
            Release(toStock: true);
            // The same press, still held, would otherwise start to count towards the finish.
            canFinish = false;
        }
        else
        {
            Carry(cursor);
            if (!isPressed)
                return;
            Release(toStock: false);
            steps.Note();
            if (target != null)
                cursor = parent.ScreenPlaceOf(target.ChipObject);
        }
    }

    private void PointAt(Vector2? screen)
    {
        // Forgetting the place forces a new search once the hand is empty, even if the pointer
        // kept still.
        if (hand != Hand.Empty)
            (Pointed, pointedAt) = (null, null);
        else if (screen != pointedAt)
            (Pointed, pointedAt) = (Find(screen), screen);
    }

    private void MoveCursor(Vector2 stick)
    {
        pushing = stick.Length() > Pushed ? pushing + GameTime.DeltaTime : 0;
        // Speed grows over a third of a second: after 0.1 seconds it is 0.3 of the full one.
        if (hand == Hand.Controller)
            stick *= MathF.Min(pushing * 3, 1);
        var (low, high) = parent.Field;
        cursor = Vector2.Clamp(cursor + stick * (parent.Ui.UnitPixels * ControllerCursorSpeed * GameTime.DeltaTime), low, high);
    }
}
