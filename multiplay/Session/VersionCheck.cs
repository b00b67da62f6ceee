/*
 * Fetches a small JSON document from the host of the configured address, picks the entry for the
 * platform it runs on, and returns it as a Result. An answer goes into the repository and serves
 * later calls for three hours. Failures aren't stored, so the next call asks again.
 */
using System.Text.Json;
using MessagePack;
using VelkCore.Repository;

namespace Multiplay;

/// <summary>Asks which version of the program the online service requires.</summary>
public static class VersionCheck
{
    private static readonly TimeSpan KeptFor = TimeSpan.FromHours(3);
    private static readonly HttpClient Client = new() { Timeout = TimeSpan.FromSeconds(5), MaxResponseContentBufferSize = 64 * 1024 };

    /// <summary>Empty when any version will do.</summary>
    public static async Task<Result<string>> GetRequireVersion(CancellationToken token = default)
    {
        // Taken before the request, so the age of an answer counts from when it was asked for.
        var now = DateTime.UtcNow;
        if (Static.Repository.TryLoad(Tag<RequireVersionCache>.Type, out var cache) && cache.Time > now - KeptFor)
            return Result.Success(cache.Value ?? "");
        try
        {
            // The leading slash replaces the whole path: of a configured address ending in /a/b
            // only scheme, host and port remain.
            var address = new Uri(OnlineSettings.Current.Configuration, "/ludaro/rel.json");
            // Task.Run keeps the synchronous start of the request off the caller's thread.
            // GetAsync returns with the body already buffered, so the size limit and the timeout
            // cover it too.
            using var response = await Task.Run(() => Client.GetAsync(address, token), token);
            if (!response.IsSuccessStatusCode)
                throw new HttpRequestException($"request.result == {response.StatusCode}, {response.ReasonPhrase}");
            var root = JsonSerializer.Deserialize<JsonRoot>(await response.Content.ReadAsStringAsync(), JsonSerializerOptions.Web);
            // A missing document, section or platform entry ends as "", which is stored like any
            // other answer.
            var required = (root?.Require ?? new JsonRequire()).GetCurrentPlatformSetting();
            var value = string.IsNullOrWhiteSpace(required) ? "" : required;
            Static.Repository.Save(new RequireVersionCache(value, now));
            return Result.Success(value);
        }
        catch (Exception failure)
        {
            // Cancellation and an unlisted platform end here too: the caller gets a failed Result,
            // not an exception.
            return Result.Failure<string>(failure);
        }
    }
}

public sealed record JsonRoot(JsonRequire? Require);

/// <summary>The required version for each platform.</summary>
public sealed record JsonRequire(
    string? Ios = null, string? Mac = null, string? Tvos = null, string? Windows = null, string? Android = null)
{
    public string? GetCurrentPlatformSetting() => PlatformUtil.GetPlatform() switch
    {
        Platform.Ios => Ios,
        Platform.MacOs => Mac,
        Platform.TvOs => Tvos,
        Platform.Windows => Windows,
        Platform.Android => Android,
        var other => throw new ArgumentOutOfRangeException(nameof(other), other, null),
    };
}

/// <summary>The last answer, and when it came.</summary>
[MessagePackObject]
public sealed record RequireVersionCache([property: Key(0)] string? Value, [property: Key(1)] DateTime Time)
    : IStorable<RequireVersionCache, VolatileStorage>;
