using System.Reflection;
using System.Text.RegularExpressions;

namespace Ui.Window.TextList;

/// <summary>The terms of all that ships and isn't ours. They are part of this assembly, a file for each.</summary>
public static partial class LicenseText
{
    private const string Ending = ".txt";

    private static readonly Assembly Home = typeof(LicenseText).Assembly;

    /// <summary>What each belongs to, in order.</summary>
    public static IReadOnlyList<(string Name, string Text)> Licenses { get; } =
        [.. Home.GetManifestResourceNames().Order(StringComparer.OrdinalIgnoreCase).Select(name => (name[..^Ending.Length], Read(name)))];

    public static IReadOnlyList<ITextListElement> Create() =>
    [
        new Title("License"),
        new Space(),
        .. Licenses.SelectMany((license, i) => new ITextListElement?[]
        {
            i > 0 ? new Line() : null, new Heading1(license.Name), new Paragraph(license.Text),
        }).OfType<ITextListElement>(),
        new Space(),
    ];

    /// <summary>Joins the lines of each paragraph, which were broken for another width, and keeps the empty lines between them.</summary>
    private static string Read(string name)
    {
        using var reader = new StreamReader(Home.GetManifestResourceStream(name)!);
        return BrokenLine().Replace(reader.ReadToEnd(), " ").Replace("\n", "\r\n");
    }

    [GeneratedRegex(@"(?<=[^\n]{50})\n(?=[\w(""'*])")]
    private static partial Regex BrokenLine();
}
