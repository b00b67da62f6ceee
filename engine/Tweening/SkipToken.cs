namespace Ludaro.Engine;

/// <summary>Asks running animations to jump to their end. The default one never does.</summary>
public readonly struct SkipToken
{
    private readonly SkipSource? source;

    internal SkipToken(SkipSource source) => this.source = source;

    /// <summary>Everything started with it is over at once.</summary>
    public static SkipToken Always { get; } = CreateRequested();

    public bool IsRequested => source is { IsRequested: true };

    private static SkipToken CreateRequested()
    {
        var source = new SkipSource();
        source.Request();
        return source.Token;
    }
}

public sealed class SkipSource
{
    public bool IsRequested { get; private set; }

    public SkipToken Token => new(this);

    public void Request() => IsRequested = true;
}
