namespace VelkUi;

public enum UiControlInput
{
    Up,
    Right,
    Down,
    Left,
    Submit,
    Cancel,
    Triangle,
    Square,
    R1,
    R2,
    L1,
    L2,
    Start,
    Select,
    R3,
    L3,
}

/// <summary>An input of a gamepad or keyboard; continuous while it repeats because it is held.</summary>
public class ControllerUiEvent(UiControlInput input, bool continuous) : IUiEvent
{
    public UiControlInput Input { get; } = input;

    public bool Continuous { get; } = continuous;
}
