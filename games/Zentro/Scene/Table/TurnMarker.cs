namespace GameScene.Zentro;

/// <summary>A light in the rim of the table that runs to the side of whose turn it is, always the same way round.</summary>
public sealed class TurnMarker : Component
{
    private const float Seconds = 0.3f;
    private const float Trailing = 0.08f;

    /// <summary>Of the whole way round: where a side begins and ends. The first is a corner.</summary>
    private static readonly float[] Lengths = [0, 628.3185f, 2232.3186f, 2860.6372f, 4011.6372f, 4639.9556f, 6243.9556f, 6872.2739f, 8023.2739f];

    private static readonly Shader Light = new(
        "Turn light",
        surface: """
            light = 0.0;
            float away = mod(uv.x - _Start, 1.0);
            float shine = step(away, _End - _Start) * smoothstep(0.0, 0.012, away) * smoothstep(0.0, 0.012, _End - _Start - away);
            float across = 1.0 - abs(uv.y * 2.0 - 1.0);
            color.a *= shine * smoothstep(0.0, 0.45, across);
            """,
        values: ["_Start", "_End"]);

    private int index = -1;

    public static Material CreateMaterial() => new("Turn light") { Shader = Light, Color = Color.Hex("FFF3A6"), Transparent = true, CastsShadow = false };

    /// <summary>The part of the way round at one of nine corners: before and after each bend of the rim.</summary>
    public static float GetLength(int corner) => Lengths[Math.Clamp(corner, 0, 8)] / 8023.2744f;

    /// <summary>Ends when the light has reached this side: near, left, far or right.</summary>
    public async Task Set(int side, CancellationToken token, SkipToken skipToken)
    {
        if (side == index)
            return;
        var renderer = Object.Get<MeshRenderer>()!;
        var (isNew, from) = (index < 0, GetLengths(index < 0 ? side : index));
        var to = GetLengths(side);
        if (side < index)
            to = (to.Start + 1, to.End + 1);
        index = side;
        (renderer["_Start"], renderer["_End"]) = (from.Start, isNew ? from.Start : from.End);
        await Task.WhenAll(Run("_Start", to.Start, Trailing), Run("_End", to.End, 0));

        async Task Run(string edge, float end, float after)
        {
            await Tween.Wait(after, token, skipToken);
            await Tween.Run(renderer[edge], end, Seconds, Ease.InOutQuart, now => renderer[edge] = now, token, skipToken);
        }
    }

    private static (float Start, float End) GetLengths(int side) => (GetLength(2 * side + 1), GetLength(2 * side + 2));
}
