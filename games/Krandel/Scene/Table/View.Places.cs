/*
 * Moves what lies on the table when the window calls for another arrangement. ArrangeAnew checks
 * that the moment is quiet and calls Arrange, which replaces arrangement and seats and then shifts
 * medals and cards by the difference between old and new places. MoveSeat does this for one
 * player. Working with differences keeps stack heights and scatter as they were.
 */
namespace GameScene.Krandel;

/// <content>Where everything lies. It changes with the window: between two rounds, and while somebody thinks, when nothing is on its way.</content>
public sealed partial class View
{
    private Arrangement arrangement = Arrangement.Wide;
    private Dictionary<PlayerId, SeatPlace> seats = [];

    private bool ArrangeAnew()
    {
        // False means that nothing was touched: nobody is awaited, or a bet animation is still
        // running.
        if (match.Awaited.CurrentValue is not { Seats.Count: > 0 } || updateBetOnPlayerAnimation.Exists(flight => !flight.IsCompleted))
            return false;
        Arrange();
        return true;
    }

    private void Arrange()
    {
        var (before, last) = (seats, arrangement);
        // While seats is empty the call must go through even if the window matches the starting
        // value, Wide, because nothing has its place yet.
        if (before.Count > 0 && last == Arrangement.OfWindow)
            return;
        arrangement = Arrangement.OfWindow;
        seats = order.Zip(arrangement.SeatsOf(order.Length)).ToDictionary();
        arrangement.Place(scene.Camera.Object.Get<Camera>()!);
        pileNumber.Transform.Position = arrangement.PileNumber;
        foreach (var (player, light) in lights)
            light.Place(seats[player]);
        window.Arrange(arrangement, seats);
        if (before.Count == 0)
            return;
        foreach (var player in match.Board.PlayerOrder)
            MoveSeat(player, before[player.Id], seats[player.Id]);
        // Stack i belongs to round i + 1. Stacks already won stay in the list empty, so Count
        // remains the number of rounds.
        foreach (var (i, stack) in roundBonusMedals.Index())
            Shift(stack, arrangement.PrizeOf(i + 1, roundBonusMedals.Count) - last.PrizeOf(i + 1, roundBonusMedals.Count));
        foreach (var card in match.Board.Pile)
            CardOf(card).Position += arrangement.Pile - last.Pile;
    }

    private void MoveSeat(Player player, SeatPlace from, SeatPlace to)
    {
        Shift(holdingMedals[player.Id], to.Medals - from.Medals);
        Shift(betMedals[player.Id], foldChips.ContainsKey(player.Id) ? to.Pushed - from.Pushed : to.Bet - from.Bet);
        if (foldChips.TryGetValue(player.Id, out var chip))
            chip.Position = to.Passed;
        // No owner is stored for the marker; it belongs to the player whose old place it lies
        // within 0.004 of.
        if (Vector3.Distance(startPlayer.Position, from.First) < CardHeight)
            startPlayer.Position = to.First;
        foreach (var card in player.DiscardPile.Select(CardOf))
            (card.Position, card.LocalScale) = (card.Position + to.Discard - from.Discard, new(to.CardScale));
        foreach (var (i, card) in player.Hands.Select(CardOf).Index())
        {
            if (IsShown(player.Id))
                (card.Position, card.Rotation) = player.Hands.Count == 1 ? Held(0) : HandPlaceOf(i);
            else
                (card.Position, card.LocalScale) = (card.Position + to.Card - from.Card, new(to.CardScale));
        }
        // Setting the rotation above undid the tilt of the marked card, so it is applied again.
        if (marked != null && IsShown(player.Id))
            MarkDiscard(player, marked);
    }

    private static void Shift(IEnumerable<FlyingChip> medals, Vector3 way)
    {
        foreach (var medal in medals)
            medal.Transform.Position += way;
    }
}
