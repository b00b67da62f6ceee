/*
 * Builds the staff credits as a list of text elements: the fixed roles first, then the designers
 * of each game in MainMaster.GameAll, between a title and a closing line.
 */
using Master;

namespace Ui.Window.TextList;

internal static class CreditsText
{
    private const string Team = "The Ludaro team";

    /// <summary>
    /// The order here is the order on screen. Names within a role are parted by line breaks and
    /// share one paragraph.
    /// </summary>
    private static readonly (string Role, string Names)[] Roles =
    [
        ("Program", Team),
        ("Pictures and models", Team),
        ("Music and sounds", $"{Team}\nFrank Wen (instruments)"),
        ("Letters", "The M+ FONTS Project Authors\nAdobe (Noto Sans CJK)"),
        ("Texts in ten languages", Team),
    ];

    public static IReadOnlyList<ITextListElement> Create() =>
    [
        new Title("Staff Credits"),
        .. Roles.SelectMany(section => new ITextListElement[] { new Space(), new Heading1(section.Role), new Paragraph(section.Names) }),
        .. MainMaster.GameAll.SelectMany(game => new ITextListElement[]
        {
            new Space(), new Heading1($"{game.Title}"), new Heading2("Game design"), new Paragraph(string.Join('\n', game.Designer)),
        }),
        new Footer("Thank you for playing!"),
        new Space(),
    ];
}
