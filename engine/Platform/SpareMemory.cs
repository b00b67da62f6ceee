using System.Runtime.InteropServices;
using SkiaSharp;

namespace Ludaro.Engine;

/// <summary>What libraries keep in reserve after much was loaded and let go.</summary>
public static partial class SpareMemory
{
    /// <summary>Takes a moment.</summary>
    public static void GiveBack()
    {
        SKGraphics.PurgeAllCaches();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = Trim(0);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Not every Linux has this library; others give memory back by themselves.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
