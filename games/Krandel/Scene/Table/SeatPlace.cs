namespace GameScene.Krandel;

/// <summary>Where a player's plate is, and beside it what lies on the table.</summary>
/// <param name="Plate">Its middle, in the picture.</param>
/// <param name="Side">Where the player sits: -1 at the left, 1 at the right, 0 far away or here.</param>
/// <param name="Card">The hidden card.</param>
/// <param name="Discard">The one that was discarded, half under it.</param>
/// <param name="Medals">The heap.</param>
/// <param name="Bet">In a row.</param>
/// <param name="Pushed">Where the bet goes when the player passes.</param>
/// <param name="First">The sign of whoever acts first.</param>
/// <param name="Number">What the card counts, over it in the picture.</param>
public sealed record SeatPlace(
    Vector2 Plate, int Side, Vector3 Card, Vector3 Discard, Vector3 Medals, Vector3 Bet, Vector3 Pushed, Vector3 First,
    Vector2 Number)
{
    /// <summary>Nothing has room above a plate so high.</summary>
    public const float Highest = 150;

    private const float SidePlates = 317;

    private static readonly float[][] Rows = [[], [55], [100, 2], [133, 35, -63]];

    private static readonly SeatPlace Near = new(
        new(0, -105), 0, TableScene.Below(0, -54), TableScene.Below(57, -60), TableScene.Below(-90, -66), TableScene.Below(118, -58),
        TableScene.Below(118, -90), TableScene.Below(-43, -78), new(-74, -38));

    private static readonly SeatPlace Far = new(
        new(-66, 155), 0, TableScene.Below(66, 151), TableScene.Below(33, 151), TableScene.Below(116, 160), TableScene.Below(116, 136),
        TableScene.Below(66, 138), TableScene.Below(86, 127), new(50, 185));

    /// <summary>From the player of this device on, as they sit around the table.</summary>
    public static SeatPlace[] Of(int players)
    {
        var rows = Rows[(players - 1) / 2];
        SeatPlace[] far = players % 2 == 0 ? [Far] : [];
        return [Near, .. rows.Reverse().Select(height => At(-1, height)), .. far, .. rows.Select(height => At(1, height))];
    }

    /// <param name="side">-1 for the left.</param>
    /// <param name="y">Of the plate.</param>
    private static SeatPlace At(int side, float y)
    {
        // Cards aren't mirrored: the discarded one always sticks out at the left, where its number is.
        var cards = side * 184;
        return new(
            new(side * SidePlates, y), side, TableScene.Below(cards + 19, y - 8), TableScene.Below(cards - 19, y - 8),
            TableScene.Below(side * 272, y - 42), TableScene.Below(cards, y - 49), TableScene.Below(cards + 19, y - 22),
            TableScene.Below(side * 149, y - 49), new(cards, y + 33));
    }
}
