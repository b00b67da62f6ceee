using System.Numerics;
using Ludaro.Engine;
using VelkUi;

namespace Ludaro.Ui.Pieces;

/// <summary>The words in which layouts are written: each adds an object below another and gives it back.</summary>
public static class Build
{
    public static Vector2 Middle { get; } = new(0.5f, 0.5f);

    /// <summary>An empty rectangle; <paramref name="at"/> is the same point on the parent and on itself, (0, 1) the upper left.</summary>
    public static SceneObject Box(this SceneObject parent, string name, Vector2 at, Vector2 offset, Vector2 size)
    {
        var box = new SceneObject(name, parent, ui: true);
        box.Rect.Put(at, offset, size);
        return box;
    }

    /// <summary>An empty rectangle over the whole parent, with the same margin on each side.</summary>
    public static SceneObject Cover(this SceneObject parent, string name, float margin = 0)
    {
        var box = new SceneObject(name, parent, ui: true);
        box.Rect.Fill(margin, margin, margin, margin);
        return box;
    }

    /// <summary>An empty strip along the right edge of the parent, as high as it is but for the margins.</summary>
    public static SceneObject RightStrip(
        this SceneObject parent, string name, float width, float right = 0, float bottom = 0, float top = 0)
    {
        var strip = parent.Cover(name);
        (strip.Rect.AnchorMin, strip.Rect.Pivot) = (new(1, 0), new(1, 0.5f));
        (strip.Rect.SizeDelta, strip.Rect.AnchoredPosition) = (new(width, -bottom - top), new(-right, (bottom - top) / 2));
        return strip;
    }

    public static SceneObject With(this SceneObject item, Component component)
    {
        item.Add(component);
        return item;
    }

    /// <summary>Lets a thing grow, shrink and turn about its middle, where it is.</summary>
    public static SceneObject Centered(this SceneObject item)
    {
        item.Rect.SetPivotWithKeepingPosition(0.5f, 0.5f);
        return item;
    }

    /// <summary>At a table others than those who are asked can press it, too.</summary>
    public static SceneObject ForEverybody(this SceneObject item) => item.With(new Addressee { IsEverybody = true });

    /// <summary>Begins unseen.</summary>
    public static SceneObject Hidden(this SceneObject item)
    {
        item.Active = false;
        return item;
    }

    /// <inheritdoc cref="Hidden(SceneObject)"/>
    public static T Hidden<T>(this T part)
        where T : Component
    {
        part.Object.Active = false;
        return part;
    }

    /// <summary>The white panel that most things lie on.</summary>
    public static Panel Paper(float radius = float.MaxValue) => Plate(Palette.Paper, radius);

    /// <summary>A panel in one colour, or one that is darker below.</summary>
    public static Panel Plate(Shade shade, float radius = float.MaxValue) => new()
    {
        Color = shade.Upper,
        LowerColor = shade.Lower,
        Radius = radius,
        ShadowDrop = 2.2f,
        ShadowBlur = 5,
    };

    public static void Paint(this Panel panel, Shade shade) => (panel.Color, panel.LowerColor) = (shade.Upper, shade.Lower);

    /// <summary>A panel that lies on another: without a shadow.</summary>
    public static Panel Flat(Color color, float radius = float.MaxValue) => new() { Color = color, Radius = radius };

    /// <summary>The yellow ring around what has the focus; what it lies on may be yellow, too.</summary>
    public static Panel FocusRing(float radius = float.MaxValue) =>
        new() { Hollow = true, RimWidth = 3, RimColor = Palette.Mine, RimEdge = Palette.Ink, Radius = radius };

    /// <inheritdoc cref="FocusRing"/>
    public static SceneObject Ring(this SceneObject parent, string name, float radius, float margin = 0) =>
        parent.Cover(name, -margin).With(FocusRing(radius + margin));

    /// <summary>A panel that the window can colour.</summary>
    public static SceneObject Base(this SceneObject parent, string name, Panel panel) =>
        parent.Cover(name).With(panel).With(new VelkImage());

    public static SceneObject Picture(
        this SceneObject parent, string name, Sprite? sprite, Vector2 at, Vector2 offset, Vector2 size, Color? color = null) =>
        parent.Box(name, at, offset, size)
            .With(new Image { Sprite = sprite, KeepAspect = true, Color = color ?? Color.White }).With(new VelkImage());

    /// <summary>Shows a picture that ships, by its address below the textures.</summary>
    public static SceneObject Shipped(this SceneObject item, string address) =>
        item.With(new Image { KeepAspect = true }).With(new PictureSource { Address = $"Texture/{address}" });

    public static SceneObject Text(
        this SceneObject parent, string name, string text, float size, Color color, Vector2 at, Vector2 offset, Vector2 box,
        HorizontalAlignment alignment = HorizontalAlignment.Center, FontWeight weight = FontWeight.Heavy) =>
        parent.Box(name, at, offset, box)
            .With(new Label { Text = text, Size = size, Color = color, Horizontal = alignment, Weight = weight, BestFit = true })
            .With(new VelkText());

    /// <summary>A text that the window fills.</summary>
    public static SceneObject Text(
        this SceneObject parent, string name, float size, Color color, Vector2 at, Vector2 offset, Vector2 box,
        HorizontalAlignment alignment = HorizontalAlignment.Center, FontWeight weight = FontWeight.Heavy) =>
        parent.Text(name, "", size, color, at, offset, box, alignment, weight);

    /// <summary>Several lines, from the top.</summary>
    public static SceneObject Wrapped(this SceneObject text, VerticalAlignment vertical = VerticalAlignment.Top)
    {
        var label = text.Get<Label>()!;
        (label.Wrap, label.Vertical) = (true, vertical);
        return text;
    }

    /// <summary>Can be read over anything.</summary>
    public static SceneObject Outlined(this SceneObject text)
    {
        var label = text.Get<Label>()!;
        (label.Outline, label.OutlineColor) = (label.Size * 0.13f, Palette.Ink);
        return text;
    }
}
