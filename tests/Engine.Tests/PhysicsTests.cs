/*
 * Checks the physics on two levels: as PhysicsPiece components in the host's scene, which move as
 * the host lets time pass, and as a PhysicsWorld that is filled, stepped and questioned directly.
 * Ground and Put build the scenes of the first kind. The ground's upper side lies at height 0
 * there, so expected heights follow from half the thickness of what lies on it. A scene has a
 * world only while it has active pieces. Falls are checked by ranges, but repeated runs and pieces
 * at rest by exact equality.
 */
using System.Numerics;

namespace Ludaro.Engine.Tests;

public sealed class PhysicsTests : IDisposable
{
    /// <summary>
    /// With a thickness of 0.02, a medal on the ground has its centre at 0.01 and one on top of it
    /// at 0.03. The narrow ranges below come from this.
    /// </summary>
    private static readonly PhysicsShape Medal = PhysicsShape.Disc(0.15f, 0.02f);

    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void AHeapComesToRestBetweenItsWallsAndCostsNothingThen()
    {
        var ground = Ground();
        // The wall's near side lies at 0.35 - 0.1 = 0.25, which no medal's centre may pass.
        Put(PhysicsShape.Box(new Vector3(0.2f, 2, 4)), new Vector3(0.35f, 0, 0), PieceMotion.Fixed);
        // Each starts 0.03 above the one before, more than the thickness of 0.02, so none overlap
        // at first.
        var heap = Enumerable.Range(0, 30)
            .Select(i => Put(Medal, new Vector3(i % 3 * 0.06f, 0.2f + 0.03f * i, i % 4 * 0.05f), PieceMotion.Loose)).ToArray();
        // The ground ends at 10, so this one falls past it. It has to be stopped at about -10, or
        // the world would never come to rest.
        var lost = Put(Medal, new Vector3(0, 0, 30), PieceMotion.Loose);
        host.Pass(2.5);
        Assert.True(host.Scene.Physics.World!.IsAtRest);
        Assert.InRange(lost.Transform.Position.Y, -11, -9);
        Assert.All(heap, medal =>
        {
            Assert.True(medal.IsAtRest);
            Assert.InRange(medal.Transform.Position.Y, 0.008f, 0.4f);
            Assert.InRange(medal.Transform.Position.X, -1, 0.25f);
        });

        // A resting world may cost no object per frame: less than 1000 bytes for 100 frames.
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Frames(100);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);

        foreach (var medal in heap)
            medal.Object.Active = false;
        // The parent is the root of the scene, so the wall and the lost medal go along with the
        // ground. No piece is left, and so no world.
        ground.Object.Parent!.DestroyNow();
        Assert.Null(host.Scene.Physics.World);
    }

    [Fact]
    public void AnAnimationTakesAPieceOutOfAColumnAndGivesItBack()
    {
        Ground();
        var low = Put(Medal, new Vector3(0, 0.02f, 0), PieceMotion.Loose);
        var high = Put(Medal, new Vector3(0, 0.05f, 0), PieceMotion.Loose);
        host.Pass(1);
        Assert.InRange(high.Transform.Position.Y, 0.028f, 0.031f);

        // A carried piece holds nothing up: the upper medal falls to the ground through the place
        // of the lower one, which stays where it is.
        low.Motion = PieceMotion.Carried;
        host.Pass(1);
        Assert.InRange(low.Transform.Position.Y, 0.008f, 0.011f);
        Assert.InRange(high.Transform.Position.Y, 0.008f, 0.011f);

        // Given back inside the other one, it ends on top of it.
        low.Drop();
        host.Pass(1);
        Assert.InRange(low.Transform.Position.Y, 0.028f, 0.031f);

        // What is moved from outside while it lies there falls anew.
        low.Transform.Position = new Vector3(1, 0.5f, 0);
        host.Pass(1);
        Assert.InRange(low.Transform.Position.Y, 0.008f, 0.011f);
        Assert.Equal(1, low.Transform.Position.X, 0.01f);

        // What lies on something that is lifted comes along.
        var card = new SceneObject("Card", host.Scene.Root);
        // The card lies at the origin, so its move by (1, 1, 0) should take the medal from about
        // (1, 0.01) to (2, 1.01).
        low.Transform.SetParent(card.Transform, keepPlace: true);
        host.Do(() => card.Transform.MoveTo(new Vector3(1, 1, 0), 0.5f, Ease.Linear).Detach());
        host.Pass(0.5);
        Assert.InRange(low.Transform.Position.Y, 0.9f, 1.02f);
        Assert.Equal(2, low.Transform.Position.X, 0.01f);
    }

    [Theory]
    [InlineData(false, 0.16f)]
    [InlineData(true, 0.021f)]
    public void ManyPiecesDroppedAtOneSpotWhileSkippingLieStillAtOnce(bool stones, float highest)
    {
        Ground();
        // Its near side is at 2.2, only 0.2 beside the spot, so the heap can't spread evenly.
        Put(PhysicsShape.Box(new Vector3(0.2f, 1, 4)), new Vector3(2.3f, 0, 1), PieceMotion.Fixed);
        var shape = stones ? PhysicsShape.Hull(Corners(0.1f, 0.04f)) : Medal;
        // All start at the same point, 0.2 below the ground's surface. Carried pieces don't push
        // each other apart, so they stay there until they are dropped.
        var heap = Enumerable.Range(0, 40).Select(_ => Put(shape, new Vector3(2, -0.2f, 1), PieceMotion.Carried)).ToArray();
        foreach (var piece in heap)
            piece.Drop(SkipToken.Always);
        var places = heap.Select(piece => piece.Transform.Position).ToArray();
        // For medals the limit of 0.021 means a single layer, since a second one would lie at
        // 0.03. Stones may pile up to 0.16.
        Assert.All(places, place => Assert.InRange(place.Y, 0.009f, highest));
        Assert.All(places, place => Assert.True(Vector3.Distance(place, new Vector3(2, 0, 1)) < 0.7f));
        host.Pass(1);
        // Compared exactly: a second of simulation may not shift anything.
        Assert.Equal(places, heap.Select(piece => piece.Transform.Position));
    }

    [Fact]
    public void AWorldStepsByHandAndEndsAlikeEachTime()
    {
        var (first, second) = (Topple(), Topple());
        // Exact equality again: the same steps from the same start must give the same numbers.
        Assert.Equal(first, second);
        Assert.InRange(first[0].Y, 0.29f, 0.32f);
        Assert.True(first[1].Y < -4, "The plank beyond the edge falls.");

        static Vector3[] Topple()
        {
            using var world = new PhysicsWorld(PhysicsSettings.Stacking);
            // The floor's edge is at 6. The plank with its centre at 5.7 stays on it, at half its
            // height of 0.606; the one at 6.3 tips over. At 4 and -4 they are too far apart to
            // touch.
            var plank = PhysicsShape.Box(new Vector3(12, 0.606f, 3));
            world.Add(PhysicsShape.Box(new Vector3(12, 2, 12)), new Vector3(0, -1, 0), Quaternion.Identity, isFixed: true);
            PhysicsBody[] planks =
            [
                world.Add(plank, new Vector3(5.7f, 0.3f, 4), Quaternion.Identity),
                world.Add(plank, new Vector3(6.3f, 0.3f, -4), Quaternion.Identity),
            ];
            for (var step = 0; step < 600; step++)
                world.Step();
            return [.. planks.Select(body => body.Position)];
        }
    }

    [Fact]
    public void QuestionsNameAllInTheWayNearestFirst()
    {
        using var world = new PhysicsWorld(PhysicsSettings.Table);
        var cube = PhysicsShape.Box(Vector3.One);
        // The far one is added first, so the order of the answers can't come from the order of
        // adding.
        foreach (var name in new[] { "far", "near", "aside" })
        {
            var place = name switch { "near" => new Vector3(0, 0, 2), "far" => new Vector3(0, 0, 5), _ => new Vector3(1.2f, 0, 3) };
            world.Add(cube, place, Quaternion.Identity, owner: name);
        }
        var (hits, inside) = (new List<PhysicsHit>(), new List<PhysicsBody>());

        world.RayCast(new Ray(Vector3.Zero, Vector3.UnitZ), hits);
        Assert.Equal(["near", "far"], hits.Select(hit => hit.Body.Owner));
        // The far cube's centre is at 5 and its half width 0.5, so the ray enters at 4.5.
        Assert.Equal(4.5f, hits[1].Distance, 0.001f);
        Assert.Equal(4.5f, hits[1].Point.Z, 0.001f);
        Assert.Equal(-1, hits[1].Normal.Z, 0.001f);
        // A length of 3 reaches the near cube at 1.5 but not the far one. The list is emptied by
        // each question, otherwise more than one would be in it.
        world.RayCast(new Ray(Vector3.Zero, Vector3.UnitZ), hits, length: 3);
        Assert.Single(hits);

        world.Sweep(cube, Vector3.Zero, Quaternion.Identity, Vector3.UnitZ, hits);
        Assert.Equal(["near", "far"], hits.Select(hit => hit.Body.Owner));
        // Both cubes are half a unit deep towards each other: 2 - 0.5 - 0.5 = 1 until they touch,
        // at 1.5.
        Assert.Equal(1, hits[0].Distance, 0.01f);
        Assert.Equal(1.5f, hits[0].Point.Z, 0.01f);
        // Half of 1.6 is 0.8, which reaches the cube aside, whose near side is at 1.2 - 0.5 = 0.7.
        // The narrower cube passed it.
        world.Sweep(PhysicsShape.Box(new Vector3(1.6f, 1, 1)), Vector3.Zero, Quaternion.Identity, Vector3.UnitZ, hits);
        Assert.Equal(["near", "aside", "far"], hits.Select(hit => hit.Body.Owner));

        world.Overlap(cube, new Vector3(0.5f, 0, 2.5f), Quaternion.Identity, inside);
        // Sorted, as an overlap has no nearest one to begin with.
        Assert.Equal(["aside", "near"], inside.Select(body => (string)body.Owner!).Order());
    }

    /// <summary>
    /// The three bits of a number from 0 to 7 choose the sides. 5, which is 101, gives (0.5, -0.5,
    /// 0.5), for a stone of 0.1 by 0.04 the corner (0.05, -0.02, 0.05).
    /// </summary>
    private static IEnumerable<Vector3> Corners(float width, float height) =>
        from corner in Enumerable.Range(0, 8)
        select new Vector3((corner & 1) - 0.5f, (corner >> 1 & 1) - 0.5f, (corner >> 2) - 0.5f) * new Vector3(width, height, width);

    private PhysicsPiece Ground() => Put(PhysicsShape.Box(new Vector3(20, 1, 20)), new Vector3(0, -0.5f, 0), PieceMotion.Fixed);

    /// <summary>
    /// The place is set before the piece is added, so that the piece begins there and not at the
    /// origin.
    /// </summary>
    private PhysicsPiece Put(PhysicsShape shape, Vector3 place, PieceMotion motion)
    {
        var item = new SceneObject("Piece", host.Scene.Root);
        item.Transform.Position = place;
        return item.Add(new PhysicsPiece { Shape = shape, Motion = motion });
    }
}
