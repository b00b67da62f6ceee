using PhysicsSimulator;
using VelkCore.Random;

namespace GameScene.Tumbrix;

/// <summary>
/// Looks from above for the best place of a piece, in sixteen directions. Each square of the sea counts three things at once: what lies there, what
/// can carry the piece, and what is in its way. A table of sums then answers for any rectangle.
/// </summary>
internal sealed class PlacementSearch(
    SimulatorWrapper pile, IReadOnlyDictionary<PutObjectState, IPlacement> placements, Posture? lastFailure)
{
    private const int Angles = 16;
    private const float AngleUnit = MathF.PI / Angles;
    private const int Resolution = 128;
    private const float RegionSize = 64;

    /// <summary>A piece, something that carries it, and something in its way, all in one number.</summary>
    private const long Cover = 1;
    private const long Support = 1L << 32;
    private const long Obstacle = 1L << 48;

    /// <summary>Room between people and chests.</summary>
    private const float Margin = 0.1f;

    /// <summary>Off the edges, where a piece would tip.</summary>
    private const float LumberEdge = 1.2f;
    private const float RaftEdge = 2;

    /// <summary>So near to a place where everything fell, a plank counts a tenth.</summary>
    private const float NearFailure = 10;
    private const float SameDirection = 45;

    private readonly AreaTable table = new(Resolution, RegionSize);

    /// <summary>The best place from above. Where there is none: the middle of the plank that was placed, or of the raft.</summary>
    public Posture Find(PutObjectState step) => FindEach(step).DefaultIfEmpty((Score: long.MinValue, Place: Elsewhere)).MaxBy(found => found.Score).Place;

    /// <summary>The best place in each direction that has one.</summary>
    private IEnumerable<(long Score, Posture Place)> FindEach(PutObjectState step)
    {
        var size = SizeOf(PlacementTest.ShapeOf(step));
        var outlines = DrawnFor(step).ToArray();
        var cells = ((int)MathF.Ceiling(size.X / table.CellUnit), (int)MathF.Ceiling(size.Z / table.CellUnit));
        var baseAngle = AngleUnit * (float)LinqExtensions.DefaultRandom.Next();
        for (var i = 0; i < Angles; i++)
        {
            var angle = (baseAngle + AngleUnit * i) % MathF.PI;
            table.ResetTable();
            var (sin, cos) = MathF.SinCos(angle);
            foreach (var (outline, score) in outlines)
                table.DrawConvex(outline, (cos, -sin), score);
            if (!table.FillTable())
                continue;
            SumUp();
            var found = step == PutObjectState.PutLumber
                ? FindForLumber(cells, FailureAt(angle, size))
                : FindOnLumber(cells);
            if (found.Score == long.MinValue)
                continue;
            var rotation = Turned(angle);
            var corner = new Vector3(found.X - table.HalfResolution, 0, found.Y - table.HalfResolution) * table.CellUnit;
            yield return (found.Score, new Posture(Vector3.Transform(corner - size with { Y = 0 } * 0.5f, rotation), rotation));
        }
    }

    private Posture Elsewhere =>
        placements.TryGetValue(PutObjectState.PutLumber, out var lumber) ? lumber.Posture : new Posture(Vector3.Zero, Quaternion.Identity);

    private static Quaternion Turned(float angle) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, -angle);

    private static Vector3 SizeOf(PieceShape shape) => shape == PieceShape.Lumber ? shape.Size : shape.Size + new Vector3(Margin);

    /// <summary>All that matters for this piece, seen from above, and what it counts.</summary>
    private IEnumerable<(IReadOnlyList<Vector2> Outline, long Score)> DrawnFor(PutObjectState step)
    {
        var isLumber = step == PutObjectState.PutLumber;
        var carries = isLumber ? Support + Cover : Cover;
        var raft = pile.Raft;
        yield return (AreaTable.ConvexHull(raft.Position, Quaternion.Identity, raft.Size), isLumber && pile.Lumbers.Count == 0 ? carries : Cover);
        yield return (AreaTable.ConvexHull(raft.Position, Quaternion.Identity, raft.Size - new Vector3(RaftEdge, 0, RaftEdge)), Cover);
        foreach (var piece in pile.Objects)
            yield return piece is SimulatorLumber ? (Narrow(piece.Posture), carries) : (Outline(piece.Shape, piece.Posture), Obstacle);
        if (placements.TryGetValue(PutObjectState.PutLumber, out var lumber) && !isLumber)
        {
            yield return (Outline(PieceShape.Lumber, lumber.Posture), Cover);
            yield return (Narrow(lumber.Posture), Support);
        }
        if (placements.TryGetValue(PutObjectState.PutHuman, out var human) && step == PutObjectState.PutChest)
            yield return (Outline(PieceShape.Human, human.Posture), Obstacle);
    }

    private static IReadOnlyList<Vector2> Outline(PieceShape shape, Posture posture) =>
        AreaTable.ConvexHull(posture.Position, posture.Rotation, SizeOf(shape));

    private static IReadOnlyList<Vector2> Narrow(Posture lumber) =>
        AreaTable.ConvexHull(lumber.Position, lumber.Rotation, PieceShape.Lumber.Size - new Vector3(LumberEdge, 0, LumberEdge));

    /// <summary>From now on a square holds the sum of all before it in both directions.</summary>
    private void SumUp()
    {
        for (var i = 1; i < Resolution; i++)
        {
            table[i, 0] += table[i - 1, 0];
            table[0, i] += table[0, i - 1];
        }
        for (var x = 1; x < Resolution; x++)
        {
            for (var y = 1; y < Resolution; y++)
                table[x, y] += table[x - 1, y] + table[x, y - 1] - table[x - 1, y - 1];
        }
    }

    private long Sum(int fromX, int toX, int fromY, int toY) =>
        table[toX, toY] - table[fromX - 1, toY] - table[toX, fromY - 1] + table[fromX - 1, fromY - 1];

    /// <summary>Most of the piece has to stand on the plank of this turn.</summary>
    private (long Score, int X, int Y) FindOnLumber((int X, int Y) cells)
    {
        var enough = cells.X * cells.Y * 4 / 5f;
        return Search(cells, sum => SupportOf(sum) > enough, (_, _, score) => score);
    }

    /// <summary>It has to touch another plank, or the raft as the first one. Its middle counts twice.</summary>
    private (long Score, int X, int Y) FindForLumber((int X, int Y) cells, (int X, int Y) failure)
    {
        var near = NearFailure / table.CellUnit;
        return Search(cells, sum => SupportOf(sum) > 0, (x, y, score) =>
        {
            score += (uint)Sum(x - cells.X + 5, x - 1, y - cells.Y + 1, y - 1);
            var (awayX, awayY) = (x - failure.X, y - failure.Y);
            return awayX * awayX + awayY * awayY < near * near ? score / 10 : score;
        });
    }

    private (long Score, int X, int Y) Search((int X, int Y) cells, Func<long, bool> carries, Func<int, int, long, long> weigh)
    {
        var best = (Score: long.MinValue, X: 0, Y: 0);
        for (var x = Resolution - 1; x > cells.X; x--)
        {
            for (var y = Resolution - 1; y > cells.Y; y--)
            {
                var sum = Sum(x - cells.X, x, y - cells.Y, y);
                if (sum >= Obstacle || !carries(sum))
                    continue;
                var score = weigh(x, y, (uint)sum);
                if (score > best.Score)
                    best = (score, x, y);
            }
        }
        return best;
    }

    private static long SupportOf(long sum) => sum >> 32 & 0xFFFF;

    /// <summary>The square of the place where everything fell, if a plank would lie there in much the same direction.</summary>
    private (int X, int Y) FailureAt(float angle, Vector3 size)
    {
        if (lastFailure is not { } fell || KeyFrameCompression.Angle(Turned(angle), fell.Rotation) >= SameDirection)
            return (Resolution * 2, Resolution * 2);
        var middle = Vector3.Transform(fell.Position, Quaternion.Inverse(fell.Rotation));
        return table.GetCel(new Vector2(middle.X + size.X / 2, middle.Z + size.Z / 2));
    }
}
