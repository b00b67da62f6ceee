namespace GameScene;

/// <summary>The seats at the left edge, whose turn it is above the table, and those who watch at the right.</summary>
public static class SeatLayout
{
    /// <summary>Where the texts of a plate begin, beside the picture.</summary>
    public const float TextLeft = 39;

    /// <summary>How much of the lower right corner the tag "You" takes.</summary>
    public const float SelfRight = 39;

    /// <summary>To the right, and that much larger: the plate of whose turn it is.</summary>
    public const float StepForward = 12;
    public const float Forward = 1.08f;

    /// <summary>Of whose turn it is, above the table.</summary>
    private const float Face = 29;

    private const float Top = 52;
    private const float Left = 7;
    private const float Gap = 6;

    public static Vector2 Size { get; } = new(152, 36);

    /// <summary>How far so many plates reach down from the upper edge.</summary>
    public static float HeightOf(int plates, bool isTall) => Top + plates * (Size.Y + Gap) * (isTall ? TallSize.Usual : 1);

    public static Shade Gold { get; } = (Color.Hex("FFD54A"), Color.Hex("F5A800"));

    /// <summary>A column of plates from the top, with a frame that goes from seat to seat behind them.</summary>
    /// <param name="window">The whole window.</param>
    /// <param name="addDetails">Adds what only this game's plates have.</param>
    public static void AddSeats(this SceneObject window, Action<SceneObject>? addDetails = null)
    {
        window.AddTurnFrame();
        var side = window.Box("Seats", new(0, 1), default, default).With(new TallSize());
        side.AddColumn("Players", HorizontalAlignment.Left, addDetails);
        window.Cover("Table Area").Rect.Fill(left: Left + Size.X + Gap, top: Top);
    }

    /// <summary>Goes to whose turn it is, behind all plates that are added later.</summary>
    public static void AddTurnFrame(this SceneObject window) =>
        window.Box("Turn Frame", Build.Middle, default, Size).With(new Panel { ShadowDrop = 2.5f }).With(new TurnFrame());

    /// <summary>Plates from the top, at the left or at the right edge.</summary>
    /// <param name="addDetails">Adds what only this game's plates have.</param>
    public static void AddSeatColumn(
        this SceneObject window, string name, HorizontalAlignment side, Action<SceneObject>? addDetails = null) =>
        window.AddColumn(name, side, addDetails).With(new TallSize());

    private static SceneObject AddColumn(this SceneObject window, string name, HorizontalAlignment side, Action<SceneObject>? addDetails)
    {
        var (edge, inwards) = side == HorizontalAlignment.Left ? (0, 1) : (1, -1);
        var seats = window.Box(name, new(edge, 1), new(inwards * Left, -Top), Size)
            .With(new LayoutGroup { Axis = LayoutAxis.Vertical, Spacing = Gap });
        var seat = seats.AddSeat("Player", new(0, 1), default);
        addDetails?.Invoke(seat);
        return seats;
    }

    public static void AddTurnLine(this SceneObject window)
    {
        var line = window.Box("Turn Line", new(0.5f, 1), new(0, -11), default);
        line.Base("Base", Build.Plate(Palette.Orange));
        line.Text("Text", 16, Palette.Paper, Build.Middle, default, default);
        line.Avatar("Avatar", new(0, 0.5f), new(3, 0), Face);
        line.FitTurnLine(hasFace: false);
    }

    /// <param name="hasFace">Of the player who is called.</param>
    /// <param name="isWide">For a whole sentence, up to the clock.</param>
    public static void FitTurnLine(this SceneObject line, bool hasFace, bool isWide = false)
    {
        var (size, room) = (new Vector2(isWide ? 254 : hasFace ? 236 : 212, 35), hasFace ? Face - 4 : 0);
        var text = line.Find("./Text").Rect;
        (line.Rect.Size, text.Size, text.AnchoredPosition) = (size, size - new Vector2(26 + room, 9), new(room / 2, 0));
        line.Find("Avatar").Active = hasFace;
    }

    public static void AddAudiences(this SceneObject window)
    {
        var audiences = window.Box("Audiences", new(1, 1), new(-14, -120), new(150, 100));
        for (var i = 0; i < 2; i++)
        {
            var place = audiences.Box($"Audiecne {i + 1}", new(1, 1), new(0, -i * 58), new(150, 34));
            place.Avatar("Avatar", new(1, 0.5f), default, 32);
            place.Text("Name", 11.5f, Palette.Paper, new(1, 0.5f), new(-37, 0), new(90, 18), HorizontalAlignment.Right).Outlined();
            place.Balloon("Chat Message", new(1, 0.5f), new(-130, 7), HorizontalAlignment.Right);
        }
    }

    /// <summary>
    /// The plate of one seat. What its player says lies over it, beside the face: there it covers no question, no button and nobody's cards,
    /// and none of them lies on it.
    /// </summary>
    public static SceneObject AddSeat(this SceneObject parent, string name, Vector2 at, Vector2 offset)
    {
        var seat = parent.Box(name, at, offset, Size).Centered();
        var detail = seat.Cover("Detail");
        detail.Base("Base", Build.Paper());
        seat.Avatar("Avatar", new(0, 0.5f), new(2, 0), 32);
        detail.Box("Self", Vector2.Zero, new(Size.X - SelfRight, 3), new(32, 14)).With(Build.Flat(Palette.Blue.Lower))
            .Text("Text", 11.5f, Palette.Paper, Build.Middle, default, new(28, 14));
        seat.Text("Name", 12, Palette.Ink, new(0, 1), new(TextLeft, -3), new(79, 16), HorizontalAlignment.Left);
        seat.Text("Score", 14, Palette.Ink, Vector2.One, new(-17, -2), new(18, 18), HorizontalAlignment.Right);
        seat.Picture("Rank 1st", Signs.Crown, new(0, 1), new(-5, 8), new(19), Gold.Lower).Centered()
            .Transform.LocalRotation = Rotation.Euler(0, 0, 20);
        seat.BalloonBeside("Chat Message", TextLeft - 3, new(Size.X - TextLeft + 7, Size.Y));
        return seat;
    }
}
