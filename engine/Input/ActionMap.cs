using System.Numerics;

namespace Ludaro.Engine;

public enum ActionPhase
{
    Disabled,
    Waiting,
    Started,
    Performed,
    Canceled,
}

public enum ActionKind
{
    /// <summary>A direction: performed at each change, cancelled when it comes back to the middle.</summary>
    Value,

    /// <summary>Performed when it goes down, cancelled when it comes up.</summary>
    Button,

    /// <summary>Performed at every change of any of its controls.</summary>
    PassThrough,
}

/// <summary>Something a player does, whatever device it is done with.</summary>
public sealed class InputAction(string name, ActionKind kind, params InputBinding[] bindings)
{
    private Vector2 last;

    /// <summary>Told of every change of phase and every new value.</summary>
    public event Action<InputAction>? Changed;

    public string Name { get; } = name;

    public ActionKind Kind { get; } = kind;

    public InputBinding[] Bindings { get; } = bindings;

    public ActionPhase Phase { get; private set; } = ActionPhase.Disabled;

    public Vector2 Vector { get; private set; }

    public bool IsDown { get; private set; }

    public bool WasPressed { get; private set; }

    /// <summary>The control that the latest value came from.</summary>
    public InputBinding? ActiveControl { get; private set; }

    internal void Enable(bool enable)
    {
        if (!enable && Phase is ActionPhase.Started or ActionPhase.Performed)
            Tell(ActionPhase.Canceled);
        Phase = enable ? ActionPhase.Waiting : ActionPhase.Disabled;
        (Vector, last, IsDown, WasPressed) = (default, default, false, false);
    }

    internal void Update(ReadOnlyItems<InputDevice> devices, InputDevice? only)
    {
        var vector = Vector2.Zero;
        var (wasDown, isDown) = (IsDown, false);
        WasPressed = false;
        for (var i = 0; i < devices.Count; i++)
        {
            var device = devices[i];
            if (only != null && device != only)
                continue;
            foreach (var binding in Bindings)
            {
                var value = binding.Vector(device);
                if (value.LengthSquared() > vector.LengthSquared())
                    (vector, ActiveControl) = (value, binding);
                if (binding.WasPressed(device))
                    (WasPressed, ActiveControl) = (true, binding);
                isDown |= binding.IsDown(device) || binding.WasPressed(device);
            }
        }
        (last, Vector, IsDown) = (Vector, vector, isDown);
        if (WasPressed)
        {
            Tell(ActionPhase.Started);
            Tell(ActionPhase.Performed);
        }
        if ((wasDown || WasPressed) && !isDown)
            End();
        if (vector == last)
            return;
        if (vector == Vector2.Zero && Kind == ActionKind.Value)
        {
            End();
            return;
        }
        if (last == Vector2.Zero)
            Tell(ActionPhase.Started);
        Tell(ActionPhase.Performed);
    }

    private void End()
    {
        Tell(ActionPhase.Canceled);
        Phase = ActionPhase.Waiting;
    }

    private void Tell(ActionPhase phase)
    {
        Phase = phase;
        if (Changed != null)
            MainLoop.Current.Guard(() => Changed?.Invoke(this));
    }
}

/// <summary>A set of actions that is switched on and off together, for all devices or for one.</summary>
public sealed class ActionMap(InputSystem input, InputDevice? onlyDevice, params InputAction[] actions) : IDisposable
{
    private bool enabled;

    public InputAction[] Actions { get; } = actions;

    public InputAction this[string name] => Actions.First(action => action.Name == name);

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            input.Listen(this, value);
            foreach (var action in Actions)
                action.Enable(value);
        }
    }

    /// <summary>Switches on some of the actions; the others stay quiet.</summary>
    public void Enable(params ReadOnlySpan<InputAction> some)
    {
        Enabled = true;
        foreach (var action in Actions)
            action.Enable(some.Contains(action));
    }

    public void Dispose() => Enabled = false;

    internal void Update()
    {
        foreach (var action in Actions)
        {
            if (action.Phase != ActionPhase.Disabled)
                action.Update(input.Devices, onlyDevice);
        }
    }
}
