/*
 * Languages and their text codes, tied together by position.
 */
namespace VelkCore;

public enum Language
{
    SimplifiedChinese,
    TraditionalChinese,
    English,
    French,
    German,
    Italian,
    Japanese,
    Korean,
    Spanish,
    Portuguese,
}

public static class LanguageExtension
{
    /// <summary>
    /// In the order of the enum, whose numbers are the indices: Japanese is 6 and gives "ja".
    /// </summary>
    private static readonly string[] Codes = ["zh_CN", "zh_TW", "en", "fr", "de", "it", "ja", "ko", "es", "pt"];

    public static string ToLanguageCode(this Language language) => Enum.IsDefined(language)
        ? Codes[(int)language]
        : throw new ArgumentOutOfRangeException(nameof(language), language, null);
}
