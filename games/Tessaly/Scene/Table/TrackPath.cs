namespace GameScene.Tessaly;

/// <summary>The way from the base to the rover: rows that go to and fro, joined by bends, so that it looks like one path at every length.</summary>
internal static class TrackPath
{
    /// <summary>From one space to the next.</summary>
    public const float Step = 0.279f;

    private const float Left = -0.8f;
    private const float Right = 1.35f;
    private const float Bend = 0.21f;
    private const float Back = 0.62f;

    /// <summary>The first row leaves room for the base.</summary>
    private const float Start = -0.5f;
    private const int LastRow = 3;

    /// <param name="way">From the first space on.</param>
    public static (Vector3 Position, Vector3 Direction) At(float way)
    {
        for (var row = 0; ; row++)
        {
            var side = row % 2 == 0 ? 1 : -1;
            var (from, to, depth) = (row == 0 ? Start : side > 0 ? Left : Right, side > 0 ? Right : Left, Back - row * 2 * Bend);
            var length = MathF.Abs(to - from);
            if (way <= length || row == LastRow)
                return (new(from + side * way, 0, depth), new(side, 0, 0));
            way -= length;
            if (way <= MathF.PI * Bend)
            {
                var (sin, cos) = MathF.SinCos(way / Bend);
                return (new(to + side * Bend * sin, 0, depth - Bend * (1 - cos)), new(side * cos, 0, -sin));
            }
            way -= MathF.PI * Bend;
        }
    }
}
