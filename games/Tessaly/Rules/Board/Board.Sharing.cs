namespace Game.Tessaly;

/// <content>Neighbours swap what they carry: any mix, as long as both have room for it.</content>
public sealed partial class Board
{
    /// <summary>Nobody shares with those at the base.</summary>
    private bool IsBeside(Player other) => other != TurnPlayer && other.Position != BaseSpace
        && (other.Position == TurnPlayer.Position.Forward || other.Position == TurnPlayer.Position.Backward);

    /// <summary>Somebody stands beside the turn player, but one of the two at the base.</summary>
    private bool IsKeptApartByBase() => (TurnPlayer.Position == BaseSpace || TurnPlayer.Position.Backward == BaseSpace)
        && players.Values.Any(other => other != TurnPlayer && other is { IsReturned: false, Position: var place } && place == BaseSpace);

    /// <summary>One thing for one: it says whether anything can be shared.</summary>
    private ContainerSharing ShareOne(Player other)
    {
        var (sentCards, sentChips) = First(TurnPlayer);
        var (receivedCards, receivedChips) = First(other);
        return new ContainerSharing(other.Id, sentCards, receivedCards, sentChips, receivedChips);

        static (CardId[] Cards, SupplyChipId[] Chips) First(Player player) => player.OxygenCards is [var card, ..]
            ? ([card.Id], [])
            : ([], [.. player.SupplyChips.Take(1).Select(chip => chip.Id)]);
    }

    private Obstacle? FindObstacle(ContainerSharing sharing)
    {
        if (!players.TryGetValue(sharing.Target, out var other)
            || !Holds(TurnPlayer, sharing.SentOxygenCards, sharing.SentSupplyChips)
            || !Holds(other, sharing.ReceivedOxygenCards, sharing.ReceivedSupplyChips))
            return Obstacle.Never;
        if (!IsBeside(other))
            return Obstacle.NobodyBeside;
        var (sent, received) = (sharing.SentOxygenCards.Length + sharing.SentSupplyChips.Length,
            sharing.ReceivedOxygenCards.Length + sharing.ReceivedSupplyChips.Length);
        return sent + received == 0 ? Obstacle.NothingToShare
            : received - sent > TurnPlayer.AvailableCapacity ? Obstacle.ContainerFull
            : sent - received > other.AvailableCapacity ? Obstacle.OtherContainerFull : null;
    }

    /// <summary>Each of them, and none twice.</summary>
    private static bool Holds(Player player, CardId[]? cards, SupplyChipId[]? chips) => cards != null && chips != null
        && cards.Distinct().Count() == cards.Length && chips.Distinct().Count() == chips.Length
        && cards.All(id => player.OxygenCards.Any(card => card.Id == id)) && chips.All(id => player.SupplyChips.Any(chip => chip.Id == id));
}
