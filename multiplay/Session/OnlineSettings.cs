using System.Text.Json;
using System.Text.Json.Serialization;
using Ludaro.Online;

namespace Multiplay;

/// <summary>
/// Where the online service is and what it shares with the program. Without a file "online.json" beside the program, it is the one on
/// this machine.
/// </summary>
public sealed record OnlineSettings
{
    /// <summary>A slip of the pen shall not lead to the service of this machine.</summary>
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
    };

    private static OnlineSettings? current;

    /// <exception cref="JsonException">The file says something else.</exception>
    public static OnlineSettings Current
    {
        get => current ??= Load(Path.Combine(AppContext.BaseDirectory, "online.json"));
        set => current = value;
    }

    public string ApplicationId { get; init; } = LocalService.ApplicationId;

    /// <summary>The secret that tells the service that this is the program.</summary>
    public byte[] Key { get; init; } = LocalService.Key;

    /// <summary>The servers of each region; "" stands for all that aren't named.</summary>
    public IReadOnlyDictionary<string, Uri[]> Regions { get; init; } = new Dictionary<string, Uri[]> { [""] = [LocalService.Rooms] };

    /// <summary>Tells which version of the program the service requires.</summary>
    public Uri Configuration { get; init; } = LocalService.Configuration;

    public Uri[] ServersOf(string region) => Regions.GetValueOrDefault(region) ?? Regions.GetValueOrDefault("") ?? [];

    /// <inheritdoc cref="Current"/>
    public static OnlineSettings Load(string file)
    {
        if (!File.Exists(file))
        {
            MainLoop.Current.Noted($"There is no {file}, so the online service is looked for on this computer.");
            return new OnlineSettings();
        }
        var settings = JsonSerializer.Deserialize<OnlineSettings>(File.ReadAllText(file), Format) ?? new OnlineSettings();
        var servers = settings.Regions.Values.SelectMany(region => region ?? []);
        return servers.FirstOrDefault(server => !server.IsAbsoluteUri || server.Scheme is not ("tls" or "tcp") || server.Port < 0) is { } wrong
            ? throw new JsonException($"\"{wrong.OriginalString}\" is no server such as \"tls://rooms.example.org:7350\".")
            : settings;
    }
}
