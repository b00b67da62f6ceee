/*
 * Covers the window for long texts: how TextLines.Wrap breaks paragraphs, whether the licences are
 * complete, and how the licence page fits and scrolls. Wrapping and licences are checked on the
 * data alone, while the last two tests open the page and read its ScrollView.
 */
using System.Numerics;
using System.Xml.Linq;
using Ui.Window.TextList;

namespace Ludaro.Menus.Tests;

public sealed class TextListTests : OptionsHand
{
    private static readonly string Long = new('x', 60);

    [Fact]
    public void ParagraphsAreBrokenBetweenWords()
    {
        var (w30, w25, w26) = (new string('a', 30), new string('b', 25), new string('c', 26));
        Assert.Equal(["one two"], TextLines.Wrap("one two"));
        Assert.Equal([Long], TextLines.Wrap(Long));
        // 30 + 1 + 25 = 56 characters stay on one line, and 57 are broken at the space. The 60
        // letters above have no space and stay whole.
        Assert.Equal([$"{w30} {w25}", w30, w26], TextLines.Wrap($"{w30} {w25}\n{w30} {w26}"));
        // Empty lines are dropped, but one that holds a carriage return isn't empty and stays.
        Assert.Equal(["one", "two", "one\r", "\r", "two"], TextLines.Wrap("one\n\ntwo\none\r\n\r\ntwo"));
    }

    /// <summary>Whoever adds a package adds its licence.</summary>
    [Fact]
    public void AllThatShipsHasItsLicense()
    {
        var packages = XDocument.Load(Path.Combine(TestHost.AssetFolder, "..", "Directory.Packages.props"))
            .Descendants("PackageVersion").Select(package => package.Attribute("Include")!.Value.Replace("ppy.", ""))
            .Where(package => !package.StartsWith("xunit") && !package.Contains(".Test."));
        var names = LicenseText.Licenses.Select(license => license.Name).ToArray();
        // A licence covers the packages whose names begin with its own, so one entry can serve a
        // whole family.
        Assert.All(packages, package => Assert.Contains(names, name => package.StartsWith(name)));
        Assert.Equal(names.Order(StringComparer.OrdinalIgnoreCase), names);
        Assert.All(LicenseText.Licenses, license => Assert.Contains("opyright", license.Text));
    }

    [Fact]
    public void NoLineRunsOffThePaper()
    {
        Open(TextListWindow.License(Model));
        var view = Page.GetBelow<ScrollView>()!;
        List<string> wide = [];
        // Only active lines are measured, so the view is moved down 400 at a time to bring up
        // others.
        for (; view.Offset.Y < view.Farthest.Y; view.Offset += new Vector2(0, 400))
        {
            var lines = view.Content!.Children.Where(line => line.Active).Select(line => line.Get<Label>()!);
            wide.AddRange(lines.Where(line => line.ShownSize.X > 555).Select(line => line.Text));
        }
        Assert.Empty(wide);
    }

    [Fact]
    public void AControllerScrollsThroughALongText()
    {
        Open(TextListWindow.License(Model));
        var view = Page.GetBelow<ScrollView>()!;
        Program.Press(UiControlInput.Down);
        Program.Pass(0.5);
        Assert.Equal(200, view.Offset.Y);
        Press("Back");
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
    }
}
