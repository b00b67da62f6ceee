using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>The hand of one player, whatever it holds: a mouse, a pen, a finger, a stick or keys. One finger leads it until it lets go.</summary>
/// <param name="player">Whose controller counts; without one, the controller that was used last.</param>
public sealed class OneHand(Operator? player)
{
    private readonly OnePointer pointer = new();

    public Controller? Controller => FindController(player);

    /// <summary>Where a stick or keys push; a cursor that they move belongs to the caller.</summary>
    public Vector2 Stick => WindowManager.Instance.AllowTouchObjectInGame() ? Controller?.InGame.Vector ?? default : default;

    /// <summary>The controller of a player; without one of their own, the one that was used last. None when it is gone.</summary>
    public static Controller? FindController(Operator? player)
    {
        var mapped = player == null ? null : Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type)?.Get(player.LocalIndex);
        foreach (var controller in InputManager.Controllers.CurrentValue)
        {
            if (mapped != null ? controller.ControllerId == mapped : controller == InputManager.ActiveController)
                return controller;
        }
        return null;
    }

    /// <summary>What it does in this frame. While a window lies over the game it does nothing.</summary>
    /// <param name="canBegin">Whether something can be done there; a thumb that rests elsewhere leaves the screen to the others.</param>
    /// <param name="canRest">Nothing is done before it moves, so that a palm on the screen leaves it to the first finger that does.</param>
    public HandPress Read(InputMode mode, Func<Vector2, bool> canBegin, bool canRest = false)
    {
        if (!WindowManager.Instance.AllowTouchObjectInGame())
            return default;
        if (mode == InputMode.Gamepad)
            return Controller?.InGame is { } pad ? new HandPress(null, pad.SubmitPressing, pad.SubmitPressingConsume()) : default;
        if (pointer.Follow(CanBegin) is not { } touching)
            return default;
        var isNew = touching.Buttons.WasPressed(PointerButton.Main);
        if (canRest && pointer.MakeWay(CanBegin) is { } moving)
            (touching, isNew) = (moving, true);
        var isDown = touching.Buttons.WasDown(PointerButton.Main);
        if (isDown && (!canRest || Core.Host.Ui.IsDrag(touching)))
            pointer.IgnoreOthers();
        return new HandPress(touching.Position, isDown, isNew);

        bool CanBegin(Pointer finger) => canBegin(finger.Position);
    }

    /// <summary>Whatever touches the screen now counts only when it is put down again.</summary>
    public void LetGo() => pointer.LetGo();
}

/// <summary>What a hand does in a frame. A tap that was shorter than the frame counts as held in it, and one that ends says where.</summary>
/// <param name="Place">On the screen; none for a controller.</param>
public readonly record struct HandPress(Vector2? Place, bool IsDown, bool IsNew);
