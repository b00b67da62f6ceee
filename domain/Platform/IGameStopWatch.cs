using R3;

namespace ZaboCore;

/// <summary>A clock for a whole game.</summary>
public interface IGameStopWatch
{
    /// <summary>Seconds played.</summary>
    ReadOnlyReactiveProperty<double> Time { get; }

    /// <summary>Seconds that may be played.</summary>
    double Limit { get; }
}
