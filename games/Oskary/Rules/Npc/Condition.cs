namespace GameScene.Oskary;

/// <summary>What one player knows; hypotheses are written into it.</summary>
internal sealed class Condition
{
    public Condition(int players, IReadOnlyList<PersonTile> suspects) =>
        (AllTiles, UnseenIndex, Suspects, Alibis) = (Constant.GetTiles(players), -1, [.. suspects], new PersonTile?[2]);

    /// <summary>What the turn player knows.</summary>
    public Condition(Board board) => (AllTiles, UnseenIndex, Suspects, Alibis) =
        (board.AllTiles, board.NextUnseenIndex, [.. board.Suspects], [.. board.TurnPlayer.Alibis]);

    public IReadOnlyList<PersonTile> AllTiles { get; }

    public PersonTile[] Suspects { get; }

    public PersonTile?[] Alibis { get; }

    /// <summary>Others who are known not to be the unseen suspect.</summary>
    public List<PersonTile> Excepts { get; } = [];

    public int UnseenIndex { get; set; }

    /// <summary>How likely each suspect is the criminal: every tile that may be the unseen one counts the same.</summary>
    public SuspectsProbability GetCriminalProbability()
    {
        var (seen1, seen2) = (Suspects[(UnseenIndex + 1) % 3].Id, Suspects[(UnseenIndex + 2) % 3].Id);
        var weight = 1.0 / (AllTiles.Count - 4);
        var assumed = Suspects.ToArray();
        var result = default(SuspectsProbability);
        foreach (var tile in AllTiles)
        {
            if (Excepts.Contains(tile) || Alibis.Contains(tile) || tile.Id == seen1 || tile.Id == seen2)
                continue;
            assumed[UnseenIndex] = tile;
            result += SuspectsProbability.Only(Board.GetCriminalIndex(assumed), weight);
        }
        return result;
    }

    /// <summary>How somebody who knows this would declare: one of the likeliest suspects.</summary>
    public SuspectsProbability GetDetermineProbability()
    {
        var chances = GetCriminalProbability();
        var (best, marks, count) = (0, SuspectsProbability.Only(0), 1);
        for (var i = 1; i < SuspectsProbability.Length; i++)
        {
            if (SuspectsProbability.Approximately(chances[i], chances[best]))
                (marks, count) = (marks + SuspectsProbability.Only(i), count + 1);
            else if (chances[i] > chances[best])
                (best, marks, count) = (i, SuspectsProbability.Only(i), 1);
        }
        return marks / count;
    }

    /// <summary>How likely each suspect is the criminal, if one of these hypotheses about an earlier player is true.</summary>
    /// <param name="hypotheses">At least one.</param>
    /// <param name="suspectIndex">Whom their suspects stand for.</param>
    public SuspectsProbability GetCriminalProbability(IReadOnlyList<Expected> hypotheses, int suspectIndex)
    {
        var result = default(SuspectsProbability);
        foreach (var (suspect, alibi, _) in hypotheses)
        {
            if (suspect == null)
            {
                Excepts.Clear();
                Excepts.Add(alibi);
                result += GetCriminalProbability() / hypotheses.Count;
            }
            else
            {
                Suspects[suspectIndex] = suspect;
                result += SuspectsProbability.Only(Board.GetCriminalIndex(Suspects), 1.0 / hypotheses.Count);
            }
        }
        return result;
    }
}

/// <summary>What the player before may have known.</summary>
/// <param name="Suspect">Who lies where that player declared; none where that one didn't look either.</param>
/// <param name="Alibi">Its alibi tile that the next player doesn't know.</param>
/// <param name="Probability">How it would then have declared.</param>
internal readonly record struct Expected(PersonTile? Suspect, PersonTile Alibi, SuspectsProbability Probability);
