/*
 * Tests what the computer players think with: the order in which a hand is best played, sets found
 * across gaps, and the moves of PlayOutNpc. Think asks the planner for the player whose turn it
 * is. The last test lets it play whole rounds against QuickNpc.
 */
using Game;
using Game.Halvex;
using GameScene.Halvex;

namespace Ludaro.Halvex.Tests;

public sealed class NpcTests
{
    /// <summary>
    /// The answer gives for each card the number of the play it goes in. In 5 3 4 the 3 and 4 go
    /// first, and the 5 second: 2 1 1.
    /// </summary>
    [Theory]
    [InlineData("5 3 4", "2 1 1")]
    [InlineData("1 1 1", "1 1 1")]
    [InlineData("4 9 5 6", "2 1 2 2")] // The 9 goes first, then the others are neighbours.
    [InlineData("1 5 9", "3 2 1")]
    public void AHandIsPlayedFromTheInside(string hand, string plays) => Assert.Equal(
        plays, string.Join(' ', SegmentsPlayOrderCalculator.Solve([.. hand.Split(' ').Select(int.Parse)])));

    [Fact]
    public void SetsAreFoundAroundOtherCardsAndGaps()
    {
        // Bits of Mask are places in the hand, the bit of HalvexCardMask is the value still
        // missing. 3 and 5 (0b011) make the run 3 4 5 with a 4, hence bit 4; 3 and 4 (0b101) need
        // only the 5 between them gone.
        Assert.Equal(
            [(new Set(3, 1, 3), 1u << 4, 0b011u), (new Set(2, 1, 3), 0, 0b101), (new Set(2, -1, 4), 0, 0b110)],
            SparseSegment.Find([3, 5, 4], 3).Select(segment => (segment.ImaginarySet, segment.HalvexCardMask, segment.Mask)));
        Assert.Equal([0b011u, 0b101, 0b110], SparseSegment.Find([1, 9, 10], 3).Select(segment => segment.Mask));
    }

    /// <summary>The 8 between the 4 and the 5 is played first, so that they come together.</summary>
    [Fact]
    public void AComputerShowsWhatLiesBetweenTheCardsOfASet()
    {
        var board = BoardTests.Begin("4/1 8/2 5/3", "1/8 2/9", "3/4 8/9");
        Assert.Equal(new Move.Show(1, 1), Think(board));
    }

    [Fact]
    public void AComputerTakesTheCardThatItsSetNeeds()
    {
        var board = BoardTests.Begin("4/5 6/1 8/2", "7/3 1/9", "9/7 3/4");
        // Shows 4, 7 and 9, each beating the one before. The first player then holds 6 8, and the
        // 9/7 on the table, turned Up, is the 7 between them.
        foreach (var _ in board.Players)
            board.Do(board.TurnPlayer.Id, new Move.Show(0, 1));
        Assert.Equal(new Move.Halvex(0, Orientation.Up, 1), Think(board));
    }

    /// <summary>Computers never try what is forbidden, rounds end, and planning pays.</summary>
    [Fact]
    public void WhoPlansBeatsQuickPlayers()
    {
        var (games, won, most) = (200, 0, 0);
        for (var seed = 1; seed <= games; seed++)
        {
            // The seat of the planner moves with the seed, so no place in the order favours it.
            var (board, planner) = (new Board(3, 1, seed), new PlayerId(seed % 3));
            board.SetUpRound();
            foreach (var player in board.Players)
            {
                board.ChangeCardsOrientation(player.Id, player.Id == planner
                    ? PlayOutNpc.IsBetterTurned(PlayOutNpc.BothWays(planner, board), default)
                    : QuickNpc.ChangeDirection(player.Id, board));
            }
            while (board.Phase == Phase.Play)
            {
                var quick = QuickNpc.ThinkAction(board, ThinkActionType.Free);
                board.Do(board.TurnPlayer.Id, board.TurnPlayer.Id == planner ? Think(board) ?? quick : quick);
            }
            most = Math.Max(most, board.Turn);
            board.RoundResult();
            won += board.GetRanking().Any(place => place.Rank == 1 && place.Player.Id == planner) ? 1 : 0;
        }
        // Three equal players would win about a third each, some 67 of 200; the planner needs more
        // than 80. A shared first place counts as won.
        Assert.True(won > games * 0.4, $"{won} of {games}");
        Assert.InRange(most, 15, 70);
    }

    private static Move? Think(Board board) =>
        PlayOutNpc.Think(new BitProgram(board, Board.ValuesOf(board.TurnPlayer.Hand), board.TurnPlayer.Id), default);
}
