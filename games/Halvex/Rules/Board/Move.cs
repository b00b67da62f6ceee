using MessagePack;

namespace Game.Halvex;

/// <summary>What a player does in a turn.</summary>
[MessagePackFormatter(typeof(MoveFormatter))]
public abstract record Move
{
    /// <summary>Takes the first or the last card of the set on the table and puts it anywhere into the hand, either way up.</summary>
    /// <param name="CardIndex">In the set on the table.</param>
    /// <param name="InsertIndex">Before which card of the hand it goes; the number of cards for the end.</param>
    [MessagePackObject]
    public sealed record Halvex(
        [property: Key(0)] int CardIndex, [property: Key(1)] Orientation Orientation, [property: Key(2)] int InsertIndex) : Move;

    /// <summary>Lays neighbouring cards of the hand on the table.</summary>
    [MessagePackObject]
    public sealed record Show([property: Key(0)] int Index, [property: Key(1)] int Length) : Move;

    /// <summary>Once in a round: both, one after the other.</summary>
    [MessagePackObject]
    public sealed record HalvexAndShow([property: Key(0)] Halvex? MoveHalvex, [property: Key(1)] Show? MoveShow) : Move;
}

public sealed class MoveFormatter : UnionFormatter<Move>
{
    public MoveFormatter()
    {
        Add<Move.Halvex>(0);
        Add<Move.Show>(1);
        Add<Move.HalvexAndShow>(2);
    }
}
