namespace Ludaro.Engine;

public enum HorizontalAlignment
{
    Left,
    Center,
    Right,
}

public enum VerticalAlignment
{
    Top,
    Middle,
    Bottom,
}

/// <summary>Everything about a text but its words. Sizes are in canvas units; those that the text itself names are shrunk too.</summary>
public readonly record struct TextLook(
    float Size,
    FontWeight Weight = FontWeight.Medium,
    HorizontalAlignment Alignment = HorizontalAlignment.Left,
    float? WrapWidth = null,
    int? MostLines = null,
    bool Markup = false,
    float LineSpacing = 1,
    float Shrink = 1);
