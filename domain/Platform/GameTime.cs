namespace ZaboCore;

/// <summary>The clock of the games. It stands still while nobody can play, and so does every time limit.</summary>
public static class GameTime
{
    /// <summary>In seconds. Whatever stands still for longer has slept with the computer; online its connection is lost by then.</summary>
    public const double LongestHang = 20;

    private static double? restingSince;
    private static double rested;

    public static bool IsResting
    {
        get => restingSince != null;
        set
        {
            if (value == IsResting)
                return;
            rested += Now - (restingSince ?? Now);
            restingSince = value ? Now : null;
        }
    }

    public static double Time => (restingSince ?? Now) - rested;

    public static float DeltaTime => IsResting ? 0 : Core.Host.Loop.Time.Delta;

    private static double Now => Core.Host.Loop.Time.Elapsed;

    public static Task Delay(double seconds, CancellationToken token)
    {
        var end = Time + seconds;
        return Frame.Until(() => Time >= end, token);
    }
}

/// <summary>The clock of notes and measurements.</summary>
public static class LogTime
{
    public static double Time => Core.Host.Loop.Time.Elapsed;
}
