namespace Ludaro.Engine;

/// <summary>The language that a player's system speaks, as far as games ask for it.</summary>
public enum SystemLanguage
{
    Unknown,
    Chinese,
    ChineseSimplified,
    ChineseTraditional,
    English,
    French,
    German,
    Italian,
    Japanese,
    Korean,
    Spanish,
    Portuguese,
}

public static class SystemLanguages
{
    /// <summary>From a language and a country, such as "zh" and "TW".</summary>
    public static SystemLanguage FromLocale(string? language, string? country) => language?.ToLowerInvariant() switch
    {
        "zh" => country?.ToUpperInvariant() switch
        {
            "CN" or "SG" => SystemLanguage.ChineseSimplified,
            "TW" or "HK" or "MO" => SystemLanguage.ChineseTraditional,
            _ => SystemLanguage.Chinese,
        },
        "en" => SystemLanguage.English,
        "fr" => SystemLanguage.French,
        "de" => SystemLanguage.German,
        "it" => SystemLanguage.Italian,
        "ja" => SystemLanguage.Japanese,
        "ko" => SystemLanguage.Korean,
        "es" => SystemLanguage.Spanish,
        "pt" => SystemLanguage.Portuguese,
        _ => SystemLanguage.Unknown,
    };
}
