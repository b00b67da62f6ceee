/*
 * Carries out the turn player's actions and keeps for each a way back. TakeAction checks the
 * command, lets Do change the board, then pays and pushes the command with the old values and an
 * undo delegate. RevertAction pops the latest entry, runs its delegate and restores those values.
 * The delegates put back remembered objects and positions, so they are only right in reverse
 * order, each on the board exactly as its action left it.
 */
namespace Game.Tessaly;

/// <content>Actions are done at once, and can be taken back one by one until the turn ends.</content>
public sealed partial class Board
{
    public void TakeAction(PlayerId id, ActionCommand? command)
    {
        Require(IsTurn(id, Phase.TakeAction));
        Require(command != null);
        // Do relies on this: it casts the neighbouring space and assumes that it exists without
        // asking again.
        Require(FindObstacle(command) == null);
        // Cost and old values are taken before Do changes the board. With 5 points and a cost of
        // 2, the player keeps 3, but the entry stores 5.
        var (player, cost, before) = (TurnPlayer, CostOf(command), (TurnPlayer.ActionPoint, TurnPlayer.Statistics));
        var takeBack = Do(player, command);
        player.ActionPoint -= cost;
        player.Statistics = Count(player.Statistics, command.Type) with { UseActionPoints = before.Statistics.UseActionPoints + cost };
        player.Push(new TakenAction(command, before.ActionPoint, before.Statistics, takeBack));
    }

    /// <summary>What was seen can't be unseen.</summary>
    public bool CanRevertAction(PlayerId id) =>
        IsTurn(id, Phase.TakeAction) && TurnPlayer.Taken is [.., { Command: not FaceUpSupplyChip }];

    /// <summary>Takes the latest action back.</summary>
    public void RevertAction(PlayerId id)
    {
        // Only the latest action is looked at, so a chip turned up also blocks everything done
        // before it.
        Require(CanRevertAction(id));
        var last = TurnPlayer.Pop();
        last.TakeBack();
        (TurnPlayer.ActionPoint, TurnPlayer.Statistics) = (last.ActionPoint, last.Statistics);
    }

    /// <summary>
    /// The other actions have no counter of their own here; they show only in the action points
    /// used.
    /// </summary>
    private static Statistics Count(Statistics sum, ActionType type) => type switch
    {
        ActionType.ActivateOgs => sum with { ActivateOgs = sum.ActivateOgs + 1 },
        ActionType.DevelopRoute => sum with { DevelopRoute = sum.DevelopRoute + 1 },
        ActionType.ContainerSharing => sum with { Share = sum.Share + 1 },
        _ => sum,
    };

    /// <returns>What takes it back.</returns>
    private Action Do(Player player, ActionCommand command) => command switch
    {
        MoveCommand move => Move(player, move.Step),
        ActivateOgs generator => SetUpGenerator(player, generator.Forward),
        DevelopRoute route => LayRoute(player.Position.Next(route.Forward)!),
        ContainerSharing sharing => Share(player, players[sharing.Target], sharing),
        GatherSupply gathering => Gather(player, (SupplySpace)player.Position.Next(gathering.Forward)!),
        AbandonSupply dropping => Abandon(player, dropping),
        FaceUpSupplyChip look => TurnUp(player, look.Chip),
        _ => throw new ArgumentOutOfRangeException(nameof(command), command, null),
    };

    private Action Move(Player player, int step)
    {
        var (from, wasFacingForward) = (player.Position, player.IsFacingForward);
        // Put returns where the piece stood among the pieces of the space it left. The way back
        // needs it, to restore their order as well as the space.
        var place = Put(from.Away(step)!);
        // Only a step forward faces the player forward, and arriving at the rover turns them
        // round; a step of 0 or less faces them back.
        player.IsFacingForward = step > 0 && player.Position != RoverSpace;
        return () =>
        {
            Put(from, place);
            player.IsFacingForward = wasFacingForward;
        };

        int Put(Space to, int? at = null)
        {
            // The piece must leave the old space while Position still points to it.
            var before = player.Position.RemovePiece(player.Piece);
            to.AddPiece(player.Piece, at);
            player.Position = to;
            return before;
        }
    }

    private Action SetUpGenerator(Player player, bool forward)
    {
        // The chip goes back on top of the stock when undone, so the next generator draws the same
        // one again.
        var generator = new OgsSpace(stockedOgsChips.Pop());
        InsertSpace(player.Position, forward, generator);
        return () =>
        {
            RemoveSpace(generator);
            stockedOgsChips.Push(generator.OgsChipId);
        };
    }

    /// <summary>
    /// The piece joins a space that is already there; unlike a generator, it doesn't lengthen the
    /// track.
    /// </summary>
    private Action LayRoute(Space place)
    {
        var piece = new RoutePiece(stockedRoutePieces.Pop());
        place.AddPiece(piece);
        return () =>
        {
            place.RemovePiece(piece);
            stockedRoutePieces.Push(piece.RoutePieceId);
        };
    }

    private static Action Share(Player player, Player other, ContainerSharing sharing)
    {
        // Swap assigns new collections and leaves the old ones unchanged, so keeping these
        // references is enough to undo it.
        var (own, others) = ((player.OxygenCards, player.SupplyChips), (other.OxygenCards, other.SupplyChips));
        // Looked up from both players' holdings before either changes: the second Swap needs cards
        // the first has already taken from the player.
        var (cards, chips) = (own.OxygenCards.Concat(others.OxygenCards).ToDictionary(card => card.Id),
            own.SupplyChips.Concat(others.SupplyChips).ToDictionary(chip => chip.Id));
        Swap(player, sharing.SentOxygenCards, sharing.ReceivedOxygenCards, sharing.SentSupplyChips, sharing.ReceivedSupplyChips);
        // The same exchange seen from the other side. If the player has cards 1 and 2, the other
        // has 3, and 1 is sent for 3, they end with 2, 3 and with 1.
        Swap(other, sharing.ReceivedOxygenCards, sharing.SentOxygenCards, sharing.ReceivedSupplyChips, sharing.SentSupplyChips);
        return () =>
        {
            (player.OxygenCards, player.SupplyChips) = own;
            (other.OxygenCards, other.SupplyChips) = others;
        };

        void Swap(Player one, CardId[] givenCards, CardId[] takenCards, SupplyChipId[] givenChips, SupplyChipId[] takenChips)
        {
            one.OxygenCards = [.. one.OxygenCards.Where(card => !givenCards.Contains(card.Id)), .. takenCards.Select(id => cards[id])];
            one.SupplyChips = [.. one.SupplyChips.Where(chip => !givenChips.Contains(chip.Id)), .. takenChips.Select(id => chips[id])];
        }
    }

    private Action Gather(Player player, SupplySpace place)
    {
        var (carried, gathered) = (player.SupplyChips, new CollectedSpace(stockedCollectedChips.Pop()));
        // The supply's space is replaced, not removed, so the track keeps its length and other
        // spaces their distance.
        ReplaceSpace(place, gathered);
        player.SupplyChips = [.. carried, place.Chip];
        return () =>
        {
            ReplaceSpace(gathered, place);
            stockedCollectedChips.Push(gathered.CollectedChipId);
            player.SupplyChips = carried;
        };
    }

    private Action Abandon(Player player, AbandonSupply dropping)
    {
        var carried = player.SupplyChips;
        // Throws if the player doesn't carry the chip, before anything has changed.
        var place = new SupplySpace(carried.First(chip => chip.Id == dropping.Chip));
        InsertSpace(player.Position, dropping.Forward, place);
        player.SupplyChips = [.. carried.Where(chip => chip != place.Chip)];
        RemainsAbandonCount--;
        return () =>
        {
            RemoveSpace(place);
            player.SupplyChips = carried;
            RemainsAbandonCount++;
        };
    }

    /// <summary>
    /// Gives a way back like the other actions, though CanRevertAction keeps RevertAction from
    /// using it.
    /// </summary>
    private static Action TurnUp(Player player, SupplyChipId id)
    {
        var chip = player.SupplyChips.First(carried => carried.Id == id);
        chip.IsFacedUp = true;
        return () => chip.IsFacedUp = false;
    }
}
