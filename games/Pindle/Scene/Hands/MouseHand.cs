namespace GameScene.Pindle;

/// <summary>What only a mouse can do: point at a chip without a press, turn it with the wheel, and flip it with the other button.</summary>
internal static class MouseHand
{
    private const float DegreesOfStep = 15;

    public static (Vector2? Place, float Degrees, bool Flips) Read()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is Pointer { Kind: PointerKind.Mouse, IsOver: true } mouse && !WindowManager.Instance.IsSelectingUi(mouse.Position))
                return (mouse.Position, -mouse.Scroll.Y * DegreesOfStep, mouse.Buttons.WasPressed(PointerButton.Right));
        }
        return default;
    }
}
