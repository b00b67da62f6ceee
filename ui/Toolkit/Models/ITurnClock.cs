namespace Ui;

/// <summary>Counts the time that a running game gives for a decision.</summary>
public interface ITurnClock
{
    /// <summary>Whole seconds; none while nothing is counted.</summary>
    int? Left { get; }

    /// <summary>Sets the seconds that are left of the present count. Once another has begun, it does nothing.</summary>
    Action<int> Setter { get; }
}
