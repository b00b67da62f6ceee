/*
 * Runs one turn against the board and the pile. FlowRemoveHuman waits for a lift and, if the
 * person stood on the pile, for what falls; FlowPutObject collects three placements, waits until
 * they are applied, and then for what falls. In both the input is checked first, the outcome goes
 * to the pile, the pile's result goes to the board, and the views are told last. The placements
 * are shared with the simulated players and hold only what is being tried out in this turn.
 */
using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <content>The two halves of a turn: somebody is lifted, and three pieces are placed.</content>
public sealed partial class InGameFlow
{
    /// <summary>From the middle of the raft, for a plank; beyond it there is only the sea. What stands on it may be at its end.</summary>
    private const float Farthest = 24.5f;

    /// <summary>
    /// At most one placement for each step, cleared when placing starts. They stay after the turn
    /// until the next one places.
    /// </summary>
    private readonly Dictionary<PutObjectState, IPlacement> placements = [];

    /// <inheritdoc cref="Match.Placements"/>
    public IReadOnlyDictionary<PutObjectState, IPlacement> Placements => placements;

    private async Task FlowRemoveHuman(PlayerId turn)
    {
        await Publish(new StartRemoveHuman(board, turn));
        // Set while the move is checked, because it is needed after the board has already changed.
        var wasPlaced = false;
        var lifted = await Wait<InputRemoveHuman>(turn, move =>
        {
            // Has to be read before the board lifts the person, which sets Placed to false. An
            // unknown id gives false here and is then refused by the board.
            wasPlaced = board.Humans.GetValueOrDefault(move.HumanId)?.Placed == true;
            board.RemoveHuman(move.Player, move.HumanId);
        });
        var human = lifted.HumanId;
        // Not awaited yet, so that the notice plays while the outcome is worked out.
        var notice = Publish(new RemoveHumanNotice(board, turn, human, wasPlaced, lifted.NeedsDrumRoll && wasPlaced));
        SceneAnimation? animation = null;
        var result = SimulationResult.Nothing;
        // Taking somebody out of the water moves nothing on the pile, so there is no simulation
        // and the board is already at placing.
        if (wasPlaced)
        {
            animation = await Outcome(
                pile.Without(human), token => pile.SimulateLift(human, token), seen => new InputRemoveHumanSimulation(seen));
            result = pile.ApplyRemoveHuman(human, animation);
            // This may pass the turn on, which is why the events below use the stored turn and not
            // the board's turn player.
            board.SimulateRemovingHuman(turn, result);
        }
        await notice;
        await Publish(new RemoveHuman(board, turn, human, animation, result, lifted.NeedsDrumRoll && wasPlaced));
    }

    private async Task FlowPutObject(PlayerId turn)
    {
        placements.Clear();
        await Publish(new StartPutObjects(board, turn, board.HumanLastRemoved!.Id, board.NextLumber.Id, board.NextChestOf(turn).Id));
        // Each placement is checked by Take and published by Show; only the apply ends the wait.
        await WaitForAll<IPutMove>([turn], Take, Show, move => move is InputPutObjectsApply);
        var (lumber, human, chest) = Put();
        var put = pile.CreatePutObjects(lumber, human, chest);
        var notice = Publish(new PutObjectsNotice(board, turn, put));
        var pieces = pile.With(put);
        var animation = await Outcome(pieces, token => pile.Simulate(pieces, token), seen => new InputPutObjectsSimulation(seen));
        await notice;
        var result = pile.ApplyPutObject(put, animation);
        match.Npc.Remember(put, result);
        board.SimulatePuttingObjects(turn, result);
        await Publish(new PutObjects(board, turn, put, animation, result));
        // Counted after the board has booked what fell, so chests that didn't stay up don't raise
        // the record.
        maxChestCount = Math.Max(maxChestCount, board.PlacedChestsCount);
        maxAreaSize = Math.Max(maxAreaSize, area.Calculate());
    }

    private void Take(IPutMove move)
    {
        if (move is IPlacement placement)
        {
            // The piece must be the one that is due: the next plank, the person just lifted, or
            // the player's next chest in hand.
            Require(placement switch
            {
                InputPutObjectsLumber lumber => lumber.Id == board.NextLumber.Id,
                InputPutObjectsHuman human => human.Id == board.HumanLastRemoved?.Id,
                InputPutObjectsChest chest => chest.Id == board.NextChestOf(move.Player).Id,
                _ => false,
            });
            Require(IsPlace(placement.Step, placement.Position, placement.Rotation));

            // Nor does what was placed on top of it before count any more.
            foreach (var before in placements.Values.Where(before => before.Step >= placement.Step).ToArray())
            {
                // The loop runs over a copy, so entries can go meanwhile. Placing the plank anew
                // drops all three; placing the chest anew drops only the old chest.
                placements.Remove(before.Step);
                match.InputEvents.Forget(before.Code);
            }
            placements[placement.Step] = placement;
            return;
        }
        // Put would fail on a missing step, so an apply before all three pieces are placed is
        // refused here.
        Require(placements.Count == 3);
        var (put, person, own) = Put();
        board.PutObjects(move.Player, put.Id, person.Id, own.Id);
    }

    private Task Show(IPutMove move) => move is IPlacement placement ? Publish(new PutObjectsTemp(placement)) : Task.CompletedTask;

    private (InputPutObjectsLumber Lumber, InputPutObjectsHuman Human, InputPutObjectsChest Chest) Put() => (
        (InputPutObjectsLumber)placements[PutObjectState.PutLumber], (InputPutObjectsHuman)placements[PutObjectState.PutHuman],
        (InputPutObjectsChest)placements[PutObjectState.PutChest]);

    /// <summary>
    /// The distance is taken in all three dimensions, so height counts too. A plank must be nearer
    /// than 24.5; a person or a chest may be half a plank's length farther out.
    /// </summary>
    private static bool IsPlace(PutObjectState step, Vector3 position, Quaternion rotation) =>
        SimulatorWrapper.IsSound(new Posture(position, rotation))
        && position.Length() < Farthest + (step == PutObjectState.PutLumber ? 0 : PieceShape.Lumber.Size.X / 2);
}
