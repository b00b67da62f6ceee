using Game;
using Game.Ombrel;
using VelkCore;
using VelkCore.Random;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>Games of Ombrel in which everybody bids as many stones as the number of their seat, if they can.</summary>
public static class SampleAuction
{
    /// <summary>An auction whose prize would give the first seat too many of a colour.</summary>
    public static Board Tempting(int players)
    {
        for (var seed = 1; ; seed++)
        {
            var board = new Board(players, new SystemRandom(new Random(seed)), pointsForGameEnd: 30);
            while (board.Phase != Phase.BidAtAuction || board.AuctionCountInRound < 3)
                Step(board);
            var own = board.Players[new(0)];
            if (board.Round == 1 && Bid(board, own, 3).Length == 3 && Constant.ColorsWithoutGold.Any(IsTempting))
                return board;

            bool IsTempting(StoneColor color) => own.Stocked[color] < Constant.Overeager
                && own.Stocked[color] + board.PrizeStones.Count(stone => stone.Color == color) >= Constant.Overeager;
        }
    }

    /// <summary>A round whose hands are about to be scored, one of them with too many of a good colour; or the end of the game.</summary>
    public static Board Finish(int players, bool isGameOver)
    {
        for (var seed = 1; ; seed++)
        {
            var board = new Board(players, new SystemRandom(new Random(seed)), pointsForGameEnd: 30);
            while (board.Phase != (isGameOver ? Phase.GameResult : Phase.RoundResult))
                Step(board);
            var good = board.CalculateStoneValues().ColorRanking.Take(2);
            if (isGameOver || board.Players.Values.Any(player => good.Any(color => player.Stocked[color] >= Constant.Overeager)))
                return board;
        }
    }

    private static void Step(Board board)
    {
        switch (board.Phase)
        {
            case Phase.SetUpRound:
                board.SetUpRound();
                break;
            case Phase.SetUpAuction:
                board.SetUpAuction();
                break;
            case Phase.BidAtAuction:
                foreach (var player in board.Players.Values)
                    board.BidAtAuction(player.Id, Bid(board, player, player.Id.Value));
                break;
            case Phase.AuctionResult:
                board.AuctionResult();
                break;
            default:
                board.RoundResult();
                break;
        }
    }

    private static StoneId[] Bid(Board board, Player player, int most) =>
        [.. player.Stones.Where(stone => board.PrizeStones.All(prize => prize.Color != stone.Color)).Take(most).Select(stone => stone.Id)];
}
