/*
 * Builds the objects of the game window in code, with their sizes, places and starting looks. Make
 * calls one helper for each group, and each helper adds named children to the window. The names
 * matter as much as the places, because element sets look the parts up by them. The blocks at the
 * upper right are all measured from Top and BesideHand, so they move together when these change.
 * Templates for seats, stones and lines are built once here.
 */
namespace GameScene.Ombrel;

/// <summary>
/// The plates of all players stand below their cups, the trash at the left, the own hand at the right, and what helps to decide beside it.
/// All of it keeps its place over the table on any screen.
/// </summary>
internal static class InGameLayout
{
    public const float SeatGap = 3.2f;

    /// <summary>
    /// Sets the height of the card in AddScoreDelta: seven lines of 18.5 take 129.5.
    /// </summary>
    public const int ScoreLines = 7;

    /// <summary>
    /// Width of one colour's column, shared by the stones and the scores below them.
    /// </summary>
    public const float CounterStep = 60;

    private static readonly Vector2 SeatsPlace = new(-11, -190);
    private const float Top = 173;
    /// <summary>
    /// Counted from the right edge. The hand reaches 7 + 76 * 1.1 = 90.6 inwards, so about 7 stays
    /// free between it and the advice.
    /// </summary>
    private const float BesideHand = -98;

    /// <summary>Stones are what the game is about.</summary>
    private const float HandSize = 1.1f;

    /// <summary>The room of a balloon beside the hand.</summary>
    public static Vector2 NaviSize { get; } = new(182, 52);

    private static readonly Vector2 Left = new(0, 0.5f);
    private static readonly Vector2 Right = new(1, 0.5f);
    private static readonly Vector2 UpperLeft = new(0, 1);
    private static readonly Color Leather = Color.Hex("2A1810").WithAlpha(0.88f);

    public static void Make(SceneObject window)
    {
        AddHand(window);
        AddAdvice(window);
        AddCounter(window);
        // Its child must be called Text, the name CountUiElements asks for.
        window.Box("Count", Build.Middle, default, new(38)).With(Build.Plate(Palette.Ink))
            .Text("Text", 22, Palette.Paper, Build.Middle, default, new(34, 30));
        window.Box("Trash Limit", Build.Middle, default, new(250, 20)).Text("Text", 14, Palette.Paper, Build.Middle, default, new(250, 20)).Outlined();
        AddHeadline(window);
        window.AddAudiences();
        // The object exists only after AddAudiences, so the order of these two lines matters.
        window.Find("Audiences").Rect.AnchoredPosition = new(BesideHand, -215);
        AddSeats(window);
        AddScoreDelta(window);
        window.PhaseTitle("Phase Title", new(0.5f, 1), new(0, -4));
        var round = window.Box("Round Navi", Build.Middle, new(0, 30), new(230, 96)).With(Build.Plate(Palette.Title, 30));
        round.Text("Title", 18, Palette.Paper, new(0.5f, 1), new(0, -11), new(200, 24));
        round.Text("Current", 44, Palette.Mine, new(0.5f, 0), new(0, 8), new(120, 54));
    }

    /// <summary>It names up to four players at once.</summary>
    private static void AddHeadline(SceneObject window)
    {
        // Headline.Say raises the title by 8 when there is a detail. The title then covers -3.5 to
        // 19.5 and the detail -19 to -3, both within the 22 above and below the middle.
        var line = window.Box("Headline", new(0.5f, 1), new(-12, -8), new(280, 44));
        line.Base("Base", Build.Plate(Palette.Orange));
        line.Text("Title", 16, Palette.Paper, Build.Middle, default, new(250, 23));
        line.Text("Detail", 12, Palette.Paper, Build.Middle, new(0, -11), new(250, 16));
    }

    private static void AddSeats(SceneObject window)
    {
        // There is one gap fewer than there are seats: four seats would need four widths and 3 *
        // 3.2 = 9.6.
        var width = Constant.MaxPlayers * SeatLayout.Size.X + (Constant.MaxPlayers - 1) * SeatGap;
        var seats = window.Box("Players", Build.Middle, SeatsPlace, SeatLayout.Size with { X = width })
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = SeatGap });
        var seat = seats.AddSeat("Player", UpperLeft, default);

        // The points share the lower line with the stones and the coins; the upper one belongs to the name.
        seat.Find("Self").Rect.AnchoredPosition += new Vector2(2, 14);
        seat.Find("./Score").Rect.Put(new(1, 0), new(-28, 1), new(22, 18));
        seat.Text("Score Max", 11.5f, Palette.Quiet, new(1, 0), new(-6, 1), new(22, 16), HorizontalAlignment.Left);
        AddNumber("Jewels", SeatLayout.TextLeft - 2, 18);
        AddNumber("Coins", SeatLayout.TextLeft + 34, 9);

        // The box holds a picture of 16 and the text after it. Jewels is 34 wide and starts at
        // TextLeft - 2, so it ends 2 before Coins begins.
        void AddNumber(string kind, float left, float width)
        {
            var number = seat.Box(kind, Vector2.Zero, new(left, 1), new(16 + width, 17)).Centered();
            number.Picture("Picture", null, new(0, 0.5f), default, new(16));
            number.Text("Text", 13, Palette.Ink, new(0, 0.5f), new(17, 0), new(width, 17), HorizontalAlignment.Left);
        }
    }

    private static void AddHand(SceneObject window)
    {
        // HandSide sets anchors, position, scale and rotation anew in each Update, so values given
        // here would not last.
        var side = window.Box("Hand Side", Right, default, default).With(new HandSide());
        // 131 is half the height. Taking it off at full scale keeps the upper edge at Top when
        // HandSize changes: 173 - 144.1 puts the middle at 28.9.
        var hand = side.Box("Owned Jewels", Right, new(-7, Top - 131 * HandSize), new(76, 262)).With(Build.Flat(Leather, 14));
        hand.Transform.LocalScale = new Vector3(HandSize);
        // Fits the lanes of Hand: across, 8 + 30 + 30 = 68 of 76; down, twelve stones need 6 + 11
        // * 20 + 30 = 256 of 262. A change of size here has to go with the constants there.
        var jewel = hand.Box("Jewel", UpperLeft, new(8, -6), new(30)).Centered().With(new Upright());
        jewel.Picture("Active", null, Build.Middle, default, new(36)).Centered();
        var button = jewel.Press("Jewel Button", Build.Middle, default, new(30));
        button.Picture("Graphic", null, Build.Middle, default, new(32));
        // Covers the same area as the button for choosing. Hand.Offer switches it on for stones
        // that may not be bid, so that a press on them gets an answer.
        jewel.Press("Barred Button", Build.Middle, default, new(30));
        jewel.Mark("Selected", Palette.Blue.Upper, new(1, 0), new(3, -2), 15)
            .Picture("Sign", Signs.Check, Build.Middle, default, new(11), Palette.Paper);
        jewel.TooMany(new(0.5f, 1), new(0, 4)).With(new UiGroup());

        // Hangs from the lower edge of the hand and moves with it. BidInput slides the total and
        // the button in from below.
        var below = hand.Box("Below", new(0.5f, 0), default, default).With(new Upright { Aside = new(32, -44), Size = 0.75f });
        var total = below.Box("Total Count", new(0.5f, 0), new(0, -36), new(88, 34));
        total.Text("Text", 11.5f, Palette.Paper, new(0.5f, 1), default, new(77, 15)).Outlined();
        total.Text("Value", 20, Palette.Mine, new(0.5f, 0), new(0, -6), new(60, 26)).Outlined();
        below.TextButton("OK Button", ButtonLook.Blue, new(0.5f, 0), new(0, -84), new(64, 34)).Ring("Active", 19, 2).Hidden();
    }

    /// <summary>
    /// Returns the mark and not the stone, so the caller can put a sign into it.
    /// </summary>
    public static SceneObject Mark(this SceneObject stone, string name, Color color, Vector2 at, Vector2 offset, float size) =>
        stone.Box(name, at, offset, new(size)).With(new Panel { Color = color, RimWidth = 1.5f });

    /// <summary>An exclamation mark.</summary>
    private static SceneObject TooMany(this SceneObject stone, Vector2 at, Vector2 offset)
    {
        var mark = stone.Mark("Overeager", Palette.Red.Upper, at, offset, 14);
        // The info sign turned upside down reads as an exclamation mark.
        mark.Picture("Sign", Signs.Info, Build.Middle, default, new(12), Palette.Paper).Transform.LocalRotation = Rotation.Euler(0, 0, 180);
        return mark;
    }

    /// <summary>How stones score, a warning, and what the player does now.</summary>
    private static void AddAdvice(SceneObject window)
    {
        // Half of the height is 46, so the upper edge lies at Top, level with the hand.
        window.Box("Desc", Right, new(BesideHand, Top - 46), new(166, 92))
            .With(Build.Flat(Leather, 14)).With(new UiGroup()).With(new TallPlace { Move = new(-528, 0) })
            .Text("Text", 12.5f, Palette.Paper, Build.Middle, default, new(150, 82)).Wrapped(VerticalAlignment.Middle);
        // Begins at Top - 98, which is 6 below the description, and ends at Top - 144, 4 above the
        // balloons.
        var warning = window.Box("Warn", Right, new(BesideHand, Top - 121), new(166, 46)).With(new UiGroup());
        warning.Box("Base", new(0.5f, 0), default, warning.Rect.Size).With(Build.Plate(Palette.Red, 12));
        warning.Text("Text", 12.5f, Palette.Paper, new(0.5f, 0), new(0, 5.75f), new(148, 34)).Wrapped(VerticalAlignment.Bottom);
        var navi = window.Box("Navi", Right, new(BesideHand + 1, Top - 174), NaviSize).With(new TallPlace { Move = new(-200, -440) });
        foreach (var name in (string[])["Self", "Other"])
        {
            // Beside the prize there is room for two short lines.
            var balloon = navi.GuideBalloon(name, Right, default);
            balloon.Rect.Size = navi.Rect.Size;
            var text = balloon.Find("./Text");
            // Leaves 146 by 44 for the text. The widest line has to be set again below, because
            // the balloon has just been given another size.
            text.Rect.Size = navi.Rect.Size - new Vector2(36, 8);
            text.Get<BalancedLines>()!.Widest = text.Rect.Size.X;
        }
        navi.Find("Other/Tip").Active = false;
        var arrow = navi.Find("Self/Tip");
        // From here on it is found as Self/Arrow, so the lookup by its old name has to come first.
        arrow.Name = "Arrow";
        (arrow.Rect.AnchorMin, arrow.Rect.AnchorMax) = (Build.Middle, Build.Middle);
        arrow.Transform.LocalRotation = Rotation.Euler(0, 0, 90);
    }

    /// <summary>What all players hold of each colour, and what the places bring.</summary>
    private static void AddCounter(SceneObject window)
    {
        const int Colors = 5;
        // Six columns of 60 and 26 for the margins make 386. The five colours end at 308 and gold
        // begins at 318, with 8 left free at either side.
        var scores = window.Box("Scores", Build.Middle, new(0, Top - 26), new((Colors + 1) * CounterStep + 26, 58))
            .With(Build.Flat(Leather, 16));
        var jewels = scores.Box("Jewel Grid", UpperLeft, new(8, 0), new(Colors * CounterStep, 32))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal });
        var jewel = jewels.Box("Item", UpperLeft, default, new(CounterStep, 36)).Centered();
        jewel.Picture("Graphic", null, new(0, 0.5f), new(3, -1), new(29));
        jewel.Text("Value", 18, Palette.Paper, new(0, 0.5f), new(33, -1), new(26, 26), HorizontalAlignment.Left);
        // Has the same left edge and step as the stones above, so the score of column i starts
        // below its stone, at 8 + 60 * i.
        var worth = scores.Box("Score Grid", Vector2.Zero, new(8, 2), new(Colors * CounterStep, 20))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal });
        worth.Box("Item", Left, default, new(CounterStep, 20)).Text("Score", 16, Palette.Paper, Build.Middle, default, new(50, 22));
        var gold = scores.Box("Gold Item", new(1, 0), new(-8, 2), new(CounterStep, 54));
        gold.Picture("Graphic", null, new(0.5f, 1), new(0, -2), new(29));
        gold.Text("Score", 16, Palette.Paper, new(0.5f, 0), default, new(50, 20));
        AddTie(scores);
    }

    /// <summary>Beside the counted stones.</summary>
    private static void AddTie(SceneObject scores)
    {
        const float Step = 30;
        // Lies outside its parent: it starts 196 to the left and is 190 wide, so 6 stay free
        // before the counter.
        var tie = scores.Box("Tie", Left, new(-196, 0), new(190, 58)).With(Build.Flat(Leather, 16)).Centered();
        tie.Text("Text", 12.5f, Palette.Paper, new(0.5f, 1), new(0, -5), new(178, 18));
        // The places 0 to 4 give -60 to 60, which is centred for five colours; another number
        // would need another middle. Each picture is named after its colour.
        foreach (var (place, color) in Constant.ColorsWithoutGold.Index())
            tie.Picture($"{color}", null, new(0.5f, 0), new((place - 2) * Step, 5), new(26));
    }

    /// <summary>One player's round, line by line; the total stands next to the player.</summary>
    private static void AddScoreDelta(SceneObject window)
    {
        const float Line = 18.5f, Total = 30;
        // The 12 are 6 above the lines, 5 below the total and 1 between them, 171.5 in all.
        var card = window.Box("Score Delta", Build.Middle, new(0, 26), new(122, ScoreLines * Line + Total + 12))
            .With(Build.Flat(Leather.WithAlpha(0.94f), 14));
        var grid = card.Box("Grid", new(0.5f, 1), new(0, -6), new(106, ScoreLines * Line))
            .With(new LayoutGroup { Axis = LayoutAxis.Vertical });
        var item = grid.Box("Item", UpperLeft, default, new(106, Line)).Centered();
        // The stone and the coin share this place, so a line has room for one of them.
        item.Picture("Jewel", null, Left, new(2, 0), new(18));
        item.Picture("Coin", null, Left, new(3, 0), new(16));
        item.Text("Count", 13, Palette.Paper, Left, new(24, 0), new(32, 17), HorizontalAlignment.Left);
        item.TooMany(Left, new(56, 0));
        item.Text("Score", 15, Palette.Paper, Right, new(-3, 0), new(34, 19), HorizontalAlignment.Right);
        card.Box("Score", new(0.5f, 0), new(0, 5), new(86, Total)).Centered().With(Build.Flat(Palette.Ink))
            .Text("Text", 21, Palette.Paper, Build.Middle, default, new(76, 28));
    }
}
