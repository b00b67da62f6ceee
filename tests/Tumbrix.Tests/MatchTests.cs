/*
 * Runs complete matches on several simulated devices that exchange records, and checks that they
 * agree when the host leaves, when records are wrong or when somebody joins late. Begin seats the
 * people and starts the game; PassUntil lets the table run until a condition holds, and
 * PassToTheEnd finishes the game. Tests step in by queueing records in the InputEvents of one
 * seat's match, and then look at the board, the pile and the placements of that seat or another.
 * Codes above 90_000 mark the records that a test has made itself.
 */
using System.Numerics;
using Game;
using Game.Tumbrix;
using GameScene.Tumbrix;
using PhysicsSimulator;
using R3;

namespace Ludaro.Tumbrix.Tests;

/// <summary>Whole games at a table of several devices, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    /// <summary>The host goes while everybody waits for its word on what falls.</summary>
    [Fact]
    public void WhoBecomesHostFindsOutWhatFalls()
    {
        using var table = Begin("Mira", "Toni", "Ada");
        // The board of seat 1 is watched, since seat 0 is the one that gets cut off.
        var board = BoardOf(table, 1);
        table.PassUntil(() => board is { Phase: Phase.SimulatePuttingObjects, NextLumber.Id.Value: 3 });
        table.CutOff(table.Seats[0]);
        // Either a further plank or the end of the game shows that somebody else has worked out
        // the fall; with a limit of one penalty chest the game may well end there.
        table.PassUntil(() => board.NextLumber.Id.Value > 3 || board.Phase == Phase.GameResult);
        table.PassToTheEnd();
    }

    /// <summary>Nothing of it reaches the pile, and the game goes on.</summary>
    [Fact]
    public void RecordsThatMakeNoSenseCountForNobody()
    {
        using var table = Begin("Mira", "Toni");
        var (match, board) = (MatchOf(table, 0), BoardOf(table, 0));
        // The plank has to be down already, so that the records for the person and the chest are
        // refused for what they contain and not for coming too early.
        table.PassUntil(() => match.Placements.Count == 1 && board.Phase == Phase.PutObjects);
        var (turn, other) = (board.TurnPlayer.Id, board.PlayerOrder[1 - board.TurnPlayerIndex]);
        var (lumber, human) = (board.NextLumber.Id, board.HumanLastRemoved!.Id);
        // In order: finishing with only the plank placed, a position that is no number, a rotation
        // of all zeros, a plank that isn't next, a plank 40 units out, a chest of the other
        // player, a result without pieces, no result, and a step that doesn't exist. They are sent
        // from the seat of the player whose turn it is, so the sender is no reason to refuse them.
        foreach (var record in new IGameInputEvent[]
        {
            new InputPutObjectsApply(turn),
            new InputPutObjectsHuman(new(90_001), human, new(float.NaN), Quaternion.Identity, turn),
            new InputPutObjectsHuman(new(90_002), human, default, default, turn),
            new InputPutObjectsLumber(new(90_003), new(lumber.Value + 1), default, Quaternion.Identity, turn),
            new InputPutObjectsLumber(new(90_005), lumber, new(40, 1, 0), Quaternion.Identity, turn),
            new InputPutObjectsChest(new(90_004), other.OwnedChests[0].Id, default, Quaternion.Identity, turn),
            new InputPutObjectsSimulation(new SceneAnimation([])),
            new InputPutObjectsSimulation(null),
            new InputViewTemporaryEvent(new MoveObject((PutObjectState)77, default, Quaternion.Identity, turn)),
        })
            MatchOf(table, turn.Value).InputEvents.Queue(record);
        // The plank's number goes up by one only when the turn is properly finished, so the wrong
        // records haven't blocked it.
        table.PassUntil(() => board.NextLumber.Id.Value == lumber.Value + 1);
        // The made-up placements begin at 90_001, so a code above 90_000 would mean that one of
        // them was accepted.
        Assert.All(match.Placements.Values, placement => Assert.InRange(placement.Code.Value, 0u, 90_000u));
        table.PassToTheEnd();
    }

    /// <summary>Farther out than any pile, as only a changed program can do it.</summary>
    [Fact]
    public void WhoPutsPiecesFarOutAndLeavesKeepsNobodyWaiting()
    {
        using var table = Begin("Mira", "Toni");
        var (match, board) = (MatchOf(table, 0), BoardOf(table, 0));
        // Waits for a turn of player 1, whose device is cut off later, with its first plank down.
        table.PassUntil(() => board.Phase == Phase.PutObjects && board.TurnPlayer.Id.Value == 1 && match.Placements.Count == 1);
        var lumber = board.NextLumber.Id;
        // The plank goes first, because a new plank removes what was placed after it. The person
        // then stands near its far end, 31.3 against 24.4.
        foreach (var (step, place) in new[] { (PutObjectState.PutLumber, 24.4f), (PutObjectState.PutHuman, 31.3f) })
            MatchOf(table, 1).InputEvents.Queue(match.Npc.Create(step, new(1), new(90_001 + (uint)step), new(new(0, 1, place), Quaternion.Identity)));
        // Both are accepted in spite of the distance. The player leaves with only the chest
        // missing, and the turn has to be finished from this odd position.
        table.PassUntil(() => match.Placements.Count == 2);
        table.CutOff(table.Seats[1]);
        table.PassUntil(() => board.NextLumber.Id != lumber || board.Phase == Phase.GameResult);
        table.PassToTheEnd();
    }

    [Fact]
    public void WhoPutsThePlankAgainPutsTheOthersAgainTooAndLatecomersHearOfTheLast()
    {
        using var table = Begin("Mira", "Toni");
        var match = MatchOf(table, 0);
        // Plank and person are down, so there is something that a new plank can remove.
        table.PassUntil(() => match.Placements.Count == 2 && match.Board.Phase == Phase.PutObjects);
        var plank = (InputPutObjectsLumber)match.Placements[PutObjectState.PutLumber];
        // Done twice, so that the history has an outdated plank of the test to drop as well as a
        // valid one.
        foreach (var code in (uint[])[90_001, 90_002])
        {
            MatchOf(table, match.Board.TurnPlayer.Id.Value).InputEvents.Queue(plank with { Code = new(code) });
            table.PassUntil(() => match.Placements.Values.Any(placement => placement.Code.Value == code));
            // The person stood on the old plank and has to be placed again, which leaves the plank
            // alone.
            Assert.Equal([PutObjectState.PutLumber], match.Placements.Keys);
        }
        var late = table.Sit("Late");
        table.Play(late);
        table.PassUntil(() => late.Match.IsSynced);
        // Code 90_001 was replaced by 90_002 and must not reach the newcomer. Placements that the
        // game made itself are below 90_000 and are left out of the comparison.
        Assert.Equal([90_002], late.Match.History.OfType<IPlacement>().Select(placement => placement.Code.Value).Where(code => code > 90_000));
    }

    /// <summary>Whatever the own machine would make of it.</summary>
    /// <param name="away">How far everything has moved; no pile gets as far as the second time.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(100)]
    public void WhatTheHostSaysFallsEverywhere(float away)
    {
        using var table = Begin("Mira", "Toni");
        var (host, other) = (MatchOf(table, 0), MatchOf(table, 1));
        table.PassUntil(() => host.Board.Phase == Phase.PutObjects && host.Placements.Count == 3);
        // The pile as it will be with the three new pieces, still where they were put. A result
        // has to name exactly the pieces of the pile, so the made-up one is built from this list.
        var pieces = host.Pile.With(host.Pile.CreatePutObjects(
            (InputPutObjectsLumber)host.Placements[PutObjectState.PutLumber], (InputPutObjectsHuman)host.Placements[PutObjectState.PutHuman],
            (InputPutObjectsChest)host.Placements[PutObjectState.PutChest]));
        // Each piece gets a single key frame at time 0, moved along X. No physics would give this,
        // so a device that trusted its own calculation would end up elsewhere.
        var told = new SceneAnimation(pieces.ToDictionary(
            piece => piece.PhysicsObjectId,
            piece => new PostureAnimation([new(0, piece.Posture with { Position = piece.Position + Vector3.UnitX * away }, default)], -1)));
        // The result is queued only once the board has left PutObjects and waits for what falls.
        table.PassUntil(() => host.Board.Phase != Phase.PutObjects);
        Host.Loop.Do(() => host.InputEvents.Queue(new InputPutObjectsSimulation(told)));
        table.PassUntil(() => host.Board.Phase == Phase.RemoveHuman && other.Board.Phase == Phase.RemoveHuman);
        // Positions are compared exactly and in order, on the host and on the other device: the
        // result is taken over as told, not worked out again.
        Assert.All(new[] { host, other }, member => Assert.Equal(
            told.Objects.Values.Select(way => way.LastPosture.Position), member.Pile.Objects.Select(piece => piece.Position)));
    }

    [Fact]
    public void AGameAloneIsKeptAmongTheBest()
    {
        // The storage has to be there before the record of the finished game is committed, as the
        // scores are read back from it.
        Static.Repository.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        using var table = Begin("Mira");
        table.PassToTheEnd();
        Await(() => Static.Repository.Commit(table.Seats[0].Outcome.Record!));
        // The list holds one score and no more, the one the board counted.
        Assert.Equal(
            [BoardOf(table, 0).SoloPlayScore], Static.Repository.Load(Tag<TumbrixPlayRecord>.Type).HighScore!.Select(score => score.Score));
    }

    /// <summary>
    /// The fixed seed makes games repeatable, and the limit of one penalty chest keeps them short.
    /// The caller disposes the table.
    /// </summary>
    private GameTable Begin(params string[] people)
    {
        var table = new GameTable(Host, GameTitle.Tumbrix, seed: 7);
        foreach (var name in people)
            table.Sit(name);
        table.Begin(people.Length, rule => rule with { TumbrixPenaltyChestLimit = 1 });
        return table;
    }

    /// <summary>
    /// Seats are counted in the order of the names given to Begin. The tests also use a player's id
    /// as the seat number.
    /// </summary>
    private static Match MatchOf(GameTable table, int seat) => (Match)table.Seats[seat].Match;

    private static Board BoardOf(GameTable table, int seat) => MatchOf(table, seat).Board;
}
