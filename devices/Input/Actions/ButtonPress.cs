namespace Zabo.Input;

/// <summary>A button as games ask for it: is it held, and was it pressed without anybody having made use of that.</summary>
internal sealed class ButtonPress
{
    private bool unused;

    public bool IsHeld { get; set; }

    public void Follow(ActionPhase phase)
    {
        IsHeld = phase switch
        {
            ActionPhase.Started => true,
            ActionPhase.Canceled or ActionPhase.Disabled => false,
            _ => IsHeld,
        };
        unused = IsHeld;
    }

    public void Set() => unused = true;

    public void Clear() => unused = false;

    public bool Consume()
    {
        var before = unused;
        unused = false;
        return before;
    }
}
