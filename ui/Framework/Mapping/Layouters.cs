using System.Numerics;
using Ludaro.Engine;

namespace VelkUi;

/// <summary>Places the copies of a <see cref="UiLayout{T}"/>.</summary>
public interface ILayouter
{
    void Layout(UiMapper original, IReadOnlyList<UiMapper> elements);
}

/// <summary>From top to bottom, beginning at the original's place.</summary>
public sealed class VerticalLayouter(float spacing) : ILayouter
{
    /// <summary>With the spacing of a group, which stops placing its children.</summary>
    public VerticalLayouter(LayoutGroup group)
        : this(Line.SpacingOf(group))
    {
    }

    public void Layout(UiMapper original, IReadOnlyList<UiMapper> elements) =>
        Line.Place(original, elements, size => new Vector2(0, -size.Y - spacing));
}

/// <summary>From left to right, beginning at the original's place.</summary>
public sealed class HorizontalLayouter(float spacing) : ILayouter
{
    /// <inheritdoc cref="VerticalLayouter(LayoutGroup)"/>
    public HorizontalLayouter(LayoutGroup group)
        : this(Line.SpacingOf(group))
    {
    }

    public void Layout(UiMapper original, IReadOnlyList<UiMapper> elements) =>
        Line.Place(original, elements, size => new Vector2(size.X + spacing, 0));
}

/// <summary>From top to bottom, in the middle of the room that a number of elements take from the original's place on.</summary>
public sealed class VerticalCenteringLayouter(LayoutGroup group, int max, float extraSpacing = 0) : ILayouter
{
    private readonly float spacing = Line.SpacingOf(group) + extraSpacing;

    public void Layout(UiMapper original, IReadOnlyList<UiMapper> elements) =>
        Line.Place(original, elements, size => new Vector2(0, -size.Y - spacing), max);
}

/// <summary>From left to right, in the middle of the room that a number of elements take from the original's place on.</summary>
public sealed class HorizontalCenteringLayouter(LayoutGroup group, int max, float extraSpacing = 0) : ILayouter
{
    private readonly float spacing = Line.SpacingOf(group) + extraSpacing;

    public void Layout(UiMapper original, IReadOnlyList<UiMapper> elements) =>
        Line.Place(original, elements, size => new Vector2(size.X + spacing, 0), max);
}

internal static class Line
{
    public static float SpacingOf(LayoutGroup group)
    {
        group.Enabled = false;
        return group.Spacing;
    }

    /// <param name="step">The way to the next element, from the size of one.</param>
    /// <param name="max">Centres fewer elements in the room of this many.</param>
    public static void Place(UiMapper original, IReadOnlyList<UiMapper> elements, Func<Vector2, Vector2> step, int? max = null)
    {
        var template = original.Root.Rect;
        var free = max == null ? 0 : Math.Max(max.Value - 1, 0) - Math.Max(elements.Count - 1, 0);
        var place = template.AnchoredPosition + step(template.Size) * free / 2;
        foreach (var element in elements)
        {
            element.Root.Rect.AnchoredPosition = place;
            place += step(max == null ? element.Root.Rect.Size : template.Size);
        }
    }
}
