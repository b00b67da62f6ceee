using System.Collections.Concurrent;
using Ludaro.Engine;
using VelkCore.Random;

namespace ZaboCore;

public enum NgWordFilterType
{
    Chat,
    UserName,
}

/// <summary>Gives the text to show in place of one that somebody wrote.</summary>
public interface INgWordFilterInternal : IDisposable
{
    string Mask(string source, NgWordFilterType type);
}

/// <summary>Hides nothing.</summary>
public sealed class NgWordFilterNone : INgWordFilterInternal
{
    public string Mask(string source, NgWordFilterType type) => source;

    public void Dispose()
    {
    }
}

/// <summary>Every chat text that arrives and every name that is shown passes here.</summary>
public static class NgWordFilter
{
    private const int CacheSize = 1000;
    private static readonly ConcurrentDictionary<string, string> Cache = new();
    private static INgWordFilterInternal? installed;

    private static INgWordFilterInternal Installed => installed ?? throw new NullReferenceException("The word filter is not installed.");

    public static void Init(INgWordFilterInternal filter) => installed = filter;

    /// <summary>Filters on a worker thread.</summary>
    public static Task<string> Mask(string source, NgWordFilterType type)
    {
        var filter = Installed;
        return MainLoop.Current.OnWorker(() => filter.Mask(source, type));
    }

    /// <summary>Filters at once and remembers; a text is filtered as the kind it was first asked for.</summary>
    public static string MaskWithCache(string source, NgWordFilterType type)
    {
        if (Cache.TryGetValue(source, out var known))
            return known;
        if (Cache.Count > CacheSize)
            Cache.TryRemove(Cache.Keys.Sample(), out _);
        return Cache[source] = Installed.Mask(source, type);
    }
}
