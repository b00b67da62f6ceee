namespace GameScene.Krandel;

/// <summary>Where a player's plate is, and beside it what lies on the table.</summary>
public sealed class SeatPlace
{
    private static readonly SeatPlace Near = new()
    {
        Plate = new(0, -105),
        Number = new(-74, -38),
        Card = TableScene.Below(0, -54),
        Discard = TableScene.Below(57, -60),
        Medals = TableScene.Below(-90, -66),
        Bet = TableScene.Below(118, -58),
        Pushed = TableScene.Below(118, -90),
        First = TableScene.Below(-43, -78),
    };

    private static readonly SeatPlace Far = new()
    {
        Plate = new(-66, 157),
        Number = new(50, 193),
        Card = TableScene.Below(66, 151),
        Discard = TableScene.Below(33, 151),
        Medals = TableScene.Below(116, 160),
        Bet = TableScene.Below(116, 136),
        Pushed = TableScene.Below(66, 138),
        First = TableScene.Below(86, 127),
    };

    /// <summary>The plates at one side, by their number: how high they are.</summary>
    private static readonly float[][] Rows = [[], [55], [106, -8], [133, 35, -63]];

    /// <summary>Its middle, in the picture.</summary>
    public required Vector2 Plate { get; init; }

    /// <summary>What the card counts, over it in the picture.</summary>
    public required Vector2 Number { get; init; }

    /// <summary>-1 at the left, 1 at the right, 0 here or far away.</summary>
    public int Side { get; init; }

    /// <summary>The hidden card.</summary>
    public required Vector3 Card { get; init; }

    /// <summary>The one that was discarded, half under it.</summary>
    public required Vector3 Discard { get; init; }

    /// <summary>Of both cards: where there is room they are larger.</summary>
    public float CardScale { get; init; } = 1;

    /// <summary>The middle of the heap.</summary>
    public required Vector3 Medals { get; init; }

    /// <summary>The middle of a row.</summary>
    public required Vector3 Bet { get; init; }

    /// <summary>Where the bet goes when the player passes.</summary>
    public required Vector3 Pushed { get; init; }

    /// <summary>The sign of whoever acts first.</summary>
    public required Vector3 First { get; init; }

    /// <summary>There is no room above the plate.</summary>
    public bool IsFar => this == Far;

    /// <summary>From the player of this device on, as they sit around the table.</summary>
    public static SeatPlace[] Of(int players)
    {
        var rows = Rows[(players - 1) / 2];
        var scale = rows.Length < 3 ? 1.16f : 1;
        SeatPlace[] far = players % 2 == 0 ? [Far] : [];
        return [Near, .. rows.Reverse().Select(height => Beside(-1, height, scale)), .. far, .. rows.Select(height => Beside(1, height, scale))];
    }

    /// <summary>Cards aren't mirrored: the discarded one always sticks out at the left, where its number is.</summary>
    /// <param name="side">-1 for the left.</param>
    /// <param name="y">Of the plate.</param>
    /// <param name="scale">Of the cards.</param>
    private static SeatPlace Beside(int side, float y, float scale)
    {
        var (cards, apart, below) = (side * (184 - 30 * (scale - 1)), 19 * scale, y - 49 - 26 * (scale - 1));
        return new SeatPlace
        {
            Plate = new(side * 317, y),
            Number = new(cards, y + 33 + 26 * (scale - 1)),
            Side = side,
            Card = TableScene.Below(cards + apart, y - 8),
            Discard = TableScene.Below(cards - apart, y - 8),
            CardScale = scale,
            Medals = TableScene.Below(side * 272, y - 42),
            Bet = TableScene.Below(cards, below),
            Pushed = TableScene.Below(cards + apart, y - 22),
            First = TableScene.Below(cards - side * 35, below),
        };
    }
}
