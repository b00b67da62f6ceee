namespace Ui.Window;

/// <summary>Who had which controller the last time, in the order of the seats.</summary>
public sealed record LastSavedControllerConnect(ControllerId?[] ControllerIds) : IStorable<LastSavedControllerConnect, VolatileStorage>;
