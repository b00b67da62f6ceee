namespace Game.Tumbrix;

/// <summary>A person on the pile, or beside it in the water.</summary>
public sealed class Human(HumanId id)
{
    public HumanId Id => id;

    public bool Placed { get; internal set; }
}

public sealed class Lumber(LumberId id)
{
    public LumberId Id => id;
}

public sealed class Chest(ChestId id, Player owner)
{
    public ChestId Id => id;

    /// <summary>To whom it was dealt.</summary>
    public Player Owner => owner;

    public bool Placed { get; internal set; }

    /// <summary>Who knocked it down last without owning it.</summary>
    public Player? DroppedPlayer { get; internal set; }

    public bool DroppedByNonOwnerPlayer => DroppedPlayer != null && DroppedPlayer != owner;

    /// <summary>Its owner still has to place it.</summary>
    public bool IsInHand => !Placed && !DroppedByNonOwnerPlayer;

    /// <summary>Somebody else knocked it down: its owner is rid of it.</summary>
    public bool IsLost => !Placed && DroppedByNonOwnerPlayer;
}
