namespace GameScene.Krandel;

/// <summary>The throne in the middle, plates at both edges, and cards between them.</summary>
internal sealed class WideArrangement : Arrangement
{
    /// <summary>The plates at one side, by their number: how high they are.</summary>
    private static readonly float[][] Rows = [[], [22], [106, -8], [133, 35, -63]];

    private readonly SeatPlace near;
    private readonly SeatPlace far;

    public WideArrangement()
        : base(tilt: 50, throne: 66, new(800, 450))
    {
        (Pile, PileNumber) = (Below(108, 88), Below(108, 46));
        (HandHeight, PrizeHeight, MedalSpawn) = (-43, 6, Below(0, 400));
        Hand = Below(0, HandHeight, height: 0.35f);
        near = new()
        {
            Plate = new(0, -105),
            Number = new(-74, -38),
            Card = Below(0, -54),
            Discard = Below(57, -60),
            Medals = Below(-90, -66),
            Bet = Below(118, -58),
            Pushed = Below(118, -90),
            Passed = Below(-48, -48),
            First = Below(-43, -78),
        };
        far = new()
        {
            Plate = new(-66, 157),
            Number = new(50, 137),
            Card = Below(66, 151),
            Discard = Below(33, 151),
            Medals = Below(116, 160),
            Bet = Below(116, 136),
            Pushed = Below(66, 138),
            Passed = Below(116, 136),
            First = Below(86, 127),
            IsBelowEdge = true,
        };
    }

    public override SeatPlace[] SeatsOf(int players)
    {
        var rows = Rows[(players - 1) / 2];
        var scale = rows.Length < 3 ? 1.16f : 1;
        SeatPlace[] opposite = players % 2 == 0 ? [far] : [];
        return [near, .. rows.Reverse().Select(height => Beside(-1, height, scale)), .. opposite, .. rows.Select(height => Beside(1, height, scale))];
    }

    /// <summary>Cards aren't mirrored: the discarded one always sticks out at the left, where its number is.</summary>
    /// <param name="side">-1 for the left.</param>
    /// <param name="y">Of the plate.</param>
    /// <param name="scale">Of the cards.</param>
    private SeatPlace Beside(int side, float y, float scale)
    {
        var (cards, apart, below) = (side * (184 - 30 * (scale - 1)), 19 * scale, y - 49 - 26 * (scale - 1));
        return new SeatPlace
        {
            Plate = new(side * 317, y),
            Number = new(cards, y - 8 - 13 * scale),
            Side = side,
            Card = Below(cards + apart, y - 8),
            Discard = Below(cards - apart, y - 8),
            CardScale = scale,
            Medals = Below(side * 272, y - 42),
            Bet = Below(cards, below),
            Pushed = Below(cards + apart, y - 22),
            Passed = Below(cards, below),
            First = Below(cards - side * 35, below),
        };
    }
}
