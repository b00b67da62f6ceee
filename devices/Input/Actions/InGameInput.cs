using VelkUi;

namespace Zabo.Input;

/// <summary>An input that no window has used. The numbers are those of <see cref="UiControlInput"/>.</summary>
public enum InGameInput
{
    Up,
    Right,
    Down,
    Left,
    Submit,
    Cancel,
}

/// <summary>An input together with the controller that it came from.</summary>
public sealed class ZaboControllerUiEvent(UiControlInput input, bool continuous, ControllerId controller, bool isSubStickEvent)
    : ControllerUiEvent(input, continuous)
{
    public ControllerId Controller { get; } = controller;

    /// <summary>It came from the right stick.</summary>
    public bool IsSubStickEvent { get; } = isSubStickEvent;
}
