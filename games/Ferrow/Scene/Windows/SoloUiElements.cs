/*
 * Shows a title and three rows of figures for a single player. Add must first create the objects
 * in a window; an instance then finds the texts by the same names, and Set writes the figures into
 * them. Rows ties these steps together: its names become object names, and its order decides which
 * text Set fills by index.
 */
using System.Globalization;
using Ui.Text;

namespace GameScene.Ferrow;

/// <summary>What counts against the clock: how far it is, how often the player was wrong, and the average time.</summary>
public sealed class SoloUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private const int PointsOfARound = 3;
    private const float RowHeight = 24;

    private static readonly (string Name, Sprite Sign, Color Color)[] Rows =
        [("Correct", Signs.Check, InGameLayout.Correct), ("Wrong", Signs.Close, InGameLayout.Wrong), ("Time", Signs.Clock, InGameLayout.Late)];

    private readonly VelkText[] texts = [.. Rows.Select(row => mapper.Get<VelkText>($"./Card/{row.Name}"))];

    public VelkText Title { get; } = mapper.Get<VelkText>("./Title");

    public static void Add(SceneObject window)
    {
        var solo = window.Box("Solo", new(0, 1), new(12, -14), new(200, 28));
        solo.Text("Title", 17, Palette.Ink, new(0, 0.5f), default, new(200, 28), HorizontalAlignment.Left);
        // Three rows of 24 and 8 more for the margins make the card 80 high.
        var card = solo.Box("Card", new(0, 1), new(0, -112), new(148, Rows.Length * RowHeight + 8)).With(Build.Paper(12));
        foreach (var (row, (name, sign, color)) in Rows.Index())
        {
            card.Picture($"{name} Sign", sign, new(0, 1), new(8, -7 - row * RowHeight), new(18), color);
            card.Text(name, 13, Palette.Ink, new(0, 1), new(31, -6 - row * RowHeight), new(112, 20), HorizontalAlignment.Left);
        }
    }

    public void Set(Board board, ICategoryTranslator<FerrowText> text)
    {
        var player = board.PlayerOrder[0];
        // Rounds up in whole numbers: 9 points give 3 rounds, 10 points give 4.
        var rounds = (board.WinPoints + PointsOfARound - 1) / PointsOfARound;
        texts[0].Text = text.Get(FerrowText.SoloCorrect, player.WonThemes.Count, rounds);
        texts[1].Text = text.Get(FerrowText.SoloWrong, player.WrongThemes.Count);
        // 0 stands for no average, so a dash is shown; 12340 milliseconds become 12.34, with a
        // point in every language.
        var average = player.AverageTime == 0 ? "–" : (player.AverageTime / 1000.0).ToString("0.00", CultureInfo.InvariantCulture);
        // The label contains a line break for use elsewhere, which would not fit a row of this
        // card.
        texts[2].Text = Texts.Of<UiText>().Get(
            UiText.LabelAndValue, text.Get(FerrowText.ResultAverageTimeWithNewLine).Replace('\n', ' '), average);
    }
}
