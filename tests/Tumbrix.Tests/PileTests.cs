/*
 * Builds piles with the real physics, with NpcService choosing the places, and checks how they
 * stand, fall and may be built on. Board and pile are changed side by side: Lift and Put tell the
 * board the move, run the simulation and hand what the pile makes of it back to the board. Build
 * repeats this for a number of turns. Other tests use Situation or PlacementTest directly, to look
 * at one plank or one place without playing a turn.
 */
using System.Numerics;
using Game;
using Game.Tumbrix;
using GameScene.Tumbrix;
using PhysicsSimulator;
using VelkCore.Random;

namespace Ludaro.Tumbrix.Tests;

/// <summary>A pile as computers build it, without a game around it.</summary>
public sealed class PileTests : TestProgram
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no pile carries over. The limit of 9 leaves
    /// room for falls before the game ends.
    /// </summary>
    private readonly Board board = new(2, new SystemRandom(new Random(1)), 9);
    private readonly SimulatorWrapper pile = new(Raft.ForMany, 1);
    private readonly NpcService npc;

    public PileTests()
    {
        // The pile gets its people from the board and has to be set up before anything is asked of
        // it.
        pile.Setup(board);
        npc = new NpcService(board, pile);
    }

    /// <summary>Each step takes the pile from recorded poses, as a game does.</summary>
    [Fact]
    public void UntouchedForTenSecondsNothingFalls()
    {
        Build(turns: 12);
        SimulatorObject[] before = [.. pile.Objects];
        // A new situation knows only shapes, masses and poses. Whatever the simulation that built
        // the pile still held is gone, so the pile must stand by its poses alone.
        using var situation = new Situation();
        situation.AddFixedObject(PhysicsShape.Box(pile.Raft.Size), pile.Raft.Position);
        foreach (var piece in before)
            situation.AddObject(piece.PhysicsObjectId, piece.Shape.Body, piece.Shape.Mass, piece.Posture);
        // 1200 steps for ten seconds, which makes 120 a second.
        var ways = situation.Simulate(1200, isEndless: true).Animation.Objects;
        // Pieces may settle a little, up to 0.6 from where they were.
        Assert.All(before, piece => Assert.InRange(
            Vector3.Distance(piece.Position, ways[piece.PhysicsObjectId].LastPosture.Position), 0, 0.6f));
    }

    [Fact]
    public void TheSameLiftHasTheSameOutcomeAndItsKeyFramesRebuildTheWay()
    {
        Build(turns: 8);
        var left = pile.Without(new(0));
        // Two runs from the same start must agree in every written byte, or devices would see
        // different falls.
        var (one, other) = (pile.Run(left, 300, default), pile.Run(left, 300, default));
        Assert.Equal(Records.Write(one), Records.Write(other));
        // Written and read again, the animation still has to match the pieces it was made for.
        Assert.True(SimulatorWrapper.Fits(Records.Read<SceneAnimation>(Records.Write(one)), left));
        // Here person 1 is missing and person 0 is there, so the pieces differ though their number
        // is the same. The next line adds a piece 99 that has no way in the animation.
        Assert.False(SimulatorWrapper.Fits(one, pile.Without(new(1))));
        Assert.False(SimulatorWrapper.Fits(one, [.. left, left[0] with { PhysicsObjectId = new(99) }]));
    }

    /// <summary>A plank whose middle is beyond the raft's edge tips off it; one that lies well stays, and needs two key frames.</summary>
    [Theory]
    [InlineData(6.3f, false)]
    [InlineData(6.8f, true)]
    public void APlankFallsIfItsMiddleIsBeyondTheEdge(float away, bool falls)
    {
        using var situation = new Situation();
        situation.AddFixedObject(PhysicsShape.Box(Raft.ForMany.Size), Raft.ForMany.Position);
        // Half a plank's thickness above the raft, so it starts lying on it and doesn't drop
        // first.
        var lies = new Vector3(away, Raft.Top + PieceShape.Lumber.Half, 0);
        situation.AddObject(new(1), PieceShape.Lumber.Body, PieceShape.Lumber.Mass, new Posture(lies, Quaternion.Identity));
        var (animation, reason) = situation.Simulate();
        var way = animation.Objects[new(1)];
        // The raft's edge is at 6.5: with its middle at 6.3 the plank comes to rest, at 6.8 it
        // tips over.
        Assert.Equal((falls ? SimulationFinishReason.DroppedAll : SimulationFinishReason.Fixed, falls), (reason, way.IsDrop));
        // The way of a fallen plank ends in the frame in which it passes the drop height. One that
        // stays keeps only its first and last frame, 0 and 40, as nothing happens in between.
        if (falls)
            Assert.True(way.LastPosture.Position.Y < PhysicsSimulationConfig.DropThresholdY && way.Dropped == way.LastFrame);
        else
            Assert.Equal([0, 40], way.Frames.Select(frame => frame.Frame));
    }

    [Fact]
    public void PiecesStandWhereTheyMayAndNowhereElse()
    {
        using (var empty = new PlacementTest(pile))
        {
            Assert.True(empty.PutOnGround(PutObjectState.PutLumber, Vector3.Zero, Quaternion.Identity).IsOk);
            // 9 is beyond the edge at 6.5. The next place has support but somebody stands there,
            // so support and conflict are told apart.
            Assert.False(empty.PutOnGround(PutObjectState.PutLumber, new(0, 0, 9), Quaternion.Identity).IsSupported);
            Assert.True(empty.PutOnGround(PutObjectState.PutLumber, pile.Humans[0].Position, Quaternion.Identity).HasConflict);
        }
        Build(turns: 1);
        var (plank, chest) = (pile.Lumbers[0], pile.Objects.OfType<SimulatorChest>().Single());
        using var test = new PlacementTest(pile);
        // Three units to the side as the plank lies, not along the world's axes, since the plank
        // may be turned.
        var beside = plank.Position + Vector3.Transform(new(0, 0, 3), plank.Rotation);
        Assert.False(test.PutOnGround(PutObjectState.PutLumber, beside, plank.Rotation).IsSupported);
        // On the chest there is support, but the plank would run into something that is already
        // there.
        var onChest = test.PutOnGround(PutObjectState.PutLumber, chest.Position, plank.Rotation);
        Assert.Equal((true, true), (onChest.IsSupported, onChest.HasConflict));
        // A person may only stand on the plank of the current turn. An older one below doesn't
        // count, and none has been given to the test yet.
        Assert.False(test.PutOnGround(PutObjectState.PutHuman, plank.Position, Quaternion.Identity).IsSupported);
        // Once a plank is placed at height 5, the person is put on top of it: asked for at height
        // 0, it comes out above 6.
        test.Place(PutObjectState.PutLumber, new(new(0, 5, 0), Quaternion.Identity));
        Assert.True(test.PutOnGround(PutObjectState.PutHuman, new(5, 0, 0), Quaternion.Identity) is { IsOk: true, Position.Y: > 6 });
    }

    /// <summary>Computers, and those who place for somebody whose time is over, keep to the same rules.</summary>
    [Fact]
    public void WhatComputersPlaceMayStandThere()
    {
        for (var turn = 0; turn < 30 && board.Phase != Phase.GameResult; turn++)
        {
            Build(turns: 1);
            using var test = new PlacementTest(pile);
            var placements = new Dictionary<PutObjectState, IPlacement>();
            // The order matters: the person needs the plank and the chest needs to know both. So
            // each place is given to the test and to the dictionary before the next is looked for.
            foreach (var step in new[] { PutObjectState.PutLumber, PutObjectState.PutHuman, PutObjectState.PutChest })
            {
                var place = npc.FindPlace(step, placements);
                Assert.True(test.PutOnGround(step, place.Position, place.Rotation).IsOk, $"{step} of turn {turn}");
                test.Place(step, place);
                placements[step] = npc.Create(step, board.TurnPlayer.Id, default, place);
            }
        }
    }

    /// <summary>Where some can be lifted and others hold something up.</summary>
    [Fact]
    public void ComputersLiftWhomThePileDoesntMiss()
    {
        var choices = 0;
        Build(turns: 15);
        for (var turn = 15; turn < 60 && choices < 3; turn++)
        {
            Build(turns: 1);
            // Tries the lift of everybody who may be taken and notes whether anything would drop.
            // Who isn't on the pile can't hold anything up.
            var falls = board.LiftableHumans.ToDictionary(
                human => human, human => board.Humans[human].Placed && pile.Run(pile.Without(human), 3600, default).AnyDrop);
            // If all lifts end alike, the computer's choice proves nothing.
            if (falls.Values.Distinct().Count() < 2)
                continue;
            choices++;
            Assert.False(falls[Await(() => npc.ThinkRemoveHuman(board.TurnPlayer.Id, default)).HumanId], $"turn {turn}");
        }
        // Without this the test would also pass if no turn had offered a real choice.
        Assert.Equal(3, choices);
    }

    /// <summary>Nothing that a player has not moved is worth a drum roll; who was lifted and placed again has moved.</summary>
    [Fact]
    public void WhoWasPlacedAgainCountsAsMoved()
    {
        Assert.Equal(5, pile.UnmovedHumans.Count);
        Build(turns: 3);
        // Someone counts as moved as soon as any player has used them once, so the counts of both
        // players are put together.
        var moved = board.Players.Values.SelectMany(player => player.UseCount).Where(use => use.Value > 0).Select(use => use.Key);
        Assert.Equal(board.Humans.Keys.Except(moved), pile.UnmovedHumans.Order());
    }

    private void Build(int turns)
    {
        // The default source is shared and static. It is set again on each call, so the same calls
        // build the same pile.
        LinqExtensions.DefaultRandom = new SystemRandom(new Random(3));
        for (var turn = 0; turn < turns; turn++)
        {
            // After a fall the turn is already over and nothing may be put. Complete gets no
            // earlier placements and so supplies all three, in the order plank, person, chest that
            // Put expects.
            if (Lift(board.LiftableHumans[turn % board.LiftableHumans.Count]))
                Put([.. npc.Complete(board.TurnPlayer.Id, new Dictionary<PutObjectState, IPlacement>()).OfType<IPlacement>().Select(placed => placed.Posture)]);
        }
    }

    /// <summary>Whether the turn goes on.</summary>
    private bool Lift(HumanId human)
    {
        // Read before RemoveHuman, which changes it.
        var (player, wasPlaced) = (board.TurnPlayer.Id, board.Humans[human].Placed);
        board.RemoveHuman(player, human);
        // Only the lift of somebody on the pile can make things fall. Otherwise the board goes
        // straight on to PutObjects and expects no result.
        if (wasPlaced)
            board.SimulateRemovingHuman(player, pile.ApplyRemoveHuman(human, pile.Run(pile.Without(human), 3600, default)));
        return board.Phase == Phase.PutObjects;
    }

    private void Put(Posture[] places)
    {
        var player = board.TurnPlayer.Id;
        var put = pile.CreatePutObjects(
            (InputPutObjectsLumber)npc.Create(PutObjectState.PutLumber, player, default, places[0]),
            (InputPutObjectsHuman)npc.Create(PutObjectState.PutHuman, player, default, places[1]),
            (InputPutObjectsChest)npc.Create(PutObjectState.PutChest, player, default, places[2]));
        // The board hears of the move first, as it accepts a result only after PutObjects. The run
        // starts from the pile with the new pieces, and ApplyPutObject keeps its outcome and says
        // what fell.
        board.PutObjects(player, put.Lumber.LumberId, put.Human.HumanId, put.Chest.ChestId);
        board.SimulatePuttingObjects(player, pile.ApplyPutObject(put, pile.Run(pile.With(put), 3600, default)));
    }
}
