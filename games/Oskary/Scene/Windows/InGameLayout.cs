/*
 * Builds the objects of the in-game window in code, with their places, sizes and names. Make is
 * the entry: it adds the seats, for which AddDetails supplies the extra parts, then the column of
 * what is known through AddAlibis and AddLooks, and last the cursor, hints and titles.
 * InGameUiElements and InGameWindow find these objects again by name, so the names are a contract.
 * Texts and most pictures are left empty here and filled in later.
 */
namespace GameScene.Oskary;

/// <summary>The seats lie at the left, what is known of the case at the right; the middle belongs to the table.</summary>
internal static class InGameLayout
{
    /// <summary>
    /// InGameUiElements lays out the people with the same gap, so AlibiSize fits the row it
    /// surrounds.
    /// </summary>
    public const float AlibiGap = 4;

    /// <summary>From the right edge to what is known.</summary>
    private const float Edge = -10;

    /// <summary>
    /// Must stay above Wide: static fields are set in the order of the text, and AlibiSize reads
    /// Person. Five people give 5 * 35 + 8 = 183.
    /// </summary>
    private static readonly Vector2 Person = new(31, 62);
    private static readonly float Wide = AlibiSize(5).X;

    /// <summary>The plate around so many people with alibis.</summary>
    public static Vector2 AlibiSize(int people) => new(people * (Person.X + AlibiGap) + 8, Person.Y + 26);

    public static void Make(SceneObject window)
    {
        window.AddTurnLine();
        window.AddAudiences();
        window.Find("Audiences").Rect.AnchoredPosition = new(-14, -330);
        window.AddSeats(AddDetails);
        var known = window.Box("Known", Vector2.One, default, default).With(new TallPanel());
        known.Text("Tiles Detail", 12.5f, Palette.Paper, Vector2.One, new(Edge, -52), new(Wide, 34))
            .Wrapped(VerticalAlignment.Middle).Outlined();
        AddAlibis(known);
        // The column is stacked by hand: the alibi plate starts at -90 and is 88 high, so it ends
        // at -178, ten above this one. A taller block means moving those below it.
        known.Box("Desc", Vector2.One, new(Edge, -188), new(Wide, 72)).With(Build.Paper(12))
            .Text("Text", 12, Palette.Ink, Build.Middle, default, new(Wide - 18, 62)).Wrapped(VerticalAlignment.Middle);
        AddLooks(known);
        var cursor = window.Box("Selection Cursor", Build.Middle, default, Vector2.Zero).With(new SelectionCursor()).With(new TallPanel());
        cursor.Picture("Left", Signs.Left, Build.Middle, new(-49, 0), new(26), Palette.Mine).Hidden();
        cursor.Picture("Right", Signs.Right, Build.Middle, new(49, 0), new(26), Palette.Mine).Hidden();

        // In a tall window it would reach the chat's button.
        window.Box("Guide", new(0.5f, 0), default, default).With(new TallPanel()).With(new TallPlace { At = new(0.5f, 0), Offset = new(0, ChatCorner.Size) })
            .GuideBalloon("Navi", new(0.5f, 0), new(-190, 16)).Find("Tip").Active = false;
        var round = window.Box("Round Navi", Build.Middle, new(0, 20), new(360, 96)).With(Build.Paper(24)).Hidden();
        round.Text("Round", 17, Palette.Quiet, new(0.5f, 1), new(0, -14), new(320, 22));
        round.Text("Text", 24, Palette.Ink, new(0.5f, 0), new(0, 16), new(320, 36));
        window.PhaseTitle("Phase Title", new(0.5f, 1), new(0, -6));
        window.Description("Phase Desc", Build.Middle, default);
    }

    /// <summary>What the marks below the names mean.</summary>
    private static void AddLooks(SceneObject known)
    {
        const float Line = 17;
        var looks = known.Box("Looks", Vector2.One, new(Edge, -264), new(Wide, 3 * Line + 8)).With(Build.Paper(12));
        // ExplainLooks finds the rows by these names and gives each its sign and words.
        foreach (var (row, name) in new[] { "Seen", "Unseen", "Accused" }.Index())
        {
            var line = looks.Box(name, new(0, 1), new(10, -4 - Line * row), new(Wide - 20, Line));
            line.Picture("Sign", null, new(0, 0.5f), default, new(15));
            line.Text("Text", 12, Palette.Ink, new(0, 0.5f), new(22, 0), new(Wide - 44, Line), HorizontalAlignment.Left);
        }
    }

    private static void AddDetails(SceneObject seat)
    {
        seat.Picture("Detective Chip", null, Vector2.Zero, new(24, -3), new(16));
        seat.Text("Score Max", 11.5f, Palette.Ink, Vector2.One, new(-3, -3), new(14, 18), HorizontalAlignment.Left);
        // Names count from 1 but offsets from 0, so the three boxes stand at 0, 17 and 34 from
        // TextLeft.
        for (var suspect = 1; suspect <= Constant.Suspects; suspect++)
        {
            var look = seat.Box($"Look {suspect}", Vector2.Zero, new(SeatLayout.TextLeft + (suspect - 1) * 17, 2), new(15)).Centered();
            look.Picture("Look", null, Build.Middle, default, new(13));
            look.Picture("Non Look", null, Build.Middle, default, new(13));
            // Lies on the same centre as the two looks and is larger, 16 against 13, so it shows
            // around them.
            look.Picture("Selected", null, Build.Middle, default, new(16));
        }
    }

    private static void AddAlibis(SceneObject known)
    {
        // Made for five; AlibiStart sets the size again for the people it really shows, such as
        // 113 wide for three.
        var alibi = known.Box("Alibi", Vector2.One, new(Edge, -90), AlibiSize(5)).With(Build.Paper(12));
        alibi.Text("Title", 11, Palette.Quiet, new(0.5f, 1), new(0, -5), new(150, 15));
        // The pattern from which AlibiStart creates a row for each person.
        var person = alibi.Box("Person", Vector2.Zero, new(6, 4), Person);
        person.Text("Name", 10, Palette.Quiet, new(0.5f, 1), default, new(20, 13));
        person.Picture("Tile", null, new(0.5f, 1), new(0, -13), new(33)).Centered();
        person.Picture("Look A", null, Vector2.Zero, new(1, 2), new(14)).Centered();
        person.Picture("Look B", null, new(1, 0), new(-1, 2), new(14)).Centered();
    }
}
