/*
 * Plays the start of a game for two people at one device, from four opening answers to both
 * landings. The first test lets one person's time run out and checks that the next still has time
 * left. The second gives each person a controller and records which kind is asked for at each
 * landing.
 */
using Game.Tessaly;
using GameScene.Tessaly;

namespace Ludaro.Tessaly.Tests.Windows;

public sealed class LandingTests
{
    /// <summary>Two people at one device online, and a time that one of them lets run out.</summary>
    [Fact]
    public void EverybodyAtThisDeviceHasTimeOfTheirOwn()
    {
        using var game = new GameOnScreen(
            GameTitle.Tessaly, people: 2, computers: 0,
            rule => rule with { TimeLimits = GameRule.DefaultOnline(GameTitle.Tessaly).TimeLimits }, mode: PlayMode.Online);
        var match = (Match)game.Flow.Match;
        game.Press("Your backpack has room for 6 things instead of 5.");
        game.Press("You take supplies for 2 points instead of 3.");
        game.Press("You lead the way. Nobody stands ahead of you.");
        game.Press("One is out there already: a space for free.");
        game.PassUntil(() => game.Texts.Contains("Land!"), "the first landing");
        var began = GameTime.Time;
        var first = Held();
        // Nobody presses anything here, so the turn can only pass on when time runs out. "Land!"
        // is looked for first because First in Held throws while no text starts with "Your turn".
        game.PassUntil(() => game.Texts.Contains("Land!") && Held() != first, "the second landing");
        Assert.InRange(GameTime.Time - began, 9, 13);
        game.Program.Pass(7);
        // 7 is less than the 9 to 13 that the first person had, so the second must still be asked.
        Assert.Contains("Land!", game.Texts);
        game.Press("Land!");
        game.PassUntil(() => match.Board.Phase == Phase.ConsumeOxygen && match.Awaited.CurrentValue?.Seats.Count > 0, "the first turn");

        string Held() => game.Texts.First(text => text.StartsWith("Your turn"));
    }

    /// <summary>Each lets the own explorer land with the own controller.</summary>
    [Fact]
    public void WhoeverLandsSeesTheSignsOfTheirOwnController()
    {
        using var game = new GameOnScreen(GameTitle.Tessaly, people: 2, computers: 0);
        game.Join(GamepadFamily.PlayStation, GamepadFamily.Xbox);
        game.Press("Your backpack has room for 6 things instead of 5.");
        game.Press("You take supplies for 2 points instead of 3.");
        game.Press("You lead the way. Nobody stands ahead of you.");
        game.Press("One is out there already: a space for free.");
        var seen = new HashSet<InputGamepadType>();
        for (var landing = 0; landing < 2; landing++)
        {
            game.PassUntil(() => game.Find("Land!") != null, "a landing");
            game.Program.Pass(1);
            // Assert.Single fails on none or several, so a landing adds one kind; the same kind
            // twice would leave a count of 1.
            seen.Add(Assert.Single(InputManager.Asked.CurrentValue));
            game.Press("Land!");
        }
        Assert.Equal(2, seen.Count);
    }
}
