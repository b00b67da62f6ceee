/*
 * Finds the next piece to put and where. NextPutMove picks the first step still missing, FindPlace
 * searches a spot from above and lets the piece down onto the pile, and Create wraps the result as
 * a move. Complete repeats this until the confirmation.
 */
using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <content>What comes next in the second half of a turn, continuing what somebody else may have begun.</content>
public sealed partial class NpcService
{
    /// <summary>
    /// The plank has to come first: the search for the other two counts only this turn's plank as
    /// support, and without one falls back to the middle of the raft.
    /// </summary>
    private static readonly PutObjectState[] Steps = [PutObjectState.PutLumber, PutObjectState.PutHuman, PutObjectState.PutChest];

    /// <summary>The next piece in a good place, or the confirmation once all three are placed.</summary>
    public IPutMove NextPutMove(PlayerId player, IReadOnlyDictionary<PutObjectState, IPlacement> placements)
    {
        foreach (var step in Steps)
        {
            if (!placements.ContainsKey(step))
                return Create(step, player, EventCode.InGame, FindPlace(step, placements));
        }
        return new InputPutObjectsApply(player);
    }

    /// <summary>All that is missing of a turn.</summary>
    public IEnumerable<IPutMove> Complete(PlayerId player, IReadOnlyDictionary<PutObjectState, IPlacement> placements)
    {
        // Copied because moves are added below, and the caller's dictionary must stay as it is.
        var placed = placements.ToDictionary();
        while (true)
        {
            var move = NextPutMove(player, placed);
            yield return move;
            if (move is not IPlacement placement)
                yield break;
            // Without this the same step would be found missing again and the loop would not end.
            placed[placement.Step] = placement;
        }
    }

    /// <summary>
    /// For a person, somebody must have been lifted before, as HumanLastRemoved is taken to be set.
    /// </summary>
    public IPlacement Create(PutObjectState step, PlayerId player, CommandCode code, Posture posture) => step switch
    {
        PutObjectState.PutLumber => new InputPutObjectsLumber(code, board.NextLumber.Id, posture.Position, posture.Rotation, player),
        PutObjectState.PutHuman => new InputPutObjectsHuman(code, board.HumanLastRemoved!.Id, posture.Position, posture.Rotation, player),
        PutObjectState.PutChest => new InputPutObjectsChest(code, board.NextChestOf(player).Id, posture.Position, posture.Rotation, player),
        _ => throw new ArgumentOutOfRangeException(nameof(step), step, null),
    };

    /// <summary>A place for this piece, let down onto the pile.</summary>
    public Posture FindPlace(PutObjectState step, IReadOnlyDictionary<PutObjectState, IPlacement> placements)
    {
        using var test = new PlacementTest(pile);
        // The test has to know this turn's pieces before the next one is let down.
        foreach (var placed in placements.Values)
            test.Place(placed.Step, placed.Posture);
        var found = new PlacementSearch(pile, placements, lastPutLumberPosition).Find(step);
        var seating = test.PutOnGround(step, found.Position, found.Rotation);
        // When the spot from above doesn't hold, points along this turn's plank are tried in the
        // same rotation. If none holds either, the first seating is kept, so a place is returned
        // even then.
        if (!seating.IsOk && placements.TryGetValue(PutObjectState.PutLumber, out var plank))
            seating = AlongPlank(plank.Posture).Select(place => test.PutOnGround(step, place, found.Rotation)).FirstOrDefault(place => place.IsOk, seating);
        return found with { Position = seating.Position };
    }

    /// <summary>Its middle line, from the middle outwards.</summary>
    private static IEnumerable<Vector3> AlongPlank(Posture plank)
    {
        // Tries the middle, then 0.5 to either side, then 1, and stops short of half the plank's
        // length.
        for (var away = 0f; away < PieceShape.Lumber.Size.X / 2; away += 0.5f)
        {
            foreach (var side in (float[])[-1, 1])
                yield return plank.Position + Vector3.Transform(new Vector3(away * side, 0, 0), plank.Rotation);
        }
    }
}
