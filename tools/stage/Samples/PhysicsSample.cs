/*
 * Sets up a table with coins and stones whose movement is left to the physics. Show builds the
 * scene, with walls that have a shape but no mesh, and lets Drop release each piece. Fly then
 * takes the falling coins one by one, moves them by tween and gives them back to the physics over
 * the second heap. Prism makes the meshes for both kinds of piece.
 */
using System.Numerics;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;

namespace Ludaro.Stage.Samples;

/// <summary>
/// Coins that fall into a corner of two unseen walls, coins that lie there from the start, as for somebody who comes late, and stones. One
/// coin after the other flies from the first heap to the second.
/// </summary>
internal static class PhysicsSample
{
    /// <summary>
    /// Has to agree with the coin's mesh: its radius of 0.075 gives the 0.15 across, and both are
    /// 0.02 thick.
    /// </summary>
    private static readonly PhysicsShape Coin = PhysicsShape.Disc(0.15f, 0.02f);

    public static void Show(GameHost host)
    {
        var scene = new SceneObject("Physics", host.Scene.Root);
        var camera = new SceneObject("Camera", scene);
        camera.Transform.LocalPosition = new Vector3(0, 1.3f, -1.5f);
        camera.Transform.LookAt(new Vector3(0, 0, -0.05f));
        camera.Add(new Camera { Background = Color.Hex("BFE3F5") });
        var sun = new SceneObject("Sun", scene);
        sun.Transform.LocalRotation = Rotation.Look(new Vector3(0.5f, -1, 0.4f));
        sun.Add(new Sun { Reach = 2 });
        var table = new SceneObject("Table", scene).With(new MeshRenderer
        {
            Mesh = Mesh.Sheet("Table", 2.4f, 1.4f, 0.1f),
            Material = new Material("Table") { Color = Color.Hex("3F8F6A"), Gloss = 0.1f },
        });
        // One high and centred at -0.5, so its top lies at height 0, level with the table.
        Wall(table, new Vector3(4, 1, 4), new Vector3(0, -0.5f, 0));
        // Centred at -1.1 and 0.2 thick, so the inner face stands at x = -1; that of the next wall
        // stands at z = 0.6.
        Wall(table, new Vector3(0.2f, 2, 2), new Vector3(-1.1f, 0, 0));
        Wall(table, new Vector3(2, 2, 0.2f), new Vector3(0, 0, 0.7f));

        var gold = new Material("Gold") { Color = Color.Hex("F2B632"), Gloss = 0.8f };
        var coinMesh = Prism("Coin", 24, 0.075f, 0.075f, 0.02f);
        var (falling, lying) = (new List<PhysicsPiece>(), new List<PhysicsPiece>());
        for (var i = 0; i < 25; i++)
        {
            // The heights run from 0.3 to 1.26 in steps of twice a coin's thickness, so that even
            // tilted coins start clear of each other.
            falling.Add(Drop(scene, coinMesh, gold, Coin, new Vector3(-0.75f, 0.3f + i * 0.04f, 0.3f), default, host.Random));
            // These get the token that skips the fall, so they lie there from the start.
            lying.Add(Drop(scene, coinMesh, gold, Coin, new Vector3(0.1f, 0.1f, -0.2f), SkipToken.Always, host.Random));
        }
        var stoneMesh = Prism("Stone", 6, 0.06f, 0.035f, 0.06f);
        // The hull is made from the visible mesh, and one shape serves all the stones.
        var (ruby, stone) = (new Material("Ruby") { Color = Color.Hex("D5264B"), Gloss = 0.9f }, PhysicsShape.Hull(stoneMesh));
        for (var i = 0; i < 20; i++)
            Drop(scene, stoneMesh, ruby, stone, new Vector3(0.75f, 0.2f + i * 0.05f, 0.1f), default, host.Random);
        Fly(falling, lying, scene.Lifetime).Detach();
    }

    private static async Task Fly(List<PhysicsPiece> from, List<PhysicsPiece> to, CancellationToken token)
    {
        // Leaves the coins time to fall. With 25 coins at about 0.6 seconds each, the whole move
        // ends after some 17 seconds.
        await Frame.Delay(2, token);
        while (from.Count > 0)
        {
            var coin = from[^1];
            from.Remove(coin);
            to.Add(coin);
            // Set before the tweens, so that the physics doesn't pull at a coin that they move;
            // Drop releases it again afterwards.
            coin.Motion = PieceMotion.Carried;
            await Task.WhenAll(
                coin.Transform.MoveTo(new Vector3(0.15f, 0.35f, -0.2f), 0.4f, Ease.InOutSine, token),
                coin.Transform.TurnBy(Vector3.UnitX, 360, 0.4f, Ease.InOutSine, token));
            coin.Drop();
            await Frame.Delay(0.2, token);
        }
    }

    private static void Wall(SceneObject table, Vector3 size, Vector3 place)
    {
        var wall = new SceneObject("Wall", table);
        wall.Transform.LocalPosition = place;
        wall.Add(new PhysicsPiece { Shape = PhysicsShape.Box(size), Motion = PieceMotion.Fixed });
    }

    private static PhysicsPiece Drop(
        SceneObject scene, Mesh mesh, Material material, PhysicsShape shape, Vector3 place, SkipToken skip, Random random)
    {
        var item = new SceneObject(mesh.Name, scene).With(new MeshRenderer { Mesh = mesh, Material = material });
        // Up to 0.1 aside in x and z, with any turn and a tilt of at most 6 degrees, so that the
        // pieces tumble into a heap and don't stand as a column.
        item.Transform.Position = place + new Vector3(random.NextSingle(), 0, random.NextSingle()) * 0.1f;
        item.Transform.Rotation = Rotation.Euler(0, random.NextSingle() * 360, random.NextSingle() * 12 - 6);
        var piece = item.Add(new PhysicsPiece { Shape = shape });
        piece.Drop(skip);
        return piece;
    }

    /// <summary>A flat piece with that many corners; the upper face may be smaller than the lower.</summary>
    private static Mesh Prism(string name, int sides, float lower, float upper, float height)
    {
        // Needs at least three sides, and an upper radius above zero: otherwise the top triangles
        // have no area and their normals become NaN.
        var (vertices, indices) = (new List<MeshVertex>(), new List<uint>());
        for (var side = 0; side < sides; side++)
        {
            var (left, right) = (Corner(side), Corner(side + 1));
            var (low, high) = (new Vector3(0, -height / 2, 0), new Vector3(0, height / 2, 0));
            // The order of the corners decides where the normal points: right before left gives up
            // here, and the lower face swaps them to point down.
            Face(high, right * upper + high, left * upper + high);
            Face(low, left * lower + low, right * lower + low);
            Face(left * lower + low, left * upper + high, right * upper + high);
            Face(left * lower + low, right * upper + high, right * lower + low);
        }
        return new Mesh(name, [.. vertices], [.. indices]);

        // The corner numbered sides falls on corner 0 again, which closes the ring.
        Vector3 Corner(int side) => new(MathF.Cos(side * MathF.Tau / sides), 0, MathF.Sin(side * MathF.Tau / sides));

        void Face(Vector3 a, Vector3 b, Vector3 c)
        {
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            foreach (var corner in (Vector3[])[a, b, c])
            {
                // Taken before the vertex is added, so the count is its index. No vertex is
                // shared, which gives each triangle its own flat normal: 12 vertices a side, 72
                // for a stone.
                indices.Add((uint)vertices.Count);
                vertices.Add(new MeshVertex(corner, normal, Vector2.Zero, uint.MaxValue));
            }
        }
    }
}
