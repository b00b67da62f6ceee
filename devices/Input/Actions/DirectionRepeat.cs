using System.Numerics;

namespace Zabo.Input;

/// <summary>Makes single steps of a direction that is held: one at once, and more after a moment.</summary>
internal sealed class DirectionRepeat(Action<InGameInput, bool> tick) : IDisposable
{
    private const double FirstPause = 0.4;
    private const double Pause = 0.1;
    private const float Far = 0.5f;
    private const float Near = 0.25f;

    private readonly ReusableCancellationToken running = new();
    private InGameInput? last;

    public void Follow(InputAction action)
    {
        // Not every stick comes back to the middle.
        if (action.Phase == ActionPhase.Canceled || action.Vector.Length() < Near)
            running.Cancel();
        var direction = action.Phase == ActionPhase.Performed ? ToDirection(action.Vector) : null;
        var before = last;
        last = direction;
        if (direction == null || direction == before)
            return;
        running.Cancel();
        Run(direction.Value, running.Token).Detach();
    }

    public void Dispose() => running.Cancel();

    /// <summary>A slanted direction counts as sideways.</summary>
    private static InGameInput? ToDirection(Vector2 vector) => vector switch
    {
        { X: <= -Far } => InGameInput.Left,
        { X: >= Far } => InGameInput.Right,
        { Y: <= -Far } => InGameInput.Down,
        { Y: >= Far } => InGameInput.Up,
        _ => null,
    };

    /// <summary>In real time: a game that runs fast doesn't make the player's thumb faster.</summary>
    private async Task Run(InGameInput direction, CancellationToken token)
    {
        var time = Core.Host.Loop.Time;
        tick(direction, false);
        for (var next = time.RealElapsed + FirstPause; ; next = Math.Max(next + Pause, time.RealElapsed))
        {
            await Frame.Until(() => time.RealElapsed >= next, token);
            tick(direction, true);
        }
    }
}
