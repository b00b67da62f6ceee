/*
 * Builds the button as a tree of named objects whose texts start empty and whose frame starts
 * hidden; Make returns the root, so what they show is set later through those names.
 */
using System.Numerics;
using Ludaro.Engine;

namespace Ludaro.Ui.Pieces;

/// <summary>A large button with a title, a smaller line, and the key that presses it.</summary>
public static class ChoiceButton
{
    public static SceneObject Make(
        SceneObject parent, string name, Shade colors, Vector2 at, Vector2 offset, Vector2 size)
    {
        // PressReaction looks for its Button once, in OnCreated, and does nothing without one, so
        // the Button is added before it.
        var button = parent.Box(name, at, offset, size).With(new HitArea()).With(new Button()).With(new PressReaction());
        var radius = size.Y * 0.36f;
        button.Ring("Frame", radius, 3).Hidden();
        var face = button.Cover("Face").With(new Panel
        {
            Color = colors.Upper,
            LowerColor = colors.Lower,
            Radius = radius,
            ShadowDrop = 3,
            ShadowBlur = 6,
        });
        // Heights and shifts are shares of the button's height: at 50, the title is 25 high and 6
        // down, the subtitle 14 high and 6.5 up.
        face.Text("Title", "", 18, Palette.Paper, new(0.5f, 1), new(0, -size.Y * 0.12f), new(size.X - 20, size.Y * 0.5f));
        face.Text(
            "Subtitle", "", 10.5f, Palette.Paper, new(0.5f, 0), new(0, size.Y * 0.13f), new(size.X - 20, size.Y * 0.28f),
            weight: FontWeight.Medium);
        face.Box("Keymap", new(1, 1), new(0, 5), new(20, 20)).With(new Panel { Color = Palette.Ink })
            .Text("Key", "", 11, Palette.Paper, Build.Middle, default, new(16, 16));
        return button;
    }
}
