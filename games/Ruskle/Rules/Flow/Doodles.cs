using System.Globalization;
using System.Numerics;

namespace GameScene.Ruskle;

/// <summary>
/// What simulated people draw: a few pictures of sixteen strokes, the most telling ones first. Each stroke is the places through which the
/// pen goes, from the middle of the paper.
/// </summary>
internal static class Doodles
{
    private const float Speed = 260;

    private static readonly string[] Elephant =
    [
        "-70 60 -30 92 40 95 105 80 140 35 138 -30 120 -62 60 -70 0 -68 -50 -55",
        "-70 62 -118 70 -160 45 -172 0 -150 -38 -105 -48 -68 -30",
        "-168 15 -190 -20 -196 -75 -188 -118 -160 -132 -146 -118",
        "-80 52 -52 60 -28 30 -30 -20 -58 -42 -88 -20 -92 20 -80 52",
        "-45 -58 -50 -110 -46 -148 -8 -148 -8 -105 -6 -68",
        "70 -68 72 -110 70 -148 110 -148 112 -105 118 -62",
        "138 30 168 12 176 -30 170 -58",
        "-132 18 -128 24 -122 20 -126 13 -132 18",
        "-148 -32 -172 -48 -186 -44",
        "-235 -150 -150 -156 -40 -150 80 -156 235 -150",
        "150 150 178 166 206 152 210 124 186 106 158 116 150 150",
        "-30 60 0 30 40 62 80 30 110 58",
        "-210 120 -190 140 -160 136 -140 146 -116 130 -120 112 -210 112 -210 120",
        "-60 95 -50 130 -30 100 -14 134 8 98",
        "165 -150 160 -120 172 -105 180 -122 174 -150",
        "-145 -125 -135 -95 -120 -110 -128 -90",
    ];

    private static readonly string[] House =
    [
        "-90 -120 -92 -40 -90 30 0 30 92 30 92 -40 90 -120 -90 -120",
        "-115 28 -60 72 0 118 60 74 118 28 -115 28",
        "-18 -120 -20 -80 -18 -45 18 -45 20 -80 18 -120",
        "-235 -120 -140 -124 0 -120 140 -125 235 -120",
        "150 130 172 154 204 150 216 122 198 96 166 98 150 130",
        "-175 -120 -172 -80 -176 -40 -158 -40 -154 -80 -156 -120",
        "-166 -45 -205 -30 -212 10 -196 48 -162 62 -130 44 -118 6 -132 -32 -166 -45",
        "-68 -20 -68 8 -40 8 -40 -20 -68 -20",
        "42 -20 42 8 70 8 70 -20 42 -20",
        "55 78 55 122 78 122 78 60",
        "66 130 60 148 80 156 74 172 92 176",
        "-150 140 -132 156 -108 150 -88 160 -66 146 -72 130 -150 130 -150 140",
        "135 -120 132 -90 142 -74 152 -92 146 -120",
        "10 -82 13 -79 16 -82 13 -85 10 -82",
        "-10 -120 -22 -150 -40 -178",
        "14 -120 26 -150 20 -178",
    ];

    private static readonly string[] Boat =
    [
        "-150 -50 -120 -102 -60 -112 40 -112 110 -100 145 -50 0 -52 -150 -50",
        "0 -50 2 30 0 140",
        "-10 130 -50 50 -120 -32 -60 -34 -10 -32 -10 130",
        "12 126 50 60 100 -30 60 -34 12 -32 12 126",
        "-235 -108 -200 -96 -165 -110 -130 -96 -95 -110 -60 -120",
        "60 -120 100 -110 130 -98 165 -110 200 -96 235 -108",
        "0 140 30 150 52 138 30 128 0 126",
        "150 130 172 154 204 150 216 122 198 96 166 98 150 130",
        "-100 -80 -92 -72 -84 -80 -92 -88 -100 -80",
        "-30 -80 -22 -72 -14 -80 -22 -88 -30 -80",
        "-210 110 -194 124 -180 110 -164 124 -150 110",
        "-170 150 -158 160 -146 150 -134 160 -122 150",
        "150 -140 172 -128 196 -140 172 -154 150 -140",
        "196 -140 214 -126 214 -154 196 -140",
        "40 -80 48 -72 56 -80 48 -88 40 -80",
        "-200 -150 -160 -140 -120 -152 -80 -140",
    ];

    /// <summary>Goes on with the picture that the strokes on the board belong to.</summary>
    public static LineStroke NextStroke(Board board)
    {
        var picture = board.Category.Value switch
        {
            0 or 5 or 9 or 11 or 16 or 18 => Elephant,
            2 or 4 or 7 or 10 or 12 => Boat,
            _ => House,
        };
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
