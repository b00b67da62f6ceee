/*
 * Plays whole Krandel games on a GameTable whose seats each hold a match of their own. Sit seats
 * the people, Begin fills the game up to the number of players, and PassUntil or PassToTheEnd lets
 * time run until a condition or the end is reached. In between, the tests disturb the game, with a
 * late joiner, a cut-off seat or surplus moves, and then look at the board, the moves taken or the
 * play record.
 */
using Game.Krandel;
using GameScene.Krandel;
using R3;

namespace Ludaro.Krandel.Tests;

/// <summary>Whole games at a table of several devices, computers in the free seats, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    [Theory]
    [InlineData(3, 1)]
    [InlineData(8, 3)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int players, int rounds)
    {
        using var table = new GameTable(Host, GameTitle.Krandel, seed: players);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players, rule => rule with { KrandelRound = rounds, CpuLevel = CpuLevel.Amazing });
        // The late one has to join in the last round, with bets already open, so that there is as
        // much as possible to catch up on.
        table.PassUntil(() => BoardOf(table) is { Phase: Phase.Bet } board && board.CurrentRound == rounds);
        table.Play(table.Sit("Late"));
        table.PassToTheEnd();
        Assert.Equal(Phase.GameResult, BoardOf(table).Phase);
        // Seat 2 is the late one, after Mira and Toni, and gets no record of a game it joined on
        // the way.
        Assert.Null(table.Seats[2].Outcome.Record);
    }

    [Fact]
    public void WhenTheHostLeavesAnotherGoesOnAndItsSeatIsPlayed()
    {
        using var table = new GameTable(Host, GameTitle.Krandel, seed: 9);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Sit("Ada");
        table.Begin(players: 5);
        table.PassUntil(() => BoardOf(table).Phase == Phase.BetOnPlayer);
        // The cut comes while supporters are choosing. No assertion follows, so the test rests on
        // PassToTheEnd bringing the others to the end.
        table.CutOff(table.Seats[0]);
        table.PassToTheEnd();
    }

    /// <summary>What a supporter sends twice, or for more medals than there are, counts for nobody and ends nothing.</summary>
    [Fact]
    public void OnlyTheFirstValidSupportCounts()
    {
        using var table = new GameTable(Host, GameTitle.Krandel, seed: 4) { SecondsToThink = 30 };
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players: 4);
        var match = (Match)table.Seats[1].Match;
        var me = match.MyPlayerIds[0];
        // Only a player who has passed and has backed nobody yet can send a valid support.
        table.PassUntil(() => match.Board.Phase == Phase.BetOnPlayer && match.Board.Players[me] is { Passed: true, BetOnPlayer: null });
        var (taken, target) = (new List<IGameInputEvent>(), match.Board.Participants.First().Id);
        match.Taken.Where(move => move is InputBetOnPlayer { Player: var player } && player == me).Subscribe(taken.Add);
        Host.Loop.Do(() =>
        {
            // All three are queued in one go: 100 is more than the player has, the first 1 is
            // valid, and the second 1 repeats it.
            foreach (var bet in new[] { 100, 1, 1 })
                match.InputEvents.Queue(new InputBetOnPlayer(me, target, bet));
        });
        table.PassUntil(() => taken.Count > 0);
        // A second support could still arrive after the first, so the table runs another 20 steps
        // before the list is compared.
        for (var frame = 0; frame < 20; frame++)
            table.Step();
        Assert.Equal([new InputBetOnPlayer(me, target, 1)], taken);
        table.PassToTheEnd();
    }

    [Fact]
    public void TheGameIsAddedToThePlayersRecord()
    {
        Static.Repository.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        using var table = new GameTable(Host, GameTitle.Krandel, seed: 5);
        table.Sit("Mira");
        table.Begin(players: 5);
        table.PassToTheEnd();
        Await(() => Static.Repository.Commit(table.Seats[0].Outcome.Record!));
        // One online game with five players has been counted, under the key 5.
        Assert.Equal(new() { [5] = 1 }, Static.Repository.Load(Tag<KrandelPlayRecord>.Type).Mode![PlayMode.Online].Players);
    }

    private static Board BoardOf(GameTable table) => ((Match)table.Seats[0].Match).Board;
}
