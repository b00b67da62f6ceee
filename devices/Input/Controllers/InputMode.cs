namespace Zabo.Input;

/// <summary>What the player holds: nothing but a finger or a mouse, or something with buttons.</summary>
public enum InputMode
{
    Touch,
    Gamepad,
}

/// <summary>Whose pictures stand on the keys that are shown.</summary>
public enum InputModeKeymap
{
    Pointer,
    Gamepad,
    Keyboard,
}

public enum InputGamepadType
{
    Common,
    Keyboard,
    Switch,
    Ps,
    Xbox,
}
