using System.Numerics;

namespace Ui;

/// <summary>A button that tells whether it is held, and of each click.</summary>
public sealed class HoldingButton : Component, IPointerPress, IPointerClick
{
    public event Action? Clicked;

    public bool Holding { get; private set; }

    public void PointerDown(PointerEvent pointer) => Holding = true;

    public void PointerUp(PointerEvent pointer) => Holding = false;

    public void PointerClick(PointerEvent pointer) => Clicked?.Invoke();

    protected override void OnStart() => Object.GetOrAdd<VelkButton>().Interactable = false;

    protected override void OnDisabled() => Holding = false;
}

/// <summary>A button whose state others read and take.</summary>
public sealed class PointerDownButton : Component, IPointerPress, IPointerClick
{
    [NotCopied]
    public bool Holding { get; set; }

    /// <summary>Stays until somebody takes it.</summary>
    [NotCopied]
    public bool Click { get; set; }

    public void PointerDown(PointerEvent pointer) => Holding = true;

    public void PointerUp(PointerEvent pointer) => Holding = false;

    public void PointerClick(PointerEvent pointer) => Click = true;

    protected override void OnDisabled() => (Holding, Click) = (false, false);
}

/// <summary>A touchable area that tells in each frame what happens to it.</summary>
public sealed class TouchImage : Component, IPointerPress, IPointerClick
{
    private VelkButton? button;
    private Vector4 padding;
    private int clickFrame;
    private int pressFrame = int.MinValue / 2;
    private bool isDown;

    /// <summary>A tap that is over at once can still be seen by whoever looks in the next frame.</summary>
    public bool Holding => isDown || Core.FrameCount - pressFrame <= 1;

    public bool ClickThisFrame => clickFrame == Core.FrameCount;

    [NotCopied]
    public Vector4 RaycastPadding
    {
        get => button?.RaycastPadding ?? padding;
        set
        {
            padding = value;
            if (button != null)
                button.RaycastPadding = value;
        }
    }

    public void PointerDown(PointerEvent pointer) => (isDown, pressFrame) = (true, Core.FrameCount);

    public void PointerUp(PointerEvent pointer) => isDown = false;

    public void PointerClick(PointerEvent pointer) => clickFrame = Core.FrameCount;

    protected override void OnStart()
    {
        button = Object.GetOrAdd<VelkButton>();
        button.Interactable = false;
        if (padding != default)
            button.RaycastPadding = padding;
    }

    protected override void OnDisabled() => isDown = false;
}
