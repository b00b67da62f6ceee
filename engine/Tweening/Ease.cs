/*
 * Turns a part of the time into a part of the way along a chosen curve. Only the ease-in shapes
 * are stored; At finds the shape from the enum's number, then uses it as it is, mirrors it, or
 * joins both halves. Back and elastic have separate formulas for the joined form.
 */
namespace Ludaro.Engine;

/// <summary>The standard easing curves.</summary>
public enum Ease
{
    /// <summary>
    /// The order is part of the arithmetic in At: Linear is 0, then come triples of In, Out and
    /// InOut, in the order of InCurves.
    /// </summary>
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>
    /// The exponential curve needs its own case at 0, where the power would give 2^-10 instead of
    /// 0.
    /// </summary>
    private static readonly Func<float, float>[] InCurves =
    [
        t => 1 - MathF.Cos(t * MathF.PI / 2),
        t => t * t,
        t => t * t * t,
        t => t * t * t * t,
        t => t * t * t * t * t,
        t => t <= 0 ? 0 : MathF.Pow(2, 10 * t - 10),
        t => 1 - MathF.Sqrt(MathF.Max(1 - t * t, 0)),
        t => (Overshoot + 1) * t * t * t - Overshoot * t * t,
        t => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * t - 10) * MathF.Sin((t * 10 - 10.75f) * MathF.Tau / 3),
        t => 1 - Bounce(1 - t),
    ];

    /// <summary>How far the way is done when this part of the time is over; 0 and 1 stay what they are.</summary>
    public static float At(this Ease ease, float time)
    {
        if (ease == Ease.Linear)
            return time;
        // OutCubic is 8: (8 - 1) / 3 picks curve 2, and the remainder 1 mirrors it.
        var curve = ((int)ease - 1) / 3;
        return (((int)ease - 1) % 3) switch
        {
            0 => InCurves[curve](time),
            1 => 1 - InCurves[curve](1 - time),
            _ => InOut(curve, time),
        };
    }

    private static float InOut(int curve, float time)
    {
        // These two have an overshoot and a swing of their own when they run both ways.
        if (curve == (int)Ease.InBack / 3)
            return InOutBack(time);
        if (curve == (int)Ease.InElastic / 3)
            return InOutElastic(time);
        // InOutQuad at 0.75 gives 1 - 0.5 * 0.5 / 2 = 0.875.
        return time < 0.5f ? InCurves[curve](time * 2) / 2 : 1 - InCurves[curve](2 - time * 2) / 2;
    }

    private static float InOutBack(float t)
    {
        const float Wide = Overshoot * 1.525f;
        var (u, v) = (2 * t, 2 * t - 2);
        // Both halves give 0.5 in the middle, so they meet without a jump.
        return t < 0.5f ? u * u * ((Wide + 1) * u - Wide) / 2 : (v * v * ((Wide + 1) * v + Wide) + 2) / 2;
    }

    private static float InOutElastic(float t)
    {
        if (t is <= 0 or >= 1)
            return t;
        var swing = MathF.Sin((20 * t - 11.125f) * MathF.Tau / 4.5f);
        return t < 0.5f ? -MathF.Pow(2, 20 * t - 10) * swing / 2 : MathF.Pow(2, -20 * t + 10) * swing / 2 + 1;
    }

    private static float Bounce(float t)
    {
        const float Height = 7.5625f;
        const float Width = 2.75f;
        // Each arm shifts t to the middle of its own parabola before squaring: 0.5 falls in the
        // second and gives about 0.766.
        return t switch
        {
            < 1 / Width => Height * t * t,
            < 2 / Width => Height * (t -= 1.5f / Width) * t + 0.75f,
            < 2.5f / Width => Height * (t -= 2.25f / Width) * t + 0.9375f,
            _ => Height * (t -= 2.625f / Width) * t + 0.984375f,
        };
    }
}
