using System.Numerics;

namespace Ui.UiElements;

/// <summary>A text with a picture before it, both together in the middle of a plate.</summary>
public sealed class TextWithIconUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Base { get; } = mapper.Get<VelkImage>("Base");
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public VelkImage Icon { get; } = mapper.Get<VelkImage>("Icon");

    /// <summary>Between the picture and the text.</summary>
    public int Margin => 5;

    public void SetText(string text)
    {
        Text.Text = text;
        var iconWidth = Icon.LayoutRect.Size.X;
        var textWidth = Text.PreferredWidth * Text.Transform.LocalScale.X;
        var half = (textWidth + iconWidth + Margin) / 2;
        var middle = Base.LayoutRect.LocalPosition;
        Icon.LayoutRect.LocalPosition = middle + new Vector3(iconWidth / 2 - half, 0, 0);
        Text.LayoutRect.LocalPosition = middle + new Vector3(half - textWidth / 2, 0, 0);
    }
}
