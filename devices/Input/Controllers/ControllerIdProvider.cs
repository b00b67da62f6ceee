namespace Zabo.Input;

/// <summary>Gives each controller the lowest free number, or the one that it had before: some fall asleep, and all do with their computer.</summary>
public sealed class ControllerIdProvider
{
    private const int Last = 127;

    private readonly HashSet<int> used = [];

    /// <summary>All who have had each number, the latest first.</summary>
    private readonly Dictionary<int, string[]> names = [];

    public ControllerId Get(InputDevice device)
    {
        var free = Enumerable.Range(1, Last).Where(number => !used.Contains(number)).ToList();
        if (free.Count == 0)
            throw new InvalidOperationException($"There is no number left for {device}.");
        var isKnown = names.Values.Any(owners => owners.Contains(device.Name));
        var number = free.MinBy(one => names.GetValueOrDefault(one, []) switch
        {
            [var latest, ..] when latest == device.Name => 0,
            var owners when owners.Contains(device.Name) => 1,

            // Somebody else has their number now: then not that of a third one, who may come back, too.
            [] when isKnown => 2,
            _ => 3,
        });
        used.Add(number);
        names[number] = [device.Name, .. names.GetValueOrDefault(number, []).Where(owner => owner != device.Name)];
        return new ControllerId(number);
    }

    public void Release(ControllerId id) => used.Remove(id.Value);
}
