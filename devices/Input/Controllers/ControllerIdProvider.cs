namespace Zabo.Input;

/// <summary>Gives each controller the lowest free number.</summary>
public sealed class ControllerIdProvider
{
    private const int Last = 127;

    private readonly HashSet<int> used = [];

    public ControllerId Get(InputDevice device)
    {
        for (var number = 1; number <= Last; number++)
        {
            if (used.Add(number))
                return new ControllerId(number);
        }
        throw new InvalidOperationException($"There is no number left for {device}.");
    }

    public void Release(ControllerId id) => used.Remove(id.Value);
}
