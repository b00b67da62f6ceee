using System.Numerics;
using Jitter2;
using Jitter2.Dynamics;

namespace Ludaro.Engine;

/// <summary>
/// Solid pieces that fall, push and carry each other. It stands still until it is stepped, but answers questions at any time. Scenes
/// have one of their own (<see cref="ScenePhysics"/>); whoever makes another one steps it by hand.
/// </summary>
public sealed partial class PhysicsWorld : IDisposable
{
    /// <summary>Slower than this, in units and radians a second, counts as hardly moving.</summary>
    private const float Slow = 0.1f;
    private const float SlowTurn = 2;

    /// <summary>What fell off the table has vanished long before it is so deep.</summary>
    private const float Deepest = -10;

    private readonly World world;
    private readonly List<PhysicsBody> bodies = [];
    private int stepsDue;

    public PhysicsWorld(PhysicsSettings settings)
    {
        Settings = settings;
        world = new World
        {
            Gravity = new Vector3(0, -settings.Gravity * settings.Scale, 0),
            SubstepCount = settings.PartsOfStep,
            AllowDeactivation = Sleeps,
            SolveMode = SolveMode.Deterministic,
        };
    }

    public PhysicsSettings Settings { get; }

    /// <summary>Nothing would change in a step.</summary>
    public bool IsAtRest => stepsDue == 0;

    private bool Sleeps => Settings.LongestUnrest > 0;

    /// <param name="mass">0 for that of its volume.</param>
    public PhysicsBody Add(
        PhysicsShape shape, Vector3 position, Quaternion rotation, bool isFixed = false, object? owner = null, float mass = 0)
    {
        var inner = world.CreateRigidBody();
        inner.AddShape(shape.Make(Settings.Scale));
        if (mass > 0)
            inner.SetMassInertia(mass);
        inner.Friction = Settings.Friction;
        inner.Damping = (Settings.Damping, Settings.TurnDamping);
        inner.DeactivationTime = TimeSpan.FromSeconds(0.25);
        if (isFixed)
            inner.MotionType = MotionType.Static;
        var body = new PhysicsBody(this, inner, shape) { Owner = owner };
        inner.Tag = body;
        body.Place(position, rotation);
        bodies.Add(body);
        return body;
    }

    /// <summary>Lets <see cref="PhysicsSettings.StepSeconds"/> pass.</summary>
    public void Step()
    {
        world.Step(Settings.StepSeconds, multiThread: false);
        if (Sleeps)
            CalmDown();
        stepsDue = world.RigidBodies.ActiveCount > 0 ? 1 : Math.Max(stepsDue - 1, 0);
    }

    public void Dispose() => world.Dispose();

    internal void Remove(PhysicsBody body)
    {
        if (!bodies.Remove(body))
            return;
        world.Remove(body.Inner);
        Wake();
    }

    /// <summary>What was changed from outside takes effect in the next step, and wakes others in the one after.</summary>
    internal void Wake() => stepsDue = 2;

    /// <summary>
    /// A heap may tremble for long: it is put to rest when all its pieces have had their time. What fell off the table is put to rest too.
    /// </summary>
    private void CalmDown()
    {
        PhysicsBody? tired = null;
        foreach (var body in bodies)
        {
            body.Unrest = body.IsAtRest ? 0 : body.Unrest + Settings.StepSeconds;
            if (body.Unrest > 0 && body.Position.Y < Deepest)
                world.ForceSleepIsland(body.Inner.Island);
            if (body.Unrest > Settings.LongestUnrest && (tired == null || body.Unrest > tired.Unrest))
                tired = body;
        }
        if (tired != null && IsCalm(tired))
            world.ForceSleepIsland(tired.Inner.Island);
    }

    private bool IsCalm(PhysicsBody one)
    {
        foreach (var inner in one.Inner.Island.Bodies)
        {
            if (inner.Tag is PhysicsBody { IsFixed: false } body && (body.Unrest < Settings.LongestUnrest
                || body.Velocity.LengthSquared() > Slow * Slow || inner.AngularVelocity.LengthSquared() > SlowTurn * SlowTurn))
            {
                return false;
            }
        }
        return true;
    }
}
