using PhysicsSimulator;
using VelkCore.Random;

namespace GameScene.Tumbrix;

/// <summary>What computer players know and think. There is one strength of them.</summary>
public sealed partial class NpcService(Board board, SimulatorWrapper pile)
{
    /// <summary>How likely somebody is lifted without whom the pile comes to rest quickly, or falls.</summary>
    private const double Calm = 10000;
    private const double Falling = 0.01;

    /// <summary>Where a plank fell with everything on it: that place is bad.</summary>
    private Posture? lastPutLumberPosition;

    public void Remember(PutPieces put, ISimulationResult result) => lastPutLumberPosition =
        result.DroppedHumans is [var human] && human == put.Human.HumanId && result.DroppedChests is [var chest] && chest == put.Chest.ChestId
        && result.DroppedLumbers is [var lumber] && lumber == put.Lumber.LumberId ? put.Lumber.Posture : null;

    /// <summary>
    /// Those in the water have to be taken; then those who never moved, as nothing rests on them; and then it is drawn among all: the less the pile
    /// misses somebody, the more likely.
    /// </summary>
    public async Task<InputRemoveHuman> ThinkRemoveHuman(PlayerId player, CancellationToken cancellationToken)
    {
        var random = LinqExtensions.DefaultRandom;
        var liftable = board.LiftableHumans;
        HumanId[] free = [.. liftable.Where(IsFree)];
        List<double> stability = [];
        for (var i = 0; i < liftable.Count && free.Length == 0; i++)
            stability.Add(await CalculateStability(liftable[i], cancellationToken));
        var human = free.Length > 0 ? free.Sample(random) : liftable[random.LotIndex(stability)];
        return new InputRemoveHuman(player, human, await pile.NeedsDrumRoll(human, cancellationToken));
    }

    private bool IsFree(HumanId human) => !board.Humans[human].Placed || pile.UnmovedHumans.Contains(human);

    private async Task<double> CalculateStability(HumanId human, CancellationToken cancellationToken)
    {
        var trial = await pile.SimulateLift(human, cancellationToken, PhysicsSimulationConfig.TrialSteps);
        if (trial.AnyDrop)
            return Falling;
        if (trial.MaxFrame < PhysicsSimulationConfig.TrialSteps)
            return Calm;
        var farthest = trial.Objects.Values
            .Select(way => Vector3.Distance(way.FirstPosture.Position, way.LastPosture.Position)).DefaultIfEmpty(0).Max();
        return farthest < 0.1f ? 90 : (1 - MathF.Min(farthest, 0.9f)) * 100;
    }
}
