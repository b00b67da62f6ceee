namespace Zabo.Scene;

/// <summary>How a step leaves the loop that runs it: with a value, with a break, or to go on with the next round.</summary>
public sealed class FlowResult<T>
{
    private readonly T value;

    private FlowResult(T value, bool isBreak, bool isContinue) => (this.value, IsBreak, IsContinue) = (value, isBreak, isContinue);

    public static FlowResult<T> Break { get; } = new(default!, true, false);

    public static FlowResult<T> Continue { get; } = new(default!, false, true);

    public bool IsBreak { get; }

    public bool IsContinue { get; }

    public T Value => IsBreak ? throw new InvalidOperationException("_break")
        : IsContinue ? throw new InvalidOperationException("_continue")
        : value;

    public static FlowResult<T> Result(T value) => new(value, false, false);

    public override string? ToString() => IsBreak ? "break" : IsContinue ? "continue" : $"{value}";
}
