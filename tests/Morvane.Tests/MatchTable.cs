/*
 * Runs several MatchSeat members against each other in one program. Sit connects them, Begin
 * publishes the setup from the first seat and lets each member join, and the Pass methods step the
 * shared loop. At the end the boards of all members are compared as text, because each device
 * keeps its own.
 */
using Game.Morvane;
using GameScene.Morvane;
using ZaboCore;
using GameStart = Multiplay.GameStart;

namespace Ludaro.Morvane.Tests;

/// <summary>A table of several devices over a simulated network, with computers in the free seats and nothing shown.</summary>
public sealed class MatchTable : IDisposable
{
    private readonly TestProgram program = new();
    private readonly SimulatedTable table;

    public MatchTable(int seed)
    {
        NgWordFilter.Init(new NgWordFilterNone());
        table = new SimulatedTable(new SimulatedNetwork(program.Host.Loop, seed));
    }

    public List<MatchSeat> Seats { get; } = [];

    public void Dispose() => program.Dispose();

    public void Sit(string name) => Seats.Add(new MatchSeat(program.Await(() => table.Sit(name))));

    /// <summary>
    /// The seat also leaves the list, so that PassToTheEnd does not wait for it or compare its
    /// board.
    /// </summary>
    public void CutOff(MatchSeat seat)
    {
        table.CutOff(seat.Connection);
        Seats.Remove(seat);
    }

    /// <summary>Starts a game for those who sit here and as many computers as it takes.</summary>
    public void Begin(int seed, int players, bool expansion = false)
    {
        program.Pass(2);
        var people = Seats.Select(seat => (IPlayer)new UserPlayer(seat.Model.UserId, default, default, default, false));
        // Computers are numbered from 1: six players with two seated give 1 to 4. More members
        // than players would make the count negative, and Range throws.
        var computers = Enumerable.Range(1, players - Seats.Count).Select(i => new NpcPlayer(default, default, default, new((uint)i), i));
        var rule = GameRule.DefaultOffline(GameTitle.Morvane) with { DiceMorvane = expansion ? DiceMorvane.ExpansionDie : DiceMorvane.Normal };
        var setup = new GameSetupParams(
            rule, [.. people, .. computers], seed, Seats.ToDictionary(seat => seat.Model.UserId, seat => seat.Model.ConnectTime),
            new Dictionary<string, string>(), null);
        // The first seat sends the start for everybody, so at least one member must sit here.
        program.Do(() => Seats[0].Connection.Publish(new GameStart(setup)));
        foreach (var seat in Seats)
            Play(seat);
    }

    /// <summary>Lets a member take part, from wherever the game is.</summary>
    public void Play(MatchSeat seat)
    {
        // The start must be the first lobby message a member gets; the cast throws on another
        // kind.
        var start = program.Await(async () => (GameStart)await seat.Connection.LobbyMessage.FirstAsync());
        program.Do(() => seat.Play(start.SetupParams));
    }

    public void PassUntil(Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            // A game that hangs fails after 100000 frames of 0.1 instead of running forever.
            Assert.True(frames < 100000, "The game does not go on.");
            program.Host.Loop.Step(0.1);
            // Checked after each step, so that an error shows up where it happens and not as a
            // hang.
            Assert.Empty(program.Failures);
        }
    }

    /// <summary>All members end the game with the same board.</summary>
    public void PassToTheEnd()
    {
        PassUntil(() => Seats.All(seat => seat.IsOver));
        // One distinct text means that all boards agree. It covers round, air, turn, track,
        // positions, directions and scored chips, but not the chips still carried.
        Assert.Single(Seats.Select(seat => Describe(seat.Match.Board)).Distinct());
    }

    private static string Describe(Board board) => string.Join('\n', [
        $"{board.Round} {board.Air} {board.TurnPlayer}", .. board.BoardChips.Select(stack => string.Join(' ', stack)),
        .. board.Players.Values.Select(player => $"{player.Position} {player.LookForward} {string.Join(' ', player.PointChips)}")]);
}
