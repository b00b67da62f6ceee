using R3;

namespace ZaboCore;

/// <summary>How wide the screen is, and where that lies between the narrowest and the widest layout.</summary>
public static class ScreenUtility
{
    private const float Narrow = 1.3333334f;
    private const float Range = 0.26666665f;

    /// <summary>Higher than wide: many tables have another arrangement then.</summary>
    public static bool IsTall => GetAspectRate() < 1;

    /// <summary>Begins with what is now.</summary>
    public static Observable<bool> TallChanges =>
        Observable.EveryUpdate().Prepend(Unit.Default).Select(_ => IsTall).DistinctUntilChanged();

    public static float GetAspectRate()
    {
        var size = Core.Host.Screen.Size;
        return size.X / size.Y;
    }

    /// <summary>0 at 4:3 and narrower, 1 at 16:10 and wider.</summary>
    public static float CalcAspectRate() => Math.Clamp((GetAspectRate() - Narrow) / Range, 0, 1);

    public static float CalcAspectRateUnclampedBottom() => Math.Min((GetAspectRate() - Narrow) / Range, 1);
}

/// <summary>Keeps the screen awake until disposed.</summary>
public sealed class ScreenSleep : IDisposable
{
    public ScreenSleep() => Core.Host.Screen.StaysAwake = true;

    public void Dispose() => Core.Host.Screen.StaysAwake = false;
}
