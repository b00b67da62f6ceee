/*
 * Checks the rules of the board without computers, match or window. A round goes from SetUp
 * through one DeclareCriminal for each player to RoundResult, and the phase decides which of these
 * calls is allowed; the others throw ForbiddenMoveException. PlayRound does everything after
 * SetUp, with Criminal or Innocent choosing whom a player accuses. Seeded random numbers make each
 * deal repeatable, and the expectations are drawn from the board itself, not from particular
 * tiles.
 */
using Game;
using Game.Oskary;
using GameScene;
using VelkCore.Random;

namespace Ludaro.Oskary.Tests;

public sealed class BoardTests
{
    /// <summary>
    /// X is the first tile, which counts neither as highest nor as lowest. In "5 8 X" the five
    /// makes the lowest number the criminal, which is the 5 itself at index 0; in "8 5 2" it is the
    /// 2. Without a five, "3 7 X" gives the 7.
    /// </summary>
    [Theory]
    [InlineData("5 8 X", 0)]
    [InlineData("8 5 2", 2)]
    [InlineData("3 7 X", 1)]
    [InlineData("X X 5", 2)]
    [InlineData("6 X 4", 0)]
    public void TheHighestIsTheCriminalAndWithTheFiveTheLowest(string suspects, int criminal) =>
        Assert.Equal(criminal, Board.GetCriminalIndex([.. suspects.Split(' ').Select(
            suspect => suspect == "X" ? Constant.Tiles[0] : Constant.Tiles[int.Parse(suspect)])]));

    /// <summary>
    /// One dead body, three suspects and an alibi for each player: four players need 8 tiles. Two
    /// players have a third alibi that both share, so they need 7 like three players.
    /// </summary>
    [Theory]
    [InlineData(2, 7)]
    [InlineData(3, 7)]
    [InlineData(4, 8)]
    [InlineData(5, 9)]
    public void EverybodySharesAnAlibiWithTheNeighbours(int players, int tiles)
    {
        var board = new Board(players, new SystemRandom(new Random(players)));
        Player[] before = [];
        for (var round = 0; round < 4; round++)
        {
            board.SetUp();
            // Every tile must lie in exactly one place; sorting by id makes a lost or doubled tile
            // show up.
            Assert.Equal(
                board.AllTiles, board.Alibis.Concat(board.Suspects).Append(board.DeadBody).OrderBy(tile => tile.Id));
            Assert.Equal((tiles, players == 2), (board.AllTiles.Count, board.SharedAlibi != null));
            for (var i = 0; i < players; i++)
            {
                // The second tile is handed on by the player before; that is how it is shown.
                var (own, previous) = (board.PlayerOrder[i], board.PlayerOrder[(i + players - 1) % players]);
                Assert.Equal(own.Alibis[1], players == 2 ? board.SharedAlibi : previous.Alibis[0]);
            }
            // Nobody may sit in the same place of the order twice running. In the first round
            // before is empty, so Zip yields no pairs and the check passes.
            Assert.DoesNotContain(board.PlayerOrder.Zip(before), pair => pair.First == pair.Second);
            before = [.. board.PlayerOrder];
            // When all accuse the criminal nobody takes chips, so the game can't end before the
            // four rounds are over.
            PlayRound(board, Criminal);
        }
    }

    [Fact]
    public void NobodyLooksAtWhomThePlayerBeforeAccused()
    {
        var board = new Board(3, new SystemRandom(new Random(1)));
        Assert.Throws<ForbiddenMoveException>(() => board.DeclareCriminal(board.TurnPlayer.Id, 0));
        board.SetUp();
        Assert.Throws<ForbiddenMoveException>(board.SetUp);
        Assert.Throws<ForbiddenMoveException>(board.RoundResult);
        // The seen suspects start behind the unseen one and go round: with 2 unseen they are 0 and
        // 1, with 1 unseen they are 2 and 0, as below.
        Assert.Equal([board.Suspects[0], board.Suspects[1]], board.TurnPlayer.SeenSuspects);

        var first = board.TurnPlayer;
        Assert.Throws<ForbiddenMoveException>(() => board.DeclareCriminal(board.PlayerOrder[1].Id, 0));
        Assert.Throws<ForbiddenMoveException>(() => board.DeclareCriminal(first.Id, 3));
        // Refused moves must change nothing: all seven chips are still there and the turn hasn't
        // moved.
        Assert.Equal((7, 0), (first.DetectiveChips.Count, board.TurnPlayerIndex));
        board.DeclareCriminal(first.Id, 1);
        // Each player owns seven chips with ids in a row, and the last of them is placed first:
        // player 2 would place 2 * 7 + 6 = 20.
        Assert.Equal(first.Id.Value * 7 + 6, board.Declarations[1].Single().Id.Value);
        Assert.Equal([board.Suspects[2], board.Suspects[0]], board.TurnPlayer.SeenSuspects);
        Assert.Equal(1, board.NextUnseenIndex);
    }

    [Fact]
    public void AWrongPileGoesToWhoeverPlacedTheLastChip()
    {
        var board = new Board(4, new SystemRandom(new Random(2)));
        board.SetUp();
        var order = board.PlayerOrder;
        // The third player alone is right. Innocent gives the other three the same suspect, so
        // their chips lie on one pile, and the fourth player, who was last to add to it, takes all
        // three.
        PlayRound(board, now => now.TurnPlayerIndex == 2 ? Criminal(now) : Innocent(now));
        Assert.Equal(order.SkipLast(2).Append(order[3]).Select(player => player.Id), order[3].LastTakenIneptChips.Select(chip => chip.Owner));
        Assert.All(order[3].IneptChips, chip => Assert.True(chip.Flip));
        Assert.Equal([0, 0, 1, 0], order.Select(player => player.CorrectAnsweredCount));
        // Three players without chips share rank 1, and the next rank is 2, not 4.
        Assert.Equal([(1, 0), (1, 0), (1, 0), (2, 3)], board.GetRanking().Select(place => (place.Rank, place.Player.IneptChips.Count)));

        // SetUp forgets what was taken in the last round, but the chips themselves stay with the
        // player.
        board.SetUp();
        Assert.Empty(order[3].LastTakenIneptChips);
        Assert.Equal(3, order[3].IneptChips.Count);
    }

    [Fact]
    public void FiveChipsEndTheGame()
    {
        var board = new Board(5, new SystemRandom(new Random(3)));
        board.SetUp();
        var last = board.PlayerOrder[4].Id;
        // All five chips lie on one wrong pile, so the last player takes five at once and the game
        // is over after one round.
        PlayRound(board, Innocent);
        Assert.Equal((Phase.GameResult, GameEndReason.TooMuchIneptChips), (board.Phase, board.GameEndReason));
        Assert.Throws<ForbiddenMoveException>(board.SetUp);
        foreach (var player in board.Players.Keys)
        {
            Assert.Equal(
                player == last ? [] : [GameAchievement.Oskary1, GameAchievement.Oskary3], board.GetAchievements(player));
        }
    }

    [Fact]
    public void FourChipsDontEndTheGameAndTheSeventhRoundDoes()
    {
        var board = new Board(4, new SystemRandom(new Random(4)));
        board.SetUp();
        // The same with four players gives the last one four chips, one too few to end the game.
        PlayRound(board, Innocent);
        while (board.Phase == Phase.RoundSetUp)
        {
            board.SetUp();
            PlayRound(board, Criminal);
        }
        // Each round costs every player one of seven detective chips, so none are left after the
        // seventh.
        Assert.Equal((7, GameEndReason.NoDetectiveChips), (board.Round, board.GameEndReason));
        Assert.All(board.Players.Keys, player => Assert.Empty(board.GetAchievements(player)));

        var faultless = new Board(2, new SystemRandom(new Random(4)));
        while (faultless.Phase == Phase.RoundSetUp)
        {
            faultless.SetUp();
            PlayRound(faultless, Criminal);
        }
        Assert.All(faultless.Players.Keys, player => Assert.Equal([GameAchievement.Oskary2], faultless.GetAchievements(player)));
    }

    private static int Criminal(Board board) => Board.GetCriminalIndex(board.Suspects);

    /// <summary>
    /// The remainder keeps the index within the three suspects: with criminal 2 it is 0. The
    /// suspects stay the same during a round, so all who use this accuse the same one.
    /// </summary>
    private static int Innocent(Board board) => (Criminal(board) + 1) % 3;

    /// <summary>
    /// SetUp must have been called. Each declaration moves the turn on, and declare is asked anew
    /// for every player; after the last one the phase changes, which ends the loop and allows
    /// RoundResult.
    /// </summary>
    private static void PlayRound(Board board, Func<Board, int> declare)
    {
        while (board.Phase == Phase.DeclareCriminal)
            board.DeclareCriminal(board.TurnPlayer.Id, declare(board));
        board.RoundResult();
    }
}
