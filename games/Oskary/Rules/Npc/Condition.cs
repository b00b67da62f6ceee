namespace GameScene.Oskary;

/// <summary>What one player knows in its turn.</summary>
/// <param name="Suspects">As this player sees them; who is named where it can't look doesn't count.</param>
/// <param name="Alibis">Whom this player knows to be innocent.</param>
internal sealed record Condition(
    IReadOnlyList<PersonTile> AllTiles, IReadOnlyList<PersonTile> Suspects, int UnseenIndex, IReadOnlyList<PersonTile> Alibis)
{
    /// <summary>What the turn player knows.</summary>
    public Condition(Board board)
        : this(board.AllTiles, board.Suspects, board.NextUnseenIndex, board.TurnPlayer.Alibis)
    {
    }

    /// <summary>Everybody who may be the unseen suspect.</summary>
    private IEnumerable<PersonTile> Hidden => AllTiles.Where(
        tile => !Alibis.Contains(tile) && tile != Suspects[(UnseenIndex + 1) % 3] && tile != Suspects[(UnseenIndex + 2) % 3]);

    /// <summary>All that the player before or after this one may know.</summary>
    /// <param name="unseenIndex">Where that player can't look; if it is the same suspect, nobody is assumed there.</param>
    /// <param name="sharedAlibi">Whom both know to be innocent; the other alibi follows it.</param>
    public IEnumerable<Condition> Neighbours(int unseenIndex, PersonTile sharedAlibi)
    {
        PersonTile[] hidden = [.. Hidden];
        PersonTile[] unseen = unseenIndex == UnseenIndex ? [Suspects[UnseenIndex]] : hidden;
        return
            from suspect in unseen
            from alibi in hidden
            where unseenIndex == UnseenIndex || alibi != suspect
            select new Condition(AllTiles, Assume(suspect), unseenIndex, [sharedAlibi, alibi]);
    }

    /// <summary>How likely each suspect is the criminal: every tile that may be the unseen one counts the same.</summary>
    public SuspectsProbability GetCriminalProbability() =>
        SuspectsProbability.Average(Hidden.Select(tile => SuspectsProbability.Only(Board.GetCriminalIndex(Assume(tile)))));

    /// <summary>The same after the declaration of the player before.</summary>
    /// <param name="hypotheses">What that player may have known; none if nothing explains the declaration.</param>
    public SuspectsProbability GetCriminalProbability(IReadOnlyList<Expected> hypotheses) => hypotheses.Count == 0
        ? GetCriminalProbability()
        : SuspectsProbability.Average(hypotheses.Select(hypothesis => hypothesis.Suspect == null
            ? (this with { Alibis = [.. Alibis, hypothesis.Alibi] }).GetCriminalProbability()
            : SuspectsProbability.Only(Board.GetCriminalIndex(Assume(hypothesis.Suspect)))));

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

    /// <summary>The suspects, if this is the unseen one.</summary>
    private PersonTile[] Assume(PersonTile unseen)
    {
        PersonTile[] suspects = [.. Suspects];
        suspects[UnseenIndex] = unseen;
        return suspects;
    }
}

/// <summary>What the player before may have known.</summary>
/// <param name="Suspect">Who lies where that player declared; none where that one didn't look either.</param>
/// <param name="Alibi">Its alibi tile that the next player doesn't know.</param>
/// <param name="Probability">How it would then have declared.</param>
internal readonly record struct Expected(PersonTile? Suspect, PersonTile Alibi, SuspectsProbability Probability);
