using Game;
using Game.Krandel;
using static Ludaro.Krandel.Tests.BoardTests;

namespace Ludaro.Krandel.Tests;

public sealed class GameEndTests
{
    /// <summary>Medals before the last round, which the first wins, and what the first achieves with it.</summary>
    [Theory]
    [InlineData("12 27 3", "1 2 3", "")] // He has won 3, and stays behind.
    [InlineData("30 10 10", "1 2 2", "")]
    [InlineData("17 21 16", "1 1 2", "")] // With 21, 21 and 16.
    [InlineData("47 20 3", "1 2 3", "Krandel1")]
    public void TheRichestWin(string medals, string places, string achieved)
    {
        var board = BeginBets(3, krandel: 1, rounds: 1);
        Give(board, "9 8 7");
        foreach (var (player, count) in board.PlayerOrder.Zip(medals.Split(' ')))
            player.Medals = int.Parse(count) + 1;
        foreach (var player in board.PlayerOrder)
            board.Call(player.Id);
        board.RoundResult();
        var ranks = board.GetRanking().ToDictionary(place => place.Player, place => place.Rank);
        Assert.Equal(places, string.Join(' ', ranks.Values));
        Assert.Equal(achieved, string.Join(' ', board.GetAchievements(board.PlayerOrder[0].Id)));
        Assert.Equal(Phase.GameResult, board.Phase);
    }

    /// <summary>The first wins 22 medals and the others lose 3 each; so much the second was ahead.</summary>
    [Theory]
    [InlineData(14, "")]
    [InlineData(15, "Krandel3")]
    [InlineData(24, "Krandel3")]
    [InlineData(25, "")] // Equal at the end.
    public void TheLastRoundMayOvertake(int lead, string achieved)
    {
        var board = BeginBets(8, krandel: 1, rounds: 1);
        Give(board, "20 9 8 7 6 5 4 3");
        board.PlayerOrder[1].Medals += lead;
        board.Raise(board.PlayerOrder[0].Id, 3);
        foreach (var player in board.PlayerOrder.Skip(1))
            board.Call(player.Id);
        board.RoundResult();
        Assert.Equal(achieved, string.Join(' ', board.GetAchievements(board.PlayerOrder[0].Id)));
    }

    [Theory]
    [InlineData(2, "")]
    [InlineData(3, "Krandel5")]
    public void SupportersMayBeRightThreeTimes(int rounds, string achieved)
    {
        var board = Begin(3, rounds);
        var supporter = board.PlayerOrder[0];
        for (var round = 1; ; round++)
        {
            while (board.Phase != Phase.Bet)
                board.UpdateKrandel(board.TurnPlayer.Id);
            Give(board, "100 100 100");
            while (board.Phase == Phase.Bet)
            {
                if (board.TurnPlayer == supporter)
                    board.Pass(supporter.Id);
                else
                    board.Call(board.TurnPlayer.Id);
            }

            // Of equals the one who acts first, and with the Krandel card.
            board.BetOnPlayer(supporter.Id, board.Participants.First().Id, 1);
            board.RoundResult();
            if (round == rounds)
                break;
            board.SetUpRound();
        }
        Assert.Equal(achieved, string.Join(' ', board.GetAchievements(supporter.Id)));
    }
}
