namespace GameScene.Ruskle;

/// <summary>The players' crayons.</summary>
public enum BrushColor
{
    Red,
    Orange,
    Yellow,
    Green,
    LightBlue,
    Blue,
    Purple,
    Pink,
}

public static class BrushColorExtensions
{
    /// <summary>The wax, and the second tone in its pattern.</summary>
    private static readonly (Color Main, Color Second)[] Wax =
    [
        (Color.Hex("E3263C"), Color.Hex("F8707F")), (Color.Hex("FB7A0E"), Color.Hex("FFB067")), (Color.Hex("EFB000"), Color.Hex("FFD95C")),
        (Color.Hex("23963F"), Color.Hex("6CCB80")), (Color.Hex("22ABE2"), Color.Hex("8ADAF7")), (Color.Hex("1F49C8"), Color.Hex("6C8FF2")),
        (Color.Hex("7D2BC4"), Color.Hex("B98AE6")), (Color.Hex("F0509F"), Color.Hex("FFA3CF")),
    ];

    public static Color ToColor(this BrushColor brush) => Wax[(int)brush].Main;

    public static Color ToSecondTone(this BrushColor brush) => Wax[(int)brush].Second;

    /// <summary>
    /// Gives every seat the crayon that is closest to its player's own colour. There are two blue ones only where all eight are needed.
    /// </summary>
    public static Dictionary<PlayerId, BrushColor> Choose(IReadOnlyDictionary<PlayerId, IPlayer> seats)
    {
        BrushColor[] crayons = [.. Enum.GetValues<BrushColor>().Where(brush => brush != BrushColor.LightBlue || seats.Count == Wax.Length)];
        return PieceColors.Choose(seats, [.. crayons.Select(ToColor)]).ToDictionary(seat => seat.Key, seat => crayons[seat.Value]);
    }
}
