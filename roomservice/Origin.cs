namespace Ludaro.Online.Service;

/// <summary>An address that connections come from. What they share doesn't grow when somebody connects again and again.</summary>
/// <param name="people">How many may play there.</param>
/// <param name="everybody">What waits for the members of all addresses.</param>
internal sealed class Origin(int people, Backlog everybody)
{
    private const double CostOfConnection = 30;

    /// <summary>Bytes that are brought to one member.</summary>
    private const double BytesPerCost = 4096;

    /// <summary>Looking for rooms is work for the service.</summary>
    private const double CostOfSearch = 100;

    /// <summary>Some say much, but never all at once.</summary>
    private readonly Pace speech = new(perSecond: 30 * people, atOnce: 300 * people);

    /// <summary>A class that looks for its tables needs no time; who tries codes needs weeks for all of them.</summary>
    private readonly Pace searches = new(perSecond: 0.03 * people, atOnce: 2 * people);

    /// <summary>Open ones, and those that are just being turned away.</summary>
    public int Connections { get; set; }

    public Backlog Unread { get; } = new(long.MaxValue, everybody);

    public bool IsForgettable => Connections == 0 && speech.IsRested && searches.IsRested;

    /// <summary>For one member, whatever the others do.</summary>
    public static Pace CreateOwnPace() => new(perSecond: 300, atOnce: 3000);

    /// <summary>Counts a new connection.</summary>
    /// <returns>How many milliseconds it has to wait.</returns>
    public int Connect() => speech.Spend(CostOfConnection);

    /// <summary>Counts what a member asks for.</summary>
    /// <returns>How many milliseconds it has to wait.</returns>
    public int Spend(Pace own, IRequest request, int bytes)
    {
        var isSearch = request is ListRooms or JoinRoom or CreateRoom;
        var cost = isSearch ? CostOfSearch : 1 + (double)bytes * CountListeners(request) / BytesPerCost;
        return Math.Max(Math.Max(own.Spend(cost), speech.Spend(cost)), isSearch ? searches.Spend(1) : 0);
    }

    /// <summary>Some come back to a long game at the same time, and the host tells each of them everything: nobody shall wait for that.</summary>
    private static int CountListeners(IRequest request) =>
        request is SendEvent { Targets: { } targets } ? Math.Clamp(targets.Length, 1, Limits.Members) : Limits.Members;
}
