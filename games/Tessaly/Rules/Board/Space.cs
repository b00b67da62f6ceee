namespace Game.Tessaly;

/// <summary>A place on the way from the base to the rover. Neighbours know each other.</summary>
public abstract class Space
{
    private readonly List<Piece> pieces = [];

    /// <summary>Towards the rover.</summary>
    public Space? Forward { get; internal set; }

    /// <summary>Towards the base.</summary>
    public Space? Backward { get; internal set; }

    /// <summary>What stands or lies there, in the order in which it came.</summary>
    public IReadOnlyList<Piece> Pieces => pieces;

    public Space? Next(bool forward) => forward ? Forward : Backward;

    /// <param name="at">Among those that are there; none for the end.</param>
    internal virtual void AddPiece(Piece piece, int? at = null) => pieces.Insert(at ?? pieces.Count, piece);

    /// <returns>Where it was among them; below zero for nowhere.</returns>
    internal int RemovePiece(Piece piece)
    {
        var at = pieces.IndexOf(piece);
        if (at >= 0)
            pieces.RemoveAt(at);
        return at;
    }
}

public sealed class BaseSpace : Space;

/// <summary>A supply can be gathered here.</summary>
public sealed class SupplySpace(SupplyChip chip) : Space
{
    public SupplyChip Chip { get; } = chip;
}

/// <summary>A supply was gathered here.</summary>
public sealed class CollectedSpace(CollectedChipId id) : Space
{
    public CollectedChipId CollectedChipId { get; } = id;
}

/// <summary>An oxygen generator: who ends a turn here can draw cards.</summary>
public sealed class OgsSpace(OgsChipId id) : Space
{
    public OgsChipId OgsChipId { get; } = id;

    /// <summary>By a storm, for ever.</summary>
    public bool IsBroken { get; internal set; }
}

/// <summary>The end of the track. Whoever comes here first takes the rover.</summary>
public sealed class RoverSpace : Space
{
    private Player? rider;

    /// <summary>Somebody has it.</summary>
    public bool IsRidden => rider?.IsRidingRover == true;

    internal override void AddPiece(Piece piece, int? at = null)
    {
        base.AddPiece(piece, at);
        if (piece is PlayerPiece { Player: var player })
            rider = player;
    }
}
