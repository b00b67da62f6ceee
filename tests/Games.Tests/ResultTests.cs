using VelkCore.Random;

namespace Ludaro.Games.Tests;

public sealed class ResultTests : EveryGame
{
    [Theory]
    [MemberData(nameof(Titles))]
    public void TheHeadingNamesTheWinnerAndOkEndsTheGame(GameTitle title)
    {
        using var game = new GameOnScreen(title, people: 1, computers: 3);
        var (match, chance) = (game.Flow.Match, new SystemRandom(new Random(1)));
        if (!HasComputers(title))
            match.SimulateOthers(chance, secondsToThink: 1);

        // In Tessaly all have won, or nobody.
        var outcome = title == GameTitle.Tessaly ? "Mission" : " win";
        using (match.SimulatePeople(chance, secondsToThink: 1))
            game.PassUntil(() => Heading().Contains(outcome), "an outcome");

        // Where teams have won, there are no places.
        var winners = Shown("Rank").Where(rank => TextOf(rank) == "1").Select(rank => rank.Parent!.Find<VelkText>("Name").Text);
        Assert.StartsWith(string.Join(", ", winners), Heading());
        game.Press("OK");
        var pressed = GameTime.Time;
        game.PassUntil(() => game.IsOver, "an end");
        Assert.InRange(GameTime.Time - pressed, 0, 5);

        string Heading() => Shown("Winner").Select(TextOf).SingleOrDefault("");

        IEnumerable<SceneObject> Shown(string name) =>
            MenusProgram.Below(game.Program.Canvas).Where(item => item.Name == name && item.ActiveInTree);

        // Word joiners keep the names in the heading in one line.
        static string TextOf(SceneObject item) => item.Get<VelkText>()!.Text.Replace("\u2060", "");
    }
}
