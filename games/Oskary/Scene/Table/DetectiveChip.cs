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
    private static readonly Color[] Seen =
        [Color.Hex("2E9BE6"), Color.Hex("F2691C"), Color.Hex("FFD21F"), Color.Hex("35B26F"), Color.Hex("A845E0")];

    /// <summary>What the colours that players choose in the lobby are compared with.</summary>
    private static readonly Color[] Compared =
        [Color.Hex("69C0DF"), Color.Hex("E65C29"), Color.Hex("EDD046"), Color.Hex("49A183"), Color.Hex("A632A6")];

    public static Color ToColor(this DetectiveChip chip) => Seen[(int)chip];

    /// <summary>Gives every seat the colour that is closest to its player's own.</summary>
    public static Dictionary<PlayerId, DetectiveChip> Choose(IReadOnlyDictionary<PlayerId, IPlayer> seats) =>
        PieceColors.Choose(seats, Compared).ToDictionary(seat => seat.Key, seat => (DetectiveChip)seat.Value);
}
