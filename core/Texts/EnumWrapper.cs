namespace VelkCore;

public interface IEnumWrapper
{
    string TypeName { get; }

    string Name { get; }
}

/// <summary>The names of an enumeration and of one of its values.</summary>
public readonly struct EnumWrapper<T>(T value) : IEnumWrapper
    where T : struct, Enum
{
    public T Value { get; } = value;

    public string TypeName => typeof(T).Name;

    public string Name => Value.ToString();
}
