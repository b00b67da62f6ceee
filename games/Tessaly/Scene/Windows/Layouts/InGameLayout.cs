/*
 * Builds the window shown during play. Make creates the parts that belong to points of the scene,
 * such as piles, places and options, in the middle and mostly without a position, as other code
 * moves them. The parts with a fixed place come from GuideLayout, the shared helpers and
 * AddMission. Some steps change what an earlier one has made, so they must stay behind it: the tip
 * of the gap, the room for the answers and the spacing of the seats.
 */
namespace GameScene.Tessaly;

/// <summary>The seats at the left with their backpacks, and everything to press below; the middle belongs to the planet.</summary>
internal static class InGameLayout
{
    public static void Make(SceneObject window)
    {
        window.Picture("Turn Mark", Signs.Tip, Build.Middle, default, new(22), Palette.Mine).Centered();
        foreach (var pile in (string[])["Draw Pile", "Discard Pile", "Storm Pile"])
            AddPile(window, pile);
        window.Press("Spot", Build.Middle, default, default);
        AddPlace(window, "Place", new(40, 34));
        AddPlace(window, "Move", new(36, 29));

        // It fits between two rows of the way.
        AddPlace(window, "Gap", new(30, 24));
        // AddPlace hangs the tip below the plate. For the gap it goes to the upper edge, again 8
        // beyond it, and is turned to point the other way.
        var tip = window.Find("./Gap/Tip").Rect;
        tip.Put(new(0.5f, 1), new(0, 8), tip.Size);
        // The half turn goes around the pivot, so the tip is centred first to stay where it was
        // put.
        tip.Object.Centered();
        tip.LocalRotation = Rotation.Euler(0, 0, 180);
        window.Text("Dice", 40, Palette.Paper, Build.Middle, default, new(60, 46)).Outlined();
        window.Text("Count", 46, Palette.Paper, new(0.5f, 0), new(36, 106), new(240, 60)).Centered().Outlined();
        window.AddTurnLine();
        window.AddAudiences();
        GuideLayout.Make(window);
        window.AddAnswers();
        window.Find("./Answers").Rect.Fill(left: 168);
        window.AddSeats(ExplorerLayout.AddDetails);
        // The backpack hangs 26 below its plate, so a spacing of 31 leaves 5 before the next seat.
        // The group exists only once the seats have been added.
        window.Find("Players").Get<LayoutGroup>()!.Spacing = ExplorerLayout.Spacing;

        // Whoever stands before the base is close to the seats.
        AddOptions(window);
        AddMission(window);
        window.SignButton("Help", Signs.Info, ButtonLook.White, Vector2.One, new(-163, -11), 35).WithKey().ForEverybody();
    }

    /// <summary>Over the seats: what everybody plays for.</summary>
    private static void AddMission(SceneObject window)
    {
        var mission = window.Box("Mission", new(0, 1), new(7, -9), new(152, 34)).With(Build.Plate(Palette.Title));
        mission.Box("Tick", new(0, 0.5f), new(6, 0), new(23)).With(Build.Flat(HeldThings.Good))
            .Picture("Sign", Signs.Check, Build.Middle, default, new(17));
        mission.Text("Count", 20, Palette.Paper, new(0, 0.5f), new(33, 0), new(44, 26), HorizontalAlignment.Left);
        // The stars begin at 80, behind the count that ends at 33 + 44 = 77, and the last one ends
        // at 125 + 14 = 139 of the 152.
        for (var star = 0; star < 4; star++)
            mission.Picture($"Star{star}", TessalySigns.Star, new(0, 0.5f), new(80 + star * 15, 0), new(14), Palette.Mine);
    }

    /// <summary>Over a space: what it costs to get there.</summary>
    private static void AddPlace(SceneObject window, string name, Vector2 size)
    {
        var place = window.Press(name, Build.Middle, default, size);
        // Of its 13 units 8 stick out and 5 lie under the plate, so that no gap shows between
        // them.
        place.Box("Tip", new(0.5f, 0), new(0, -8), new(13)).With(new Image { Sprite = Signs.Tip, Color = Palette.Blue.Lower }).With(new VelkImage());
        place.Base("Base", Build.Plate(Palette.Blue, 11));
        // Text and sign follow the height, so the three sizes of places need no numbers of their
        // own: 34 gives a text of 20.4, and 24 one of 14.4.
        place.Text("Cost", size.Y * 0.6f, Palette.Paper, Build.Middle, default, size - new Vector2(6, 4));
        place.Picture("Sign", Signs.Check, Build.Middle, default, new(size.Y * 0.62f), Palette.Paper);
        place.Ring("Active", 11, 1).Hidden();
    }

    private static void AddOptions(SceneObject window)
    {
        // Two options of 112, each moved 58 from the middle, reach from -114 to 114. That is the
        // 112 + 2 * 58 = 228 which the room below takes.
        var size = new Vector2(112, 28);
        // Options gives this area to KeepInScreen, which it adds to the pair. The outer box
        // follows the explorer, so the pair inside can be shifted without disturbing that.
        window.Cover("Option Area").With(new BesideSeats());
        var pair = window.Box("Options", Build.Middle, default, new(10)).Centered().Box("Pair", Build.Middle, default, new(10)).Centered();

        // While they pop up and hover, they already take the room of both.
        pair.Box("Room", Build.Middle, new(0, 2), size + new Vector2(2 * Options.Aside, 4)).With(new HitArea { IsTarget = false });
        foreach (var name in (string[])["First", "Second"])
        {
            var option = pair.Box(name, Build.Middle, default, size).Centered().With(Build.Paper(14));
            option.Text("Text", 13, Palette.Ink, Build.Middle, default, size - new Vector2(10, 4));
        }
    }

    /// <summary>Below a pile of cards: its name, and how many of them are storms.</summary>
    private static void AddPile(SceneObject window, string name)
    {
        // The name takes the upper 14 of the 30, and the numbers the lower 15. Piles fills in the
        // texts and hides the box while its pile is empty.
        var pile = window.Box(name, Build.Middle, default, new(70, 30)).Centered().With(Build.Paper(8)).With(new TallSize());
        pile.Text("Name", 11.5f, Palette.Quiet, new(0.5f, 1), new(0, -1), new(66, 13));
        pile.Text("Cards", 14, Palette.Ink, new(0.5f, 0), new(-15, 0), new(26, 15));
        pile.Picture("Sign", TessalySigns.Bolt, new(0.5f, 0), new(9, 1), new(12), Palette.Red.Upper);
        pile.Text("Storms", 13, Palette.Red.Lower, new(0.5f, 0), new(22, 0), new(16, 15));
    }
}
