namespace Game.Tumbrix;

/// <summary>A seat. Only the board changes it.</summary>
public sealed class Player
{
    private readonly List<Chest> penaltyChests = [];
    private readonly SortedDictionary<HumanId, int> useCount = [];
    private readonly int penaltyChestLimit;

    internal Player(PlayerId id, int chests, int penaltyChestLimit)
    {
        (Id, this.penaltyChestLimit) = (id, penaltyChestLimit);
        OwnedChests = [.. Enumerable.Range(id.Value * chests, chests).Select(chest => new Chest(new(chest), this))];
        for (var human = 0; human < Constant.Humans; human++)
            useCount[new(human)] = 0;
    }

    public PlayerId Id { get; }

    /// <summary>Chests of others that this player knocked down, in the order in which they fell.</summary>
    public IReadOnlyList<Chest> PenaltyChests => penaltyChests;

    public IReadOnlyList<Chest> OwnedChests { get; }

    /// <summary>How often this player has lifted each person.</summary>
    public IReadOnlyDictionary<HumanId, int> UseCount => useCount;

    public bool HasAnyChests => OwnedChests.Any(chest => chest.IsInHand);

    public int UnplacedOwnedChests => OwnedChests.Count(chest => chest.IsInHand);

    public int LostChests => OwnedChests.Count(chest => chest.IsLost);

    public int DisplayPenaltyChestsCount => Math.Min(penaltyChests.Count, penaltyChestLimit);

    internal void Use(HumanId human) => useCount[human]++;

    internal void OtherPlayersChestDropped(Chest chest)
    {
        if (chest.Owner != this)
            penaltyChests.Add(chest);
    }
}
