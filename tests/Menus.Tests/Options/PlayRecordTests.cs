/*
 * Checks the lines that PlayRecordText makes from stored play records, and the way through the
 * pages that leads to them. The theory keeps the same three records for each case and reads one
 * game and mode from them. Games and modes without an entry must still give full lines with zeros.
 */
namespace Ludaro.Menus.Tests;

public sealed class PlayRecordTests : OptionsHand
{
    /// <summary>
    /// For Morvane offline, 4 first and 2 second places make 6 games, and 3 returns out of 4 make
    /// 75.0%; with none at all it is 100.0%. Ferrow's 9 games alone count as time attack and its 2
    /// games for two as offline. The stored time 12345 is shown as 12.34 s.
    /// </summary>
    [Theory]
    [InlineData(GameTitle.Morvane, RecordMode.Offline, "Games played: 6", "Safe returns: 75.0%", "Wins with 2 players: 0", 7)]
    [InlineData(GameTitle.Morvane, RecordMode.Online, "Games played: 0", "Safe returns: 100.0%", "Wins with 2 players: 0", 7)]
    [InlineData(GameTitle.Tessaly, RecordMode.BleLocal, "Games played: 0", "Safe returns: 100.0%", null, 2)]
    [InlineData(GameTitle.Zentro, RecordMode.Online, "Games played: 0", "Wins with 3 players: 0", "Wins with 4 players: 0", 3)]
    [InlineData(GameTitle.Ferrow, RecordMode.Offline, "Games played: 2", "Games with 2 players: 2", "Games with 3 players: 0", 8)]
    [InlineData(GameTitle.Ferrow, RecordMode.TimeAttack, "Games played: 9", "15 points 12.34 s", "30 points No record yet", 4)]
    [InlineData(GameTitle.Tumbrix, RecordMode.Offline, "Games played: 4", "Games with 2 players: 0", "Games with 3 players: 0", 8)]
    [InlineData(GameTitle.Tumbrix, RecordMode.SinglePlay, "Games played: 4", "1st: 70 points", "2nd: 1 point", 12)]
    public void EachGameHasItsOwnRecord(GameTitle title, RecordMode mode, string first, string second, string? third, int lines)
    {
        Keep(
            Command.Save(new MorvanePlayRecord
            {
                Mode = new()
                {
                    [PlayMode.Offline] = new() { Alive = 3, Dead = 1, Players = new() { [3] = new() { RankCount = new() { [1] = 4, [2] = 2 } } } },
                },
            }),
            Command.Save(new FerrowPlayRecord5
            {
                Mode = new() { [PlayMode.Offline] = new() { Players = new() { [1] = 9, [2] = 2 } } },
                HighScore = new() { [15] = [new(default, default, default, 12345, 0, 0, 0, 0)] },
            }),
            Command.Save(new TumbrixPlayRecord
            {
                Mode = new() { [PlayMode.Offline] = new() { Players = new() { [1] = 4 } } },
                HighScore = [Score(70), .. Enumerable.Repeat(Score(1), 10)],
            }));
        var text = Texts.Of<UiText>();
        // The lines hold non-breaking spaces, which are made plain so that they match the texts
        // above.
        var shown = new PlayRecordText(text, title).GetLines(mode).Select(line => line.Replace('\u00A0', ' ')).ToArray();
        Assert.Equal((first, second, third), (shown[0], shown[1], shown.ElementAtOrDefault(2)));
        Assert.Equal(lines, shown.Length);
        // Twelve lines are one for the games played and eleven for the scores, and the eleventh
        // place is written without an ending such as "st".
        if (mode == RecordMode.SinglePlay)
            Assert.StartsWith("11: ", shown[^1]);
    }

    [Fact]
    public void TheWayToARecordLeadsThroughGameAndMode()
    {
        Open(new OptionsRecordGameWindow(Model));
        Program.Pass(1);
        Press("Ruskle");
        Assert.Equal(["Online", "On this device", "Nearby"], Rows);
        Press("Nearby");
        Assert.Equal("Ruskle Nearby", Title);
        // Three pages were opened one above the other, so it takes three steps back to close them.
        Press("Back", "Back", "Back");
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
        Assert.Equal(RecordMode.TimeAttack, new OptionsRecordModeWindow(Model, GameTitle.Ferrow).PlayModeAll(GameTitle.Ferrow).First());
    }

    private static TumbrixPlayRecordHighScore Score(int score) => new(default, default, default, score, 0, 0);
}
