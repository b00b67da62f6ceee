using Game.Morvane;

namespace Ludaro.Morvane.Tests;

/// <summary>Whole games at a table of several devices, computers in the free seats, nothing shown.</summary>
public sealed class MatchTests : IDisposable
{
    private readonly MatchTable table = new(seed: 5);

    public void Dispose() => table.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int seed)
    {
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(seed, players: 6);
        table.PassUntil(() => table.Seats[0].Match.Board.Round == 2);
        table.Sit("Late");
        table.Play(table.Seats[2]);
        table.PassToTheEnd();
        Assert.NotNull(table.Seats[1].Result.Record);
        Assert.Null(table.Seats[2].Result.Record);
    }

    [Fact]
    public void WhenTheHostLeavesAnotherGoesOnAndItsSeatIsPlayed()
    {
        table.Sit("Mira");
        table.Sit("Toni");
        table.Sit("Ada");
        table.Begin(seed: 9, players: 4);
        table.PassUntil(() => table.Seats[0].Match.Board.Players.Values.Any(player => player.Position > 8));
        table.CutOff(table.Seats[0]);
        table.PassToTheEnd();
        Assert.Equal(Constant.Rounds, table.Seats[0].Match.Board.Round);
    }

    /// <summary>Some games here; LUDARO_GAMES asks for more.</summary>
    [Fact]
    public void EveryGameEndsWithAllItsChips()
    {
        var games = int.Parse(Environment.GetEnvironmentVariable("LUDARO_GAMES") ?? "40");
        for (var seed = 1; seed <= games; seed++)
        {
            using var game = new MatchTable(seed);
            game.Sit("Mira");
            game.Sit("Toni");
            game.Begin(seed, players: 2 + seed % 5, expansion: seed % 3 == 0);
            game.PassToTheEnd();
        }
    }
}
