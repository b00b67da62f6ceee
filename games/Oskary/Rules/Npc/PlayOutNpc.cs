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
    internal static IReadOnlyList<Expected> PreviousPlayerSeen(
        int players, IReadOnlyList<PersonTile> suspects, int prevPlayerUnseen, int prevPlayerDeclare, PersonTile sharedAlibi,
        PersonTile uniqueAlibi)
    {
        var condition = new Condition(players, suspects) { UnseenIndex = prevPlayerUnseen };
        condition.Alibis[1] = sharedAlibi;
        PersonTile[] known = [sharedAlibi, uniqueAlibi, suspects[(prevPlayerDeclare + 1) % 3], suspects[(prevPlayerDeclare + 2) % 3]];
        PersonTile[] candidates = [.. condition.AllTiles.Where(tile => !known.Contains(tile))];
        var hypotheses = new List<Expected>();
        if (prevPlayerUnseen == prevPlayerDeclare)
        {
            AssumeAlibis(null);
        }
        else
        {
            foreach (var suspect in candidates)
            {
                condition.Suspects[prevPlayerDeclare] = suspect;
                AssumeAlibis(suspect);
            }
        }
        return Likeliest(hypotheses, prevPlayerDeclare);

        void AssumeAlibis(PersonTile? suspect)
        {
            foreach (var alibi in candidates.Where(tile => tile != suspect))
            {
                condition.Alibis[0] = alibi;
                hypotheses.Add(new(suspect, alibi, condition.GetDetermineProbability()));
            }
        }
    }

    /// <summary>What the next player will think of each suspect after each possible declaration; nothing for the last player.</summary>
    internal static IReadOnlyList<SuspectsProbability> NextPlayerDetermine(Board board)
    {
        if (board.TurnPlayerIndex + 1 >= board.PlayerOrder.Count)
            return [];
        var (player, next) = (board.TurnPlayer, board.PlayerOrder[board.TurnPlayerIndex + 1]);
        var (shared, unique) = Alibis(player, next);
        PersonTile[] hidden = [.. board.AllTiles.Where(tile => !player.Alibis.Contains(tile) && !player.SeenSuspects.Contains(tile))];

        // One condition serves all declarations: what one leaves in it stays for those that follow.
        var condition = new Condition(board);
        condition.Alibis[1] = shared;
        return [.. Enumerable.Range(0, Constant.Suspects).Select(Judge)];

        SuspectsProbability Judge(int declared)
        {
            condition.UnseenIndex = declared;
            var hypotheses = PreviousPlayerSeen(board.Players.Count, board.Suspects, player.UnseenIndex, declared, shared, unique);
            if (declared == player.UnseenIndex)
                return AssumeAlibis(null, hypotheses) / hidden.Length;
            var result = default(SuspectsProbability);
            foreach (var suspect in hidden)
            {
                condition.Suspects[player.UnseenIndex] = suspect;
                result += AssumeAlibis(suspect, hypotheses);
            }
            return result / (hidden.Length * hidden.Length - hidden.Length);
        }

        SuspectsProbability AssumeAlibis(PersonTile? suspect, IReadOnlyList<Expected> hypotheses)
        {
            var result = default(SuspectsProbability);
            foreach (var alibi in hidden.Where(tile => tile != suspect))
            {
                condition.Alibis[0] = alibi;
                result += hypotheses.Count == 0
                    ? condition.GetCriminalProbability()
                    : condition.GetCriminalProbability(hypotheses, player.UnseenIndex);
            }
            return result;
        }
    }

    /// <summary>How likely the turn player thinks each suspect to be the criminal.</summary>
    internal static SuspectsProbability Judge(Board board)
    {
        var condition = new Condition(board);
        var own = condition.GetCriminalProbability();
        if (board.TurnPlayerIndex == 0)
            return own;
        var previous = board.PlayerOrder[board.TurnPlayerIndex - 1];
        var (shared, unique) = Alibis(previous, board.TurnPlayer);
        var hypotheses = PreviousPlayerSeen(
            board.Players.Count, board.Suspects, previous.UnseenIndex, previous.LastDeclaredIndex, shared, unique);
        if (hypotheses.Count == 0)
            return own;
        var evidence = condition.GetCriminalProbability(hypotheses, board.TurnPlayer.UnseenIndex);
        var weight = Trust(previous) * (1 - (board.TurnPlayerIndex - 1.0) / (board.PlayerOrder.Count - 1));
        return own * (1 - weight) + evidence * weight;
    }

    /// <summary>What each declaration is worth.</summary>
    internal static double[] Score(Board board, SuspectsProbability chances)
    {
        var next = NextPlayerDetermine(board);
        var hope = Trust(board.TurnPlayer) * (1 - (double)board.TurnPlayerIndex / (board.PlayerOrder.Count - 1));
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

    /// <summary>The alibi tile of a player that its neighbour holds too, and the one that it holds alone.</summary>
    private static (PersonTile Shared, PersonTile Unique) Alibis(Player player, Player neighbour) =>
        (player.Alibis.First(neighbour.Alibis.Contains), player.Alibis.First(tile => !neighbour.Alibis.Contains(tile)));

    /// <summary>Who has been wrong often is less to be believed.</summary>
    private static double Trust(Player player) => 1 - 0.25 * player.IneptChips.Count;
}
