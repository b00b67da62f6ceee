using System.Diagnostics;

namespace Master.Definition;

/// <summary>What the program knows of a game before it is opened.</summary>
public sealed record GameMaster(
    GameTitle Title,
    string GameBox,
    int MaxPlayer,
    int MinPlayer,
    int RecommendPlayer,
    bool SingleOfflineMode,
    bool AllowGuest,
    bool RequiredControllers,
    int InfoTime,
    string InfoAge,
    bool NpcToPlayer,
    bool AllowNpc,
    bool FreeCommunication,
    string IconName,
    int RuleDifficulty,
    int GameVersion,
    string[] Designer,
    bool EnableGameBoxDecoration,
    string Website)
{
    /// <summary>Who sits where is drawn for each game; otherwise everybody keeps the place of the lobby.</summary>
    public bool DrawsSeats { get; init; }

    /// <summary>Computers can play it. Where they can't, seats that the lobby gave them are played by its people.</summary>
    public bool HasComputers => AllowNpc && !NpcToPlayer;

    /// <summary>How likely, in percent, a finished game wins an icon.</summary>
    public double UnlockUserIconLot => InfoTime / 60.0 * 100.0;

    public string InfoTimeString => $"{InfoTime}min";

    public string PlayerString => SingleOfflineMode ? $"1-{MaxPlayer}" : $"{MinPlayer}-{MaxPlayer}";

    public string RuleDifficultyString => string.Concat(Enumerable.Range(0, 3).Select(star => star < RuleDifficulty ? "★" : "☆"));

    public Task<IDisposableAsset<GameBoxMaterial>> LoadGameBoxMaterial(Language language, CancellationToken cancellationToken) =>
        Core.LoadAddressable<GameBoxMaterial>($"GameBox/{GameBox}{Edition(language)}", cancellationToken);

    /// <summary>The lid only, for boxes that nobody looks at closely: it takes a tenth of the memory.</summary>
    public Task<IDisposableAsset<SmallTexture>> LoadSmallGameBoxCover(Language language, CancellationToken cancellationToken) =>
        Core.LoadAddressable<SmallTexture>($"GameBox/{GameBox}{Edition(language)}Outer", cancellationToken);

    public async Task<IDisposableAsset<Model>> LoadGameBoxDecoration(CancellationToken cancellationToken) => EnableGameBoxDecoration
        ? await Core.LoadAddressable<Model>($"GameBoxDecoration/{GameBox}", cancellationToken)
        : throw new InvalidOperationException("!EnableGameBoxDecoration");

    public Task<IDisposableAsset<GameFlatviewAsset>> LoadFlatviewAsset(Language language, CancellationToken cancellationToken) =>
        Core.LoadAddressable<GameFlatviewAsset>($"GameFlatview/{GameBox}{Edition(language)}", cancellationToken);

    /// <summary>The game's page on the web; none when it has no page, or while there is no site.</summary>
    public string? GetWebsiteUrl(Language language)
    {
        if (string.IsNullOrWhiteSpace(Website) || WebsiteSettings.Host == null)
            return null;
        var path = language switch
        {
            Language.German => "de",
            Language.Japanese => "ja",
            _ => "en",
        };
        var tag = WebsiteSettings.Campaign;
        return $"https://{WebsiteSettings.Host}/{path}/games/analog/{Website}/?utm_source={tag}&utm_medium={tag}&utm_campaign={tag}";
    }

    private static string Edition(Language language) => language == Language.Japanese ? "Ja" : "En";
}

/// <summary>Where our pages are. What has no address isn't offered.</summary>
public static class WebsiteSettings
{
    /// <summary>Of the games' pages.</summary>
    public static string? Host { get; set; }

    public static string? Official { get; set; }

    public static string? Twitter { get; set; }

    /// <summary>Where players can write to us.</summary>
    public static string? Contact { get; set; }

    public static string Campaign { get; set; } = "ludaro";

    /// <summary>Shows a page in the player's browser.</summary>
    public static void Open(string address) => Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();
}
