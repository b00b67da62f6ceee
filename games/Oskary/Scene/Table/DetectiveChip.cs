namespace GameScene.Oskary;

/// <summary>The colours of chips and detectives.</summary>
public enum DetectiveChip
{
    Blue,
    Orange,
    Yellow,
    Green,
    Purple,
}

public static class DetectiveChipExtensions
{
    /// <summary>What the colours that players choose in the lobby are compared with, and what is seen.</summary>
    private static readonly (Color Compared, Color Seen)[] Colors =
    [
        (Color.Hex("69C0DF"), Color.Hex("2E9BE6")), (Color.Hex("E65C29"), Color.Hex("F2691C")), (Color.Hex("EDD046"), Color.Hex("FFD21F")),
        (Color.Hex("49A183"), Color.Hex("35B26F")), (Color.Hex("A632A6"), Color.Hex("A845E0")),
    ];

    public static Color ToColor(this DetectiveChip chip) => Colors[(int)chip].Seen;

    /// <summary>Gives every seat the colour that is closest to its player's own.</summary>
    public static Dictionary<PlayerId, DetectiveChip> Choose(IReadOnlyDictionary<PlayerId, IPlayer> seats) =>
        PieceColors.Choose(seats, Colors).ToDictionary(seat => seat.Key, seat => (DetectiveChip)seat.Value);
}
