/*
 * Checks the rules of a Krandel round on the board: dealing, the card action of each player,
 * betting, stakes of those who passed, and the result. Begin deals a round from a seed, BeginBets
 * plays on to the betting, and Give replaces the hands where a test needs certain cards. The tests
 * then call the board in phase order and look at players, medals and phase. Refuses covers moves
 * that are out of turn, out of phase or out of range. Begin, BeginBets and Give are internal, and
 * the expert tests start their games with Begin too.
 */
using Game;
using Game.Krandel;
using GameScene;
using VelkCore.Random;

namespace Ludaro.Krandel.Tests;

public sealed class BoardTests
{
    /// <summary>
    /// Both cases fit three cards for each player and three more: 3 × 3 + 3 = 12 and 3 × 8 + 3 =
    /// 27.
    /// </summary>
    [Theory]
    [InlineData(3, 12)]
    [InlineData(8, 27)]
    public void ARoundGivesEverybodyACardAndAMedal(int players, int cards)
    {
        var board = Begin(players);
        Assert.Equal(Enumerable.Range(1, cards), board.AllCards.Select(card => card.Value));
        // One card lies open and each player holds one, so 12 cards and 3 players leave 8 in the
        // pile.
        Assert.Equal(cards - 1 - players, board.Pile.Count);
        Assert.All(board.PlayerOrder, player => Assert.Equal((1, 6), (player.Hands.Count, player.Medals)));
        // Counts the different cards over pile, Krandel and hands, so a card lost in dealing would
        // show up as a lower number.
        Assert.Equal(cards, board.Pile.Concat(board.Krandel).Concat(board.PlayerOrder.SelectMany(player => player.Hands)).Distinct().Count());
        // A round that is under way can't be set up again.
        Assert.Throws<ForbiddenMoveException>(board.SetUpRound);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(9)]
    public void OtherNumbersOfPlayersAreRefused(int players) => Assert.Throws<ArgumentException>(() => Begin(players));

    [Fact]
    public void EverybodyTurnsUpACardOrKeepsOneOfTwo()
    {
        var board = Begin(3);
        var (first, second, third) = (board.PlayerOrder[0], board.PlayerOrder[1], board.PlayerOrder[2]);
        // Both cards are read before the update, which moves the pile's top onto the Krandel. The
        // new card then comes first when the Krandel is enumerated.
        var (before, next) = (board.Krandel.Top, board.Pile.Top);
        Refuses(() => board.TakeCard(second.Id));
        board.UpdateKrandel(first.Id);
        Assert.Equal([next, before], board.Krandel);

        var held = second.Hands[0];
        board.TakeCard(second.Id);
        // After taking a card the player holds two and has to discard one of their own; turning up
        // a card instead is refused, and so is giving a card of somebody else.
        Refuses(() => board.UpdateKrandel(second.Id));
        Refuses(() => board.DiscardCard(second.Id, third.Hands[0].Id));
        board.DiscardCard(second.Id, held.Id);
        Assert.Equal((1, held), (second.Hands.Count, second.DiscardPile.Top));
        // It is the third player's turn, but betting opens only when the last card action is done.
        Refuses(() => board.Call(third.Id));
        board.UpdateKrandel(third.Id);
        Assert.Equal((Phase.Bet, first), (board.Phase, board.TurnPlayer));
    }

    /// <summary>
    /// What each player can bet at most, then what they do in turn: C calls, 2 or 3 raises to that, P passes, and "!" is refused. At the end their
    /// bets, and what comes next.
    /// </summary>
    [Theory]
    [InlineData("6 6 6", "C 2 C C", "2 2 2", Phase.RoundResult)]
    [InlineData("6 6 6", "C P C", "1 0 1", Phase.BetOnPlayer)]
    [InlineData("6 6 6", "P P", "0 0 0", Phase.RoundResult)] // Nobody is left to bet against.
    [InlineData("6 6 6", "!1 2 !2 3 !4 P P", "2 3 0", Phase.RoundResult)]
    [InlineData("2 6 6", "C 3 C C", "2 3 3", Phase.RoundResult)] // With everything that is left.
    [InlineData("6 1 6", "3 C 2! C", "3 1 3", Phase.RoundResult)]
    [InlineData("6 2 6", "2 !3 C 3 C", "3 2 3", Phase.RoundResult)] // Who is all in isn't asked again.
    public void BettingGoesOnUntilAllWhoStayInHaveBetAsMuch(string stakes, string bets, string expected, Phase next)
    {
        var board = BeginBets(3);
        // Medals are set directly so that a case can limit what a player is able to bet. In "6 2
        // 6" the second can't raise to 3, calls with 2 and is all in; when the third raises to 3,
        // only the first is asked again.
        foreach (var (player, stake) in board.PlayerOrder.Zip(stakes.Split(' ')))
            player.Medals = int.Parse(stake);
        foreach (var bet in bets.Split(' '))
        {
            var player = board.TurnPlayer.Id;
            // Before each bet the others try to call, pass and raise. The refusals must leave the
            // board as it was, or the expected bets would no longer come out.
            foreach (var other in board.PlayerOrder.Where(other => other != board.TurnPlayer).Select(other => other.Id))
            {
                foreach (var move in (Action<PlayerId>[])[board.Call, board.Pass, next => board.Raise(next, 2)])
                    Refuses(() => move(other));
            }
            // A raise names the new total, which must exceed the highest bet and may not pass 3.
            // In "!1 2 !2 3 !4 P P" the raises to 1, 2 and 4 fail on these limits. The mark may
            // stand before or after the number.
            if (bet.Contains('!'))
                Refuses(() => board.Raise(player, int.Parse(bet.Trim('!'))));
            else if (bet == "P")
                board.Pass(player);
            else if (bet == "C")
                board.Call(player);
            else
                board.Raise(player, int.Parse(bet));
        }
        Assert.Equal((expected, next), (string.Join(' ', board.PlayerOrder.Select(player => player.Bet)), board.Phase));
        // Stake still equals the medals at the start of the betting, so it includes what has been
        // bet since.
        Assert.Equal(stakes, string.Join(' ', board.PlayerOrder.Select(player => player.Stake)));
    }

    [Fact]
    public void EverySupporterStakesOnceOnSomebodyWhoIsStillIn()
    {
        var board = BeginBets(4);
        var (in1, out1, in2, out2) = (board.PlayerOrder[0].Id, board.PlayerOrder[1].Id, board.PlayerOrder[2].Id, board.PlayerOrder[3].Id);
        board.Call(in1);
        board.Pass(out1);
        board.Call(in2);
        board.Pass(out2);
        // With two medals a stake of 3 is more than the supporter owns. The other supporter has
        // more and is still refused 4, because 3 is the upper limit.
        board.Players[out1].Medals = 2;
        Refuses(() => board.BetOnPlayer(out1, in1, 3));
        Refuses(() => board.BetOnPlayer(out1, in1, 0));
        Refuses(() => board.BetOnPlayer(out1, out2, 1));
        Refuses(() => board.BetOnPlayer(in1, in2, 1));
        Refuses(() => board.BetOnPlayer(out1, new(7), 1));
        board.BetOnPlayer(out1, in1, 2);
        Refuses(() => board.BetOnPlayer(out1, in2, 1));
        Assert.Equal((0, Phase.BetOnPlayer), (board.Players[out1].Medals, board.Phase));
        Refuses(() => board.BetOnPlayer(out2, in1, 4));
        board.BetOnPlayer(out2, in2, 3);
        // The phase ends by itself with the stake of the last supporter.
        Assert.Equal(Phase.RoundResult, board.Phase);
    }

    /// <summary>The Krandel card is 5.</summary>
    [Theory]
    [InlineData("2 9 8", 1)]
    [InlineData("2 6 4", 0)] // The lowest with the Krandel card.
    [InlineData("2 7 4", 0)] // A tie, and the lowest acts first.
    [InlineData("7 2 4", 0)] // The same tie, and the highest acts first.
    public void TheLowestCardGetsTheKrandelCard(string hands, int winner)
    {
        // The lowest card has the 5 added to it: 2 becomes 7, which loses to 9, beats 6 and ties
        // with 7. A tie goes to whoever comes first in PlayerOrder.
        var board = BeginBets(3, krandel: 5);
        Give(board, hands);
        foreach (var player in board.PlayerOrder)
            board.Call(player.Id);
        board.RoundResult();
        Assert.Equal(board.PlayerOrder[winner], board.RoundWinner);
        Assert.Equal("2", $"{board.RoundKrandelFavoredPlayer!.Hands[0]}");
        // Winning with the 2 earns the achievement; a winner with another card gets none here.
        GameAchievement[] achieved = board.RoundWinner == board.RoundKrandelFavoredPlayer ? [GameAchievement.Krandel2] : [];
        Assert.Equal(achieved, board.GetAchievements(board.RoundWinner!.Id));

        // The winner begins the next round, and nobody changes neighbors.
        var order = board.PlayerOrder;
        board.SetUpRound();
        // The order is rotated, not sorted anew: if the second of three wins, it becomes second,
        // third, first.
        Assert.Equal([.. order.Skip(winner), .. order.Take(winner)], board.PlayerOrder);
    }

    [Fact]
    public void TheWinnerGetsAllBetsAndSupportersTwiceTheirStake()
    {
        var board = BeginBets(4, krandel: 1);
        Give(board, "12 11 3 4");
        var (winner, loser, right, wrong) = (board.PlayerOrder[0], board.PlayerOrder[1], board.PlayerOrder[2], board.PlayerOrder[3]);
        board.Call(winner.Id);
        board.Raise(loser.Id, 2);
        board.Pass(right.Id);
        board.Pass(wrong.Id);
        board.Call(winner.Id);
        // The later seat stakes first, which is allowed: supporters are not bound to the order of
        // play.
        board.BetOnPlayer(wrong.Id, loser.Id, 3);
        board.BetOnPlayer(right.Id, winner.Id, 3);
        board.RoundResult();
        Assert.Equal([9, 4, 9, 3], board.PlayerOrder.Select(player => player.Medals));
        // The gain is counted from 5 medals, before the one each player gets for the round: 9 - 5
        // = 4 and 3 - 5 = -2. WinMedals starts from the 6 held before betting and stays 0 for
        // those who lose.
        Assert.Equal([4, -1, 4, -2], board.PlayerOrder.Select(player => player.RoundGainMedals));
        Assert.Equal([3, 0, 3, 0], board.PlayerOrder.Select(player => player.WinMedals));
    }

    [Fact]
    public void WhoIsLeftAloneWinsWithAnyCard()
    {
        var board = BeginBets(3);
        board.Pass(board.TurnPlayer.Id);
        board.Pass(board.TurnPlayer.Id);
        board.RoundResult();
        Assert.Equal(board.PlayerOrder[2], board.RoundWinner);
        // No cards are given here, so the expected achievements depend on what seed 1 deals.
        Assert.Equal([GameAchievement.Krandel2, GameAchievement.Krandel4], board.GetAchievements(board.RoundWinner!.Id));
    }

    internal static Board Begin(int players, int rounds = 3, int seed = 1)
    {
        var board = new Board(players, new SystemRandom(new Random(seed)), rounds);
        board.SetUpRound();
        return board;
    }

    /// <summary>Everybody has acted; the Krandel card is this one, or any.</summary>
    internal static Board BeginBets(int players, int? krandel = null, int rounds = 3)
    {
        // Tries one seed after another until the wanted card is on top, with each player turning
        // up a card and keeping their own. There is no upper bound: a value that can't come up
        // would loop forever.
        for (var seed = 1; ; seed++)
        {
            var board = Begin(players, rounds, seed);
            while (board.Phase != Phase.Bet)
                board.UpdateKrandel(board.TurnPlayer.Id);
            if (krandel == null || board.Krandel.Top.Value == krandel)
                return board;
        }
    }

    /// <summary>
    /// Gives the players these cards in PlayerOrder. It works on the players directly, past the
    /// board's checks of turn and phase, and expects one card in each hand: the new one goes behind
    /// it, so the card at index 0 is the old one to discard.
    /// </summary>
    internal static void Give(Board board, string hands)
    {
        foreach (var (player, card) in board.PlayerOrder.Zip(hands.Split(' ')))
        {
            player.Take(new Card(new(int.Parse(card))));
            player.Discard(player.Hands[0]);
        }
    }

    /// <summary>
    /// Throws accepts exactly this exception type, so any other error in a move fails the test.
    /// </summary>
    private static void Refuses(Action move) => Assert.Throws<ForbiddenMoveException>(move);
}
