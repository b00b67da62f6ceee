/*
 * Runs two stages one after the other on a single virtual screen, each in a fresh folder, so the
 * screen has to outlive the first window.
 */
using Ludaro.Stage;

namespace Ludaro.Window.Tests;

public sealed class ScreenTests
{
    [Fact]
    public void AVirtualScreenLastsFromWindowToWindow()
    {
        using var screen = new VirtualScreen();
        for (var window = 0; window < 2; window++)
        {
            var folder = Directory.CreateTempSubdirectory("ludaro");
            using (var run = new StageRun(folder.FullName))
                run.Frames(1);
            folder.Delete(recursive: true);
        }
    }
}
