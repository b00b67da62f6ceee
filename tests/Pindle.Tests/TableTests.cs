using System.Numerics;
using Game;
using Game.Pindle;
using GameScene.Pindle;
using R3;
using VelkCore.Random;

namespace Ludaro.Pindle.Tests;

/// <summary>What a device shows whose only player sits among others.</summary>
public sealed class TableTests
{
    [Fact]
    public void OnlyTheFaceMakersDeviceShowsWhichCardIsMeant()
    {
        using var game = new GameOnScreen(GameTitle.Pindle, people: 1, computers: 3);
        Debug.DebugSkipAnimation = false;
        var match = (Match)game.Flow.Match;
        match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 0.5f);
        var makers = new HashSet<PlayerId>();
        while (match.Board.Phase != Phase.Result)
        {
            game.Step();
            if (game.Texts.Contains("This is yours!"))
                makers.Add(match.Board.FaceMaker.Id);
        }
        Assert.Equal([.. match.MyPlayerIds], makers);
    }

    /// <summary>Nobody at this device chooses a card, and nobody has to.</summary>
    [Fact]
    public void AnEmptyFaceEndsTheGuesses()
    {
        using var game = BeginQuick();
        var match = (Match)game.Flow.Match;
        var texts = new List<string>();
        match.ViewEvents.Subscribe<SkipRound>((_, _) =>
        {
            texts.AddRange(game.Texts);
            return Task.CompletedTask;
        });
        game.PassUntil(() => match.Board.Round == 3, "the third round");
        Assert.Contains("Face maker", texts);
        Assert.DoesNotContain("Waiting for the guesses …", texts);
    }

    [Fact]
    public void WhoeverHasNotGuessedWhenTheFaceIsDoneHasTenMoreSeconds()
    {
        using var game = BeginQuick();
        var match = (Match)game.Flow.Match;
        var (own, done, guessed) = (match.MyPlayerIds[0], 0.0, 0.0);
        match.ViewEvents.Subscribe<MakeFace>((making, _) =>
        {
            var code = match.InputEvents.GetUniqueCommandCode();
            match.InputEvents.Queue(new InputMakeFaceParts(code, making.Board.FaceMaker.Id, new(new(0), Vector3.UnitX, Quaternion.Identity)));
            return Task.CompletedTask;
        });
        match.Taken.Subscribe(move =>
        {
            if (move is InputMakeFaceFinish)
                done = GameTime.Time;
            else if (move is InputGuess guess && guess.Player == own)
                guessed = GameTime.Time;
        });
        game.PassUntil(() => guessed > 0, "a guess");
        Assert.InRange(guessed - done, 10, 12);
        Assert.DoesNotContain(match.Board.Players[own], match.Board.CorrectAnswered);
    }

    private static GameOnScreen BeginQuick() =>
        new(GameTitle.Pindle, people: 1, computers: 3, rule => rule with { PindleGameMode = PindleGameMode.QuickAnswer });
}
