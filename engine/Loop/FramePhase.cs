namespace Ludaro.Engine;

/// <summary>What happens in a frame, in this order.</summary>
public enum FramePhase
{
    DeviceEvents,
    Start,
    Update,
    UiEvents,
    LateUpdate,
    LastUpdate,
    Draw,
}
