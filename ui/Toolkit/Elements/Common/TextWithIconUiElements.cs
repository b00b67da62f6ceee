using System.Numerics;

namespace Ui.UiElements;

/// <summary>A text with a picture before it, both together in the middle of a plate.</summary>
public sealed class TextWithIconUiElements : ElementSet
{
    public VelkImage Base { get; private set; } = null!;
    public VelkText Text { get; private set; } = null!;
    public VelkImage Icon { get; private set; } = null!;

    /// <summary>Between the picture and the text.</summary>
    public int Margin => 5;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Base = mapper.Get<VelkImage>("Base");
        Text = mapper.Get<VelkText>("Text");
        Icon = mapper.Get<VelkImage>("Icon");
    }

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
