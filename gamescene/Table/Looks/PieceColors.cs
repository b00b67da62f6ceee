namespace GameScene;

/// <summary>
/// Gives every player the piece that comes closest to the colour chosen in the lobby. Nobody chose the colours of computers: they leave out
/// what could be taken for another's piece or for the board.
/// </summary>
public static class PieceColors
{
    /// <summary>Closer colours are mixed up across the room.</summary>
    private const int Distinct = 2600;
    private const int DistinctFromBoard = 1700;

    /// <param name="seats">In the order of the lobby. People choose before computers, or after them when a computer sits first.</param>
    /// <returns>The number of the piece for each seat.</returns>
    /// <param name="board">What the pieces stand on.</param>
    public static Dictionary<PlayerId, int> Choose(
        IReadOnlyDictionary<PlayerId, IPlayer> seats, IReadOnlyList<Color> pieces, params IReadOnlyList<Color> board) =>
        Choose(seats, [.. pieces.Select(piece => (piece, piece))], board);

    /// <param name="pieces">What players' colours are compared with, and what is seen on the table.</param>
    /// <inheritdoc cref="Choose(IReadOnlyDictionary{PlayerId, IPlayer}, IReadOnlyList{Color}, IReadOnlyList{Color})"/>
    public static Dictionary<PlayerId, int> Choose(
        IReadOnlyDictionary<PlayerId, IPlayer> seats, IReadOnlyList<(Color Compared, Color Seen)> pieces, params IReadOnlyList<Color> board)
    {
        var ground = board.Select(ToColor32).ToArray();
        var chosen = new Dictionary<PlayerId, int>();
        var left = Enumerable.Range(0, pieces.Count).ToList();
        var compared = pieces.Select(piece => ToColor32(piece.Compared)).ToArray();
        var seen = pieces.Select(piece => ToColor32(piece.Seen)).ToArray();
        foreach (var group in seats.GroupBy(seat => seat.Value is IUserOrGuestPlayer))
        {
            var waiting = group.ToList();
            while (waiting.Count > 0)
            {
                // Of equal distances the first counts: an earlier seat, then an earlier piece.
                var free = group.Key ? left : Distinguishable();
                var (seat, piece) = waiting.SelectMany(seat => free.Select(piece => (Seat: seat, Piece: piece)))
                    .MinBy(pair => ColorUtility.Distance(pair.Seat.Value.Color, compared[pair.Piece]));
                chosen.Add(seat.Key, piece);
                waiting.Remove(seat);
                left.Remove(piece);
            }
        }
        return chosen;

        List<int> Distinguishable()
        {
            var clear = left.Where(piece => Nearest(piece, ground) >= DistinctFromBoard && FromOthers(piece) >= Distinct).ToList();
            return clear.Count > 0 ? clear : [left.MaxBy(FromOthers)];
        }

        int FromOthers(int piece) => Nearest(piece, chosen.Values.Select(taken => seen[taken]));

        int Nearest(int piece, IEnumerable<Color32> others) =>
            others.Select(other => ColorUtility.Distance(seen[piece], other)).DefaultIfEmpty(int.MaxValue).Min();
    }

    public static Color32 ToColor32(Color color)
    {
        var packed = color.Packed;
        return new Color32((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
    }
}
