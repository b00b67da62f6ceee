using MessagePack;

namespace Game.Tessaly;

public enum ActionType
{
    Move,
    ActivateOgs,
    DevelopRoute,
    ContainerSharing,
    GatherSupply,
    AbandonSupply,
    FaceUpSupplyChip,
}

/// <summary>What somebody does for action points. "Forward" is the side towards the rover.</summary>
[MessagePackFormatter(typeof(ActionCommandFormatter))]
public abstract record ActionCommand
{
    [IgnoreMember]
    public abstract ActionType Type { get; }
}

/// <param name="Step">Spaces, also those that cost nothing; below zero towards the base.</param>
[MessagePackObject]
public sealed record MoveCommand([property: Key(0)] int Step) : ActionCommand
{
    public override ActionType Type => ActionType.Move;
}

/// <summary>Puts a new generator beside the player.</summary>
[MessagePackObject]
public sealed record ActivateOgs([property: Key(0)] bool Forward) : ActionCommand
{
    public override ActionType Type => ActionType.ActivateOgs;
}

/// <summary>Lays a route piece onto the space beside the player.</summary>
[MessagePackObject]
public sealed record DevelopRoute([property: Key(0)] bool Forward) : ActionCommand
{
    public override ActionType Type => ActionType.DevelopRoute;
}

/// <summary>Swaps cards and supplies with a neighbour. "Sent" goes to the neighbour.</summary>
[MessagePackObject]
public sealed record ContainerSharing(
    [property: Key(0)] PlayerId Target, [property: Key(1)] CardId[] SentOxygenCards, [property: Key(2)] CardId[] ReceivedOxygenCards,
    [property: Key(3)] SupplyChipId[] SentSupplyChips, [property: Key(4)] SupplyChipId[] ReceivedSupplyChips) : ActionCommand
{
    public override ActionType Type => ActionType.ContainerSharing;
}

/// <param name="Chip">The supply that lies there.</param>
[MessagePackObject]
public sealed record GatherSupply([property: Key(0)] bool Forward, [property: Key(1)] SupplyChipId Chip) : ActionCommand
{
    public override ActionType Type => ActionType.GatherSupply;
}

/// <summary>Puts a carried supply onto the track beside the player.</summary>
[MessagePackObject]
public sealed record AbandonSupply([property: Key(0)] bool Forward, [property: Key(1)] SupplyChipId Chip) : ActionCommand
{
    public override ActionType Type => ActionType.AbandonSupply;
}

/// <summary>Looks whether a carried supply is damaged.</summary>
[MessagePackObject]
public sealed record FaceUpSupplyChip([property: Key(0)] SupplyChipId Chip) : ActionCommand
{
    public override ActionType Type => ActionType.FaceUpSupplyChip;
}

public sealed class ActionCommandFormatter : UnionFormatter<ActionCommand>
{
    public ActionCommandFormatter()
    {
        Add<MoveCommand>((int)ActionType.Move);
        Add<ActivateOgs>((int)ActionType.ActivateOgs);
        Add<DevelopRoute>((int)ActionType.DevelopRoute);
        Add<ContainerSharing>((int)ActionType.ContainerSharing);
        Add<GatherSupply>((int)ActionType.GatherSupply);
        Add<AbandonSupply>((int)ActionType.AbandonSupply);
        Add<FaceUpSupplyChip>((int)ActionType.FaceUpSupplyChip);
    }
}
