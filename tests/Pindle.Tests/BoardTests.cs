/*
 * Checks the rules of the board without a screen: which cards a round offers, who may guess when,
 * what a guess earns and how many players fit. A full round goes through SetUp, MakeFace, Guess,
 * CloseGuessing and GainPoints, or SkipThisRound cuts it short; in Exclusive mode guesses are also
 * taken before the face is made. Make brings a board to the point where guesses are open, and
 * CountingRandom makes games repeatable and counts the draws.
 */
using System.Numerics;
using Game;
using Game.Pindle;
using GameScene;
using VelkCore.Random;

namespace Ludaro.Pindle.Tests;

public sealed class BoardTests
{
    [Theory]
    [InlineData(3)]
    [InlineData(8)]
    public void EachRoundOffersOneRightTwoCloseAndThreeFarCards(int players)
    {
        for (var seed = 0; seed < 100; seed++)
        {
            var random = new CountingRandom(seed);
            var board = new Board(players, random, ScreenMode.Share);
            while (board.Phase != Phase.Result)
            {
                random.Draws = 0;
                // A copy from before SetUp, so that this round's correct card still belongs to the
                // cards left.
                CardId[] used = [.. board.CorrectCardHistory];
                board.SetUp();
                // The number of emotion bits in which a card differs from the correct one: 0b0011
                // and 0b0101 differ in two, so their distance is 2.
                int DistanceOf(CardId card) =>
                    BitOperations.PopCount((uint)(Constant.CardEmotions[card] ^ Constant.CardEmotions[board.CorrectCard]));
                int[] left = [.. Constant.CardEmotions.Keys.Except(used).Select(DistanceOf)];
                Assert.Equal(board.PlayerOrder[board.Round - 1], board.FaceMaker);
                Assert.DoesNotContain(board.Options, used.Contains);
                Assert.Equal(Constant.Options, board.Options.Distinct().Count());

                // The close ones come out of at least four, the far ones out of at least three.
                var close = left.Count(distance => distance == 1) >= 4 ? 1 : 2;
                var far = left.Count(distance => distance == 4) >= 3 ? 4 : 3;
                // Sorting puts the correct card first with distance 0, then the two close ones,
                // then the far ones, so the ranges below can tell them apart.
                int[] distances = [.. board.Options.Select(DistanceOf).Order()];
                Assert.Equal(0, distances[0]);
                Assert.All(distances[1..3], distance => Assert.InRange(distance, 1, close));
                Assert.All(distances[3..], distance => Assert.InRange(distance, far, 4));

                // Members stay in step only if each card that could be drawn costs a draw.
                var (near, distant) = (left.Count(distance => distance >= 1 && distance <= close), left.Count(distance => distance >= far));
                // In the first round all 80 cards are left; if 10 were near and 30 distant, SetUp
                // would have to draw 80 + 8 + 27 + 5 = 120 times.
                Assert.Equal(left.Length + (near - 2) + (distant - 3) + 5, random.Draws);
                board.SkipThisRound();
            }
            Assert.Equal((players, players), (board.Round, board.TotalRound));
        }
    }

    /// <summary>
    /// R is a right guess, W a wrong one, N none at all. In RRWN two are not right, so in Share
    /// mode each right guess earns 2, while in Exclusive mode the first right one earns 3. The face
    /// maker gets one point for each right guess.
    /// </summary>
    [Theory]
    [InlineData(ScreenMode.Share, "RRWN", "2 2 0 0", 2)]
    [InlineData(ScreenMode.Exclusive, "RRWN", "3 2 0 0", 2)]
    [InlineData(ScreenMode.Exclusive, "WWRW", "0 0 5 0", 1)]
    [InlineData(ScreenMode.Share, "WWWW", "0 0 0 0", 0)]
    public void WhoIsRightGetsMoreForEachWhoIsWrong(ScreenMode mode, string guesses, string gains, int forTheFace)
    {
        var board = Make(5, mode);
        Player[] guessers = [.. board.Players.Values.Where(player => player != board.FaceMaker)];
        foreach (var (player, guess) in guessers.Zip(guesses))
            board.Guess(player.Id, guess == 'N' ? null : guess == 'R' ? board.CorrectCard : WrongCard(board));
        var maker = board.FaceMaker;
        board.CloseGuessing();
        board.GainPoints();
        Assert.Equal(gains, string.Join(' ', guessers.Select(player => player.LastGainPoint)));
        Assert.Equal((forTheFace, forTheFace), (maker.LastGainPoint, maker.Point));
        Assert.Equal(mode == ScreenMode.Exclusive, guessers.Any(player => player.WasFirstAnswererAtLastGainPoint));
    }

    [Fact]
    public void OnlyWhereSpeedCountsAGuessCanComeEarlyAndChange()
    {
        var quick = new Board(4, new CountingRandom(1), ScreenMode.Exclusive);
        quick.SetUp();
        PlayerId[] guessers = [.. quick.Players.Keys.Where(id => id != quick.FaceMaker.Id)];
        // MakeFace has not been called yet; Exclusive mode takes the guesses all the same.
        foreach (var id in guessers)
            quick.Guess(id, WrongCard(quick));
        quick.Guess(guessers[0], quick.CorrectCard);
        // A changed guess loses its place and goes to the end of the votes.
        Assert.Equal([guessers[1], guessers[2], guessers[0]], quick.Votes.Select(vote => vote.Player.Id));
        Assert.Equal([guessers[0]], quick.CorrectAnswered.Select(player => player.Id));

        var slow = Make(4, ScreenMode.Share);
        var order = slow.PlayerOrder;
        Assert.Equal(order[1], slow.TurnPlayer);
        Assert.Throws<ForbiddenMoveException>(slow.CloseGuessing);
        // Guesses may come out of turn. TurnPlayer is the first in the order whose guess is
        // missing, so it is order[3] once 1 and 2 have guessed.
        slow.Guess(order[2].Id, WrongCard(slow));
        slow.Guess(order[1].Id, WrongCard(slow));
        Assert.Equal(order[3], slow.TurnPlayer);
        // Refused from here on are a second guess, a guess by the face maker, a card that is not
        // on offer, an id that no player has and a second face.
        Assert.Throws<ForbiddenMoveException>(() => slow.Guess(order[2].Id, WrongCard(slow)));
        Assert.Throws<ForbiddenMoveException>(() => slow.Guess(order[0].Id, WrongCard(slow)));
        Assert.Throws<ForbiddenMoveException>(() => slow.Guess(order[3].Id, Constant.CardEmotions.Keys.Except(slow.Options).First()));
        Assert.Throws<ForbiddenMoveException>(() => slow.Guess(new(4), WrongCard(slow)));
        Assert.Throws<ForbiddenMoveException>(() => slow.MakeFace(order[0].Id));
        slow.Guess(order[3].Id, WrongCard(slow));
        Assert.Equal(order[0], slow.TurnPlayer);
        slow.CloseGuessing();
    }

    [Fact]
    public void MedalsAreForSeeingThroughEverybodyAndForAFaceThatSaysItAll()
    {
        // Everybody is always right, only the last two never are.
        var board = new Board(8, new CountingRandom(3), ScreenMode.Share);
        Player[] blind = [.. board.PlayerOrder.Skip(6)];
        while (board.Phase != Phase.Result)
        {
            board.SetUp();
            board.MakeFace(board.FaceMaker.Id);
            foreach (var player in board.Players.Values.Where(player => player != board.FaceMaker))
                board.Guess(player.Id, blind.Contains(player) ? WrongCard(board) : board.CorrectCard);
            board.CloseGuessing();
            board.GainPoints();
        }
        // This player is never right, but six of seven guess its face, and it gets one medal. The
        // first player is right in all seven rounds in which it guesses and gets them all.
        Assert.Equal([GameAchievement.Pindle2], board.GetAchievements(blind[0].Id));
        Assert.Equal(Constant.Achievements.All, board.GetAchievements(board.PlayerOrder[0].Id));
    }

    /// <summary>
    /// Of these values just "True" lifts the minimum, and it does not lift the maximum.
    /// </summary>
    [Theory]
    [InlineData(2, "", "players < Constant.MinPlayers")]
    [InlineData(2, "no", "players < Constant.MinPlayers")]
    [InlineData(9, "True", "players < Constant.MaxPlayers")]
    [InlineData(1, "True", null)]
    public void ATableHasThreeToEightPlayers(int players, string ignoreMinimum, string? refusal)
    {
        var parameters = new Dictionary<string, string> { ["Global:IgnorePlayerMin"] = ignoreMinimum };
        // Record.Exception gives null when nothing is thrown, so a null refusal stands for an
        // accepted table.
        var failure = Record.Exception(() => new Board(players, new CountingRandom(1), ScreenMode.Share, parameters));
        Assert.Equal(refusal, failure?.Message);
    }

    [Fact]
    public void EveryCardHasItsFeelingsAndEveryChipItsShape()
    {
        Assert.Equal(Enumerable.Range(1, 80), Constant.CardEmotions.Keys.Select(card => card.Value));
        Assert.Equal(19, Constant.CardEmotions.Values.Count(feeling => BitOperations.IsPow2((int)feeling)));
        // Ten letters come twice and two come four times, 28 chips in all; their order counts too.
        Assert.Equal("AABBCCDDEEFFGGHHIIJJKKKKLLLL", string.Concat(Constant.FaceParts.Values));
        Assert.Equal(Enumerable.Range(0, 28), Constant.FaceParts.Keys.Select(chip => chip.Value));
    }

    private static Board Make(int players, ScreenMode mode)
    {
        var board = new Board(players, new CountingRandom(1), mode);
        board.SetUp();
        board.MakeFace(board.FaceMaker.Id);
        return board;
    }

    /// <summary>
    /// Players who guess wrong through this in one round all choose the same card.
    /// </summary>
    private static CardId WrongCard(Board board) => board.Options.First(card => card != board.CorrectCard);



    private sealed class CountingRandom(int seed) : IRandom
    {
        private readonly Random random = new(seed);

        public int Draws { get; set; }

        public double Next()
        {
            Draws++;
            return random.NextDouble();
        }
    }
}
