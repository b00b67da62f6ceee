using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// Space is left-handed: x right, y up, z forward. Angles are degrees; Euler angles turn about z, then x, then y.
/// A positive turn about y brings forward to the right.
/// </summary>
public static class Rotation
{
    private const float Radians = MathF.PI / 180;

    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y * Radians, x * Radians, z * Radians);

    public static Quaternion Euler(Vector3 angles) => Euler(angles.X, angles.Y, angles.Z);

    public static Quaternion About(Vector3 axis, float angle) =>
        Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle * Radians);

    /// <summary>The angles, each within a full turn from 0, that give the rotation back.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        var m = Matrix4x4.CreateFromQuaternion(rotation);
        var x = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
        var (y, z) = MathF.Abs(m.M32) < 0.99999f
            ? (MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22))
            : (MathF.Atan2(-m.M13, m.M11), 0);
        return new Vector3(Turn(x), Turn(y), Turn(z));

        static float Turn(float angle) => (angle / Radians + 360) % 360;
    }

    /// <summary>Forward points along the direction, up as far as possible along the given one.</summary>
    public static Quaternion Look(Vector3 direction, Vector3 up)
    {
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up, forward);
        right = right.LengthSquared() < 1e-10f ? Vector3.UnitX : Vector3.Normalize(right);
        var above = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, above.X, above.Y, above.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    public static Quaternion Look(Vector3 direction) => Look(direction, Vector3.UnitY);

    /// <summary>A rotation drawn evenly from all there are.</summary>
    public static Quaternion Random(Random random)
    {
        var (u, v, w) = (random.NextSingle(), random.NextSingle() * MathF.Tau, random.NextSingle() * MathF.Tau);
        var (a, b) = (MathF.Sqrt(1 - u), MathF.Sqrt(u));
        return new Quaternion(a * MathF.Sin(v), a * MathF.Cos(v), b * MathF.Sin(w), b * MathF.Cos(w));
    }
}
