/*
 * Opens windows from WindowContent in each language and gathers what Readability finds wrong at
 * three screen sizes. A group of windows is opened, measured at each size and closed again before
 * the next group comes. Faults are collected to the end, so one run reports them together.
 */
using System.Numerics;
using Ludaro.Stage.Samples.Windows;
using VelkCore;

namespace Ludaro.Ui.Tests;

/// <summary>Every window in every language: its paths, its fixed texts, and whether players can read it.</summary>
public sealed class WindowLookTests : IDisposable
{
    private static readonly Vector2[] Screens = [new(1280, 720), new(1024, 768), new(1680, 720)];

    /// <summary>These are seen at the same time.</summary>
    private static readonly string[][] Together =
    [
        ["Game Select", "Lobby"], ["Menu Base", "Header", "Game Select", "Matching"], ["Title Base", "Header", "Title"],
        ["MRV In Game Direction", "In Game"], ["Title Base", "Header", "Enter Code"], ["Title Base", "Header", "Find Table"],
    ];

    private readonly TestProgram program = new();
    private readonly TestModel model = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void AllTextsCanBeRead()
    {
        var manager = program.Canvas.Add<WindowManager>();
        // Each window is first tried alone, as a group of one; the combinations follow.
        var groups = WindowContent.All.Keys.Select(address => new[] { address }).Concat(Together).ToArray();
        List<(string Place, string Text, string Where)> faults = [];
        foreach (var language in Enum.GetValues<Language>())
        {
            program.Host.Fonts.Language = language.ToLanguageCode();
            program.Await(() => WindowContent.Prepare(program.Host));
            foreach (var group in groups)
            {
                // The place in the group becomes the layer, so the first address lies lowest.
                var windows = group.Select((address, layer) => Open(manager, address, layer)).ToArray();
                program.Pass(0.5);
                foreach (var screen in Screens)
                {
                    program.Host.Screen.Size = screen;
                    program.Frames(2);
                    faults.AddRange(Readability.Faults(program.Canvas)
                        .Select(fault => (fault.Place, fault.Text, $"{language} {screen.X}x{screen.Y}")));
                }
                // The group must be gone before the next one opens, or its windows would be
                // measured along with it.
                foreach (var window in windows)
                    window.CloseImmediate();
                program.Frames();
            }
        }
        // One line per place, with its first text, at most three circumstances and the full count.
        Assert.True(faults.Count == 0, string.Join('\n', faults.GroupBy(fault => fault.Place).Select(same =>
            $"{same.Key}: '{same.First().Text}' ({string.Join(", ", same.Take(3).Select(fault => fault.Where))}; {same.Count()} times)")));
    }

    private IWindow Open(WindowManager manager, string address, int layer) =>
        program.Await(() => manager.OpenAsync(model, WindowContent.All[address].CreateView(), layer));
}
