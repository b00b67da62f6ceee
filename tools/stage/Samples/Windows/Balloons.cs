using Ludaro.Engine;
using VelkUi;

namespace Ludaro.Stage.Samples.Windows;

internal static class Balloons
{
    /// <summary>Makes a balloon as high as its text, as the windows do that own one.</summary>
    public static void Prepare(VelkImage plate, VelkText text, string words, float top, float margins)
    {
        (text.RichBestFit, text.Wrapping, text.HorizontalAlignment) = (false, true, HorizontalAlignment.Center);
        text.VerticalAlignment = top == 1 ? VerticalAlignment.Top : VerticalAlignment.Bottom;
        plate.LayoutRect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
        plate.LayoutRect.SetPivotWithKeepingPosition(0.5f, top);
        text.Text = words;
        plate.LayoutRect.Size = plate.LayoutRect.Size with { Y = text.PreferredHeight + margins };
    }
}
