/*
 * Carries out the moves of the player whose turn it is and passes the turn on or ends the round.
 * Do is the way in for a whole turn and puts it together from Halvex, Show and NoShow. Between
 * these, LastHalvexCommand holds that a card was taken this turn and how to put it back; Show and
 * NoShow clear it.
 */
using GameScene;

namespace Game.Halvex;

/// <content>The moves of a turn.</content>
public sealed partial class Board
{
    /// <summary>A whole turn.</summary>
    public void Do(PlayerId id, Move? move)
    {
        switch (move)
        {
            case Move.Halvex halvex:
                Halvex(id, halvex.CardIndex, halvex.InsertIndex, halvex.Orientation);
                NoShow(id);
                break;
            case Move.Show show:
                Show(id, show.Index, show.Length);
                break;
            case Move.HalvexAndShow { MoveHalvex: { } halvex, MoveShow: { } show }:
                Halvex(id, halvex.CardIndex, halvex.InsertIndex, halvex.Orientation);
                // Show checks everything before it changes anything, so after a refusal only the
                // taken card has to go back.
                try
                {
                    Show(id, show.Index, show.Length);
                }
                catch (ForbiddenMoveException)
                {
                    RevertHalvex(PlayerOf(id));
                    throw;
                }
                break;
            default:
                // A missing move ends here, and so does a HalvexAndShow that lacks one of its
                // halves.
                throw new ForbiddenMoveException($"Unknown move {move}");
        }
    }

    /// <summary>Takes an end of the set on the table into the hand; its owner gets a chip. The turn goes on.</summary>
    public void Halvex(PlayerId id, int halvexIndex, int insertIndex, Orientation insertOrientation)
    {
        var player = PlayerOf(id);
        RequireTurn(id, "Halvex");
        // SetUpRound clears the table, so the first player of a round can't take a card and has to
        // show.
        Require(activeSet.Count > 0, "Active set is empty.");
        Require(player.LastHalvexCommand == null, "The player already halvexed this turn");
        Require(halvexIndex == 0 || halvexIndex == activeSet.Count - 1, "Halvex index is out of range");
        Require(insertIndex >= 0 && insertIndex <= player.Hand.Count, "Insert index is out of range");
        Require(Enum.IsDefined(insertOrientation), "Orientation is out of range");
        var card = activeSet[halvexIndex];
        // Has to come before the card is turned below, or its old orientation would be lost.
        player.LastHalvexCommand = new HalvexCommandForRevert(halvexIndex, card.Orientation, insertIndex);
        activeSet.RemoveAt(halvexIndex);
        card.Orientation = insertOrientation;
        player.HandInternal.Insert(insertIndex, card);
        ActiveSetOwner.HalvexChips++;
    }

    /// <summary>Lays a stronger set on the table; the beaten one becomes points.</summary>
    public void Show(PlayerId id, int index, int length)
    {
        var player = PlayerOf(id);
        RequireTurn(id, "Show");
        // Subtracting keeps a huge length from overflowing, as index + length could. With 8 cards
        // and index 5, at most 3 can be shown.
        Require(index >= 0 && length > 0 && length <= player.Hand.Count - index, "Show index is out of range");
        var shown = player.HandInternal.GetRange(index, length);
        Require(CalculateSetStrength(shown) > ActiveSetStrength, "strength <= ActiveSetStrength");
        Require(player.LastHalvexCommand == null || player.CanUseHalvexAndShow, "!player.CanUseHalvexAndShow");
        // Showing after taking a card uses this up, and it stays false from then on; a plain show
        // leaves it as it is. It must be read before LastHalvexCommand is cleared.
        player.CanUseHalvexAndShow &= player.LastHalvexCommand == null;
        // The beaten cards must be moved before the table is cleared. What is shown is a copy from
        // GetRange, so it outlasts its removal from the hand.
        player.ScoreCardsInternal.AddRange(activeSet);
        activeSet.Clear();
        activeSet.AddRange(shown);
        ActiveSetOwnerIndex = TurnPlayerIndex;
        player.HandInternal.RemoveRange(index, length);
        player.LastHalvexCommand = null;
        if (length >= Constant.Achievements.LongShow)
            achievementEvents.Add((id, GameAchievement.Halvex2));
        if (player.Hand.Count > 0)
            PassTurn();
        else
            EndRound(RoundEndReason.RunOutOfCards);
    }

    /// <summary>Ends a turn in which only a card was taken. The round is over when it comes back to the owner of the set.</summary>
    public void NoShow(PlayerId id)
    {
        RequireTurn(id, "NoShow");
        Require(PlayerOf(id).LastHalvexCommand != null, "player.LastHalvexCommand == null");
        PlayerOf(id).LastHalvexCommand = null;
        PassTurn();
        // The turn has already passed here. If player 0 of four owns the set and 1, 2 and 3 only
        // take cards, it comes back to 0 and the round ends before 0 moves.
        if (TurnPlayerIndex != ActiveSetOwnerIndex)
            return;
        achievementEvents.Add((ActiveSetOwner.Id, GameAchievement.Halvex3));
        EndRound(RoundEndReason.OtherPlayersDidNotShow);
    }

    /// <summary>Everything lies as it did before.</summary>
    private void RevertHalvex(Player player)
    {
        // Right only straight after Halvex, while hand, table and owner are otherwise unchanged.
        // If the last of 3 cards was taken, index 2 puts it behind the 2 that are left.
        var taken = player.LastHalvexCommand!;
        var card = player.Hand[taken.InsertIndex];
        player.HandInternal.RemoveAt(taken.InsertIndex);
        card.Orientation = taken.OriginalOrientation;
        activeSet.Insert(taken.OriginalIndex, card);
        ActiveSetOwner.HalvexChips--;
        player.LastHalvexCommand = null;
    }

    private void RequireTurn(PlayerId id, string move)
    {
        Require(Phase == Phase.Play, "Invalid phase.");
        Require(id == TurnPlayer.Id, $"{move} It is not the turn player. {id} != {TurnPlayer.Id}");
    }

    private void PassTurn() => (TurnPlayerIndex, Turn) = (NextIndex(TurnPlayerIndex), Turn + 1);

    /// <summary>
    /// Cards stay where they are, since RoundResult still counts the hands. The new phase makes
    /// RequireTurn refuse further moves.
    /// </summary>
    private void EndRound(RoundEndReason reason) => (Phase, RoundEndReason) = (Phase.RoundResult, reason);
}
