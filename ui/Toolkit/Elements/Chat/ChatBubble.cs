using System.Numerics;

namespace Ui.UiElements;

/// <summary>A message on a plate that is as wide as it takes, and as high where the text has several lines.</summary>
internal static class ChatBubble
{
    private const float Margin = 27.5f;
    private const float EmoteScale = 1.7f;

    /// <summary>Where there may be several lines.</summary>
    private static readonly Vector2 MarginOfLines = new(20, 4);

    /// <summary>Shows what people wrote as it stands; the program's own pictures are larger than letters.</summary>
    public static void Show(DisplayChatMessage message, VelkText text, VelkImage plate, float textSize, float smallestWidth = 0)
    {
        var shown = message.ToDisplayString() ?? "";
        text.FontSize = message.IsMarkup ? textSize * EmoteScale : textSize;
        text.Text = message.IsMarkup ? shown : RichMarkup.Literal(shown);
        var (width, height) = (text.PreferredWidth + Margin, plate.LayoutRect.Size.Y);
        if (text.Wrapping)
        {
            width += MarginOfLines.X - Margin;
            height = Math.Max(message.IsMarkup ? 0 : text.PreferredHeight + MarginOfLines.Y, text.LayoutRect.Size.Y);
        }
        plate.LayoutRect.Size = new Vector2(Math.Max(width, smallestWidth), height);
    }
}
