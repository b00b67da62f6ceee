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
        Near(new(1 / 3.0, 1 / 3.0, 1 / 3.0), PlayOutNpc.Judge(board));

        // After an accusation of the suspect that nobody of them sees, the first player most likely knew the 2 or the 5.
        Near(new(1 / 9.0, 1 / 9.0, 5 / 9.0), PlayOutNpc.NextPlayerDetermine(board)[2]);
        board.DeclareCriminal(board.TurnPlayer.Id, 2);
        Near(new(1 / 6.0, 1 / 6.0, 1 / 3.0), PlayOutNpc.Judge(board));

        // The last player thinks of nobody, and shuns the suspect on whom a chip lies.
        Assert.Empty(PlayOutNpc.NextPlayerDetermine(board));
        var scores = PlayOutNpc.Score(board, PlayOutNpc.Judge(board));
        Assert.Equal([1 / 6.0, 1 / 6.0, -1 / 3.0], scores, SuspectsProbability.Approximately);
        Assert.NotEqual(2, PlayOutNpc.Choose(scores, board.Declarations));
    }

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
        Assert.True(own * (players - 1) < others * 0.8, $"{own}, the others {others / (players - 1)}");
    }

    private static int Think(Board board) => PlayOutNpc.Choose(PlayOutNpc.Score(board, PlayOutNpc.Judge(board)), board.Declarations);

    private static void Near(SuspectsProbability expected, SuspectsProbability actual)
    {
        for (var i = 0; i < SuspectsProbability.Length; i++)
            Assert.Equal(expected[i], actual[i], SuspectsProbability.Approximately);
    }

    /// <summary>Leaves everything in its order.</summary>
    private sealed class Unshuffled : IRandom
    {
        public double Next() => 0.999;
    }
}
