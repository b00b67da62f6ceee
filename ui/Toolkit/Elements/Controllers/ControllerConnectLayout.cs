/*
 * Builds the screen on which players take controllers: title and note above, a grid of cards in
 * the middle, the OK button below and a round timer over the grid. One line with one card is
 * built, as the pattern from which ControllerConnectUiElements lays out the rest. A card carries
 * its free and its taken state on the same area, to be switched later.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Two lines of four places, and the ring that fills while everybody holds the button.</summary>
internal static class ControllerConnectLayout
{
    private const float Gap = 8;

    private static readonly Vector2 CardSize = new(166, 112);

    public static void Make(SceneObject window)
    {
        window.Ground();
        window.Title(new(0.5f, 1), new(0, -14), 380);
        // Two lines fit. Aligned to the bottom, a single line stays close to the grid.
        window.Text("Note", 14, Palette.Paper, new(0.5f, 1), new(0, -58), new(640, 42)).Wrapped(VerticalAlignment.Bottom);
        // Room for two lines of four: 4 * 166 + 3 * 8 = 688 wide and 2 * 112 + 8 = 232 high.
        var grid = window.Box("VGrid", Build.Middle, new(0, -8), new(CardSize.X * 4 + Gap * 3, CardSize.Y * 2 + Gap))
            .With(new LayoutGroup { Spacing = Gap });
        var line = grid.Box("HGrid", new(0, 1), default, new(CardSize.X * 4 + Gap * 3, CardSize.Y))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = Gap });
        AddCard(line.Box("Item", new(0, 1), default, CardSize).With(Build.Paper(18)));
        window.TextButton("OK Button", ButtonLook.Blue, new(0.5f, 0), new(0, 16), new(190, 42)).WithKey();
        AddTimer(window);
        window.BackButton();
    }

    /// <summary>
    /// "Disconnected" and "Connected" both cover the card, so one must be hidden when it is filled;
    /// the name above belongs to both states.
    /// </summary>
    private static void AddCard(SceneObject card)
    {
        card.Text("Name", 15, Palette.Ink, new(0.5f, 1), new(0, -8), new(CardSize.X - 20, 22));
        var free = card.Cover("Disconnected");
        free.Text("Text", 12, Palette.Quiet, new(0.5f, 0), new(0, 10), new(CardSize.X - 20, 20));
        var one = free.Cover("Keymap Single");
        one.Key("Keymap", Build.Middle, new(0, -1), 34);
        // Keys of 34 set 22 to either side of the middle leave 10 between them. The single key
        // takes the middle itself, so the two groups exclude each other.
        var two = free.Cover("Keymap Double");
        two.Key("Keymap A", Build.Middle, new(-22, -1), 34);
        two.Key("Keymap B", Build.Middle, new(22, -1), 34);

        var taken = card.Cover("Connected");
        // The VelkImage is added because ItemConnectedUiElements looks one up here to colour the
        // plate.
        taken.Box("Player Color", Build.Middle, new(0, -1), new(92, 40)).With(Build.Flat(Palette.Quiet)).With(new VelkImage());
        var device = taken.Box("Graphic", Build.Middle, new(0, -1), new(34));
        device.Picture("Gamepad", Signs.Gamepad, Build.Middle, default, new(34));
        device.Picture("Keyboard", Signs.Keyboard, Build.Middle, default, new(34));
        taken.Key("Keymap", new(0, 0), new(12, 10));
        // Narrower than the free card's text and moved 10 to the right, it starts at 38 and leaves
        // the corner to the key.
        taken.Text("Text", 12, Palette.Quiet, new(0.5f, 0), new(10, 10), new(CardSize.X - 56, 20));
    }

    /// <summary>
    /// The ring comes from two discs: "Fill" is 110 - 2 * 8 = 94 wide, hence the radius of 47, and
    /// "Hole" is 66 wide and covers its middle. A ring 14 thick remains, so "Hole" has to lie over
    /// "Fill".
    /// </summary>
    private static void AddTimer(SceneObject window)
    {
        var timer = window.Box("Finish Timer", Build.Middle, new(0, -8), new(110)).With(Build.Paper());
        timer.Cover("Fill", 8).With(new Image { Color = Palette.Number, Radius = 47 });
        timer.Cover("Hole", 22).With(Build.Flat(Palette.Paper));
        timer.Picture("Sign", Signs.Check, Build.Middle, default, new(44), Palette.Number);
    }
}
