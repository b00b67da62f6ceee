namespace GameScene.Krandel;

/// <summary>Everybody's cards lie below their plate, and the throne stands between two columns of them.</summary>
internal sealed class TallArrangement : Arrangement
{
    private const float Column = 157;
    private const float Top = 237;

    /// <summary>The plates of one column, by their number: how high they are.</summary>
    private static readonly float[][] Rows = [[], [119], [Top - 40, 14], [Top, 119, 1]];

    private readonly SeatPlace near;

    public TallArrangement()
        : base(tilt: 60, throne: 98, new(474, 640))
    {
        (Pile, PileNumber) = (Below(48, -5), Below(48, -47));
        (HandHeight, PrizeHeight, MedalSpawn) = (-133, 36, Below(0, 700));
        Edges = (-236, 275);
        Hand = Below(0, HandHeight, height: 0.35f);
        near = new()
        {
            Plate = new(0, -195),
            Number = new(-74, -128),
            Card = Below(0, -144),
            Discard = Below(62, -150),
            Medals = Below(-105, -160),
            Bet = Below(125, -148),
            Pushed = Below(125, -180),
            Passed = Below(-48, -138),
            First = Below(-45, -166),
        };
    }

    public override SeatPlace[] SeatsOf(int players)
    {
        var rows = Rows[(players - 1) / 2];
        SeatPlace[] opposite = players % 2 == 0 ? [Over(0, Top)] : [];
        return [near, .. rows.Reverse().Select(height => Over(-1, height)), .. opposite, .. rows.Select(height => Over(1, height))];
    }

    /// <param name="side">-1 for the left, 0 for the middle.</param>
    /// <param name="y">Of the plate.</param>
    private SeatPlace Over(int side, float y)
    {
        // Medals lie at the outer side.
        var outwards = side == 0 ? 1 : side;
        var (cards, medals, apart) = (side * Column - outwards * 22, side * Column + outwards * 50, 20);
        return new SeatPlace
        {
            Plate = new(side * Column, y),
            Number = new(cards, y - 66),
            Side = outwards,
            Card = Below(cards + apart, y - 53),
            Discard = Below(cards - apart, y - 53),
            CardScale = 1 + 0.0008f * (y + 150),
            Medals = Below(medals, y - 36),
            Bet = Below(medals, y - 66),
            Pushed = Below(medals, y - 72),
            Passed = Below(medals, y - 66),
            First = side == 0 ? Below(cards - 53, y - 66) : Below(medals, y - 86),
        };
    }
}
