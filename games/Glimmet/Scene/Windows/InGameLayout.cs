/*
 * Builds the tree of the game's window, with all pictures, seats, stamps and calls that later code
 * only fills, shows or hides. Make runs once and adds the parts in order, leaving the drawing
 * tools to EditLayout and the search to SpotLayout. Pictures aren't placed by coordinates: each
 * gets a PicturePlace with its number in a row, the count of that row and the margins to keep
 * free. The view finds these places by name, such as Left, Right or Best, so the names are fixed.
 */
namespace GameScene.Glimmet;

/// <summary>The pictures as large as can be; above them what is asked, below them who plays.</summary>
internal static class InGameLayout
{
    /// <summary>
    /// Gives the width of a row of dots, so a row with fewer keeps the room of a full one.
    /// </summary>
    public const int MostDots = 5;

    public const float SeatSpacing = 7;

    /// <summary>More of it, from the hider's plate to those who search.</summary>
    public const float SeatGap = 8;

    public const float Edge = 8;

    /// <summary>Of any window.</summary>
    public const float LeastWidth = 800;

    private const float Top = 50;
    private const float Bottom = 56;

    /// <summary>Beside a picture in which somebody draws, or below it.</summary>
    private const float Column = 184;
    private const float ColumnHeight = 262;

    /// <summary>
    /// Left, right, top and bottom, in this order. The top leaves room for what is asked, the
    /// bottom for the seats.
    /// </summary>
    private static readonly Margins Search = new(Edge, Edge, Top, Bottom);

    public static void Make(SceneObject window)
    {
        AddPictures(window);
        SpotLayout.AddHeader(window);
        window.AddTurnLine();
        window.AddAudiences();
        AddSeats(window);
        EditLayout.Make(window);
        SpotLayout.Make(window);
        AddStamp(window);
        AddReady(window);
        window.Box("Logo", Vector2.Zero, new(Edge, Edge), new(137, 40)).Shipped("Title/Name");
        // A corner of its own, scaled apart from the tools. EditLayout makes another Back Button
        // under Edit, so this one has to be looked up by way of Corner.
        var corner = window.Box("Corner", new(1, 0), default, default).With(new TallSize());
        corner.TextButton("Back Button", ButtonLook.White, new(1, 0), new(-8, 8), new(150, 42)).WithKey().Hidden();
    }

    /// <summary>So many dots in the middle of a room for the most of them.</summary>
    public static SceneObject AddDots(this SceneObject parent, Vector2 at, Vector2 offset, float size)
    {
        const float Gap = 4;
        // Every dot but the last brings its gap: with size 15 that is 5 * 19 - 4 = 91. One dot is
        // made here, at the left end.
        var dots = parent.Box("Dots", at, offset, new(MostDots * (size + Gap) - Gap, size))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = Gap });
        dots.Box("Dot", new(0, 0.5f), default, new(size)).With(Build.Flat(ViewConstant.ThemeColorDots)).With(new VelkImage());
        return dots;
    }

    private static void AddPictures(SceneObject window)
    {
        var pictures = window.Cover("Pictures");
        // Number counts from 0 for the place but from 1 in the name, so the first is Option 1.
        for (var number = 0; number < Constant.IllustOptions; number++)
            AddOption(Add($"Option {number + 1}", number, Constant.IllustOptions, Search));
        Add("Waiting", 0, 1, Search);
        // Two sets of margins: 184 free on both sides for columns beside the picture, or 262 free
        // below it for columns underneath.
        Add("Edit", 0, 1, new(Column, Column, Top, Edge), new(Edge, Edge, Top, ColumnHeight));
        // Shares its half of the window with Plain, as Right does with Changed. The sheets have to
        // leave before the framed pictures come.
        Add("Left", 0, 2, Search);
        Add("Right", 1, 2, Search);
        AddFrame("Plain", 0, 2, Search);
        AddFrame("Changed", 1, 2, Search);
        // One picture alone, with 314 kept free at the right for the result.
        AddFrame("Best", 0, 1, new Margins(Edge, 314, Top, 62));
        pictures.Find("Best").Get<PicturePlace>()!.AboveResult = true;

        SceneObject Add(string name, int number, int count, params Margins[] margins) =>
            pictures.Box(name, Vector2.Zero, default, default).With(new PicturePlace(number, count, margins));

        // Like Add, but with Wings for the sides, which sets the framed pictures apart from the
        // plain places.
        void AddFrame(string name, int number, int count, params Margins[] margins) =>
            pictures.Box(name, Vector2.Zero, default, default).With(new PicturePlace(number, count, margins) { Sides = PicturePlace.Wings });
    }

    /// <summary>In a row along the lower edge.</summary>
    private static void AddSeats(SceneObject window)
    {
        var size = PlayerUiElements.Size;
        // The row itself has the size of one seat; the layout group sets the seats side by side, 7
        // apart.
        var seats = window.Box("Players", Vector2.Zero, new(Edge, 6), size).With(new SeatRow())
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = SeatSpacing });
        var seat = seats.Box("Player", Vector2.Zero, default, size).Centered();
        var detail = seat.Cover("Detail");
        detail.Base("Base", Build.Paper(12));
        // Self and Status share the upper right corner and would cover each other if both were
        // shown.
        detail.Box("Self", Vector2.One, new(-2, 9), new(28, 13)).With(Build.Flat(Palette.Blue.Lower))
            .Text("Text", 11.5f, Palette.Paper, Build.Middle, default, new(26, 13));
        detail.Box("Status", Vector2.One, new(-2, 10), new(68, 13)).With(Build.Flat(Palette.Title.Lower))
            .Text("Text", 11.5f, Palette.Paper, Build.Middle, default, new(66, 13));
        seat.Text("Name", 12, Palette.Ink, new(0.5f, 1), new(0, -2), new(size.X, 15));
        seat.Avatar("Avatar", Vector2.Zero, new(4, 2), 27);
        seat.Text("Score", 19, Palette.Ink, Vector2.Zero, new(33, 4), new(34, 24)).Centered();
        seat.Picture("Rank 1st", Signs.Crown, new(0, 1), new(-4, 7), new(18), SeatLayout.Gold.Lower).Centered();
        // Lies over the score, from the same corner and to 3 before the right edge, so a waiting
        // player's score is hidden below it.
        var wait = seat.Box("Wait", Vector2.Zero, new(33, 4), new(size.X - 36, 23));
        wait.Base("Base", Build.Flat(Palette.Red.Lower));
        wait.Text("Text", 15, Palette.Paper, Build.Middle, default, new(size.X - 40, 21));
        // As large as the seat, so a press anywhere on it counts.
        seat.Box("Focus", Build.Middle, default, size).With(new HitArea()).With(new VelkButton())
            .Ring("Active", 12, -2);
        seat.BalloonBeside("Chat Message", 31, new(150, 36));
    }

    /// <summary>The picture itself is the button.</summary>
    private static void AddOption(SceneObject picture)
    {
        var option = picture.Press("Choose", Vector2.Zero, default, default);
        // Stretches the button over the whole picture, whatever size its place gets.
        option.Rect.Fill();
        option.Ring("Active", 6, 4);
        option.Box("Label", new(0.5f, 0), new(0, -4), new(112, 27)).With(Build.Plate(Palette.Blue)).With(new TallSize());
        // Beside the label and not inside it, so it needs its own TallSize to grow with the plate.
        option.Text("Text", 15, Palette.Paper, new(0.5f, 0), new(0, -1), new(94, 22)).With(new TallSize());
        option.Hidden();
    }

    private static void AddStamp(SceneObject window)
    {
        // Hidden as a whole at the end, so showing this one object brings plate and text together.
        var stamp = window.Box("Complete", Build.Middle, new(0, 8), new(330, 78)).Centered();
        stamp.Base("Base", new Panel { Color = Palette.Paper.WithAlpha(0.94f), Radius = 16, RimWidth = 5, RimColor = ViewConstant.ThemeColorBonus3 });
        stamp.Text("Text", 38, ViewConstant.ThemeColorBonus3, Build.Middle, default, new(290, 60));
        stamp.Hidden();
    }

    /// <summary>Calls somebody to the device, and the others to shut their eyes or to open them.</summary>
    private static void AddReady(SceneObject window)
    {
        // Has no size of its own; it only scales the card around the middle of the window, up to a
        // larger factor than elsewhere in this layout.
        var call = window.Box("Call", Build.Middle, default, default).With(new TallSize { Larger = 1.7f });
        var ready = call.Box("Ready", Build.Middle, new(0, 6), new(430, 188)).Centered().With(Build.Paper(26));
        // Stands out 30 above the card and reaches 36 into it, so the text starts at 42 below the
        // upper edge.
        ready.Avatar("Avatar", new(0.5f, 1), new(0, 30), 66);
        ready.Text("Text", 21, Palette.Ink, new(0.5f, 1), new(0, -42), new(390, 30));
        ready.Text("Hint", 15, Palette.Quiet, new(0.5f, 1), new(0, -74), new(380, 40)).Wrapped(VerticalAlignment.Middle);
        ready.TextButton("OK Button", ButtonLook.Blue, new(0.5f, 0), new(0, 14), new(220, 44)).WithKey();
        // Only the card is hidden and not Call, so the card is what must be shown.
        ready.Hidden();
    }
}
