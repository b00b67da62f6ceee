namespace GameScene.Tumbrix;

/// <summary>From where the whole pile is seen, however high and wide it has become, and whichever way the view is turned.</summary>
internal static class PilePicture
{
    /// <summary>In degrees: from the side, where the height counts, higher, where nobody hides another, and from above, where it counts what lies below a piece.</summary>
    public const float Side = 13;
    public const float Choosing = 21;
    public const float Above = 35;

    private const float Nearest = 2.4f;
    private const float Farthest = 9;

    /// <summary>What plates and buttons leave free of the picture, in parts of half its height from its middle.</summary>
    private const float Width = 1.04f;
    private const float Top = 0.57f;
    private const float Bottom = -0.7f;

    /// <summary>Of what sticks out over the sea: better a plank's end behind a button than a small pile.</summary>
    private const float Unseen = 0.6f;

    /// <summary>From each side a corner can come nearest to the beholder, or to an edge of the picture.</summary>
    private static readonly Vector2[] Turns = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    /// <param name="tilt">How steeply the camera looks down.</param>
    public static Shot Of(SimulatorWrapper pile, float tilt)
    {
        var corners = Corners(pile).ToArray();
        var (near, far) = (Nearest, Farthest);
        while (far - near > 0.02f)
        {
            var middle = (near + far) / 2;
            if (corners.All(corner => IsFree(corner, tilt, middle)))
                far = middle;
            else
                near = middle;
        }
        return new Shot(Vector3.Zero, tilt, far);
    }

    /// <summary>How far from the middle something is, and how high, in the world.</summary>
    private static IEnumerable<(float Away, float Height)> Corners(SimulatorWrapper pile)
    {
        var raft = pile.Raft.Width / 2 * (pile.Humans.Count < Constant.Humans ? 1.3f : 1.16f);
        yield return (raft * TableScene.Scale, 0);
        yield return (raft * 0.85f * TableScene.Scale, (Raft.Top + PieceShape.Human.Size.Y) * TableScene.Scale);
        foreach (var piece in pile.Objects)
        {
            foreach (var side in (float[])[-0.5f, 0.5f])
            {
                var end = piece.Position + Vector3.Transform(new Vector3(piece.Shape.Size.X * side, piece.Shape.Half, 0), piece.Rotation);
                var away = new Vector2(end.X, end.Z).Length();
                yield return ((away - MathF.Max(away - raft, 0) * Unseen) * TableScene.Scale, end.Y * TableScene.Scale);
            }
        }
    }

    private static bool IsFree((float Away, float Height) corner, float tilt, float distance)
    {
        var (sin, cos) = MathF.SinCos((tilt + GazePoint.DegreesBelow(tilt)) * MathF.PI / 180);
        var back = Quaternion.Inverse(Rotation.Euler(tilt, 0, 0));
        foreach (var turn in Turns)
        {
            var seen = Vector3.Transform(
                new Vector3(turn.X * corner.Away, corner.Height - sin * distance, turn.Y * corner.Away + cos * distance), back);
            var depth = seen.Z * GazePoint.HalfHeight;
            if (depth <= 0 || MathF.Abs(seen.X) > Width * depth || seen.Y > Top * depth || seen.Y < Bottom * depth)
                return false;
        }
        return true;
    }
}
