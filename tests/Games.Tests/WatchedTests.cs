/*
 * Shows a game of four computers on a screen without a seat of its own and follows it for up to
 * twelve moves. After each, the rim of the clock must be inactive, and no text may lie under a
 * panel put in the corner for the chat's button.
 */
using System.Numerics;
using Ludaro.Ui.Pieces;
using VelkCore.Random;

namespace Ludaro.Games.Tests;

/// <summary>What those see who only watch a table online.</summary>
public sealed class WatchedTests : EveryGame
{
    private const int Moves = 12;

    [Theory]
    [MemberData(nameof(Titles))]
    public void NoTextLiesUnderTheChatsButtonAndNoClockSaysThatItIsTheirTurn(GameTitle title)
    {
        using var game = new GameOnScreen(title, people: 0, computers: 4, _ => GameRule.DefaultOnline(title));
        var match = game.Flow.Match;
        if (!HasComputers(title))
            match.SimulateOthers(new SystemRandom(new Random(1)), secondsToThink: 1);
        // Faults are matched by the end of their path, so this name must agree with the check in
        // the loop.
        game.Program.Canvas.Box("Chat Corner", Vector2.Zero, new(14, 14), new(42)).With(new Panel());
        var rim = MenusProgram.Below(game.Program.Canvas).Single(item => item is { Name: "Active", Parent.Name: "Time" });
        for (var move = 1; move <= Moves; move++)
        {
            // An active rim ends the wait too, so that one lit only briefly between two moves is
            // still caught below.
            game.PassUntil(() => rim.Active || match.History.Count >= move || game.IsOver, "a move");
            Assert.False(rim.Active);
            Assert.DoesNotContain(Readability.Faults(game.Program.Canvas), fault => fault.Place.EndsWith("/Chat Corner", StringComparison.Ordinal));
        }
    }
}
