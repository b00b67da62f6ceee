namespace GameScene.Ombrel;

/// <summary>
/// What stones are worth to a seat. Early in a round that is how much of a colour it holds itself; towards the end, how common the colour
/// is.
/// </summary>
internal sealed class EvalValue
{
    public EvalValue(Augur augur)
    {
        var (all, own) = (augur.EstimatedBagSum, augur.MyBag);
        Advantage = StoneVector.Judge(color => all.SumWithoutGold == 0 ? 0 : Log(5 * all[color] / all.SumWithoutGold));
        Occupancies = StoneVector.Judge(color => all[color] < 1 ? -1 : Log(own[color] / all[color]));
        Ending = GetEnding(augur);
        RevealedFactor = 1 - augur.RevealedSum.Sum / all.Sum;
        ColorsEval = StoneVector.Judge(
            color => RevealedFactor * ((1 - Ending) * Occupancies[color] + Ending * Advantage[color]));
        ColorsEvalWhenOvereager = StoneVector.Judge(
            color => RevealedFactor * ((1 - Ending) * Occupancies[color] + Ending * Ending * Math.Min(Advantage[color], 0)));
    }

    /// <summary>How near the round is to its end, from 0 to 1.</summary>
    public float Ending { get; }

    /// <summary>How much more of a colour is in all hands than an even share.</summary>
    public StoneVector Advantage { get; }

    /// <summary>The seat's own share of a colour.</summary>
    public StoneVector Occupancies { get; }

    /// <summary>The share of all hands that nobody has seen yet.</summary>
    public float RevealedFactor { get; }

    /// <summary>One stone's worth.</summary>
    public StoneVector ColorsEval { get; }

    /// <summary>The same where the seat holds too many.</summary>
    public StoneVector ColorsEvalWhenOvereager { get; }

    public float EvalBag(StoneVector bag) => StoneVector.Of(
        color => bag[color] * (bag[color] >= Constant.Overeager ? ColorsEvalWhenOvereager : ColorsEval)[color]).Sum;

    private static float Log(float share) => Math.Clamp(MathF.Log(share), -1, 1);

    private float GetEnding(Augur augur)
    {
        var (nearest, trash) = (0f, augur.Trash);
        for (var player = 0; player < augur.Players; player++)
        {
            var bag = augur.GetEstimatedBag(player);
            foreach (var color in Constant.Colors)
                nearest = Math.Max(nearest, trash[color] - bag[color] * Advantage[color]);
        }
        return Math.Min(1, nearest / Constant.StoneCountForRoundEnd(augur.Players));
    }
}
