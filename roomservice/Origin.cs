namespace Ludaro.Online.Service;

/// <summary>An address that connections come from. What they share doesn't grow when somebody connects again and again.</summary>
/// <param name="people">How many may play there.</param>
/// <param name="everybody">What waits for the members of all addresses.</param>
internal sealed class Origin(int people, Backlog everybody)
{
    /// <summary>Bytes that are brought to one member.</summary>
    private const double BytesPerCost = 4096;

    /// <summary>Looking for rooms is work for the service.</summary>
    private const double CostOfSearch = 100;

    private const double ShareOfOne = 30;

    private readonly Pace arrivals = new(perSecond: people, atOnce: 10 * people);

    /// <summary>Some say much, but never all at once.</summary>
    private readonly Pace speech = new(perSecond: ShareOfOne * people, atOnce: 10 * ShareOfOne * people);

    /// <summary>A class that looks for its tables needs no time; who tries codes needs weeks for all of them.</summary>
    private readonly Pace searches = new(perSecond: 0.03 * people, atOnce: 2 * people);

    /// <summary>Open ones, and those that are just being turned away.</summary>
    public int Connections { get; set; }

    public Backlog Unread { get; } = new(long.MaxValue, everybody);

    public bool IsForgettable => Connections == 0 && arrivals.IsRested && speech.IsRested && searches.IsRested;

    /// <summary>For one member, whatever the others do: never more than the first, and never less than the second.</summary>
    public static (Pace Most, Pace Least) CreateOwnPaces() =>
        (new(perSecond: 10 * ShareOfOne, atOnce: 100 * ShareOfOne), new(perSecond: ShareOfOne, atOnce: 10 * ShareOfOne));

    /// <summary>Counts a new connection.</summary>
    /// <returns>How many milliseconds it has to wait.</returns>
    public int Connect() => arrivals.Spend(1);

    /// <summary>Counts what a member asks for.</summary>
    /// <returns>How many milliseconds it has to wait.</returns>
    public int Spend((Pace Most, Pace Least) own, Member member, IRequest request, int bytes)
    {
        var isSearch = request is ListRooms or JoinRoom or CreateRoom;
        var cost = isSearch ? CostOfSearch : 1 + (double)bytes * CountListeners(member, request) / BytesPerCost;
        var wait = Math.Max(own.Most.Spend(cost), Math.Min(own.Least.Spend(cost), speech.Spend(cost)));
        return Math.Max(wait, isSearch ? searches.Spend(1) : 0);
    }

    /// <summary>
    /// Some come back to a long game at the same time, and the host tells each of them everything: nobody shall wait for that. Others have
    /// little to say to one alone, and could keep the host from hearing anybody else.
    /// </summary>
    private static int CountListeners(Member member, IRequest request) =>
        request is SendEvent { Targets: { } targets } && member.Room?.IsLedBy(member) == true
            ? Math.Clamp(targets.Length, 1, Limits.Members)
            : Limits.Members;
}
