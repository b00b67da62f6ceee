namespace Ludaro.Engine;

/// <summary>All connected devices, and the action maps that listen to them.</summary>
public sealed class InputSystem
{
    private readonly List<InputDevice> devices = [];
    private readonly List<ActionMap> maps = [];
    private readonly List<ActionMap> updating = [];

    public InputSystem(MainLoop loop)
    {
        loop.Add(FramePhase.DeviceEvents, () =>
        {
            Pump?.Invoke();
            UpdateMaps();
        });
        loop.Add(FramePhase.Draw, () =>
        {
            foreach (var device in devices)
                device.EndFrame();
        });
    }

    /// <summary>Told of a device that was plugged in or is gone (<see cref="InputDevice.IsConnected"/>).</summary>
    public event Action<InputDevice>? DeviceChanged;

    /// <summary>In the order of their coming.</summary>
    public ReadOnlyItems<InputDevice> Devices => new(devices);

    /// <summary>What the keyboard writes into now.</summary>
    public ITextTarget? TextTarget { get; set; }

    /// <summary>Takes from the system's input method what it is working on.</summary>
    public Action<string>? ForgetComposition { get; set; }

    /// <summary>Brings in what the system has to tell, at the start of each frame.</summary>
    public Action? Pump { get; set; }

    public void Connect(InputDevice device)
    {
        if (device is Keyboard keyboard)
            keyboard.TextTarget = () => TextTarget;
        devices.Add(device);
        DeviceChanged?.Invoke(device);
    }

    public void Disconnect(InputDevice device)
    {
        device.IsConnected = false;
        devices.Remove(device);
        DeviceChanged?.Invoke(device);
    }

    internal void Listen(ActionMap map, bool listen)
    {
        maps.Remove(map);
        if (listen)
            maps.Add(map);
    }

    /// <summary>Handlers switch maps on and off meanwhile; the others still get what was pressed in this frame.</summary>
    private void UpdateMaps()
    {
        updating.AddRange(maps);
        foreach (var map in updating)
        {
            if (map.Enabled)
                map.Update();
        }
        updating.Clear();
    }
}
