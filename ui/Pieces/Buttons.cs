using System.Numerics;
using Ludaro.Engine;
using VelkUi;

namespace Ludaro.Ui.Pieces;

/// <summary>A button's plate and what stands on it.</summary>
public readonly record struct ButtonLook(Shade Plate, Color Ink)
{
    public static ButtonLook Blue { get; } = new(Palette.Blue, Palette.Paper);

    public static ButtonLook Orange { get; } = new(Palette.Orange, Palette.Paper);

    public static ButtonLook Red { get; } = new(Palette.Red, Palette.Paper);

    public static ButtonLook White { get; } = new(Palette.Paper, Palette.Ink);

    /// <summary>For buttons that lie on paper.</summary>
    public static ButtonLook Mist { get; } = new(Palette.Mist, Palette.Ink);

    public static ButtonLook Dark { get; } = new(Palette.Ink, Palette.Paper);
}

/// <summary>All buttons of windows.</summary>
public static class Buttons
{
    /// <summary>Something to press that shows nothing by itself.</summary>
    public static SceneObject Press(this SceneObject parent, string name, Vector2 at, Vector2 offset, Vector2 size) =>
        parent.Box(name, at, offset, size).Centered().With(new HitArea()).With(new VelkButton());

    /// <summary>A label on a plate.</summary>
    public static SceneObject TextButton(
        this SceneObject parent, string name, ButtonLook look, Vector2 at, Vector2 offset, Vector2 size, float letters = 17)
    {
        var button = parent.Press(name, at, offset, size);
        button.Base("Base", Build.Plate(look.Plate));
        button.Text("Text", MathF.Min(size.Y * 0.4f, letters), look.Ink, Build.Middle, default, size - new Vector2(size.Y * 0.55f, 8));
        return button;
    }

    /// <summary>A round button with a sign.</summary>
    public static SceneObject SignButton(
        this SceneObject parent, string name, Sprite sign, ButtonLook look, Vector2 at, Vector2 offset, float size = 36)
    {
        var button = parent.Press(name, at, offset, new(size));
        button.Base("Base", Build.Plate(look.Plate));
        button.Picture("Sign", sign, Build.Middle, default, new(size * 0.56f), look.Ink);
        return button;
    }

    /// <summary>Shows that the button steps through choices.</summary>
    public static SceneObject WithChoices(this SceneObject button)
    {
        button.Find("./Text").Rect.Size -= new Vector2(32, 0);
        AddArrow("Less", Signs.Left, new(0, 0.5f));
        AddArrow("More", Signs.Right, new(1, 0.5f));
        return button;

        void AddArrow(string name, Sprite sign, Vector2 at) =>
            button.Press(name, at, default, button.Rect.Size with { X = 38 }).Picture("Sign", sign, Build.Middle, default, new(18), Palette.Number);
    }

    /// <summary>Shows the key that presses a button, at its upper right.</summary>
    public static SceneObject WithKey(this SceneObject button, string name = "Keymap")
    {
        button.Key(name, new(1, 1), new(4, 6));

        // Words end before the key; a single letter stands below it.
        if (button.FindAll("./Text") is [var text] && button.Rect.Size.X > 2 * button.Rect.Size.Y)
            text.Rect.Size = text.Rect.Size with { X = MathF.Min(text.Rect.Size.X, button.Rect.Size.X - 34) };
        return button;
    }

    /// <summary>A yellow dot: there is something new here.</summary>
    public static SceneObject NewMark(this SceneObject button)
    {
        button.Box("New Badge", new(0, 1), new(-2, 3), new(14)).With(new Panel { Color = Palette.Mine, RimWidth = 2.5f });
        return button;
    }

    /// <summary>A place for the picture of a key; it is seen once a key is set.</summary>
    public static SceneObject Key(this SceneObject parent, string name, Vector2 at, Vector2 offset, float size = 20)
    {
        var key = parent.Box(name, at, offset, new(size)).Hidden();
        key.Cover("Image").With(new Image { KeepAspect = true }).With(new VelkImage());
        return key;
    }

    /// <summary>The way out of a window, always in the same corner.</summary>
    public static SceneObject BackButton(this SceneObject window) =>
        window.TextButton("Back Button", ButtonLook.White, new(1, 0), new(-20, 16), new(150, 38)).WithKey();
}
