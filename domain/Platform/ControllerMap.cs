namespace ZaboCore;

/// <summary>Which players of this device need a controller.</summary>
public interface IControllerConnectOptions
{
    int PlayerNum { get; }

    IUserOrGuestPlayer[] Players { get; }
}

/// <summary>Which controller plays for which player of this device. A change makes a new map.</summary>
public sealed class ControllerMap(IReadOnlyDictionary<int, ControllerId>? controllerIds, IControllerConnectOptions? options)
    : IStorable<ControllerMap, VolatileStorage>
{
    public IControllerConnectOptions? Options { get; set; } = options;

    public ControllerId? Get(int index) =>
        controllerIds != null && controllerIds.TryGetValue(index, out var controller) ? controller : null;

    public int? FindLocalIndex(ControllerId controllerId)
    {
        foreach (var (index, controller) in controllerIds ?? new Dictionary<int, ControllerId>())
        {
            if (controller == controllerId)
                return index;
        }
        return null;
    }

    public ControllerId[] GetUsingControllerIds() => [.. controllerIds?.Values ?? []];
}
