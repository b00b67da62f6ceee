namespace GameScene.Tumbrix;

/// <summary>
/// The sea from above in squares, with a number in each. Convex outlines are drawn by their edges alone: where a row enters one and where it leaves it.
/// Filled, a square holds the sum of all outlines over it.
/// </summary>
public sealed class AreaTable(int resolution, float regionSize)
{
    /// <summary>The corners of a box.</summary>
    private static readonly Vector3[] Directions =
    [
        new(1, 1, 1), new(1, 1, -1), new(1, -1, 1), new(1, -1, -1), new(-1, 1, 1), new(-1, 1, -1), new(-1, -1, 1), new(-1, -1, -1),
    ];

    public int Resolution => resolution;

    public float CellUnit => regionSize / resolution;

    public int HalfResolution => resolution / 2;

    /// <summary>Row after row.</summary>
    public long[] Table { get; } = new long[resolution * resolution];

    public long this[int x, int y]
    {
        get => Table[y + x * resolution];
        set => Table[y + x * resolution] = value;
    }

    public void ResetTable() => Array.Clear(Table);

    /// <summary>What a box covers, seen from above, against the clock.</summary>
    public static IReadOnlyList<Vector2> ConvexHull(Vector3 position, Quaternion rotation, Vector3 boxSize)
    {
        Vector2[] points = [.. Directions
            .Select(direction => position + Vector3.Transform(direction * boxSize * 0.5f, rotation))
            .Select(corner => new Vector2(corner.X, corner.Z)).OrderBy(corner => corner.X).ThenBy(corner => corner.Y)];
        List<Vector2> hull = [];
        foreach (var point in points)
            Add(point, 1);
        var lower = hull.Count;
        foreach (var point in points.Reverse().Skip(1))
            Add(point, lower);
        hull.RemoveAt(hull.Count - 1);
        return hull;

        void Add(Vector2 point, int fixedPoints)
        {
            while (hull.Count > fixedPoints && IsClockwise(hull[^1] - hull[^2], point - hull[^1]))
                hull.RemoveAt(hull.Count - 1);
            hull.Add(point);
        }
    }

    /// <summary>Adds a score to all that lies within an outline, once the table is filled. One that leaves the table counts nothing.</summary>
    /// <param name="turn">The outline is turned about the middle first.</param>
    public void DrawConvex(IReadOnlyList<Vector2> outline, (float Cos, float Sin) turn, long score)
    {
        var cells = outline.Select(point => GetCel(Rotate(turn, point))).ToArray();

        // No pile gets that far, but a changed program can say so.
        if (cells.Any(cell => Math.Min(cell.X, cell.Y) < 0 || Math.Max(cell.X, cell.Y + 1) >= resolution))
            return;
        var start = cells.Index().MinBy(cell => (cell.Item.X, -cell.Item.Y)).Index;
        var wasForward = false;
        for (var i = 0; i < cells.Length; i++)
        {
            var (from, to) = (cells[(start + i) % cells.Length], cells[(start + i + 1) % cells.Length]);
            if (from == to)
                continue;
            var isForward = from.X == to.X ? from.Y >= to.Y : from.X < to.X;
            if (isForward)
            {
                if (wasForward)
                    this[from.X, from.Y] -= score;
                DrawLine(from, to, score);
            }
            else
            {
                if (!wasForward)
                    this[from.X, from.Y + 1] += score;
                DrawLine((from.X, from.Y + 1), (to.X, to.Y + 1), -score);
            }
            wasForward = isForward;
        }
    }

    /// <summary>Whether all outlines were closed; otherwise a score leaks out of one.</summary>
    public bool FillTable()
    {
        var isClosed = true;
        for (var x = 0; x < resolution; x++)
        {
            for (var y = 1; y < resolution; y++)
                this[x, y] += this[x, y - 1];
            isClosed &= this[x, resolution - 1] == 0;
        }
        return isClosed;
    }

    public (int X, int Y) GetCel(Vector2 point) =>
        ((int)MathF.Round(point.X / CellUnit) + HalfResolution, (int)MathF.Round(point.Y / CellUnit) + HalfResolution);

    private static Vector2 Rotate((float Cos, float Sin) turn, Vector2 v) =>
        new(v.X * turn.Cos - v.Y * turn.Sin, v.X * turn.Sin + v.Y * turn.Cos);

    private static bool IsClockwise(Vector2 u, Vector2 v) => u.X * v.Y - u.Y * v.X <= 0;

    /// <summary>Marks one square in each row on the way.</summary>
    private void DrawLine((int X, int Y) from, (int X, int Y) to, long score)
    {
        var (at, end) = (score < 0 ? from.Y < to.Y : to.Y < from.Y) ? (to, from) : (from, to);
        this[at.X, at.Y] += score;
        var (dx, dy) = (Math.Abs(end.X - at.X), -Math.Abs(end.Y - at.Y));
        var (stepX, stepY) = (at.X < end.X ? 1 : -1, at.Y < end.Y ? 1 : -1);
        var error = dx + dy;
        while (at != end)
        {
            var (twice, row) = (2 * error, at.X);
            if (twice >= dy)
            {
                error += dy;
                at.X += stepX;
            }
            if (twice <= dx)
            {
                error += dx;
                at.Y += stepY;
            }
            if (at.X != row)
                this[at.X, at.Y] += score;
        }
    }
}
