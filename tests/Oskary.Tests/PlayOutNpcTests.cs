/*
 * Checks how the computer picks a suspect: Judge gives the probability of each being the criminal,
 * Score weighs it with the chips that lie there and the players to come, and Choose takes the
 * best. Small deals are compared with exact numbers. Others play many seeded games and check that
 * the choice rests only on what the player may know, that bluffs pay, and that guessing does
 * worse. Think joins the three steps, and PossibleCriminals works out independently what the turn
 * player can be sure of.
 */
using Game.Oskary;
using GameScene.Oskary;
using VelkCore.Random;

namespace Ludaro.Oskary.Tests;

public sealed class PlayOutNpcTests
{
    /// <summary>2 is dead, 3, 4 and 5 are suspects; the first player knows 6 and 8, the second 7 and 8.</summary>
    [Fact]
    public void AComputerReadsTheDeclarationBeforeAndThinksOfTheNext()
    {
        var board = new Board(2, new Unshuffled());
        board.SetUp();
        // The player sees 3 and 4, so the third suspect is 2, 5 or 7. The 2 makes the 4 the
        // criminal, the 5 makes it the 3, and the 7 is it itself: one chance in three for each.
        Near(new(1 / 3.0, 1 / 3.0, 1 / 3.0), PlayOutNpc.Judge(board));

        // Whoever accuses the suspect that neither of them sees most likely knows the 2 or the 5 to be innocent.
        Near(new(1 / 12.0, 1 / 12.0, 5 / 6.0), PlayOutNpc.NextPlayerDetermine(board)[2]);
        board.DeclareCriminal(board.TurnPlayer.Id, 2);
        // By the tiles alone the second player would also give each suspect 1/3, with 2, 5 or 6
        // unseen. The accusation before raises the third to 1/2.
        Near(new(1 / 4.0, 1 / 4.0, 1 / 2.0), PlayOutNpc.Judge(board));

        // The last player thinks of nobody, and shuns the suspect on whom a chip lies.
        Assert.Empty(PlayOutNpc.NextPlayerDetermine(board));
        var scores = PlayOutNpc.Score(board, PlayOutNpc.Judge(board));
        // The third suspect is the likeliest but scores 0. The other two are equal, so the next
        // line only rules out the third.
        Assert.Equal([1 / 4.0, 1 / 4.0, 0], scores, SuspectsProbability.Approximately);
        Assert.NotEqual(2, PlayOutNpc.Choose(scores, board.Declarations));
    }

    /// <summary>Whoever can't tell two deals apart judges them alike.</summary>
    [Fact]
    public void AComputerGoesByNothingButWhatItKnows()
    {
        var random = new SystemRandom(new Random(1));
        var judged = new Dictionary<string, double[]>();
        for (var deal = 0; deal < 5000; deal++)
        {
            var board = new Board(2, random);
            board.SetUp();
            while (board.Phase == Phase.DeclareCriminal)
            {
                // All that the turn player can see, as a key: own alibis, seen suspects and the
                // height of each pile. Anything else that changed the scores would be hidden
                // knowledge.
                var known = string.Join(' ', [
                    .. board.TurnPlayer.Alibis, .. board.TurnPlayer.SeenSuspects, .. board.Declarations.Select(pile => pile.Count)]);
                var scores = PlayOutNpc.Score(board, PlayOutNpc.Judge(board));
                // TryAdd fails when the same view came up before, and then the scores must match
                // the stored ones.
                if (!judged.TryAdd(known, scores))
                    Assert.Equal(judged[known], scores, SuspectsProbability.Approximately);
                // Random declarations lead to more different piles than sensible ones would.
                board.DeclareCriminal(board.TurnPlayer.Id, random.NextRange(3));
            }
        }
    }

    /// <summary>They may bluff, but that has to work: the more players there are, the less is won by deceiving one.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void WhoKnowsTheCriminalAccusesNobodyElseByMistake(int players)
    {
        var random = new SystemRandom(new Random(players));
        var (certain, bluffs, caught) = (0, 0, 0);
        for (var game = 0; game < 600 / players; game++)
        {
            var board = new Board(players, random);
            while (board.Phase == Phase.RoundSetUp)
            {
                board.SetUp();
                var bluffers = new List<Player>();
                while (board.Phase == Phase.DeclareCriminal)
                {
                    // Has to come before DeclareCriminal, which hands the turn to the next player.
                    var declared = Think(board);
                    // Matches only when a single suspect is left, that is when every tile that may
                    // be unseen leads to the same criminal.
                    if (PossibleCriminals(board) is [var criminal])
                    {
                        certain++;
                        Assert.Equal(1, PlayOutNpc.Judge(board)[criminal], SuspectsProbability.Approximately);
                        if (declared != criminal)
                            bluffers.Add(board.TurnPlayer);
                    }
                    board.DeclareCriminal(board.TurnPlayer.Id, declared);
                }
                // The last player has nobody left to deceive, so a wrong accusation there would be
                // a plain mistake.
                Assert.DoesNotContain(board.PlayerOrder[^1], bluffers);
                board.RoundResult();
                bluffs += bluffers.Count;
                // Must be read after RoundResult, which deals out the piles, and before the next
                // SetUp, which clears what was last taken.
                caught += bluffers.Count(player => player.LastTakenIneptChips.Count > 0);
            }
        }
        // At most one bluff in as many as there are players may be caught: half with two, a fifth
        // with five. The first condition makes sure that enough cases came up to say so.
        Assert.True(certain > 200 && caught * players <= bluffs, $"{certain} knew the criminal, {bluffs} bluffed, {caught} were caught");
    }

    /// <summary>
    /// The piles hold one, no and two chips. The score goes first, so "1 1 2" picks the last
    /// suspect in spite of the highest pile; only a tie is decided by the chips.
    /// </summary>
    [Theory]
    [InlineData("1 1 1", 1)] // The fewest chips.
    [InlineData("1 1 2", 2)]
    [InlineData("3 1 2", 0)]
    public void TheBestScoreIsChosen(string scores, int chosen)
    {
        var chips = Constant.CreateChips(new(0)).ToArray();
        Assert.Equal(
            chosen, PlayOutNpc.Choose([.. scores.Split(' ').Select(double.Parse)], [[chips[0]], [], [chips[1], chips[2]]]));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void AComputerTakesFewerChipsThanThoseWhoGuess(int players)
    {
        var random = new SystemRandom(new Random(players));
        var (own, others) = (0, 0);
        for (var game = 0; game < 150; game++)
        {
            var board = new Board(players, random);
            while (board.Phase == Phase.RoundSetUp)
            {
                board.SetUp();
                while (board.Phase == Phase.DeclareCriminal)
                    board.DeclareCriminal(board.TurnPlayer.Id, board.TurnPlayer.Id.Value == 0 ? Think(board) : random.NextRange(3));
                board.RoundResult();
            }
            own += board.Players[new(0)].IneptChips.Count;
            others += board.Players.Values.Skip(1).Sum(player => player.IneptChips.Count);
        }
        // The computer must stay below 80 percent of the others' average. If three others took 300
        // chips, 100 each, it may have at most 79.
        Assert.True(own * (players - 1) < others * 0.8, $"{own}, the others {others / (players - 1)}");
    }

    private static int Think(Board board) => PlayOutNpc.Choose(PlayOutNpc.Score(board, PlayOutNpc.Judge(board)), board.Declarations);

    /// <summary>Who it may be for all that the turn player has seen.</summary>
    private static int[] PossibleCriminals(Board board)
    {
        // A copy, because the unseen place is overwritten below and the board must keep its
        // suspects.
        var (player, suspects) = (board.TurnPlayer, board.Suspects.ToArray());
        // Every tile the player hasn't seen may be the hidden suspect, the dead body included.
        // Several of them can point to the same criminal, hence Distinct.
        return [.. board.AllTiles.Except([.. player.Alibis, .. player.SeenSuspects]).Select(tile =>
        {
            suspects[player.UnseenIndex] = tile;
            return Board.GetCriminalIndex(suspects);
        }).Distinct()];
    }

    private static void Near(SuspectsProbability expected, SuspectsProbability actual)
    {
        for (var i = 0; i < SuspectsProbability.Length; i++)
            Assert.Equal(expected[i], actual[i], SuspectsProbability.Approximately);
    }

    /// <summary>Leaves everything in its order.</summary>
    private sealed class Unshuffled : IRandom
    {
        /// <summary>
        /// Times n and rounded down this is n - 1 for so few tiles and players, for example 6 of 7,
        /// so a shuffle from the end swaps each one with itself.
        /// </summary>
        public double Next() => 0.999;
    }
}
