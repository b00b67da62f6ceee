using System.Globalization;
using MessagePack;

namespace GameScene.Ruskle;

/// <summary>The text of a category, by the number under which it stands among the texts.</summary>
[MessagePackObject]
public readonly record struct RuskleCategory([property: Key(0)] uint Value) : IHashedId, IComparable<RuskleCategory>, IComparable
{
    public RuskleCategory(string key)
        : this(HashedId.ToHash(key))
    {
    }

    public int CompareTo(RuskleCategory other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString(CultureInfo.InvariantCulture);
}

/// <summary>The text with all words of a category, one a line.</summary>
[MessagePackObject]
public readonly record struct RuskleTitle([property: Key(0)] uint Value) : IHashedId, IComparable<RuskleTitle>, IComparable
{
    public RuskleTitle(string key)
        : this(HashedId.ToHash(key))
    {
    }

    public int CompareTo(RuskleTitle other) => Value.CompareTo(other.Value);

    public int CompareTo(object? other) => IdOrder.Compare(this, other);

    public override string ToString() => Value.ToString(CultureInfo.InvariantCulture);
}
