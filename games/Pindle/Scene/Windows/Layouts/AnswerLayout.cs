/*
 * Builds the hidden parts that tell the outcome of a guess: two banners that differ only in colour
 * and sign, and a score sheet at the upper right. The sheet is made just high enough for its
 * title, with one sample of each kind of line; the public heights let other code work out how far
 * it must grow.
 */
namespace GameScene.Pindle;

/// <summary>Above the face: right or wrong. Beside it the points, line by line.</summary>
internal static class AnswerLayout
{
    public const float LineHeight = 23;
    public const float TitleHeight = 36;

    /// <summary>Of a line below a rule.</summary>
    public const float ApartHeight = 31;

    public const float Width = 236;

    /// <summary>From the upper right corner: below the seats.</summary>
    public static Vector2 ScorePlace { get; } = new(-8, -234);

    public static void Make(SceneObject window)
    {
        var answer = window.Cover("Answer Result");
        AddBanner("Correct", Palette.Orange, Signs.Check);
        AddBanner("Incorrect", Palette.Title, Signs.Close);
        var score = answer.Box("Score", Vector2.One, ScorePlace, new(Width, TitleHeight));
        score.With(Build.Paper(18)).Text("Title", 14, Palette.Quiet, new(0.5f, 1), new(0, -9), new(Width - 24, 20));
        // Tied to the upper edge, this line keeps its place when the sheet's height changes; the
        // one below is tied to the lower edge and moves along with it.
        AddLine("Line", new(0.5f, 1), new(0, -TitleHeight + 8), Palette.Ink);
        AddLine("Apart", new(0.5f, 0), new(0, 7), Palette.Quiet)
            .Box("Rule", new(0.5f, 1), new(0, 4), new(Width - 32, 1.5f)).With(Build.Flat(Palette.Mist, 0));
        score.Hidden();

        SceneObject AddLine(string name, Vector2 at, Vector2 offset, Color ink)
        {
            var line = score.Box(name, at, offset, new(Width - 32, LineHeight));
            // Of the 204 units of a line the words take 158 and the value 42, which leaves 4
            // between them.
            line.Text("Text", 15, ink, new(0, 0.5f), default, new(Width - 78, LineHeight), HorizontalAlignment.Left);
            line.Text("Value", 18, Palette.Ink, new(1, 0.5f), default, new(42, LineHeight), HorizontalAlignment.Right);
            return line;
        }

        void AddBanner(string name, Shade plate, Sprite sign)
        {
            var banner = answer.Box(name, new(0.5f, 1), new(0, -5), new(400, 58)).Centered().With(Build.Plate(plate));
            banner.Picture("Sign", sign, new(0, 0.5f), new(20, 0), new(32));
            banner.Text("Text", 21, Palette.Paper, Build.Middle, new(22, 0), new(310, 50)).Wrapped(VerticalAlignment.Middle);
            banner.Hidden();
        }
    }
}
