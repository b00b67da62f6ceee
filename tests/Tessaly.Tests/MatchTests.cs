using Game.Tessaly;
using GameScene.Tessaly;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Tessaly.Tests;

/// <summary>Whole games at a table of several devices, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    /// <summary>Some think twice: what they took back, nobody hears of who comes later.</summary>
    [Fact]
    public void WhoComesLateHearsNothingOfWhatWasTakenBack()
    {
        var (reverted, heard) = (0, 0);
        for (var seed = 1; seed <= 4; seed++)
        {
            using var table = new GameTable(Host, GameTitle.Tessaly, seed);
            table.Sit("Mira");
            table.Sit("Toni");
            table.Begin(players: 2);
            var match = (Match)table.Seats[0].Match;
            match.ViewEvents.Subscribe<TakeActionRevert>((_, _) =>
            {
                reverted++;
                return Task.CompletedTask;
            });
            table.PassUntil(() => match.Board.TurnCount > 8 || match.Board.IsEndingPhase);
            var late = table.Sit("Late");
            table.Play(late);
            table.PassUntil(() => late.Match.IsSynced && late.Match.State == match.State);
            heard += late.Match.History.OfType<InputRevertAction>().Count();
            table.PassToTheEnd();
        }
        Assert.True(reverted > 3, $"{reverted}");
        Assert.Equal(0, heard);
    }

    [Fact]
    public void EverybodyOfAGameSharesItsEnd()
    {
        Static.Repository.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        using var table = new GameTable(Host, GameTitle.Tessaly, seed: 2);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players: 2);
        table.PassToTheEnd();
        foreach (var seat in table.Seats)
            Await(() => Static.Repository.Commit(seat.Outcome.Record!));
        var record = Static.Repository.Load(Tag<TessalyPlayRecord>.Type).Mode![PlayMode.Online];
        var hasWon = ((Match)table.Seats[0].Match).Board.CompletedMission;
        Assert.Equal(hasWon ? (2, 0) : (0, 2), (record.Alive, record.Dead));
    }
}
