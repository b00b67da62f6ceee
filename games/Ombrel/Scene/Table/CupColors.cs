using Master;

namespace GameScene.Ombrel;

/// <summary>Every player's cup has a colour of its own, as close as possible to the one chosen in the lobby.</summary>
public static class CupColors
{
    private static readonly Color[] Cups = [.. MainMaster.UserColorAll.Select(row => (Color)row.Color)];

    /// <summary>The leather and the felt.</summary>
    private static readonly Color[] Ground = [Color.Hex("4A2617"), Color.Hex("0E855A"), Color.Hex("04402F")];

    public static Dictionary<PlayerId, Color> Choose(IReadOnlyDictionary<PlayerId, IPlayer> seats) =>
        PieceColors.Choose(seats, Cups, Ground).ToDictionary(seat => seat.Key, seat => Cups[seat.Value]);
}
