using System.Numerics;
using SkiaSharp;
using Topten.RichTextKit;

namespace Ludaro.Engine;

public enum FontWeight
{
    Medium,
    Heavy,
}

/// <summary>
/// The fonts of all languages. Letters come from the first font; Chinese, Japanese and Korean characters from the font whose
/// forms the chosen language uses, and from the others where that one lacks them.
/// </summary>
public sealed class FontSet : FontMapper, IDisposable
{
    /// <summary>Stands for a character that no font has.</summary>
    private const int Unknown = '?';

    private static readonly Dictionary<string, string[]> EastAsianOrder = new()
    {
        ["zh_CN"] = ["noto-sc", "noto-tc", "mplus2", "noto-kr"],
        ["zh_TW"] = ["noto-tc", "noto-sc", "mplus2", "noto-kr"],
        ["ko"] = ["noto-kr", "mplus2", "noto-tc", "noto-sc"],
    };

    private static readonly string[] UsualOrder = ["mplus2", "noto-sc", "noto-tc", "noto-kr"];

    /// <summary>Opened when the first text needs them: the Eastern ones are large.</summary>
    private readonly Dictionary<string, Lazy<SKTypeface>[]> faces = [];
    private readonly Dictionary<int, string> faceOf = [];
    private string language = "en";

    /// <param name="folder">Holds "mplus2-medium.otf" and its fellows.</param>
    public FontSet(string folder)
    {
        foreach (var name in UsualOrder)
        {
            faces[name] = [.. new[] { "medium", "heavy" }.Select(weight =>
            {
                var path = Path.Combine(folder, $"{name}-{weight}.otf");
                return File.Exists(path)
                    ? new Lazy<SKTypeface>(() => Open(path))
                    : throw new FileNotFoundException($"'{path}' is missing.", path);
            })];
        }
    }

    private FontSet()
    {
    }

    /// <summary>For programs that write nothing on a screen.</summary>
    public static FontSet None => new();

    /// <summary>Rises when texts have to be laid out again.</summary>
    public int Revision { get; private set; }

    /// <summary>The language of all texts that are shown, "zh_CN" for example.</summary>
    public string Language
    {
        get => language;
        set
        {
            if (language == value)
                return;
            language = value;
            faceOf.Clear();
            Revision++;
        }
    }

    /// <summary>Texts as labels have laid them out lately: a clock shows the same few again and again.</summary>
    internal Recent<(string Text, TextLook Look, Vector2 Box, int Fonts), (TextLayout Layout, float Letters)> LaidOut { get; } = new(128);

    public void Dispose()
    {
        foreach (var face in faces.Values.SelectMany(weights => weights).Where(face => face.IsValueCreated))
            face.Value.Dispose();
        faces.Clear();
    }

    public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
        faces[style.FontFamily][style.FontWeight > 600 ? 1 : 0].Value;

    /// <summary>Cuts a text into stretches that one font can show. A character that no font has becomes a question mark.</summary>
    internal IEnumerable<(string Face, string Text)> Split(string text)
    {
        var face = "";
        var stretch = new System.Text.StringBuilder();
        foreach (var rune in text.EnumerateRunes())
        {
            var needed = FaceOf(rune.Value);
            var shown = needed == "" ? Unknown : rune.Value;
            if (rune.Value is 0x200D or (>= 0xFE00 and <= 0xFE0F))
                continue;
            if (rune.Value == RichMarkup.WordJoiner)
            {
                if (stretch.Length > 0)
                    stretch.Append(RichMarkup.WordJoiner);
                continue;
            }
            if (needed == "")
                needed = "mplus2";
            if (needed != face && stretch.Length > 0)
            {
                yield return (face, stretch.ToString());
                stretch.Clear();
            }
            face = needed;
            stretch.Append(char.ConvertFromUtf32(shown));
        }
        if (stretch.Length > 0)
            yield return (face, stretch.ToString());
    }

    private static SKTypeface Open(string path) =>
        SKTypeface.FromFile(path) ?? throw new InvalidDataException($"'{path}' is no font.");

    private static bool IsEastAsian(int character) =>
        character is (>= 0x2E80 and <= 0x9FFF) or (>= 0xF900 and <= 0xFAFF) or (>= 0xFF00 and <= 0xFFEF)
            or (>= 0xAC00 and <= 0xD7FF) or (>= 0x1100 and <= 0x11FF) or (>= 0x20000 and <= 0x3FFFF);

    private string FaceOf(int character)
    {
        if (character < ' ')
            return "mplus2";
        if (faceOf.TryGetValue(character, out var known))
            return known;
        var order = IsEastAsian(character) ? EastAsianOrder.GetValueOrDefault(language, UsualOrder) : UsualOrder;
        return faceOf[character] = order.FirstOrDefault(name => faces[name][0].Value.ContainsGlyph(character)) ?? "";
    }
}
