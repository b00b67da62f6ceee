namespace Ui.UiElements;

/// <summary>A message on a plate that is as wide as it takes.</summary>
internal static class ChatBubble
{
    private const float Margin = 27.5f;
    private const float EmoteScale = 1.7f;

    /// <summary>Shows what people wrote as it stands; the program's own pictures are larger than letters.</summary>
    public static void Show(DisplayChatMessage message, VelkText text, VelkImage plate, float textSize, float smallestWidth = 0)
    {
        var shown = message.ToDisplayString() ?? "";
        text.FontSize = message.IsMarkup ? textSize * EmoteScale : textSize;
        text.Text = message.IsMarkup ? shown : RichMarkup.Literal(shown);
        var size = plate.LayoutRect.Size;
        plate.LayoutRect.Size = size with { X = Math.Max(text.PreferredWidth + Margin, smallestWidth) };
    }
}
