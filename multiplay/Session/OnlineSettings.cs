using System.Text.Json;
using Ludaro.Online;

namespace Multiplay;

/// <summary>
/// Where the online service is and what it shares with the program. Without a file "online.json" beside the program, it is the one on
/// this machine.
/// </summary>
public sealed record OnlineSettings
{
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

    public static OnlineSettings Load(string file) => File.Exists(file)
        ? JsonSerializer.Deserialize<OnlineSettings>(File.ReadAllText(file), JsonSerializerOptions.Web) ?? new OnlineSettings()
        : new OnlineSettings();
}
