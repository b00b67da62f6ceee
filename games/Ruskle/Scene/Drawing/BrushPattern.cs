namespace GameScene.Ruskle;

/// <summary>How a crayon looks on paper: two tones of one colour, in a pattern by which players who can't tell colours apart still know it.</summary>
public sealed class BrushPattern(BrushColor color, int number)
{
    /// <summary>Patterns repeat after so many units in both directions, the same for all strokes of the picture.</summary>
    private const float Tile = 10;

    /// <summary>How far a place in the tile is from what has the second tone; below zero inside of it.</summary>
    private static readonly Func<Vector2, float>[] Shapes =
    [
        _ => 1,
        place => MathF.Min(Dot(place, new(2.5f)), Dot(place, new(7.5f))),
        place => Band(place.X + place.Y, 5) * 0.7f,
        place => Band(place.X, 5),
        place => (place.X < 5) == (place.Y < 5) ? -1 : 1,
        place => Band(place.Y, 3.3334f),
        place => Band(place.X - place.Y + Tile, 5) * 0.7f,
        place => MathF.Abs(Vector2.Distance(place, new(5)) - 3) - 0.9f,
    ];

    private readonly Func<Vector2, float> shape = Shapes[number % Shapes.Length];
    private readonly (Color Main, Color Second) wax = (color.ToColor(), color.ToSecondTone());

    /// <param name="pixel">The size of a pixel: edges are as soft.</param>
    public Color GetColor(Vector2 place, float pixel)
    {
        var away = shape(new(Wrap(place.X, Tile), Wrap(place.Y, Tile)));
        return Color.Mix(wax.Main, wax.Second, Math.Clamp(0.5f - away / pixel, 0, 1));
    }

    /// <summary>A short line, as it looks on paper; around it is nothing.</summary>
    public Texture DrawSample(Vector2 size)
    {
        const int Resolution = 6;
        var sample = new Texture("Line", (int)(size.X * Resolution), (int)(size.Y * Resolution)) { Mipmaps = true };
        var radius = size.Y / 2;
        for (var y = 0; y < sample.Height; y++)
        {
            for (var x = 0; x < sample.Width; x++)
            {
                var place = new Vector2(x + 0.5f, sample.Height - y - 0.5f) / Resolution;
                var away = Vector2.Distance(place, new(Math.Clamp(place.X, radius, size.X - radius), radius));
                sample[x, y] = GetColor(place, 1f / Resolution).WithAlpha(Math.Clamp((radius - away) * Resolution + 0.5f, 0, 1));
            }
        }
        return sample;
    }

    private static float Wrap(float value, float length) => value - MathF.Floor(value / length) * length;

    private static float Dot(Vector2 place, Vector2 middle) => Vector2.Distance(place, middle) - 1.5f;

    /// <summary>Half of each distance has the second tone.</summary>
    private static float Band(float value, float distance) => MathF.Abs(Wrap(value, distance) - distance / 2) - distance / 4;
}
