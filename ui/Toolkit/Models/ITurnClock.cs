namespace Ui;

/// <summary>Counts the time that a running game gives for a decision.</summary>
public interface ITurnClock
{
    /// <summary>Whole seconds; none while nothing is counted, also in a pause.</summary>
    int? Left { get; }

    /// <summary>
    /// Returns what sets the seconds that are left of the present count; once another has begun, it does nothing. Until then only the own turn
    /// shows its time.
    /// </summary>
    Action<int> AwaitLeft();

    /// <summary>It stands still until all who paused it have let go.</summary>
    IDisposable Pause(CancellationToken cancellationToken);
}
