namespace GameScene.Zentro;

/// <summary>A band along the edge of the table; its picture runs once round, from the right front corner on clockwise.</summary>
internal static class TableRim
{
    private const int Steps = 10;

    private static readonly Vector2[] Corners = [new(1, -1), new(-1, -1), new(-1, 1), new(1, 1)];

    /// <param name="half">From the middle of the table to the band's inner edge.</param>
    /// <param name="radius">Of the inner edge's corners.</param>
    public static Mesh Make(string name, Vector2 half, float radius, float width)
    {
        var (vertices, indices) = (new List<MeshVertex>(), new List<uint>());
        foreach (var (corner, side) in Corners.Index())
        {
            var middle = side * (half - new Vector2(radius));
            for (var step = 0; step <= Steps; step++)
            {
                var (sin, cos) = MathF.SinCos(-MathF.PI / 2 * (corner + (float)step / Steps));
                var way = float.Lerp(TurnMarker.GetLength(2 * corner), TurnMarker.GetLength(2 * corner + 1), (float)step / Steps);
                Add(middle, new Vector2(cos, sin), way);
            }
        }
        Add(Corners[0] * (half - new Vector2(radius)), Vector2.UnitX, TurnMarker.GetLength(8));
        for (var i = 0u; i + 3 < vertices.Count; i += 2)
            indices.AddRange([i, i + 1, i + 3, i, i + 3, i + 2]);
        return new Mesh(name, [.. vertices], [.. indices]);

        void Add(Vector2 middle, Vector2 outwards, float way)
        {
            for (var edge = 0; edge < 2; edge++)
            {
                var place = middle + outwards * (radius + edge * width);
                vertices.Add(new MeshVertex(new Vector3(place.X, 0, place.Y), Vector3.UnitY, new Vector2(way, edge), uint.MaxValue));
            }
        }
    }
}
