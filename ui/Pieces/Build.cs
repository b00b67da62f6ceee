using System.Numerics;
using Ludaro.Engine;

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

    /// <summary>An empty rectangle over the whole parent.</summary>
    public static SceneObject Cover(this SceneObject parent, string name)
    {
        var box = new SceneObject(name, parent, ui: true);
        box.Rect.Fill();
        return box;
    }

    public static SceneObject With(this SceneObject item, Component component)
    {
        item.Add(component);
        return item;
    }

    /// <summary>The white panel that most things lie on.</summary>
    public static Panel Paper(float radius = float.MaxValue) =>
        new() { Color = Palette.Paper, Radius = radius, ShadowDrop = 2.2f, ShadowBlur = 5 };

    public static SceneObject Text(
        this SceneObject parent, string name, string text, float size, Color color, Vector2 at, Vector2 offset, Vector2 box,
        HorizontalAlignment alignment = HorizontalAlignment.Center, FontWeight weight = FontWeight.Heavy) =>
        parent.Box(name, at, offset, box).With(
            new Label { Text = text, Size = size, Color = color, Horizontal = alignment, Weight = weight, BestFit = true });
}
