using System.Text.Json;

namespace Ludaro.Online.Service;

/// <summary>Which version of the program each platform needs at least. The program asks before it connects.</summary>
internal sealed class RequiredVersions(ServiceSettings settings)
{
    public const string Path = "/ludaro/rel.json";

    private readonly Dictionary<string, string> required = new(settings.Require, StringComparer.OrdinalIgnoreCase);

    public string Document => JsonSerializer.Serialize(new
    {
        require = required.ToDictionary(entry => entry.Key.ToLowerInvariant(), entry => entry.Value),
    });

    /// <param name="platform">As the program calls it.</param>
    /// <param name="version">The program's version as one number.</param>
    public bool Allows(string? platform, string? version)
    {
        var name = platform == "MacOs" ? "mac" : platform ?? "";
        return !required.TryGetValue(name, out var least) || (int.TryParse(version, out var number) && number >= ToNumber(least));
    }

    /// <summary>Three digits for each part but the first.</summary>
    private static int ToNumber(string version) => version.Split('.').Aggregate(0, (number, part) => number * 1000 + int.Parse(part));
}
