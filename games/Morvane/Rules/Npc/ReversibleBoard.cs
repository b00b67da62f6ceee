namespace GameScene.Morvane;

/// <summary>The board in numbers, as a computer player judges it. It doesn't look at the points of hidden chips.</summary>
public sealed class ReversibleBoard
{
    /// <summary>More turns than any round has.</summary>
    public const int Never = 10000;

    private readonly int air;
    private readonly float[][] takenChips;
    private readonly float[] score;
    private readonly int[] position;
    private readonly bool[] lookForward;

    public ReversibleBoard(IReadOnlyBoard board)
    {
        IReadOnlyPlayer[] players = [.. board.Players.Values];
        var levels = AverageLevels(players);
        air = board.Air;
        takenChips = [.. players.Select(player => player.TakenChips.Select(stack => stack.Sum(chip => levels[chip.Level])).ToArray())];
        score = [.. players.Select((player, i) => takenChips[i].Sum() + player.GetScore().Point)];
        position = [.. players.Select(player => player.Position)];
        lookForward = [.. players.Select(player => player.LookForward)];
    }

    /// <summary>The air after everybody has breathed once.</summary>
    public int NextTurnAir => air - takenChips.Where((_, player) => !IsReturned(new PlayerId(player))).Sum(stacks => stacks.Length);

    public int Air => air;

    public IReadOnlyList<float> TakenChips(PlayerId player) => takenChips[player.Value];

    /// <summary>Carried chips count twice: they are what a diver has to lose.</summary>
    public float GetCurrentScore(PlayerId player) => score[player.Value] + takenChips[player.Value].Sum();

    public bool IsReturned(PlayerId player) => position[player.Value] < 0 && !lookForward[player.Value];

    /// <summary>How many turns a diver needs to get home.</summary>
    public int GetEstimatedStepCount(PlayerId player, float[] riskFactors)
    {
        var from = position[player.Value];
        var steps = Math.Max(4 - takenChips[player.Value].Length, 0);
        var jumped = position.Count(other => other >= 0 && other >= from - steps && other < from);
        float distance = from + 1;
        var turns = 0;
        while (distance > 0)
        {
            var move = steps - riskFactors[player.Value] * turns;
            if (move <= 0)
                return Never;
            distance -= move + jumped;
            turns++;
        }
        return turns;
    }

    /// <summary>How many laps the air will last.</summary>
    public int GetEstimatedTurnCount(float[] riskFactors)
    {
        if (takenChips.All(stacks => stacks.Length == 0))
            return air < 1 ? 0 : Never;
        var stepCounts = riskFactors.Select((_, player) => GetEstimatedStepCount(new PlayerId(player), riskFactors)).ToArray();
        float left = air;
        var laps = 0;
        while (left > 0)
        {
            laps++;
            var used = 0f;
            for (var player = 0; player < stepCounts.Length; player++)
            {
                if (stepCounts[player] >= laps)
                    used += laps * 0.5f * (laps - 1) * 0.5f + takenChips[player].Length;
            }
            if (used <= 0)
                return Never;
            left -= used;
        }
        return laps;
    }

    /// <summary>What a chip of each level is worth on average, after those that were brought home.</summary>
    private static Dictionary<int, float> AverageLevels(IReadOnlyPlayer[] players)
    {
        var home = players.SelectMany(player => player.PointChips).ToHashSet();
        return Constant.Chips.GroupBy(chip => chip.Level).ToDictionary(
            level => level.Key,
            level => level.Where(chip => !home.Contains(chip)).Select(chip => (float)chip.Point).DefaultIfEmpty(0).Average());
    }
}
