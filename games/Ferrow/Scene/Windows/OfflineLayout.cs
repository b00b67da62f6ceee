/*
 * Builds what several players at one device see, and later fits it to the room there is. Add
 * creates the tree, with one Square and one Player through AddSquare and AddPlayer; Resize and
 * PutInMiddle then move the finished elements, so Add has to come first. Both count on the
 * header's tiles hanging from their top edge, and on CardWidth, the width of a pattern at scale 1,
 * which OfflinePlaces also uses to find a scale.
 */
namespace GameScene.Ferrow;

/// <summary>The pattern above, once more below where many play, and everybody's card beside their own square on the table.</summary>
internal static class OfflineLayout
{
    private const float PatternTile = 25;
    private const float PatternMargin = 4;
    /// <summary>
    /// Three tiles and a margin counted twice: 3 * 25 + 2 * 4 = 83.
    /// </summary>
    public const float CardWidth = 3 * PatternTile + 2 * PatternMargin;

    /// <summary>Of a pattern between four squares.</summary>
    public const float MiddlePattern = 1.9f;

    /// <summary>
    /// As wide as a pattern at scale 1, but written out, so it does not follow a change of
    /// CardWidth.
    /// </summary>
    private static readonly Vector2 PlayerSize = new(83, 100);

    /// <summary>Where the squares leave a gap, the pattern fills it. The time and the goal make room.</summary>
    public static void Resize(OfflineUiElements offline, float size)
    {
        // Half of what the width gains, counted from the present scale, so a second call with the
        // same size moves nothing. From 1 to 1.5 it is 0.5 * 83 / 2 = 20.75: the time goes that
        // far left, the goal right and the footer up.
        var more = new Vector2((size - offline.Header.Tiles.Root.Transform.LocalScale.X) * CardWidth / 2, 0);
        offline.Header.Tiles.Root.Transform.LocalScale = offline.Footer.Root.Transform.LocalScale = new Vector3(size);
        offline.Footer.LayoutRect.AnchoredPosition += new Vector2(0, more.X);
        offline.Header.Time.LayoutRect.AnchoredPosition -= more;
        offline.Goal.LayoutRect.AnchoredPosition += more;
    }

    /// <summary>Whoever only watches sees the pattern once, large, between four squares; the time stands above it and the goal below.</summary>
    public static void PutInMiddle(OfflineUiElements offline)
    {
        var (header, height) = (offline.Header, CardWidth * MiddlePattern);
        header.Tiles.Root.Transform.LocalScale = new Vector3(MiddlePattern);
        (header.LayoutRect.AnchorMin, header.LayoutRect.AnchorMax) = (Build.Middle, Build.Middle);
        // Only the tiles are scaled, not the header's own box, so the offset needs the scaled
        // height, 83 * 1.9 = 157.7. The tiles hang from 78.85 above the middle to 78.85 below it.
        header.LayoutRect.AnchoredPosition = new(0, height / 2);
        Put(header.Time.LayoutRect, 26);
        // Counted from the header's top edge: past the whole pattern and 26 further, at -183.7.
        Put(offline.Goal.LayoutRect, -height - 26);
        offline.Goal.HorizontalAlignment = HorizontalAlignment.Center;

        static void Put(RectTransform rect, float y)
        {
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0.5f, 1), new(0.5f, 1), Build.Middle);
            rect.AnchoredPosition = new(0, y);
        }
    }

    public static void Add(SceneObject offline)
    {
        var header = offline.Box("Header", new(0.5f, 1), new(0, -4), new(CardWidth));
        // With the pivot at the top centre a larger scale lets the pattern grow downwards and
        // evenly to both sides, while its top edge stays in place.
        header.AddTiles(new(0.5f, 1), default, PatternTile, PatternMargin).Rect.SetPivotWithKeepingPosition(0.5f, 1);
        header.AddTime(new(0, 1), new(-96, -8), 27);
        header.Text("Goal", 13, Palette.Ink, new(1, 1), new(124, -8), new(112, 36), HorizontalAlignment.Left)
            .Wrapped(VerticalAlignment.Middle);
        offline.Box("Footer", new(0.5f, 0), new(0, 4), new(CardWidth)).AddTiles(Build.Middle, default, PatternTile, PatternMargin);
        offline.AddHint("Flip", default, new(32, 30));
        offline.AddHint("Swap", default, new(32, 7));
        offline.AddHint("Finish", new(1, 0), new(-8, 30));
        offline.AddHint("Change", new(1, 0), new(-8, 7));
        AddSquare(offline);
        AddPlayer(offline);
    }

    private static void AddSquare(SceneObject offline)
    {
        // Serves as a middle point only: the timer (64), the label (130) and the result (62) are
        // all larger than this box.
        var square = offline.Box("Square", Build.Middle, default, new(10));
        square.AddFinishTimer(default, 64);
        var type = square.Box("Controller Type", Build.Middle, default, new(130, 17)).Centered();
        type.Base("Base", Build.Flat(Palette.Paper));
        type.Text("Text", 11.5f, Palette.Ink, Build.Middle, default, new(122, 16));
        square.AddCheck("Result", Build.Middle, default, 62);
    }

    private static void AddPlayer(SceneObject offline)
    {
        var player = offline.Box("Player", Build.Middle, default, PlayerSize);
        // Positions set from here on refer to the middle of the card's right edge.
        player.Rect.SetPivotWithKeepingPosition(1, 0.5f);
        var detail = player.Cover("Detail");
        detail.Base("Base", Build.Paper(14));
        detail.Box("Self", new(0.5f, 1), default, new(32, 14)).Text("Text", 11.5f, Palette.Paper, Build.Middle, default, new(28, 14));
        player.Avatar("Avatar", new(0.5f, 1), new(0, -5), 34);
        player.Text("Name", 12, Palette.Ink, new(0.5f, 1), new(0, -40), new(80, 16));
        player.Text("Score", 20, Palette.Ink, new(0.5f, 1), new(0, -55), new(60, 24));
        player.Picture("Rank 1st", Signs.Crown, new(0.5f, 1), new(-17, 10), new(21), SeatLayout.Gold.Lower).Centered()
            .Transform.LocalRotation = Rotation.Euler(0, 0, 20);
        player.Balloon("Chat Message", new(0.5f, 1), new(14, -18));
        player.AddTiles(Build.Middle, default, 1, 0);
        player.AddCheck("Check", new(1, 1), new(4, 4), 26);
        player.AddTime(new(0.5f, 0), new(-7, 3), 14)
            .Picture("Crown", Signs.Crown, new(1, 0.5f), new(15, 0), new(15), SeatLayout.Gold.Lower).Centered();
        player.AddPoints(Vector2.One, new(7, -54), new(0.5f, 0), new(0, 2));
    }
}
