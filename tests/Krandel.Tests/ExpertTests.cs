/*
 * Checks the computer players of Krandel, from the odds they work out for one card to their
 * success over hundreds of seeded games. Play runs a whole game with a level for each seat and
 * returns how much of the first place belongs to the counted level. The strength tests add up
 * these shares, or use the callback after each round to see whom the supporters backed. Since the
 * results are statistical, they are compared with thresholds, and a change to the experts can move
 * them.
 */
using Game;
using Game.Krandel;
using GameScene.Krandel;

namespace Ludaro.Krandel.Tests;

public sealed class ExpertTests : TestProgram
{
    /// <summary>The Krandel card is 5, the own card 7: lower ones need more than 2 with it, higher ones less than 12.</summary>
    [Theory]
    [InlineData("1 8 11 13", 1, 3 / 4.0)]
    [InlineData("2 12", 1, 2 / 2.0)]
    [InlineData("2 12", 0, 0)]
    [InlineData("3 5 7 9", 0, 1 / 2.0)]
    public void AWinRateCountsTheCardsThatLose(string others, double tie, double rate)
    {
        // With a tie counted as a win, 1 makes 6 and loses to 7, while 8 and 11 stay below 7 + 5 =
        // 12 and 13 does not: 3 of 4. Both 2 and 12 tie exactly, so their rate is the tie value
        // itself.
        var unseen = UnrevealedCards.Of(others.Split(' ').Select(card => new Card(new(int.Parse(card)))));
        Assert.Equal(rate, unseen.WinRate(5, 7, -1, tie));
    }

    [Fact]
    public void NobodyElseIsThoughtToHoldTheOwnCard()
    {
        for (var seed = 1; seed <= 20; seed++)
        {
            var board = BoardTests.Begin(4, rounds: 1, seed);
            while (board.Phase != Phase.Bet)
                InGameFlow.Take(board, QuickActionNpc.Action(board.TurnPlayer.Id, board));
            var player = board.TurnPlayer;
            var possibilities = Await(() => new L3Expert(player.Id, board, CpuLevel.Hard).CardPossibilities(default));
            // The player's own entry may contain the card; only the entries of the others must
            // rule it out.
            Assert.All(possibilities, other => Assert.False(other.Key != player.Id && other.Value.Exists(player.Hands[0].Value)));
        }
    }

    [Theory]
    [InlineData(CpuLevel.Hard, CpuLevel.Normal)]
    [InlineData(CpuLevel.Amazing, CpuLevel.Normal)]
    [InlineData(CpuLevel.Normal, null)] // Whoever plays anything hardly wins at all.
    [InlineData(CpuLevel.Amazing, null)]
    public void AStrongerComputerWinsMoreGames(CpuLevel stronger, CpuLevel? weaker)
    {
        const int Games = 200;
        // The levels swap between odd and even seats with each seed, so neither keeps the
        // advantage of a seat.
        var wins = Enumerable.Range(1, Games).Sum(seed => Play(seed, seat => seat.Value % 2 == seed % 2 ? stronger : weaker, stronger));
        // Equal strength would give about half of the 200 games. Against seats without a level the
        // bar is higher, at more than 130.
        Assert.True(wins > Games * (weaker == null ? 0.65 : 0.5), $"{wins} of {Games}");
    }

    /// <summary>The strongest stake medals like the strong ones. What sets them apart is that they read from the stakes who will win.</summary>
    [Fact]
    public void TheStrongestComputersBackTheWinnerMoreOften()
    {
        var backings = new List<(CpuLevel Level, bool HasWon)>();
        for (var seed = 1; seed <= 400; seed++)
        {
            CpuLevel LevelOf(PlayerId seat) => seat.Value % 2 == seed % 2 ? CpuLevel.Amazing : CpuLevel.Hard;
            // Both levels sit in the same games, and the share returned is ignored. The backings
            // are read right after the result, when RoundWinner is known and the stakes have not
            // been cleared by a new round.
            Play(seed, seat => LevelOf(seat), CpuLevel.Amazing, board => backings.AddRange(
                board.Supporters.Where(backer => backer.BetOnPlayer != null)
                    .Select(backer => (LevelOf(backer.Id), backer.BetOnPlayer!.Value.Target == board.RoundWinner))));
        }
        // The lead must be more than two percentage points. Each level needs at least one backing,
        // since Average throws on an empty sequence.
        Assert.True(ShareOfWinners(CpuLevel.Amazing) > ShareOfWinners(CpuLevel.Hard) + 0.02);

        double ShareOfWinners(CpuLevel level) => backings.Where(backing => backing.Level == level).Average(backing => backing.HasWon ? 1 : 0);
    }

    /// <summary>The share of the first place that players of this level have.</summary>
    private double Play(int seed, Func<PlayerId, CpuLevel?> levelOf, CpuLevel counted, Action<Board>? roundOver = null)
    {
        var board = BoardTests.Begin(4, rounds: 5, seed);
        while (true)
        {
            // The order of these checks matters: a result leads either to the end of the game or
            // to the next setup, and both have to be dealt with before somebody is asked to act.
            if (board.Phase == Phase.RoundResult)
            {
                board.RoundResult();
                roundOver?.Invoke(board);
            }
            if (board.Phase == Phase.GameResult)
                break;
            if (board.Phase == Phase.SetUpRound)
                board.SetUpRound();
            // While stakes are placed, the one to act is the first supporter without a stake, not
            // TurnPlayer.
            var player = board.Phase == Phase.BetOnPlayer ? board.Supporters.First(supporter => supporter.BetOnPlayer == null) : board.TurnPlayer;
            // A seat whose level is null is played by QuickActionNpc, the others by an expert of
            // their level.
            InGameFlow.Take(board, levelOf(player.Id) is { } level
                ? Await(() => new L3Expert(player.Id, board, level).Decide(default)) : QuickActionNpc.Action(player.Id, board));
        }
        PlayerId[] first = [.. board.GetRanking().Where(place => place.Rank == 1).Select(place => place.Player.Id)];
        // A shared first place is split: if two players tie and one has the counted level, the
        // game counts 0.5.
        return (double)first.Count(player => levelOf(player) == counted) / first.Length;
    }
}
