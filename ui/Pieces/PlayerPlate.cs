/*
 * Builds a player's plate and changes it in place. SetChips and SetTurn hold no state of their
 * own: they find the row "Chips" and the panel on the plate that Make returned, so they need a
 * plate built like that one.
 */
using System.Numerics;
using Ludaro.Engine;

namespace Ludaro.Ui.Pieces;

/// <summary>A player's icon in the player's colour, the name, what the player carries and the points.</summary>
public static class PlayerPlate
{
    public static Vector2 Size { get; } = new(112, 35);

    public static SceneObject Make(SceneObject parent, string name, Vector2 at, Vector2 offset)
    {
        var plate = parent.Box(name, at, offset, Size).With(Build.Paper());
        var ring = plate.Box("Icon", new(0, 0.5f), new(2, 0), new(31, 31)).With(new Panel());
        ring.Box("Image", Build.Middle, new(0, 0.5f), new(29, 29)).With(new Image { KeepAspect = true });
        plate.Text("Name", "", 11.5f, Palette.Ink, new(0, 1), new(38, -3), new(48, 15), HorizontalAlignment.Left);
        plate.Box("Chips", new(0, 0), new(38, 5.5f), new(48, 10))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = 2.5f, Alignment = new(0, 0.5f) });
        plate.Text("Score", "0", 15, Palette.Quiet, new(1, 0.5f), new(-10, 0), new(26, 22), HorizontalAlignment.Right);
        return plate;
    }

    /// <summary>One small square for each thing that the player carries.</summary>
    public static void SetChips(SceneObject plate, ReadOnlySpan<Color> colors)
    {
        var row = plate.Find("./Chips");
        // Chips are added when colours outnumber them and switched off, not removed, when there
        // are too many. With three chips and two colours, the third is hidden and can be used
        // again. The count is read anew in each round, so a chip added here is at index i at once.
        for (var i = 0; i < Math.Max(colors.Length, row.Children.Count); i++)
        {
            if (i == row.Children.Count)
                row.Box("Chip", Build.Middle, default, new(9.5f, 9.5f)).With(new Panel { Radius = 2.5f });
            var chip = row.Children[i];
            chip.Active = i < colors.Length;
            if (chip.Active)
                chip.Get<Panel>()!.Color = colors[i];
        }
    }

    /// <summary>Shows whose turn it is: the plate becomes yellow and comes forward.</summary>
    public static void SetTurn(SceneObject plate, bool isTurn)
    {
        var panel = plate.Get<Panel>()!;
        var token = Tween.Renew(plate);
        panel.TintTo(isTurn ? Palette.Mine : Palette.Paper, 0.2f, Ease.OutQuad, token).Detach();
        // X is set outright to 19 or 11, whatever offset Make was given, so repeated calls don't
        // add up. Y stays as it is.
        var at = plate.Rect.AnchoredPosition with { X = isTurn ? 19 : 11 };
        plate.Rect.SlideTo(at, 0.35f, Ease.OutBack, token).Detach();
    }
}
