namespace GameScene.Halvex;

/// <summary>A plate for each player below their cards, whose set has to be beaten, and what we can do below our own hand.</summary>
internal static class InGameLayout
{
    /// <summary>From the middle to each of two buttons.</summary>
    public const float StepAside = 93;

    private static readonly Vector2 ButtonSize = new(174, 50);

    /// <summary>Between the own plate and as much at the right.</summary>
    private static readonly Vector2 QuestionSize = new(440, 24);

    private static readonly Color CoinRim = Color.Hex("B56A08");

    private static readonly Sprite Flag = Signs.Own("M7 4L19 8.5L7 13Z", "M7 4V20.5");

    public static void Make(SceneObject window)
    {
        window.AddTurnFrame();
        for (var place = 0; place < SeatPlaces.All.Count; place++)
            AddSeat(window, place);
        AddOwner(window);
        window.AddTurnLine();
        AddAudiences(window);
        AddWarning(window);
        AddCursor(window);
        AddSteps(window);
        window.AddAnswers();
        window.Find("Answers/Question").Rect.Size = QuestionSize;
        foreach (var buttons in new[] { window.Find("Answers"), window.Find("Steps") })
        {
            buttons.Rect.Pivot = new(0.5f, 0);
            buttons.With(new TallSize()).Find("Question").Add(new TallPlace { At = new(0.5f, 0), Offset = new(0, 123) });
        }
        window.PhaseTitle("Phase Title", new(0.5f, 1), new(0, -6));
        var help = window.SignButton("Help", Signs.Info, ButtonLook.White, new(1, 0), new(-12, 14));
        help.With(new TallSize()).WithKey().ForEverybody();
    }

    /// <summary>What spectators say hangs over their faces, one below the other.</summary>
    private static void AddAudiences(SceneObject window)
    {
        window.AddAudiences();
        foreach (var (i, place) in window.Find("Audiences").Children.Index())
        {
            place.Rect.AnchoredPosition = new(0, -67 * i);
            place.Find("Chat Message").Rect.AnchoredPosition = new(-16, 14);
        }
    }

    private static void AddSeat(SceneObject window, int place)
    {
        var (corner, offset) = SeatPlaces.All[place];
        var seat = window.Box($"Corner {place}", corner, default, default).With(new TallSize()).AddSeat($"Player {place}", corner, offset);
        AddDetails(seat);

        // We see our own cards.
        if (place == 0)
            seat.Find("Halvex And Show Chip").Rect.AnchoredPosition = seat.Find("Cards").Rect.AnchoredPosition + new Vector2(8, 7);
    }

    /// <summary>Points of this round, cards in hand, the chip that allows taking and showing, and above the points of all rounds.</summary>
    private static void AddDetails(SceneObject seat)
    {
        var points = seat.Find("Score");
        (points.Rect.AnchorMin, points.Rect.AnchorMax, points.Rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (points.Rect.AnchoredPosition, points.Rect.Size) = (new(SeatLayout.TextLeft + 16, 0), new(24, 20));
        (points.Get<Label>()!.Size, points.Get<Label>()!.Horizontal) = (16, HorizontalAlignment.Left);
        points.Centered();
        AddCoin(seat, Vector2.Zero, new(SeatLayout.TextLeft, 4));
        var total = seat.Box("Round Score", Vector2.One, new(-5, -3), new(29, 16)).With(Build.Flat(Palette.Title.Upper));
        total.Text("Text", 12, Palette.Paper, Build.Middle, default, new(26, 16));

        var cards = seat.Box("Cards", Vector2.Zero, new(SeatLayout.TextLeft + 43, 3), new(30, 16));
        cards.Box("Card", new(0, 0.5f), default, new(9, 13)).With(new Panel { Color = Color.Hex("C22431"), Radius = 2 });
        cards.Text("Text", 13, Palette.Ink, new(0, 0.5f), new(12, 0), new(20, 16), HorizontalAlignment.Left);
        AddBothSign(seat, "Halvex And Show Chip", Vector2.Zero, new(SeatLayout.TextLeft + 76, 3));
        AddStartSign(seat, "Start Player Marker", Vector2.Zero, new(22, -5));

        // Over the backs of the player's cards.
        var mark = seat.Box("Mark", new(0.5f, 1), new(0, 21), new(SeatLayout.Size.X, 18)).Centered();
        mark.Base("Base", Build.Plate(Palette.Title));
        mark.Text("Text", 12, Palette.Paper, Build.Middle, default, new(SeatLayout.Size.X - 12, 17));
        AddOptions(seat.Box("Options", new(0.5f, 1), new(0, 21), new(76, 21)).Centered());
        seat.Text("Gain", 26, Palette.Paper, new(0.5f, 1), new(0, 36), new(SeatLayout.Size.X - 10, 32)).Outlined().Centered().Hidden();
    }

    /// <summary>With the signs of the answers to the same question.</summary>
    private static void AddOptions(SceneObject options)
    {
        options.Base("Base", Build.Plate(Palette.Title));
        foreach (var (i, (name, sign)) in new[] { ("Halvex", Signs.Take), ("Show", Signs.Up), ("HalvexAndShow", Signs.Plus) }.Index())
            options.Picture(name, sign, Build.Middle, new(23 * (i - 1), 0), new(16));
        options.Hidden();
    }

    /// <summary>Stands at the pedestal.</summary>
    private static void AddOwner(SceneObject window)
    {
        var owner = window.Box("Active Set Owner", Build.Middle, default, new(154, 28)).Centered();
        owner.Base("Base", Build.Paper());
        owner.Avatar("Avatar", new(0, 0.5f), new(2, 0), 25);
        owner.Text("Owner", 13, Palette.Ink, new(0, 0.5f), new(32, 0), new(78, 20), HorizontalAlignment.Left);
        AddCoin(owner, new(0, 0.5f), new(113, 0));
        owner.Text("Points", 16, Palette.Ink, new(0, 0.5f), new(129, 0), new(22, 20), HorizontalAlignment.Left);
        owner.Hidden();
    }

    /// <summary>Who has it can take and show in one turn.</summary>
    public static void AddBothSign(SceneObject parent, string name, Vector2 at, Vector2 offset) =>
        parent.Box(name, at, offset, new(16)).Centered().With(Build.Plate(Palette.Blue))
            .Picture("Sign", Signs.Plus, Build.Middle, default, new(12));

    /// <summary>With whom a round begins.</summary>
    public static void AddStartSign(SceneObject parent, string name, Vector2 at, Vector2 offset) =>
        parent.Box(name, at, offset, new(17)).Centered().With(Build.Plate(Palette.Title))
            .Picture("Sign", Flag, Build.Middle, default, new(12));

    private static void AddCoin(SceneObject parent, Vector2 at, Vector2 offset) => parent.Box("Coin", at, offset, new(13))
        .With(new Panel { Color = SeatLayout.Gold.Upper, LowerColor = SeatLayout.Gold.Lower, RimWidth = 1.6f, RimColor = CoinRim });

    private static void AddWarning(SceneObject window)
    {
        // In a tall window it stands beside our plate, above the buttons that it is about.
        var place = window.Cover("Warning");
        place.Rect.Pivot = new(0.5f, 0);
        var warning = place.With(new TallSize()).Box("Warn", new(0.5f, 0), new(0, 104), new(410, 24)).Centered()
            .With(new TallPlace { At = new(0.5f, 0), Offset = new(57, 90) });
        warning.Box("Base", Build.Middle, default, new(410, 24)).With(Build.Plate(Palette.Red)).With(new VelkImage())
            .Add(new FittedPlate { Margins = new(20, 4) });
        warning.Text("Text", 14, Palette.Paper, Build.Middle, default, new(390, 20));
        warning.Hidden();
    }

    /// <summary>At both sides of a card that keys move through the hand.</summary>
    private static void AddCursor(SceneObject window)
    {
        var cursor = window.Box("Selection Cursor", Build.Middle, default, default).With(new TallSize());
        foreach (var (name, sign) in new[] { ("Left", Signs.Left), ("Right", Signs.Right) })
            cursor.Box(name, Build.Middle, default, new(20)).Centered().With(Build.Plate(Palette.Blue)).Picture("Sign", sign, Build.Middle, default, new(15));
        cursor.Hidden();
    }

    /// <summary>While the player tries cards out. They look like the answers, but stay.</summary>
    private static void AddSteps(SceneObject window)
    {
        var steps = window.Cover("Steps");
        steps.Text("Question", 16, Palette.Paper, new(0.5f, 0), new(0, 75), QuestionSize).Outlined();

        // Two keys stand on its sign, and its words end before it.
        var turn = AddStep(steps, "Turn Button", ButtonLook.White, new(-StepAside, 18));
        turn.Key("Keymap", Vector2.One, new(6, 9), 29);
        turn.Find("./Text").Rect.Size = ButtonSize - new Vector2(50, 26);
        AddStep(steps, "OK Button", ButtonLook.Blue, new(StepAside, 18)).WithKey();
        // In a tall window the button of the chat is beside it.
        steps.TextButton("Back Button", ButtonLook.White, new(0.5f, 0), new(-232, 24), new(82, 38), 15).WithKey();
        steps.Hidden();
    }

    private static SceneObject AddStep(SceneObject steps, string name, ButtonLook look, Vector2 offset)
    {
        var button = steps.TextButton(name, look, new(0.5f, 0), offset, ButtonSize);
        button.Find("./Text").Rect.AnchoredPosition = new(0, 8);
        button.Find("./Text").Rect.Size = ButtonSize - new Vector2(24, 26);
        button.Text("Hint", 11.5f, look.Ink, Build.Middle, new(0, -13), ButtonSize - new Vector2(24, 34));
        return button;
    }
}
