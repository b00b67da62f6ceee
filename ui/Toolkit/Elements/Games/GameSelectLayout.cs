/*
 * Builds the scene nodes of the game selection, which GameSelectUiElements and its child sets look
 * up by name, so a renamed node has to be renamed there too. Make creates one cover and hands it
 * to the Add methods, each of which fills one area. Nothing here depends on a game: texts, icons
 * and visible faces are set later through the mapped elements.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Around the game's box: arrows at its sides, the row of all games above, what it asks of its players below.</summary>
internal static class GameSelectLayout
{
    /// <summary>How far the middle of the box is above the middle of the screen.</summary>
    private const float BoxHeight = 72;
    /// <summary>
    /// Sideways from the middle of the screen to each arrow; the info button below the right arrow
    /// uses it too.
    /// </summary>
    private const float ArrowDistance = 92;

    public static void Make(SceneObject window)
    {
        var ui = window.Cover("Game Select UI");
        AddArrow(ui, "Prev Button", Signs.Left, -ArrowDistance);
        AddArrow(ui, "Next Button", Signs.Right, ArrowDistance);
        // Stands at a height of 72 - 62 = 10, straight below the right arrow.
        ui.SignButton("Info Button", Signs.Info, ButtonLook.White, Build.Middle, new(ArrowDistance, BoxHeight - 62), 32).WithKey();
        AddIcons(ui);
        AddFacts(ui);
        ui.Text("Designer", 11, Palette.Paper, Build.Middle, new(0, -77), new(256, 16)).Outlined();
        AddBadge(ui, "Table Badge", new(-74, BoxHeight + 72));
        AddBadge(ui, "New Badge", new(74, BoxHeight + 72));
        MedalLayout.Make(ui, Build.Middle, new(0, -32), new(142, 22), Palette.Paper.WithAlpha(0.4f));
        ui.Cover("New Mark").Hidden();
        ui.Cover("Info Close Button").Hidden();
    }

    /// <summary>
    /// Both faces cover the same place and neither is hidden here, so the user of the button has to
    /// show just one. The key hint belongs to the controller face alone.
    /// </summary>
    private static void AddArrow(SceneObject ui, string name, Sprite sign, float x)
    {
        var arrow = ui.Press(name, Build.Middle, new(x, BoxHeight), new(34));
        arrow.Cover("Touch").With(Build.Paper()).Picture("Sign", sign, Build.Middle, default, new(24), Palette.Ink);
        var pressed = arrow.Cover("Controller").With(Build.Paper());
        pressed.Picture("Sign", sign, Build.Middle, default, new(24), Palette.Ink);
        pressed.Key("Keymap", new(0.5f, 1), new(0, 14), 24);
    }

    private static void AddIcons(SceneObject ui)
    {
        // The row ends at -26 + 150 = 124 and the list button begins at 141 - 16 = 125, so they
        // don't overlap. Widening one means moving the other.
        var icons = ui.Box("Game Icons", new(0.5f, 1), new(-26, -12), new(300, 32));
        var grid = icons.Cover("Grid").With(new LayoutGroup { Axis = LayoutAxis.Horizontal });
        var icon = grid.Press("Game Icon Button", new(0, 0.5f), default, new(24));
        icon.Cover("Image").With(new Image { KeepAspect = true }).With(new VelkImage());
        // Bears the same name as the large badge of the window, which is why GameSelectUiElements
        // asks for that one with its parent's name.
        icon.Box("New Badge", new(1, 1), new(1, 1), new(7)).With(Build.Flat(Palette.Mine));

        var list = ui.Box("Game List Icon", new(0.5f, 1), new(141, -12), new(32)).Centered();
        var button = list.Press("Game List Button", Build.Middle, default, new(32));
        foreach (var face in new[] { "Touch", "Controller" })
            button.Cover(face).With(Build.Paper()).Picture("Sign", Signs.Grid9, Build.Middle, default, new(20), Palette.Ink);
        list.WithKey();
    }

    private static void AddFacts(SceneObject ui)
    {
        // The plates fill the width of 256 with gaps of 4: time 0 to 52, players 56 to 98, age 102
        // to 142, and the difficulty, set from the right, 146 to 256.
        var facts = ui.Box("PTA", Build.Middle, new(0, -58), new(256, 22));
        AddFact(facts, "Time", Signs.Clock, 0, 52);
        AddFact(facts, "Players", Signs.People, 56, 42);
        AddFact(facts, "Age", Signs.Cake, 102, 40);
        var rule = facts.Box("Difficulty", new(1, 0.5f), default, new(110, 20)).With(Build.Flat(Palette.Paper.WithAlpha(0.92f)));
        rule.Text("Rule", 11, Palette.Ink, Build.Middle, default, new(98, 18));
        // An empty box that only marks a place for the facts; GameSelectUiElements reads its
        // rectangle.
        ui.Box("PTA Center", Build.Middle, new(0, -58), new(256, 22));
    }

    /// <summary>
    /// The plate has a longer name so that the plain one finds the text. The text is 24 narrower
    /// than the plate: 5 before the sign, 12 for it, 2 between and 5 at the end.
    /// </summary>
    private static void AddFact(SceneObject facts, string name, Sprite sign, float x, float width)
    {
        var plate = facts.Box($"{name} Plate", new(0, 0.5f), new(x, 0), new(width, 20)).With(Build.Flat(Palette.Paper.WithAlpha(0.92f)));
        plate.Picture("Sign", sign, new(0, 0.5f), new(5, 0), new(12), Palette.Quiet);
        plate.Text(name, 11, Palette.Ink, new(1, 0.5f), new(-5, 0), new(width - 24, 18));
    }

    private static void AddBadge(SceneObject ui, string name, Vector2 offset)
    {
        var badge = ui.Box(name, Build.Middle, offset, new(64, 24)).With(Build.Plate(Palette.Orange));
        badge.Text("Text", 12.5f, Palette.Paper, Build.Middle, default, new(54, 18));
        // The side decides the tilt, so the badges mirror each other: -74 gives 10 degrees, 74
        // gives -10.
        badge.Transform.LocalRotation = Rotation.Euler(0, 0, offset.X < 0 ? 10 : -10);
    }
}
