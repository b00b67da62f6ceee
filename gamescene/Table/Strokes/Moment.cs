namespace GameScene.Spline;

internal static class Moment
{
    /// <summary>Whether two times differ by no more than their calculation can.</summary>
    public static bool IsSame(float one, float other) =>
        MathF.Abs(other - one) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(one), MathF.Abs(other)), 8 * float.Epsilon);
}
