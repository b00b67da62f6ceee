namespace VelkCore;

public interface ITag<out T>;

/// <summary>Names a type in a call: it carries its type argument and nothing else.</summary>
public sealed class Tag<T> : ITag<T>
{
    private Tag()
    {
    }

    public static ITag<T>? Type => null;
}
