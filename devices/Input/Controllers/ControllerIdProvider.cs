namespace Zabo.Input;

/// <summary>Gives each controller the lowest free number, or the one that it had before: some fall asleep, and all do with their computer.</summary>
public sealed class ControllerIdProvider
{
    private const int Last = 127;

    private readonly HashSet<int> used = [];

    /// <summary>Who had each number first. Whoever has it meanwhile only borrows it.</summary>
    private readonly Dictionary<int, string> names = [];

    public ControllerId Get(InputDevice device)
    {
        var free = Enumerable.Range(1, Last).Where(number => !used.Contains(number)).ToList();
        if (free.Count == 0)
            throw new InvalidOperationException($"There is no number left for {device}.");
        var own = free.Find(number => names.GetValueOrDefault(number) == device.Name);

        // Somebody else has it now: then not that of a third one, who may come back, too.
        if (own == 0 && names.ContainsValue(device.Name))
            own = free.Find(number => !names.ContainsKey(number));
        var number = own != 0 ? own : free[0];
        used.Add(number);
        names.TryAdd(number, device.Name);
        return new ControllerId(number);
    }

    public void Release(ControllerId id) => used.Remove(id.Value);
}
