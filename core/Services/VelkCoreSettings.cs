namespace VelkCore;

public sealed record SupportedLanguage(Language Language, string ApplicationName);

/// <summary>What the program says of itself.</summary>
public sealed record VelkCoreSettings(
    string ProductId, string ApplicationVersion, Language DefaultLanguage, IReadOnlyList<SupportedLanguage> SupportedLanguages)
{
    /// <summary>The number of this build, shown behind the version, and the languages that ship.</summary>
    public static VelkCoreSettings Shipped { get; } = new(
        "ludaro", "1", Language.English, [.. Enum.GetValues<Language>().Select(language => new SupportedLanguage(language, "Ludaro"))]);
}
