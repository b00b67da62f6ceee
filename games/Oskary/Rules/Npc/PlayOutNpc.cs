using VelkCore.Random;
using static GameScene.Oskary.SuspectsProbability;

namespace GameScene.Oskary;

/// <summary>
/// How a computer player accuses: it weighs what it sees against what the player before must have seen, and thinks of what the next player
/// will make of its own chip.
/// </summary>
public static class PlayOutNpc
{
    private const int SureEmote = 22;
    private const int UnsureEmote = 38;

    public static Task<IGameInputEvent> Think(
        Action<int> sendChat, PlayerId playerId, Board board, CancellationToken cancellationToken) => board.Phase switch
        {
            Phase.DeclareCriminal => DeclareCriminal(sendChat, playerId, board, cancellationToken),
            Phase.RoundSetUp or Phase.RoundResult or Phase.GameResult =>
                throw new InvalidOperationException($"There is nothing to think about in {board.Phase}."),
            _ => throw new ArgumentOutOfRangeException(nameof(Phase), board.Phase, null),
        };

    /// <summary>The hypotheses under which the previous player most likely declares as it did; none if nothing explains it.</summary>
    /// <param name="condition">What the player after it knows, who can't look at the suspect that it declared.</param>
    internal static IReadOnlyList<Expected> PreviousPlayerSeen(Condition condition, int prevPlayerUnseen, PersonTile sharedAlibi)
    {
        var declared = condition.UnseenIndex;
        return Likeliest([.. condition.Neighbours(prevPlayerUnseen, sharedAlibi).Select(previous => new Expected(
            prevPlayerUnseen == declared ? null : previous.Suspects[declared], previous.Alibis[1], previous.GetDetermineProbability()))],
            declared);
    }

    /// <summary>What the next player will think of each suspect after each possible declaration; nothing for the last player.</summary>
    internal static IReadOnlyList<SuspectsProbability> NextPlayerDetermine(Board board)
    {
        if (board.TurnPlayerIndex + 1 >= board.PlayerOrder.Count)
            return [];
        var condition = new Condition(board);
        var shared = SharedAlibi(board.TurnPlayer, board.PlayerOrder[board.TurnPlayerIndex + 1]);
        return [.. Enumerable.Range(0, Constant.Suspects).Select(declared => Average(
            condition.Neighbours(declared, shared).Select(
                next => next.GetCriminalProbability(PreviousPlayerSeen(next, condition.UnseenIndex, shared)))))];
    }

    /// <summary>How likely the turn player thinks each suspect to be the criminal.</summary>
    internal static SuspectsProbability Judge(Board board)
    {
        var condition = new Condition(board);
        var own = condition.GetCriminalProbability();
        if (board.TurnPlayerIndex == 0)
            return own;
        var previous = board.PlayerOrder[board.TurnPlayerIndex - 1];
        var hypotheses = PreviousPlayerSeen(condition, previous.UnseenIndex, SharedAlibi(previous, board.TurnPlayer));
        var weight = Trust(previous) * (1 - (board.TurnPlayerIndex - 1.0) / (board.PlayerOrder.Count - 1));
        return own * (1 - weight) + condition.GetCriminalProbability(hypotheses) * weight;
    }

    /// <summary>What each declaration is worth.</summary>
    internal static double[] Score(Board board, SuspectsProbability chances)
    {
        var next = NextPlayerDetermine(board);
        var others = board.PlayerOrder.Count - 1.0;

        // Whoever is deceived is only one of the others, so a bluff is worth less the more they are.
        var hope = Trust(board.TurnPlayer) * (1 - board.TurnPlayerIndex / others) / others;
        return [.. board.Declarations.Select((pile, suspect) =>
        {
            var (p, chips) = (chances[suspect], pile.Count);
            if (next.Count == 0)
                return p - (1 - p) * chips;
            var q = next[suspect][suspect];
            return p * q + (chips + 2) * p * (1 - q) + hope * (chips + 4) * (1 - p) * q - hope * (chips + 1) * (1 - p) * (1 - q);
        })];
    }

    /// <summary>The best score; among equals the fewest chips, and among those any.</summary>
    internal static int Choose(IReadOnlyList<double> scores, IReadOnlyList<IReadOnlyList<Chip>> declarations)
    {
        var (chosen, ties) = (0, 1);
        for (var i = 1; i < scores.Count; i++)
        {
            if (!Approximately(scores[i], scores[chosen]))
            {
                if (scores[i] > scores[chosen])
                    (chosen, ties) = (i, 1);
            }
            else if (declarations[i].Count < declarations[chosen].Count)
            {
                (chosen, ties) = (i, 1);
            }
            else if (declarations[i].Count == declarations[chosen].Count && LinqExtensions.DefaultRandom.Next() * ++ties < 1)
            {
                chosen = i;
            }
        }
        return chosen;
    }

    private static async Task<IGameInputEvent> DeclareCriminal(
        Action<int> sendChat, PlayerId playerId, Board board, CancellationToken cancellationToken)
    {
        if (board.TurnPlayer.Id != playerId)
            throw new InvalidOperationException("board.TurnPlayer.Id != playerId");
        var chances = Judge(board);
        var declared = Choose(Score(board, chances), board.Declarations);
        var spread = Enumerable.Range(0, Length).Max(i => chances[i]) - Enumerable.Range(0, Length).Min(i => chances[i]);
        if (spread <= 0.2 && board.TurnPlayerIndex > 0)
            sendChat(UnsureEmote);
        else if (spread > 0.85 && board.TurnPlayerIndex == board.PlayerOrder.Count - 1)
            sendChat(SureEmote);
        await Frame.Delay(1 + 0.5 * LinqExtensions.DefaultRandom.Next(), cancellationToken);
        return new InputDeclareCriminal(playerId, declared);
    }

    private static IReadOnlyList<Expected> Likeliest(List<Expected> hypotheses, int declared)
    {
        if (Approximately(hypotheses.Sum(hypothesis => hypothesis.Probability[declared]), 0))
            return [];
        var likeliest = new List<Expected> { hypotheses[0] };
        foreach (var hypothesis in hypotheses.Skip(1))
        {
            var (one, best) = (hypothesis.Probability[declared], likeliest[0].Probability[declared]);
            if (!Approximately(one, best))
            {
                if (one < best)
                    continue;
                likeliest.Clear();
            }
            likeliest.Add(hypothesis);
        }
        return likeliest;
    }

    private static PersonTile SharedAlibi(Player player, Player neighbour) => player.Alibis.First(neighbour.Alibis.Contains);

    /// <summary>Who has been wrong often is less to be believed.</summary>
    private static double Trust(Player player) => 1 - 0.25 * player.IneptChips.Count;
}
