using VelkCore.Random;

namespace GameScene.Zentro;

/// <summary>
/// How a computer chooses: it imagines several times how the hidden cards may lie, lets everybody play a few turns as it is best for them, and
/// takes the move that brought it most.
/// </summary>
public static class PlayOutNpc
{
    /// <summary>So often it imagines the hidden cards.</summary>
    private const int LoopCount = 10;

    /// <summary>So many of these times fit into a frame without being noticed.</summary>
    private const int LoopsInAFrame = 5;

    /// <summary>So many turns it looks ahead.</summary>
    private const int Depth = 3;

    /// <summary>So many moves of each player it thinks through.</summary>
    private const int CutForward = 2;

    /// <summary>A chip keeps its holder from taking cards of the company.</summary>
    private const float ChipValue = -0.1f;

    /// <summary>Spreads its thinking over some frames, so that nothing on the table stands still.</summary>
    public static async Task<IGameInputEvent> PlayOut(Board board, ActionRecorder recorder, PlayerId id, CancellationToken cancellationToken)
    {
        IGameInputEvent? best = null;
        foreach (var moves in Think(board, recorder, id).Chunk(LoopsInAFrame))
        {
            best = moves[^1];
            await Frame.Next(cancellationToken);
        }
        return best!;
    }

    /// <summary>The best move so far, after each time that it has imagined the hidden cards.</summary>
    internal static IEnumerable<IGameInputEvent> Think(Board board, ActionRecorder recorder, PlayerId id)
    {
        if (!board.InPlay || board.TurnPlayer != id)
            throw new InvalidOperationException("!board.InPlay || board.TurnPlayer != id");
        var random = new XorShiftRandom((uint)LinqExtensions.DefaultRandom.NextRange(1, int.MaxValue));
        float[]? scores = null;
        for (var loop = 0; loop < LoopCount; loop++)
        {
            // What is allowed depends only on what the player knows, so it is the same each time.
            var sample = new DeterminedBoard(id, board, recorder, random);
            var moves = ListAvailableMoves(sample);
            scores ??= new float[moves.Count];
            for (var i = 0; i < scores.Length; i++)
                scores[i] += Try(sample, moves[i], next => PlayOut(next, Depth))[id.Value];

            // Of equals the last.
            yield return ToInput(moves[Array.LastIndexOf(scores, scores.Max())], id, board);
        }
    }

    /// <summary>Each company counts once. Somebody always can do something.</summary>
    public static List<Move> ListAvailableMoves(DeterminedBoard board)
    {
        var (player, moves) = (board.TurnPlayer, new List<Move>());
        if (board.Phase == Phase.PutCard)
        {
            var hand = board.HandOf(player);
            foreach (var company in Constant.Companies)
            {
                if (hand.Count(company) == 0)
                    continue;
                if (company != board.LastTakenCard)
                    moves.Add(new(MoveKind.PutCardToMarket, company));
                moves.Add(new(MoveKind.PutCardToEstablished, company));
            }
            return moves;
        }
        var fee = 0;
        foreach (var (company, _) in board.Market)
        {
            if (board.Monopoly[(int)company] == player)
                continue;
            fee++;
            var take = new Move(MoveKind.TakeCardFromMarket, company);
            if (!moves.Contains(take))
                moves.Add(take);
        }
        if (board.Chips[player] >= fee)
            moves.Add(new(MoveKind.TakeCardFromPile));
        return moves;
    }

    /// <summary>What everybody would have if the round ended now.</summary>
    public static float[] EvaluateBoard(DeterminedBoard board)
    {
        var values = new float[board.Chips.Length];
        for (var player = 0; player < values.Length; player++)
            values[player] = board.Chips[player];
        foreach (var company in Constant.Companies)
        {
            if (board.Monopoly[(int)company] is >= 0 and var holder)
                values[holder] += ChipValue;
            var (winner, most, isTie, all) = (0, -1, false, 0);
            for (var player = 0; player < values.Length; player++)
            {
                var count = (board.HandOf(player) + board.Established[player]).Count(company);
                all += count;
                isTie = count == most || (count < most && isTie);
                if (count > most)
                    (winner, most) = (player, count);
            }
            if (isTie)
                continue;
            values[winner] += Constant.FlippedCapitalChipValue * (all - most);
            for (var player = 0; player < values.Length; player++)
                values[player] -= player == winner ? 0 : (board.HandOf(player) + board.Established[player]).Count(company);
        }
        return values;
    }

    /// <summary>What everybody has after so many turns, if each always takes the move that is best for them.</summary>
    public static float[] PlayOut(DeterminedBoard board, int depth)
    {
        if (depth == 0 || board.Finish)
            return EvaluateBoard(board);
        var player = board.TurnPlayer;
        var promising = ListAvailableMoves(board).OrderByDescending(move => Try(board, move, EvaluateBoard)[player]).Take(CutForward);
        float[]? best = null;
        foreach (var move in promising.ToArray())
        {
            var values = Try(board, move, next => PlayOut(next, next.Phase == Phase.TakeCard ? depth - 1 : depth));
            if (best == null || values[player] >= best[player])
                best = values;
        }
        return best!;
    }

    private static float[] Try(DeterminedBoard board, Move move, Func<DeterminedBoard, float[]> evaluate)
    {
        board.Move(move);
        var values = evaluate(board);
        board.Undo();
        return values;
    }

    private static IGameInputEvent ToInput(Move move, PlayerId id, Board board)
    {
        return move.Kind switch
        {
            MoveKind.TakeCardFromPile => new InputDrawCardFromPile(id),
            MoveKind.TakeCardFromMarket => new InputTakeCardFromMarket(
                id, board.Market.Where(entry => entry.Card.Company == move.Company).Reverse().MaxBy(entry => entry.Coins).Card.Id),
            MoveKind.PutCardToEstablished => new InputPutCardToEstablished(id, Held()),
            MoveKind.PutCardToMarket => new InputPutCardToMarket(id, Held()),
            _ => throw new ArgumentOutOfRangeException(nameof(move), move, null),
        };

        CardId Held() => board.PlayerOf(id).Hands.First(card => card.Company == move.Company).Id;
    }
}
