using System.Text.RegularExpressions;

namespace Ludaro.Texts;

/// <summary>What authors needn't think of while they write.</summary>
public static partial class Typography
{
    private const string NoBreak = "\u00A0";
    private const string Joiner = "\u2060";

    /// <summary>
    /// In French, signs stand apart from their words and yet in the same line. Korean words, and Japanese phrases as far as their letters tell
    /// them, go on in the next line only when they are too long for one.
    /// </summary>
    public static string Set(string text, string language) => language switch
    {
        "fr" => FrenchSpace().Replace(text, NoBreak),
        "ja" => WithinJapanesePhrase().Replace(text, Joiner),
        "ko" => WithinKoreanWord().Replace(text, Joiner),
        _ => text,
    };

    [GeneratedRegex("(?<=«) | (?=[:;!?»])")]
    private static partial Regex FrenchSpace();

    [GeneratedRegex("(?<=[가-힣}0-9A-Za-z])(?=[가-힣])")]
    private static partial Regex WithinKoreanWord();

    /// <summary>Between two letters, unless a phrase begins there.</summary>
    [GeneratedRegex("""
        (?<!<[^>]*)  (?<=[ぁ-ヺー一-龠々}0-9０-９A-Za-z])  (?=(</ruby>)?(<ruby=[^>]*>)?[ぁ-ヺー一-龠々0-9０-９])  (?<![0-9](?=[0-9]))
        (?!
            (?<=[ぁ-ん])  (?<![おご])  (?=(<ruby=[^>]*>)?[ァ-ヺ一-龠々0-9０-９])     # A word after the ending or the particle of another.
          | (?<=を)
          | (?<=[一-龠々])  (?=(</ruby>)?[ァ-ヺ])
          | (?<=[ァ-ヺー])  (?=(<ruby=[^>]*>)?[一-龠々])
          | (?<=[ァ-ヺー一-龠々](</ruby>)?[はがにとのへ])  (?=[ぁ-ん])  (?![ぁぃぅぇぉっゃゅょはもをがのにでとへやかねよんうくさしすせちてびらりるれろ])
          | (?<=[しなれつもちりうんー]の)  (?=[ぁ-ん])  (?![ぁぃぅぇぉっゃゅょんはもをがのにでとへだかよねびみせ])
        )
        """, RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture)]
    private static partial Regex WithinJapanesePhrase();
}
