using System.Globalization;
using System.Numerics;

namespace GameScene.Ruskle;

/// <summary>What simulated people draw: a few pictures of sixteen strokes, the most telling ones first.</summary>
internal static partial class Doodles
{
    private const float Speed = 260;

    /// <summary>One for each category, so that it could be what everybody has in mind.</summary>
    private static string[][] Pictures =>
    [
        Peacock, Eater, Boat, Teapot, Necklace, Blocks, Guitar, House, House, Blocks, Boat, Graduate, Graduate, Graduate, Eater, Boat, Blocks,
        Necklace, Eater, House,
    ];

    /// <summary>Goes on with the picture that the strokes on the board belong to.</summary>
    public static LineStroke NextStroke(Board board)
    {
        var picture = Pictures[board.Category.Value % Pictures.Length];
        return Draw(picture[board.Players.Values.Sum(player => player.Strokes.Count) % picture.Length]);
    }

    private static LineStroke Draw(string stroke)
    {
        Vector2[] places = [.. stroke.Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).Chunk(2)
            .Select(pair => new Vector2(pair[0], pair[1]))];
        var times = new float[places.Length];
        for (var i = 1; i < places.Length; i++)
            times[i] = times[i - 1] + Vector2.Distance(places[i], places[i - 1]) / Speed;
        return new LineStroke([.. places.Select((place, i) => new StrokePoint(times[i], place, Velocity(i)))]);

        Vector2 Velocity(int i) => i == 0 || i == places.Length - 1
            ? Vector2.Zero
            : (places[i + 1] - places[i - 1]) / (times[i + 1] - times[i - 1]);
    }
}
