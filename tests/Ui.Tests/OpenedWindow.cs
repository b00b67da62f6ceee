using Ui.UiElements;

namespace Ludaro.Ui.Tests;

internal static class OpenedWindow
{
    /// <summary>The window of an element set, without the program around it.</summary>
    public static T Open<T>(this TestProgram program)
        where T : IWindowUiElements
    {
        Layouts.Add();
        var root = program.Await(() => WindowLayouts.Load(T.Address));
        root.Parent = program.Canvas;
        root.Rect.Fill();
        return UiMapper.Map<T>(root);
    }
}
