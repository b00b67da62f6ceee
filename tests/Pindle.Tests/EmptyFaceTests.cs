/*
 * Plays a quick-answer game in which nobody acts for the one person at this device, and gathers
 * what the screen says whenever a round is skipped.
 */
using Game;
using GameScene.Pindle;

namespace Ludaro.Pindle.Tests;

public sealed class EmptyFaceTests
{
    /// <summary>Nobody at this device chooses a card, and nobody has to.</summary>
    [Fact]
    public void WhoeverStillGuessesIsDoneAndWaitsForNothing()
    {
        using var game = new GameOnScreen(
            GameTitle.Pindle, people: 1, computers: 3, rule => rule with { PindleGameMode = PindleGameMode.QuickAnswer });
        var match = (Match)game.Flow.Match;
        var texts = new List<string>();
        match.ViewEvents.Subscribe<SkipRound>((_, _) =>
        {
            // Read inside the handler, so that the texts are those shown at the moment of the
            // skip.
            texts.AddRange(game.Texts);
            return Task.CompletedTask;
        });
        game.PassUntil(() => match.Board.Round == 3, "the third round");
        Assert.Contains("Face maker", texts);
        Assert.DoesNotContain("Waiting for the guesses …", texts);
    }
}
