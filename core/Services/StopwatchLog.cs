namespace VelkCore;

/// <summary>Notes about something that takes time, from its beginning to its disposal.</summary>
public interface IStopwatchLog : IDisposable
{
    void Log(params (string Name, object? Value)[] p);
}

/// <summary>Collects what is said about a step; a debugger shows it.</summary>
public sealed class StopwatchLog(string category, string message, (string Name, object? Value)[] p) : IStopwatchLog
{
    private readonly List<(string Name, object? Value)> parameters = [.. p];
    private readonly float start = (float)Core.Host.Loop.Time.RealElapsed;

    public void Log(params (string Name, object? Value)[] p) => parameters.AddRange(p);

    public void Dispose()
    {
    }

    public override string ToString() => $"{start:0.000} {category} {message} {string.Join(", ", parameters)}";
}

public sealed class EmptyStopwatchLog : IStopwatchLog
{
    public static EmptyStopwatchLog Instance { get; } = new();

    public void Log(params (string Name, object? Value)[] p)
    {
    }

    public void Dispose()
    {
    }
}
