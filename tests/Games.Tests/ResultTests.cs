/*
 * Plays games to their result on a screen and checks what it shows and how it is left. The first
 * test lets the match write notes and compares the rows on the screen with them; Row and Place
 * bring both sides to one form. It then looks for faults in readability in windows of several
 * shapes and leaves with OK. The second test checks that the result waits until all three people
 * have confirmed.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using VelkCore.Random;

namespace Ludaro.Games.Tests;

public sealed partial class ResultTests : EveryGame
{
    private const int Players = 4;

    /// <summary>
    /// 16:9, 4:3 and 21:9, then two that are higher than wide.
    /// </summary>
    private static readonly Vector2[] Windows = [new(1280, 720), new(960, 720), new(1680, 720), new(600, 1000), new(900, 1000)];

    [Theory]
    [MemberData(nameof(Titles))]
    public void TheResultShowsWhatHasHappenedAndOkEndsTheGame(GameTitle title)
    {
        using var game = new GameOnScreen(title, people: 1, computers: Players - 1);
        var (match, chance, notes) = (game.Flow.Match, new SystemRandom(new Random(1)), new StringWriter());
        match.Tell(notes);
        if (!HasComputers(title))
            match.SimulateOthers(chance, secondsToThink: 1);

        // In Tessaly all have won, or nobody.
        var outcome = title == GameTitle.Tessaly ? "Mission" : " win";
        // The simulated people act only within this block, so that OK is left for the test to
        // press.
        using (match.SimulatePeople(chance, secondsToThink: 1))
            game.PassUntil(() => Heading().Contains(outcome), "an outcome");

        // Where teams have won, there are no places.
        string[] rows =
        [
            .. Shown("Result").SelectMany(list => list.Children).Where(row => row is { Name: "Player", ActiveInTree: true })
                .OrderByDescending(row => row.Rect.Position.Y).Select(Row),
        ];
        // With no rows in Ruskle, TakeLast takes none of the notes either, and the next comparison
        // is of two empty lists.
        Assert.Equal(title == GameTitle.Ruskle ? 0 : Players, rows.Length);
        // The notes end with a line for each player, in the same order as the rows from the top.
        Assert.Equal(
            notes.ToString().TrimEnd().Split('\n').TakeLast(rows.Length).Select(line => Place().Match(line).Value), rows);
        // Several players can share rank 1, and the heading then begins with all their names,
        // joined by commas.
        var winners = Shown("Rank").Where(rank => TextOf(rank) == "1").Select(rank => rank.Parent!.Find<VelkText>("Name").Text);
        Assert.StartsWith(string.Join(", ", winners), Heading());
        if (title == GameTitle.Tessaly)
            Assert.Contains(Heading(), notes.ToString());
        game.PassUntil(() => Shown("Back Button").Any(), "a way out");
        game.Program.Pass(1);
        foreach (var size in Windows)
        {
            game.Program.Host.Screen.Size = size;
            game.Program.Frames(3);
            // The faults of a size are gathered first, so that one failure names them all.
            var faults = Readability.Faults(game.Program.Canvas)
                .Where(fault => fault.Place.Contains("Result") && !fault.Place.Contains("Chat")).Select(fault => $"{size}: {fault}").ToArray();
            Assert.True(faults.Length == 0, string.Join('\n', faults));
        }
        game.Press("OK");
        var pressed = GameTime.Time;
        game.PassUntil(() => game.IsOver, "an end");
        Assert.InRange(GameTime.Time - pressed, 0, 5);

        // While no heading is shown this gives the default, so PassUntil can ask from the start.
        // Two headings at once would throw.
        string Heading() => Shown("Winner").Select(TextOf).SingleOrDefault("");

        IEnumerable<SceneObject> Shown(string name) =>
            MenusProgram.Below(game.Program.Canvas).Where(item => item.Name == name && item.ActiveInTree);
    }

    [Theory]
    [InlineData(GameTitle.Morvane)]
    [InlineData(GameTitle.Ruskle)]
    public void WhoeverHasTheMouseConfirmsOnlyForThemselves(GameTitle title)
    {
        using var game = new GameOnScreen(title, people: 3, computers: 0);
        // The first to join has no gamepad and is dropped by the type, so two pads remain.
        var pads = game.Join(null, GamepadFamily.Xbox, GamepadFamily.Xbox).OfType<Gamepad>();
        using (game.Flow.Match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 1))
            game.PassUntil(() => game.CanPress("OK"), "a result");
        game.Program.Pass(1);
        game.Press("OK");
        // The game must still wait after the mouse's OK alone, and again after the first pad's.
        // Only the press of the second pad ends it.
        foreach (var pad in pads)
        {
            game.Program.Pass(5);
            Assert.False(game.IsOver);
            game.Program.Press(UiControlInput.Submit, pad);
        }
        game.PassUntil(() => game.IsOver, "an end");
    }

    /// <summary>As the notes tell it: "1. Mira: 24".</summary>
    private static string Row(SceneObject row)
    {
        // Where rounds bring points, their sum counts.
        var total = row.FindAll("Round Score/Total").FirstOrDefault(item => item.ActiveInTree);
        // Without an active rank the text starts with the name, as in "Mira: 24".
        var rank = row.Find("Rank");
        return $"{(rank.ActiveInTree ? $"{TextOf(rank)}. " : "")}{TextOf(row.Find("Name"))}: {TextOf(total ?? row.Find("Score"))}";
    }

    /// <summary>Word joiners keep the names in the heading in one line.</summary>
    private static string TextOf(SceneObject item) => item.Get<VelkText>()!.Text.Replace("\u2060", "").Replace('−', '-');

    /// <summary>
    /// Takes a line up to its first colon, and then the score up to a space or comma: "1. Mira: 24,
    /// 3 cards" gives "1. Mira: 24".
    /// </summary>
    [GeneratedRegex("^[^:]+: [^ ,]+")]
    private static partial Regex Place();
}
