using System.Numerics;
using Ludaro.Engine;
using Ludaro.Testing;
using VelkUi;

namespace Ludaro.Soak;

/// <summary>
/// Presses, holds, drags and tilts at random whatever it is given, while the program's time passes. Real time counts for nothing: the same
/// random numbers do the same again.
/// </summary>
/// <param name="program">What it presses; its mouse is always among the devices.</param>
/// <param name="random">Decides everything, also the pace.</param>
/// <param name="staysAtTable">Whether it keeps off all that leads away from a game.</param>
public sealed class RandomHand(TestHost program, Random random, bool staysAtTable)
{
    private const int MostRemembered = 10;
    private const double LongestRun = 30_000;

    private static readonly PadButton[] Buttons =
    [
        PadButton.South, PadButton.South, PadButton.South, PadButton.South, PadButton.East, PadButton.North, PadButton.West, PadButton.Up,
        PadButton.Right, PadButton.Down, PadButton.Left, PadButton.LeftShoulder, PadButton.RightShoulder, PadButton.Start,
    ];

    private static readonly Key[] Keys =
    [
        Key.Enter, Key.Enter, Key.Enter, Key.Space, Key.Up, Key.Right, Key.Down, Key.Left, Key.Backspace, Key.Z, Key.X, Key.A, Key.Q, Key.R, Key.F,
        Key.Escape, Key.E,
    ];

    private readonly double pace = random.NextDouble() * 0.2 + 0.02;
    private readonly Dictionary<object, (Action Release, double Until)> held = [];
    private readonly List<(double Time, string What, bool IsPress)> last = [];
    private (object? State, double Since) seen;

    /// <summary>Gamepads and keyboards.</summary>
    public List<InputDevice> Devices { get; } = [];

    /// <summary>Seconds of the program.</summary>
    public double Time { get; private set; }

    /// <summary>The last presses, and what else happened.</summary>
    public string Last => string.Join(", ", last.Select(one => $"{one.Time:0.0} {one.What}"));

    public void Note(string what) => Note(what, isPress: false);

    /// <summary>One frame, short or long.</summary>
    public void Step()
    {
        foreach (var device in Devices)
        {
            Act(device, () => Press(device));
            if (device is Gamepad pad)
                Act((pad, "stick"), () => Tilt(pad));
        }
        if (held.ContainsKey(program.Mouse) && random.Next(2) == 0)
            program.Mouse.Move(program.Mouse.Position + new Vector2(random.Next(-30, 30), random.Next(-30, 30)));
        Act(program.Mouse, Click);
        var seconds = random.Next(4) == 0 ? 0.1 : 1 / 30.0;
        Time += seconds;
        program.Host.Loop.Step(seconds);
        if (program.Failures.Count > 0)
            throw new InvalidOperationException("The program failed.", program.Failures[0]);
    }

    /// <summary>Whether the state has been the same for too long, or changes without end.</summary>
    /// <param name="patience">In seconds. A hand may need an hour for the few moves that a rule leaves.</param>
    public bool IsStuck(object state, double patience = 3600)
    {
        if (!state.Equals(seen.State))
            seen = (state, Time);
        return Time - seen.Since > patience || Time > LongestRun;
    }

    private void Act(object what, Func<Action> begin)
    {
        if (!held.TryGetValue(what, out var press))
        {
            if (random.NextDouble() < pace)
                held[what] = (begin(), Time + random.NextDouble() * 0.3 + (random.Next(6) == 0 ? 2 : 0));
        }
        else if (Time >= press.Until)
        {
            held.Remove(what);
            press.Release();
        }
    }

    private Action Press(InputDevice device)
    {
        // The last ones lead to the menu.
        if (device is Gamepad pad)
        {
            var button = Buttons[random.Next(Buttons.Length - (staysAtTable ? 1 : 0))];
            Note($"{button} of {pad.Name}", isPress: true);
            pad.Set(button, true);
            return () => pad.Set(button, false);
        }
        var keyboard = (Keyboard)device;
        var key = Keys[random.Next(Keys.Length - (staysAtTable ? 2 : 0))];
        Note($"{key}", isPress: true);
        program.Do(() => keyboard.Set(key, true));
        return () => program.Do(() => keyboard.Set(key, false));
    }

    private Action Tilt(Gamepad pad)
    {
        pad.Tilt(false, new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1));
        return () => pad.Tilt(false, default);
    }

    /// <summary>Mostly a button, otherwise anywhere.</summary>
    private Action Click()
    {
        var buttons = MenusProgram.Below(program.Scene.Root)
            .Where(item => item.ActiveInTree && item.Get<VelkButton>() is { IsActive: true } && !IsAvoided(item)).ToArray();
        if (buttons.Length > 0 && random.Next(4) > 0)
            program.Point(buttons[random.Next(buttons.Length)]);
        else
            program.Mouse.Move(new Vector2(random.NextSingle(), random.NextSingle()) * program.Host.Screen.Size);
        var hit = program.Host.Ui.HitAt(program.Mouse.Position);
        if (hit != null && IsAvoided(hit))
            program.Mouse.Move(program.Host.Screen.Size / 2);
        var button = hit?.GetAbove<VelkButton>()?.Object;
        Note($"click at {(button == null ? $"{program.Mouse.Position:0}" : $"{button.Parent?.Name}/{button.Name}")}", isPress: true);
        program.Mouse.Set(PointerButton.Main, true);
        return () => program.Mouse.Set(PointerButton.Main, false);
    }

    private bool IsAvoided(SceneObject item) => staysAtTable
        && (item.Name.Contains("Pause", StringComparison.Ordinal) || item.Name.Contains("Exit", StringComparison.Ordinal)
            || (item.Parent is { } above && IsAvoided(above)));

    private void Note(string what, bool isPress)
    {
        last.Add((Time, what, isPress));
        if (last.Count(one => one.IsPress == isPress) > MostRemembered)
            last.RemoveAt(last.FindIndex(one => one.IsPress == isPress));
    }
}
