namespace ZaboCore;

/// <summary>The clock of the games.</summary>
public static class GameTime
{
    public static double Time => Core.Host.Loop.Time.Elapsed;

    public static float DeltaTime => Core.Host.Loop.Time.Delta;
}

/// <summary>The clock of notes and measurements.</summary>
public static class LogTime
{
    public static double Time => Core.Host.Loop.Time.Elapsed;
}
