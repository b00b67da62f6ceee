/*
 * Answers rays, sweeps and overlaps against the bodies of the world without stepping it. Each
 * question first lets the dynamic tree gather candidates by rough bounds, then tests their exact
 * shapes and keeps those whose body carries a PhysicsBody as its tag. Inputs are multiplied by the
 * scale of the settings before they reach the engine, and distances and points are divided by it
 * on the way out.
 */
using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Ludaro.Engine;

/// <summary>Where a ray or a moved shape meets a body. What touched it from the start has distance 0 and no normal.</summary>
public readonly record struct PhysicsHit(PhysicsBody Body, float Distance, Vector3 Point, Vector3 Normal);

/// <summary>Each question clears the given list and writes all answers into it, the nearest first.</summary>
public sealed partial class PhysicsWorld
{
    /// <summary>
    /// Shared by all three questions and refilled by each, so one question must end before another
    /// begins on the same world.
    /// </summary>
    private readonly List<IDynamicTreeProxy> candidates = [];

    public void RayCast(Ray ray, List<PhysicsHit> hits, float length = 1000)
    {
        hits.Clear();
        // The direction stays unscaled: with length 1, the distance comes back in enlarged units.
        // At scale 10 a hit at 25 is reported as 2.5.
        var (origin, direction) = ((JVector)(ray.Origin * Settings.Scale), (JVector)ray.Direction);
        candidates.Clear();
        world.DynamicTree.Query(candidates, origin, direction);
        foreach (var candidate in candidates)
        {
            if (candidate is RigidBodyShape { RigidBody.Tag: PhysicsBody body } shape
                && shape.RayCast(origin, direction, out var normal, out var distance) && distance <= length * Settings.Scale)
            {
                distance /= Settings.Scale;
                hits.Add(new PhysicsHit(body, distance, ray.At(distance), normal));
            }
        }
        Sort(hits);
    }

    /// <summary>Moves a shape along a direction of length 1 and tells what is in its way, and beyond.</summary>
    public void Sweep(
        PhysicsShape shape, Vector3 position, Quaternion rotation, Vector3 direction, List<PhysicsHit> hits, float length = 1000)
    {
        hits.Clear();
        var (moved, start, turn) = Prepare(shape, position, rotation);
        var way = (JVector)(direction * length * Settings.Scale);
        moved.CalculateBoundingBox(turn, start, out var box);
        // Spans the start and the end of the way, so nothing between is missed: a box from 0 to 1
        // in height moved by -5 asks for -5 to 1.
        Collect(new JBoundingBox(JVector.Min(box.Min, box.Min + way), JVector.Max(box.Max, box.Max + way)));
        foreach (var candidate in candidates)
        {
            if (candidate is RigidBodyShape { RigidBody.Tag: PhysicsBody body } other
                && other.Sweep(moved, turn, start, direction, out _, out var point, out var normal, out var distance)
                && distance <= length * Settings.Scale)
            {
                hits.Add(new PhysicsHit(body, distance / Settings.Scale, (Vector3)point / Settings.Scale, normal));
            }
        }
        Sort(hits);
    }

    /// <summary>What a shape at that place would be inside of, in no order.</summary>
    public void Overlap(PhysicsShape shape, Vector3 position, Quaternion rotation, List<PhysicsBody> found)
    {
        found.Clear();
        var (asked, start, turn) = Prepare(shape, position, rotation);
        asked.CalculateBoundingBox(turn, start, out var box);
        Collect(box);
        foreach (var candidate in candidates)
        {
            if (candidate is RigidBodyShape { RigidBody.Tag: PhysicsBody body } other
                && NarrowPhase.Overlap(asked, other, turn, body.Inner.Orientation, start, body.Inner.Position))
            {
                found.Add(body);
            }
        }
    }

    /// <summary>
    /// The sort is not stable, so hits at equal distance may come in any order.
    /// </summary>
    private static void Sort(List<PhysicsHit> hits) => hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));

    /// <summary>
    /// The engine places a shape by its centre of mass, so the turned centre is added, just as
    /// PhysicsBody.Place does.
    /// </summary>
    private (RigidBodyShape Shape, JVector Position, JQuaternion Rotation) Prepare(
        PhysicsShape shape, Vector3 position, Quaternion rotation) =>
        (shape.Example(Settings.Scale), (position + Vector3.Transform(shape.Center, rotation)) * Settings.Scale, rotation);

    private void Collect(JBoundingBox box)
    {
        candidates.Clear();
        world.DynamicTree.Query(candidates, box);
    }
}
