using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>From where the whole pile is seen, however high and wide it has become, and whichever way the view is turned.</summary>
internal static class PilePicture
{
    /// <summary>
    /// In degrees: from the side, where the height counts, higher, where nobody hides another, and from above, where it counts what lies
    /// below a piece.
    /// </summary>
    public const float Side = 13;
    public const float Choosing = 21;
    public const float Above = 35;

    private const float Nearest = 2.4f;
    private const float Farthest = 9;

    /// <summary>What plates and buttons leave free of the picture, in parts of half its height from its middle.</summary>
    private static readonly (float Width, float Top, float Bottom) Wide = (1.04f, 0.57f, -0.7f);

    /// <summary>Of what sticks out over the sea: better a plank's end behind a button than a small pile.</summary>
    private const float Unseen = 0.6f;

    /// <summary>Only a piece that is so far from the raft's middle draws the view after it: otherwise it stays below the pointer that moved it.</summary>
    private const float Quiet = 9;

    /// <summary>The same for a tall window, where plates lie above the pile and not beside it. There the width counts, whatever the height.</summary>
    private static (float Width, float Top, float Bottom) Tall
    {
        get
        {
            var half = TableScene.NarrowestAspect / ScreenUtility.GetAspectRate();
            return (1.35f, half - 1.25f, 0.4f - half);
        }
    }

    /// <summary>How much of the way beyond that the view goes with it.</summary>
    private static float Follow => ScreenUtility.IsTall ? 0.9f : 0.6f;

    /// <summary>From each side a corner can come nearest to the beholder, or to an edge of the picture.</summary>
    private static readonly Vector2[] Turns = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    /// <summary>What the camera looks at, in the world, while somebody places a piece there.</summary>
    public static Vector3 Towards(Vector3 piece)
    {
        var place = piece with { Y = 0 };
        return place * (TableScene.Scale * Follow * MathF.Max(1 - Quiet / MathF.Max(place.Length(), Quiet), 0));
    }

    /// <summary>From nearer than the pile, and what falls is in the middle, however far out over the sea.</summary>
    public static Shot OfFall(Shot seen, SceneAnimation fall)
    {
        const float Nearer = 0.78f;
        Vector3[] places = [.. fall.Objects.Values.Where(way => way.IsDrop).Select(way => way.FirstPosture.Position)];
        var middle = places.Aggregate(Vector3.Zero, Vector3.Add) / Math.Max(places.Length, 1);
        return seen with { Place = middle with { Y = 0 } * TableScene.Scale, Distance = seen.Distance * Nearer };
    }

    /// <param name="tilt">How steeply the camera looks down.</param>
    public static Shot Of(SimulatorWrapper pile, float tilt)
    {
        // Who swims has to be seen by whoever chooses; a tall window has no more room at the sides than it needs.
        var isTall = ScreenUtility.IsTall;
        var around = pile.Humans.Count == Constant.Humans ? 1.16f : isTall && tilt == Choosing ? 1.65f : 1.3f;
        var (corners, free) = (Corners(pile, pile.Raft.Width / 2 * around).ToArray(), isTall ? Tall : Wide);
        var (near, far) = (Nearest, Farthest);
        while (far - near > 0.02f)
        {
            var middle = (near + far) / 2;
            if (corners.All(corner => IsFree(corner, tilt, middle, free)))
                far = middle;
            else
                near = middle;
        }
        return new Shot(Vector3.Zero, tilt, far);
    }

    /// <summary>How far from the middle something is, and how high, in the world.</summary>
    /// <param name="raft">Half as wide as the raft with what has to be seen around it.</param>
    private static IEnumerable<(float Away, float Height)> Corners(SimulatorWrapper pile, float raft)
    {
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

    private static bool IsFree((float Away, float Height) corner, float tilt, float distance, (float Width, float Top, float Bottom) free)
    {
        var (sin, cos) = MathF.SinCos((tilt + GazePoint.DegreesBelow(tilt)) * MathF.PI / 180);
        var back = Quaternion.Inverse(Rotation.Euler(tilt, 0, 0));
        foreach (var turn in Turns)
        {
            var seen = Vector3.Transform(
                new Vector3(turn.X * corner.Away, corner.Height - sin * distance, turn.Y * corner.Away + cos * distance), back);
            var depth = seen.Z * GazePoint.HalfHeight;
            if (depth <= 0 || MathF.Abs(seen.X) > free.Width * depth || seen.Y > free.Top * depth || seen.Y < free.Bottom * depth)
                return false;
        }
        return true;
    }
}
