/*
 * Measures how long the fanfares at the beginning and the end hold up the game, and what a press
 * does to them. Go answers one decision and steps, and GoToTheEnd repeats it until the board is in
 * an ending phase. Both rely on Debug.DebugSkipAnimation, which is static: it is on while the game
 * is hurried along, and off just before a fanfare that has to be timed.
 */
using System.Numerics;
using Game.Tessaly;
using GameScene;
using GameScene.Tessaly;

namespace Ludaro.Tessaly.Tests.Windows;

/// <summary>They are heard to their end, unless somebody has heard enough.</summary>
public sealed class FanfareTests
{
    /// <summary>
    /// The bounds count from after the first 0.8 of waiting: untouched, the next text takes 2 to 5
    /// more, and after a press at most 1.5.
    /// </summary>
    [Theory]
    [InlineData("", 2, 5)]
    [InlineData("mouse", 0, 1.5)]
    [InlineData("key", 0, 1.5)]
    public void OfTheBeginningAndOfTheEnd(string pressed, double shortest, double longest)
    {
        using var game = new GameOnScreen(GameTitle.Tessaly, people: 2, computers: 0);
        var match = (Match)game.Flow.Match;
        // Stops before the last player chooses a place, since that choice starts the first
        // fanfare.
        while (match.Board.Phase != Phase.DecidePlayerOrder || match.Board.TurnPlayer != match.Board.PlayerOrder[^1])
            Go(game, match);
        Debug.DebugSkipAnimation = false;
        Go(game, match);
        game.PassUntil(() => !game.Texts.Contains("Surprise me"), "the table");
        Hear("Land!");

        GoToTheEnd(game, match);
        Hear("OK");

        void Hear(string next)
        {
            // Long enough for the fanfare to be under way; the next text must not be there yet, or
            // there would be nothing to cut short.
            game.Program.Pass(0.8);
            Assert.DoesNotContain(next, game.Texts);
            var began = GameTime.Time;
            game.Program.Mouse.Move(new Vector2(640, 400));
            if (pressed == "mouse")
                game.Program.Click();
            else if (pressed == "key")
                game.Program.Press(UiControlInput.Submit);
            game.PassUntil(() => game.Texts.Contains(next), next);
            Assert.InRange(GameTime.Time - began, shortest, longest);
        }
    }

    [Fact]
    public void WhoeverLeavesDuringTheLastOneHearsNothingAfterwards()
    {
        using var game = new GameOnScreen(GameTitle.Tessaly, people: 1, computers: 1);
        GoToTheEnd(game, (Match)game.Flow.Match);
        game.Program.Pass(0.5);
        game.Program.Click(game.Program.Canvas);
        game.Program.Pass(1);
        game.Press("OK");
        game.PassUntil(() => game.IsOver);
        game.Program.Do(game.Flow.Dispose);
        // Leaves time for a late start of the music after the flow is disposed, so that a voice
        // begun afterwards would be found.
        game.Program.Pass(6);
        Assert.DoesNotContain(game.Program.Host.Sound.Voices, name => name.EndsWith("music_result_final", StringComparison.Ordinal));
    }

    /// <summary>Two press for the same, and what comes of the first has yet to be read.</summary>
    [Fact]
    public void AFriendWhoHasHeardEnoughTooDoesNotCloseTheResult()
    {
        using var game = new GameOnScreen(GameTitle.Tessaly, people: 2, computers: 0);
        var pads = game.Join(GamepadFamily.Xbox, GamepadFamily.PlayStation);
        Static.Repository.Save(new ControllerMap(null, null));
        GoToTheEnd(game, (Match)game.Flow.Match);
        // The first press ends the fanfare; the second comes from the other pad and must not be
        // taken as an answer to OK.
        foreach (var pad in pads.Cast<Gamepad>())
        {
            game.Program.Pass(1);
            game.Program.Press(UiControlInput.Submit, pad);
        }
        game.Program.Pass(0.5);
        Assert.Contains("OK", game.Texts);
    }

    private static void GoToTheEnd(GameOnScreen game, Match match)
    {
        Debug.DebugSkipAnimation = true;
        match.ViewEvents.Subscribe<TurnEnd>((turn, _) =>
        {
            // Skips as long as turns follow, and stops skipping with the turn that ends the game,
            // so that the last fanfare has its full length.
            Debug.DebugSkipAnimation = !turn.Board.IsEndingPhase;
            return Task.CompletedTask;
        });
        while (!match.Board.IsEndingPhase)
            Go(game, match);
        game.PassUntil(() => game.Texts.Contains("Mission failed"), "the end");
    }

    private static void Go(GameOnScreen game, Match match)
    {
        // With no decision open there is nothing to answer, and the game is only stepped on.
        if (match.Awaited.CurrentValue is { } decision)
        {
            game.Program.Do(() => match.InputEvents.Queue(
                decision.Users.Count > 0 ? new InputPutMyPlayerObject(match.Model.UserId) : MinimalMove.Of(match.Board)));
        }
        game.Step();
    }
}
