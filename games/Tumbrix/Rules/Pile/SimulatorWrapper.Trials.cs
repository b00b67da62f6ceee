using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <content>What a move would do. Nothing of it changes the pile, and all of it happens beside the main loop.</content>
public sealed partial class SimulatorWrapper
{
    /// <summary>For how many steps each lift was looked at, for as long as the pile is the same.</summary>
    private Dictionary<HumanId, (int Steps, SceneAnimation Animation)> lifts = [];

    /// <summary>What stands on the pile while this person is in the air.</summary>
    public SimulatorObject[] Without(HumanId human) =>
        [.. objects.Values.Where(piece => piece is not SimulatorHuman standing || standing.HumanId != human)];

    /// <summary>The pile with three more pieces, let down as far as they were held above it.</summary>
    public SimulatorObject[] With(PutPieces put) => [
        .. objects.Values,
        .. put.All.Select(piece => piece with { Posture = piece.Posture with { Position = piece.Position - new Vector3(0, LiftLumber, 0) } })];

    public Task<SceneAnimation> Simulate(
        SimulatorObject[] pieces, CancellationToken cancellationToken, int maxStep = PhysicsSimulationConfig.MaxStep) =>
        MainLoop.Current.OnWorker(() => Run(pieces, maxStep, cancellationToken));

    /// <summary>What becomes of the pile without this person. It is known at once if somebody has asked before.</summary>
    public async Task<SceneAnimation> SimulateLift(
        HumanId human, CancellationToken cancellationToken, int maxStep = PhysicsSimulationConfig.MaxStep)
    {
        var known = lifts;
        if (known.TryGetValue(human, out var lift) && (lift.Steps >= maxStep || lift.Animation.MaxFrame < lift.Steps))
            return lift.Animation;
        var animation = await Simulate(Without(human), cancellationToken, maxStep);
        known[human] = (maxStep, animation);
        return animation;
    }

    /// <summary>Whether lifting this person is worth a drum roll: something may fall or at least shift.</summary>
    public async Task<bool> NeedsDrumRoll(HumanId human, CancellationToken cancellationToken)
    {
        var left = Without(human).Length;
        if (left == 0 || left == objects.Count || unmoved.Contains(human))
            return false;
        var trial = await SimulateLift(human, cancellationToken, PhysicsSimulationConfig.DrumRollSteps);
        return trial.MaxFrame >= PhysicsSimulationConfig.DrumRollSteps || trial.Objects.Values.Any(IsRisky);
    }

    /// <summary>
    /// Whether a recording is one of exactly these pieces. It comes from another member: what doesn't fit never reaches the pile.
    /// </summary>
    public static bool Fits(SceneAnimation? animation, SimulatorObject[] pieces) =>
        animation is { Objects: { } ways } && ways.Count == pieces.Length
        && pieces.All(piece => ways.TryGetValue(piece.PhysicsObjectId, out var way) && IsSound(way));

    internal SceneAnimation Run(SimulatorObject[] pieces, int maxStep, CancellationToken cancellationToken)
    {
        using var situation = new Situation();
        situation.AddFixedObject(PhysicsShape.Box(raft.Size + new Vector3(0, PieceShape.Contact, 0)), raft.Position);
        foreach (var piece in pieces)
            situation.AddObject(piece.PhysicsObjectId, piece.Shape.Body, piece.Shape.Mass, piece.Posture);
        return situation.Simulate(maxStep, cancellationToken).Animation;
    }

    private static bool IsRisky(PostureAnimation way) => way.IsDrop
        || Vector3.DistanceSquared(way.FirstPosture.Position, way.LastPosture.Position) > 0.01f
        || KeyFrameCompression.Angle(way.FirstPosture.Rotation, way.LastPosture.Rotation) > 1;

    private static bool IsSound(PostureAnimation? way) =>
        way is { Frames: [{ Frame: 0 }, ..] frames } && frames.All(IsSound) && way.LastFrame <= PhysicsSimulationConfig.MaxStep
        && frames.Zip(frames.Skip(1)).All(pair => pair.First.Frame < pair.Second.Frame)
        && (way.Dropped == -1 || way.Dropped == way.LastFrame);

    private static bool IsSound(PostureAnimationKeyFrame? frame) =>
        frame != null && float.IsFinite(frame.Velocity.LengthSquared()) && IsSound(frame.Posture);

    /// <summary>Numbers from elsewhere that are a place and a rotation.</summary>
    internal static bool IsSound(Posture posture) =>
        float.IsFinite(posture.Position.LengthSquared()) && MathF.Abs(posture.Rotation.LengthSquared() - 1) < 0.01f;
}
