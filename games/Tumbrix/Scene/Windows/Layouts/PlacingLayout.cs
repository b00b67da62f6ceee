/*
 * Builds the controls for placing a piece: the step display, the buttons for turning, putting and
 * going back, a warning, and the camera buttons. Make adds four groups, each hidden at first and
 * each switched on its own. AddButton gives the piece's buttons their common body and returns it,
 * so that Make can add a sign or text. The camera group builds its own buttons, since they look
 * different and carry two key hints.
 */
namespace GameScene.Tumbrix;

/// <summary>The three steps at the left, the piece's buttons in the middle, and those that turn the view at the right.</summary>
internal static class PlacingLayout
{
    private const float Bottom = InGameLayout.Bottom;
    private const float Round = 46;

    public static void Make(SceneObject window)
    {
        AddSteps(window);
        // Holds the four buttons of the piece, so that they appear and vanish together.
        var control = window.Cover("Control");
        // The camera group uses the same two button names, so look them up through their parent.
        AddButton(control, "Turn Left Button", new TouchImage(), -112, Bottom, new(Round)).Picture("Sign", Signs.TurnLeft, Build.Middle, default, new(27));
        AddButton(control, "Turn Right Button", new TouchImage(), 112, Bottom, new(Round)).Picture("Sign", Signs.TurnRight, Build.Middle, default, new(27));
        // 162 wide, it reaches 81 to either side; the round buttons begin at 112 - 23 = 89, which
        // leaves 8 between them.
        AddButton(control, "Put Button", new PointerDownButton(), 0, Bottom - 1, new(162, 48))
            .Text("Text", 18, Palette.Paper, Build.Middle, default, new(134, 32));
        var back = AddButton(control, "Back Button", new PointerDownButton(), -180, Bottom + 4, new(82, 38));
        // AddButton paints each plate blue, so this one is repainted through its "Base" child.
        back.Find<Panel>("Base").Paint(Palette.Paper);
        back.Text("Text", 14, Palette.Ink, Build.Middle, new(-4, -1), new(58, 24));
        control.Hidden();
        AddWarning(window);
        AddCamera(window);
    }

    private static void AddSteps(SceneObject window)
    {
        var steps = window.Box("Control Steps", Vector2.Zero, new(10, Bottom), new(156, 46)).With(Build.Paper());
        // The pawn has no sign here: its picture is larger and white, so that an image set later
        // keeps its own colors.
        foreach (var (name, sign, i) in new[] { ("Card", Signs.Plank, 0), ("Pawn", null, 1), ("Coffer", Signs.Chest, 2) })
        {
            var step = steps.Box(name, new(0, 0.5f), new(7 + i * 52, 0), new(38)).Centered();
            step.Base("Active", Build.Flat(Palette.Orange.Lower));
            step.Picture("Sign", sign, Build.Middle, default, new(sign == null ? 36 : 25), sign == null ? Color.White : Palette.Quiet);
            step.Box("Disactive", new(1, 0), new(3, -3), new(17)).With(Build.Flat(Color.Hex("3CB54A"))).With(new VelkImage())
                .Picture("Check", Signs.Check, Build.Middle, default, new(12));
            // An arrow stands before each step but the first. For i = 1 it covers 46 to 58,
            // between the first step's end at 45 and the second's start at 59.
            if (i > 0)
                steps.Picture($"Arrows {i}", Signs.Right, new(0, 0.5f), new(i * 52 - 6, 0), new(12), Palette.Quiet);
        }
        steps.Hidden();
    }

    /// <summary>
    /// The press component decides how the button reacts, and aside counts from the middle,
    /// negative to the left.
    /// </summary>
    private static SceneObject AddButton(SceneObject parent, string name, Component press, float aside, float bottom, Vector2 size)
    {
        var button = parent.Box(name, new(0.5f, 0), new(aside, bottom), size).Centered().With(new HitArea()).With(press);
        button.Base("Base", Build.Plate(Palette.Blue));
        button.Key("Keymap", new(1, 1), new(4, 6));
        return button;
    }

    private static void AddWarning(SceneObject window)
    {
        var warning = window.Box("Warn", new(0.5f, 1), new(0, -InGameLayout.Told - 3), new(336, 34)).Centered().With(Build.Paper());
        warning.Box("Icon", new(0, 0.5f), new(6, 0), new(22)).With(Build.Flat(Palette.Red.Upper))
            .Text("Sign", "!", 16, Palette.Paper, Build.Middle, default, new(20, 20));
        warning.Text("Text", 14, Palette.Ink, Build.Middle, new(12, 0), new(290, 28));
        warning.Hidden();
    }

    /// <summary>An eye between two arrows: these turn the view, and not the piece.</summary>
    private static void AddCamera(SceneObject window)
    {
        var camera = window.Box("Camera Buttons", new(1, 0), new(-10, Bottom), new(134, 40)).With(Build.Paper()).ForEverybody();
        camera.Picture("Mark", Signs.Eye, Build.Middle, default, new(25), Palette.Quiet);
        AddSide("Turn Left Button", Signs.Left, 0);
        AddSide("Turn Right Button", Signs.Right, 1);
        camera.Hidden();

        // Side is the horizontal anchor: 0 puts the button at the left edge, 1 at the right, with
        // 42 left between them for the eye.
        void AddSide(string name, Sprite sign, float side)
        {
            var button = camera.Box(name, new(side, 0.5f), default, new(46, 40)).Centered().With(new HitArea()).With(new TouchImage());
            button.Box("Base Active", Build.Middle, default, new(32)).With(Build.Flat(Palette.Mine)).Hidden();
            button.Picture("Sign", sign, Build.Middle, default, new(20), Palette.Number);
            button.Key("Keymap Secondary", new(0.5f, 1), new(-15, 12));
            // The plus hangs at the left of this key, towards the secondary one, so the two read
            // as a combination.
            button.Key("Keymap", new(0.5f, 1), new(15, 12)).Text("Plus", "+", 14, Palette.Paper, new(0, 0.5f), new(-11, 0), new(12, 18)).Outlined();
        }
    }
}
