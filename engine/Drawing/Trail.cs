/*
 * Records where the object has been while Emitting is on, and joins neighbouring points into quads
 * that turn their width towards the camera. LateUpdate alone changes the list of points; Build
 * only reads it.
 */
using System.Numerics;

namespace Ludaro.Engine;

/// <summary>A band that shows the way its object has come, and fades.</summary>
public sealed class Trail : EffectRenderer, ILateUpdate
{
    /// <summary>
    /// Oldest first, so LateUpdate can stop at the first point that is young enough.
    /// </summary>
    private readonly List<(Vector3 Position, double Time)> points = [];

    public bool Emitting { get; set; }

    public float Seconds { get; set; } = 0.35f;

    public float Width { get; set; } = 0.05f;

    public Color Color { get; set; } = Color.White;

    public void LateUpdate()
    {
        var now = Tree.Loop.Time.Elapsed;
        var old = 0;
        while (old < points.Count && now - points[old].Time > Seconds)
            old++;
        points.RemoveRange(0, old);
        var place = Transform.Position;
        // A step must exceed 0.001 units (1e-6 is its square), so an object at rest doesn't pile
        // up points.
        if (Emitting && (points.Count == 0 || Vector3.DistanceSquared(points[^1].Position, place) > 1e-6f))
            points.Add((place, now));
    }

    internal override void Build(Camera camera, EffectBuffer buffer)
    {
        var now = Tree.Loop.Time.Elapsed;
        for (var i = 1; i < points.Count; i++)
        {
            var (from, to) = (Edge(i - 1), Edge(i));
            buffer.Add(from.Left, from.Right, to.Right, to.Left);
        }

        (EffectVertex Left, EffectVertex Right) Edge(int index)
        {
            var place = points[index].Position;
            // Taken from both neighbours, or from the point itself at an end, so that adjoining
            // quads share one edge.
            var along = points[Math.Min(index + 1, points.Count - 1)].Position - points[Math.Max(index - 1, 0)].Position;
            var side = Vector3.Cross(along, camera.Transform.Position - place);
            // At 0.35 seconds, a point 0.175 old has half its width and alpha.
            var fresh = 1 - (float)(now - points[index].Time) / Seconds;
            // Seen straight along its length the band has no side; normalizing zero would give
            // NaN.
            var reach = side.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(side) * Width * fresh / 2;
            var color = Color.WithAlpha(Color.A * fresh).Packed;
            return (
                new EffectVertex(place - reach, new Vector2(-0.7f, 0), color),
                new EffectVertex(place + reach, new Vector2(0.7f, 0), color));
        }
    }
}
