using System.Numerics;
using Ludaro.Engine;
using VelkUi;

namespace Ludaro.Ui.Pieces;

/// <summary>Who somebody is, and what they say.</summary>
public static class People
{
    /// <summary>A disc in the player's colour, with the player's picture standing out over it.</summary>
    public static SceneObject Avatar(this SceneObject parent, string name, Vector2 at, Vector2 offset, float size)
    {
        var avatar = parent.Box(name, at, offset, new(size)).Centered();
        avatar.Base("Base", Build.Flat(Palette.Quiet));
        avatar.Cover("Masked Image")
            .Picture("Image", null, Build.Middle, new(0, size * 0.03f), new(size * 0.94f));
        return avatar;
    }

    /// <summary>Four small lights in a row.</summary>
    public static SceneObject Indicator(this SceneObject parent, Vector2 at, Vector2 offset)
    {
        var row = parent.Box("Indicator", at, offset, new(33, 6));
        foreach (var (light, i) in new[] { "A", "B", "C", "D" }.Select((light, i) => (light, i)))
            row.Box(light, new(0, 0.5f), new(i * 9, 0), new(6)).With(Build.Flat(Palette.Number)).With(new VelkImage());
        return row;
    }

    /// <summary>What somebody says. <paramref name="at"/> is the end of the tip; the balloon grows away from the side it begins at.</summary>
    public static SceneObject Balloon(
        this SceneObject parent, string name, Vector2 anchor, Vector2 at, HorizontalAlignment side = HorizontalAlignment.Left)
    {
        const float Width = 90, Height = 30, Edge = 13.75f;
        var balloon = parent.Box(name, anchor, default, new(24));
        (balloon.Rect.Pivot, balloon.Rect.AnchoredPosition) = (new(0.5f, 0), at);
        var shift = side switch { HorizontalAlignment.Left => Width / 2 - 20, HorizontalAlignment.Right => 20 - Width / 2, _ => 0 };
        var text = balloon.Box("Text", new(0.5f, 0), new(shift, 6), new(Width, Height));
        text.Base("Base", Build.Paper(14));
        text.Text("Text", 13, Palette.Ink, Build.Middle, default, new(Width - Edge * 2, Height), side).Get<Label>()!.BestFit = false;
        balloon.Box("Arrow", new(0.5f, 0), new(0, -5), new(12))
            .With(new Image { Sprite = Signs.Tip, KeepAspect = true }).With(new VelkImage());
        return balloon;
    }

    /// <summary>Begins beside a face, to which its tip points. Longer words take several lines, which reach down.</summary>
    /// <param name="left">From the parent's left edge, at half of its height.</param>
    /// <param name="room">As wide as it can be, and as high as it is with few words.</param>
    public static SceneObject BalloonBeside(this SceneObject parent, string name, float left, Vector2 room)
    {
        const float Edge = 10;
        var balloon = parent.Balloon(name, new(0, 0.5f), new(left, 0));
        var (plate, tip) = (balloon.Find("./Text").Rect, balloon.Find("./Arrow").Centered());
        (plate.AnchoredPosition, plate.Size) = (new(plate.Size.X / 2, -room.Y / 2), plate.Size with { Y = room.Y });
        tip.Rect.AnchoredPosition = new(-2, 0);
        tip.Transform.LocalRotation = Rotation.Euler(0, 0, -90);
        var words = balloon.Find("Text/Text").Wrapped(VerticalAlignment.Middle);
        (words.Get<Label>()!.Size, words.Get<Label>()!.LineSpacing) = (12, 0.78f);
        words.Rect.Put(new(0, 0.5f), new(Edge, 0), room - new Vector2(2 * Edge, 0));
        return balloon;
    }

    /// <summary>Explains something. The window makes it as high as its text, away from the edge where the text begins.</summary>
    /// <param name="tip">The point of the balloon's edge where its tip is.</param>
    /// <param name="turn">Where the tip points: 0 down, 90 to the right, 180 up.</param>
    public static SceneObject HelpBalloon(
        this SceneObject parent, string name, Vector2 at, Vector2 offset, Vector2 size, Vector2 tip, float turn, float textMargin,
        VerticalAlignment from)
    {
        var balloon = parent.Box(name, at, offset, size);
        var arrow = balloon.Box("Tip", tip, default, new(16)).With(new Image { Sprite = Signs.Tip });
        arrow.Rect.Pivot = new(0.5f, 0.94f);
        arrow.Transform.LocalRotation = Rotation.Euler(0, 0, turn);
        balloon.Base("Base", Build.Paper(14));
        var text = balloon.Cover("Text").With(new Label
        {
            Size = 12,
            Color = Palette.Ink,
            Wrap = true,
            Vertical = from,
        }).With(new VelkText());
        text.Rect.Fill(14, textMargin, 14, textMargin);
        return balloon;
    }
}
