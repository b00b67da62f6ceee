/*
 * Turns a set of bodies into one recorded path per piece and a reason why the run ended. Callers
 * add all bodies first, call Simulate once, then dispose, which also disposes the world. Each pass
 * of Simulate checks the end conditions, steps the world and has Follow record the pieces that
 * have not dropped; Read compresses the collected frames at the end.
 */
namespace PhysicsSimulator;

public enum SimulationFinishReason
{
    /// <summary>Everything lies still.</summary>
    Fixed,
    MaxStepReached,
    DroppedAll,
}

/// <summary>
/// Pieces as they stand, and what becomes of them: it steps a world of its own until they have come to rest, and records their ways. It
/// can be left to a worker, and the same situation ends the same way wherever it runs.
/// </summary>
public sealed class Situation : IDisposable
{
    private readonly PhysicsWorld world = new(PhysicsSettings.Stacking);
    private readonly List<Recorded> objects = [];
    private bool simulated;

    /// <summary>Something that only carries others.</summary>
    public void AddFixedObject(PhysicsShape shape, Vector3 position) =>
        world.Add(shape, position, Quaternion.Identity, isFixed: true);

    public void AddObject(PhysicsObjectId id, PhysicsShape shape, float mass, Posture posture) =>
        objects.Add(new Recorded(id, world.Add(shape, posture.Position, posture.Rotation, mass: mass)));

    /// <param name="isEndless">Goes on when everything lies still.</param>
    public (SceneAnimation Animation, SimulationFinishReason Reason) Simulate(
        int maxStep = PhysicsSimulationConfig.MaxStep, CancellationToken cancellationToken = default, bool isEndless = false)
    {
        // A second run would start from moved bodies and append to filled frame lists, whose
        // indexes would no longer match the steps.
        if (simulated)
            throw new InvalidOperationException("Already simulated");
        simulated = true;
        foreach (var piece in objects)
            piece.Record(0);
        var (step, stable) = (0, 0);
        while (true)
        {
            cancellationToken.ThrowIfCancellationRequested();
            if (step >= maxStep)
                return (Read(), SimulationFinishReason.MaxStepReached);
            // TrueForAll holds for an empty list, so without recorded pieces and with maxStep
            // above 0 the run ends here at step 0.
            if (objects.TrueForAll(piece => piece.DropFrame > 0))
                return (Read(), SimulationFinishReason.DroppedAll);
            if (stable >= PhysicsSimulationConfig.StableFrameCount && !isEndless)
                return (Read(), SimulationFinishReason.Fixed);
            step++;
            world.Step();
            stable = Follow(step) ? stable + 1 : 0;
        }
    }

    public void Dispose() => world.Dispose();

    /// <summary>Whether all pieces lie still.</summary>
    private bool Follow(int step)
    {
        // At step s a list holds s frames, 0 to s - 1, so IsStable compares step 21 with step 1.
        // Twenty stable steps in a row make step 40 the earliest Fixed end.
        var isStable = step > PhysicsSimulationConfig.StableFrameCount;
        foreach (var piece in objects)
        {
            if (piece.DropFrame > 0)
                continue;
            isStable = isStable && piece.IsStable;
            // Comes after IsStable, which counts back from the previous step, and before Drop, so
            // the last recorded frame of a fallen piece is its drop step.
            piece.Record(step);
            if (piece.Position.Y < PhysicsSimulationConfig.DropThresholdY)
                piece.Drop(step);
        }
        return isStable;
    }

    /// <summary>
    /// Two pieces with the same id make ToDictionary throw, and only here, after the whole run.
    /// </summary>
    private SceneAnimation Read() => new(objects.ToDictionary(
        piece => piece.Id, piece => new PostureAnimation(KeyFrameCompression.Compress(piece.Frames), piece.DropFrame)));

    private sealed class Recorded(PhysicsObjectId id, PhysicsBody body)
    {
        public PhysicsObjectId Id => id;

        /// <summary>One for each step.</summary>
        public List<PostureAnimationKeyFrame> Frames { get; } = [];

        /// <summary>
        /// Steps count from 1, so a positive value marks a fallen piece, which Follow skips from
        /// then on.
        /// </summary>
        public int DropFrame { get; private set; } = -1;

        public Vector3 Position => body.Position;

        public bool IsStable
        {
            get
            {
                const float Farthest = PhysicsSimulationConfig.StableVelocityThreshold;
                var before = Frames[^PhysicsSimulationConfig.StableFrameCount].Posture;
                return Vector3.DistanceSquared(body.Position, before.Position) < Farthest * Farthest
                    && KeyFrameCompression.Angle(body.Rotation, before.Rotation) < PhysicsSimulationConfig.StableAngularVelocityThreshold;
            }
        }

        public void Record(int step) =>
            Frames.Add(new PostureAnimationKeyFrame(step, new Posture(body.Position, body.Rotation), body.Velocity));

        public void Drop(int step)
        {
            DropFrame = step;
            body.Remove();
        }
    }
}
