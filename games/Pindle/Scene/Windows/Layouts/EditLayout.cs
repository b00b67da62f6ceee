/*
 * Builds what the face maker works with, all under one "Edit UI" object: the ring around the
 * chosen chip, a cursor with its hints, the key hints for a controller, the timer and button for
 * finishing, and the menu for turning and flipping a chip. Nearly everything starts hidden and is
 * found by name later, so names and nesting must stay as they are. Children made later lie above
 * earlier ones, which puts the chip menu on top.
 */
namespace GameScene.Pindle;

/// <summary>The face maker's tools: below the face for pointers, above the cards for keys.</summary>
internal static class EditLayout
{
    /// <summary>
    /// Two turn buttons of 34 and a flip button of 78 take 146 of the width, which leaves a gap of
    /// 6 on either side of the flip button.
    /// </summary>
    public static Vector2 MenuSize { get; } = new(158, 34);

    private const float HintHeight = 28;
    /// <summary>
    /// The cards end at 5 + 66 = 71, so 7 remain between them and the hints.
    /// </summary>
    private const float HintBottom = 78;
    private const float HintGap = 7;
    private const float ButtonBottom = 96;
    /// <summary>
    /// Width of the three controller hints, and the larger of the two: those at the cursor use
    /// Narrow.
    /// </summary>
    private const float Narrower = 132;
    private const float Narrow = 84;

    /// <summary>A finger that just misses a tool would touch the table, and the chosen chip would be let go.</summary>
    private const float Finger = 5;

    public static void Make(SceneObject window)
    {
        var edit = window.Cover("Edit UI");
        // The radius is half of 54, which makes the ring a circle.
        edit.Box("Chosen", Vector2.Zero, default, new(54)).Centered().Hidden().Ring("Ring", 27);
        AddCursor(edit);
        var controller = edit.Cover("Controller");
        // The three hints stand at -139, 0 and 139: a width of 132 and a gap of 7 from one to the
        // next.
        AddHint(controller, "Rotate L", new(0.5f, 0), new(-Narrower - HintGap, HintBottom), Narrower);
        AddHint(controller, "Rotate R", new(0.5f, 0), new(0, HintBottom), Narrower);
        AddHint(controller, "Flip", new(0.5f, 0), new(Narrower + HintGap, HintBottom), Narrower);
        AddTimer(edit);
        AddFinish(edit);
        edit.AddPeekButton(ButtonBottom);
        AddMenu(edit);
    }

    private static void AddCursor(SceneObject edit)
    {
        var cursor = edit.Box("Cursor", Vector2.Zero, default, new(30)).Centered();
        cursor.Cover("Normal").With(new Panel { Hollow = true, RimWidth = 4, RimColor = Palette.Mine, Radius = 19 })
            .Box("Dot", Build.Middle, default, new(7)).With(Build.Flat(Palette.Mine));
        cursor.Cover("Hand", -8).With(new Panel { Hollow = true, RimWidth = 5, RimColor = Palette.Orange.Upper, Radius = 28 });
        // Grab and Release share one place, so only one of them may be shown at a time.
        AddHint(cursor, "Grab", new(0.5f, 0), new(0, -34), Narrow, 21);
        AddHint(cursor, "Release", new(0.5f, 0), new(0, -34), Narrow, 21);
    }

    private static void AddHint(SceneObject parent, string name, Vector2 at, Vector2 offset, float width, float height = HintHeight)
    {
        // The key and the letters follow the height: 28 gives a key of 22 and letters capped at
        // 13, while 21 gives a key of 15 and letters of 11.55.
        var key = height - 6;
        var hint = parent.Box(name, at, offset, new(width, height)).Centered().With(Build.Paper());
        hint.Key("Keymap", new(0, 0.5f), new(4, 0), key);
        hint.Text(
            "Text", MathF.Min(13, height * 0.55f), Palette.Ink, new(0, 0.5f), new(key + 8, 0), new(width - key - 16, height - 6),
            HorizontalAlignment.Left);
        hint.Hidden();
    }

    /// <summary>Fills up while the end of the face is held down.</summary>
    private static void AddTimer(SceneObject edit)
    {
        // The finish button reaches up to 96 + 42 = 138, so the timer stands 10 above it.
        var timer = edit.Box("Finish Timer", new(1, 0), new(-62, 148), new(40)).Centered().With(Build.Plate(Palette.Ink));
        timer.Cover("Fill", 4).With(new Image { Radius = 16, Color = Palette.Mine });
        timer.Picture("Sign", Signs.Check, Build.Middle, default, new(22));
        timer.Hidden();
    }

    private static void AddFinish(SceneObject edit)
    {
        var button = edit.Box("Finish Button", new(1, 0), new(-7, ButtonBottom), new(SeatLayout.Size.X, 42)).Centered()
            .With(new HitArea { HitPadding = new(Finger) }).With(new TouchImage());
        button.Cover("Base").With(Build.Plate(Palette.Orange));
        button.Text("Text", 15, Palette.Paper, Build.Middle, default, new(SeatLayout.Size.X - 24, 30));
        button.WithKey().Hidden();
    }

    private static void AddMenu(SceneObject edit)
    {
        var menu = edit.Box("Chip Menu", Vector2.Zero, default, MenuSize).Centered();
        AddTurn("Rotate L Button", new(0, 0.5f), -1);
        AddTurn("Rotate R Button", new(1, 0.5f), 1);
        var flip = menu.Box("Flip Button", Build.Middle, default, new(78, 34)).With(new HitArea { HitPadding = new(Finger) }).With(new TouchImage());
        flip.Cover("Base").With(Build.Plate(Palette.Blue));
        flip.Text("Text", 14, Palette.Paper, Build.Middle, default, new(66, 24));
        menu.Hidden();

        void AddTurn(string name, Vector2 at, int direction)
        {
            var button = menu.Box(name, at, default, new(34)).With(new HitArea { HitPadding = new(Finger) }).With(new TouchImage());
            button.Cover("Base").With(Build.Plate(Palette.Blue));
            var sign = button.Cover("Turned").Picture("Sign", Signs.Reload, Build.Middle, default, new(20));
            // One picture serves both directions: -1 mirrors it for the left turn. Only the sign
            // is scaled, so the button and its hit area stay as they are.
            sign.Transform.LocalScale = new(direction, 1, 1);
        }
    }
}
