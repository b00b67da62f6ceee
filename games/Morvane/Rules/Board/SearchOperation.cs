using MessagePack;

namespace Game.Morvane;

/// <summary>What a diver does on the space it has reached.</summary>
[MessagePackFormatter(typeof(SearchOperationFormatter))]
public abstract record SearchOperation
{
    private SearchOperation()
    {
    }

    [MessagePackObject]
    public sealed record NoOperation : SearchOperation;

    /// <summary>Picks up the whole stack.</summary>
    [MessagePackObject]
    public sealed record TakeChip : SearchOperation;

    /// <summary>Puts down the carried stack that equals this one.</summary>
    [MessagePackObject]
    public sealed record DropChip([property: Key(0)] IReadOnlyList<Chip> Chip) : SearchOperation;
}

public sealed class SearchOperationFormatter : UnionFormatter<SearchOperation>
{
    public SearchOperationFormatter()
    {
        Add<SearchOperation.NoOperation>(0);
        Add<SearchOperation.TakeChip>(1);
        Add<SearchOperation.DropChip>(2);
    }
}
