namespace GameScene;

/// <summary>Gives every player the piece that comes closest to the colour chosen in the lobby.</summary>
public static class PieceColors
{
    /// <param name="seats">In the order of the lobby. People choose before computers, or after them when a computer sits first.</param>
    /// <returns>The number of the piece for each seat.</returns>
    public static Dictionary<PlayerId, int> Choose(IReadOnlyDictionary<PlayerId, IPlayer> seats, IReadOnlyList<Color> pieces)
    {
        var chosen = new Dictionary<PlayerId, int>();
        var left = Enumerable.Range(0, pieces.Count).ToList();
        var colors = pieces.Select(ToColor32).ToArray();
        foreach (var group in seats.GroupBy(seat => seat.Value is IUserOrGuestPlayer))
        {
            var waiting = group.ToList();
            while (waiting.Count > 0)
            {
                // Of equal distances the first counts: an earlier seat, then an earlier piece.
                var (seat, piece) = waiting.SelectMany(seat => left.Select(piece => (Seat: seat, Piece: piece)))
                    .MinBy(pair => ColorUtility.Distance(pair.Seat.Value.Color, colors[pair.Piece]));
                chosen.Add(seat.Key, piece);
                waiting.Remove(seat);
                left.Remove(piece);
            }
        }
        return chosen;
    }

    private static Color32 ToColor32(Color color)
    {
        var packed = color.Packed;
        return new Color32((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
    }
}
