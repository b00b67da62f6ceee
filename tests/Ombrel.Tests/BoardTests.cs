/*
 * Tests the rules of the board without a scene, by calling its phases in order: SetUpRound, then
 * SetUpAuction, a bid from each player and AuctionResult until the round is over, then
 * RoundResult. The first test plays whole games with random bids and checks after each auction
 * that no stone is lost or doubled. Most others start from StackedDeck, where each letter is a
 * stone: R, O, Y and B by their colors, a small g for green and a capital G for gold.
 */
using Game;
using Game.Ombrel;
using GameScene;
using GameScene.Ombrel;
using VelkCore.Random;

namespace Ludaro.Ombrel.Tests;

public sealed class BoardTests
{
    /// <summary>
    /// The numbers add up to 80 stones: for two players 11 + 10 in hand, 3 in the trash and 56 in
    /// the bag.
    /// </summary>
    [Theory]
    [InlineData(2, 56)]
    [InlineData(3, 46)]
    [InlineData(4, 36)]
    public void EveryStoneIsInOnePlaceFromTheFirstRoundToTheResult(int players, int bag)
    {
        // Seeded with the number of players, so each case plays the same game again.
        var random = new SystemRandom(new Random(players));
        var board = new Board(players, random, pointsForGameEnd: 20);
        while (board.Phase != Phase.GameResult)
        {
            // Read before SetUpRound, which deals the eleventh stone to the last winner, or to the
            // caretaker if there is none.
            var first = board.LastWinner ?? board.Caretaker;
            board.SetUpRound();
            Assert.All(board.Players.Values, player => Assert.Equal(player == first ? 11 : 10, player.Stones.Count));
            Assert.Equal((3, bag), (board.Trash.Count, board.StonesInBag.Count));
            while (board.Phase != Phase.RoundResult)
            {
                board.SetUpAuction();
                Assert.True(board.PrizeStones.Select(stone => stone.Color).Distinct().Count() > 1 || board.StonesInBag.Count == 0);
                foreach (var player in board.Players.Values)
                {
                    StoneId[] allowed = [.. player.Stones.Where(MayBid).Select(stone => stone.Id)];
                    // The bound counts bidding nothing as a choice: with two allowed stones it is
                    // 3, for none, one or two. More than three stones aren't bid.
                    board.BidAtAuction(player.Id, allowed[..random.NextRange(Math.Min(4, allowed.Length + 1))]);
                }
                board.AuctionResult();
                // Ordered by number, the stones of all places must match the full set exactly, so
                // a missing or doubled one fails.
                Assert.Equal(board.AllStones, board.Players.Values.SelectMany(player => player.Stones)
                    .Concat(board.Trash).Concat(board.StonesInBag).OrderBy(stone => stone.Id));
                Assert.All(board.Players.Values, player => Assert.All(Constant.Colors, color =>
                {
                    Assert.Equal(player.Stones.Count(stone => stone.Color == color), player.Stocked[color]);
                    Assert.InRange(player.Revealed[color], 0, player.Stocked[color]);
                }));
            }
            board.RoundResult();
        }
        Assert.Equal(board.GetRanking()[0].Player.Point, board.Players.Values.Max(player => player.Point));

        bool MayBid(Stone stone) => board.PrizeStones.All(prize => prize.Color != stone.Color);
    }

    [Fact]
    public void ABidThatIsNotAllowedChangesNothing()
    {
        var board = StackedDeck.Deal(["GGRRRBBB", "OO"], prizes: "RY");
        var player = board.PlayerOrder[0];
        // Red is among the prizes and therefore can't be bid; the strange stone belongs to the
        // other player.
        var (gold, red, strange) = (player.Stones[0].Id, player.Stones[2].Id, board.PlayerOrder[1].Stones[0].Id);
        // Before the auction is set up, even an empty bid is refused.
        Refuses([]);
        board.SetUpAuction();
        Refuses(null);
        Refuses([strange]);
        Refuses([gold, gold]); // Else one stone would count as two.
        Refuses([gold, red]);
        Assert.False(player.HasBid);
        board.BidAtAuction(player.Id, [gold]);
        // An empty bid counts as a bid, so it can't follow the one just made.
        Refuses([]);
        Assert.Equal([gold], player.Holdings.Select(stone => stone.Id));

        void Refuses(StoneId[]? bid) => Assert.Throws<ForbiddenMoveException>(() => board.BidAtAuction(player.Id, bid));
    }

    /// <summary>Players sit in the order of their numbers, the first is the caretaker.</summary>
    [Theory]
    [InlineData("2 2 1", 1)] // The caretaker loses a tie.
    [InlineData("3 2 2", 0)]
    [InlineData("1 2 2", 2)] // Whoever sits before the caretaker wins it.
    [InlineData("0 1 0", 1)]
    [InlineData("0 0 0", null)]
    public void TheMostStonesWinAndPay(string bids, int? winner)
    {
        var board = StackedDeck.Deal(["GGGG", "GGGG", "GGGG"], trash: "ROY", prizes: "RB");
        board.SetUpAuction();
        PlayAuction(board, [.. bids.Split(' ').Select(int.Parse)]);
        Assert.Equal(winner, board.LastWinnerIndex);
        // If nobody bids, the prizes themselves go to the trash; otherwise the winner's bid does.
        // The first three stones there were dealt.
        var paid = winner == null ? board.PrizeStones : board.LastWinner!.Holdings;
        Assert.Equal(paid, board.Trash.Skip(3));
        Assert.Equal([.. winner == null ? [] : board.PrizeStones], board.LastWinner?.Stones.TakeLast(2) ?? []);
        Assert.Equal(winner == null ? 0 : 1, board.Players.Values.Sum(player => player.Point));
        // The winner leads with one point, and the others follow by seat: winner 1 gives 1, 2, 0.
        Assert.Equal(Enumerable.Range(winner ?? 0, 3).Select(seat => seat % 3), board.GetRanking().Select(place => place.Player.Id.Value));
        board.SetUpAuction();
        // The winner becomes caretaker only with the next auction, hence the second SetUpAuction.
        Assert.Equal(winner ?? 0, board.CaretakerIndex);
    }

    [Fact]
    public void SixOfAColorInTheTrashEndARoundOfTwo()
    {
        // The trash starts with one gold stone. Four paid make five, and the round goes on; the
        // fifth from the hand makes six and ends it.
        var board = StackedDeck.Deal(["GGGGG", "B"], trash: "GYR", prizes: "RBOY");
        board.SetUpAuction();
        PlayAuction(board, 4, 0);
        Assert.Equal(Phase.SetUpAuction, board.Phase);
        board.SetUpAuction();
        PlayAuction(board, 1, 0);
        Assert.Equal(Phase.RoundResult, board.Phase);
    }

    [Fact]
    public void TheCommonestColorScoresThreeUnlessThereAreTooMany()
    {
        // 9 red, 8 blue, 4 orange, and the rest of the 21 stones are gold.
        var board = StackedDeck.Deal(["RRRRRBBBBGG", "RRRRBBBBOO"], trash: "YYY", prizes: "gY");
        var values = board.CalculateStoneValues();
        Assert.Equal([StoneColor.Red, StoneColor.Blue, StoneColor.Orange, StoneColor.Yellow, StoneColor.Green], values.ColorRanking);
        // The first player gets 4 × 2 for blue and 2 for gold, but nothing for five red. The
        // second gets 4 × 3 for red and 4 × 2 for blue, less 2 for orange.
        Assert.Equal([8 + 2, 12 + 8 - 2], board.PlayerOrder.Select(values.ScoreOf));
        Assert.Equal((12, false), values.CalculateScore(StoneColor.Red, 4));
        // Five of a color that would score bring nothing, while six green still cost a point each.
        // Gold has no such limit and counts one each.
        Assert.Equal((0, true), values.CalculateScore(StoneColor.Blue, 5));
        Assert.Equal((-6, true), values.CalculateScore(StoneColor.Green, 6));
        Assert.Equal((7, false), values.CalculateScore(StoneColor.Gold, 7));
    }

    [Fact]
    public void ARichRoundEarnsItsMedalsAndEndsTheGame()
    {
        var board = StackedDeck.Deal(["GGGGGGRRRRY", "BBBBRRROOO"], trash: "gYg", prizes: "YgYgYgYg", target: 20);
        // The second player wins a yellow and a green stone each time and pays with a blue one,
        // since blue is first in that hand and not among the prizes.
        for (var auction = 0; auction < 4; auction++)
        {
            board.SetUpAuction();
            PlayAuction(board, 0, 1);
        }
        // The second player has paid four stones for four coins; the trash of the last auctions fills by passing.
        while (board.Phase != Phase.RoundResult)
        {
            board.SetUpAuction();
            PlayAuction(board, 0, 0);
        }
        board.RoundResult();
        Assert.Equal(Phase.GameResult, board.Phase);
        var (rich, busy) = (board.PlayerOrder[0], board.PlayerOrder[1]);
        // Six gold count 6 and four red 12. With the four just won, yellow is the second commonest
        // color, so the one yellow stone counts 2, which reaches the target of 20.
        Assert.Equal((6 + 12 + 2, 4), (rich.Point, busy.RoundAuctionWins));
        Assert.Equal([GameAchievement.Ombrel1, GameAchievement.Ombrel2], board.GetAchievements(rich.Id));
        Assert.Equal([GameAchievement.Ombrel3], board.GetAchievements(busy.Id));
        Assert.Equal([(1, rich), (2, busy)], board.GetRanking());
    }

    [Fact]
    public void GoldIsShownLast() => Assert.Equal(
        [StoneColor.Red, StoneColor.Orange, StoneColor.Yellow, StoneColor.Green, StoneColor.Blue, StoneColor.Gold],
        Constant.Colors.SortStone());

    /// <summary>Everybody bids so many of the first stones that may be bid, in the order in which they sit.</summary>
    private static void PlayAuction(Board board, params int[] bids)
    {
        // Zip stops at the shorter list, so a test gives one number per seat. Asking for more
        // stones than may be bid quietly bids fewer.
        foreach (var (player, count) in board.PlayerOrder.Zip(bids))
        {
            var bid = player.Stones.Where(stone => board.PrizeStones.All(prize => prize.Color != stone.Color)).Take(count);
            board.BidAtAuction(player.Id, [.. bid.Select(stone => stone.Id)]);
        }
        board.AuctionResult();
    }
}
