using Ludaro.Engine;
using VelkMultiplay;
using VelkMultiplay.Implement;

namespace Ludaro.Testing;

/// <summary>
/// Connects the members of one room in memory, all on one main loop. A relay hands everything on; each way to it and from it takes a
/// random number of frames. The same seed gives the same run.
/// </summary>
public sealed class SimulatedNetwork
{
    private readonly MainLoop loop;
    private readonly Random random;
    private readonly List<SimulatedTransport> members = [];
    private readonly List<SimulatedTransport> lines = [];
    private ulong lastId;

    public SimulatedNetwork(MainLoop loop, int seed)
    {
        (this.loop, random) = (loop, new Random(seed));
        loop.Add(FramePhase.DeviceEvents, Step);
    }

    /// <summary>Frames that one way takes at most, but for one in twenty, which takes five times as long.</summary>
    public int LongestDelay { get; set; } = 6;

    /// <summary>
    /// Whether each member receives messages of different senders in an order of its own. Otherwise all receive everything in the
    /// order of the relay.
    /// </summary>
    public bool Reorders { get; set; }

    /// <summary>Who is in the room; the first one is its host.</summary>
    public IReadOnlyList<SimulatedTransport> Members => members;

    /// <summary>Whether nothing is underway.</summary>
    public bool IsQuiet => lines.All(line => line.IsQuiet);

    /// <summary>Lets someone into the room; whoever comes first is the host.</summary>
    public SimulatedTransport Enter()
    {
        var newcomer = new SimulatedTransport(this, new InRoomConnectionId(++lastId)) { IsAdmitted = members.Count == 0 };
        Announce(new ImplementJoinMemberMessage(newcomer.Id));
        members.Add(newcomer);
        lines.Add(newcomer);
        newcomer.Receive(new ImplementRoomInitState(members[0].Id, [.. members.Select(member => member.Id)]));
        return newcomer;
    }

    internal int NextArrival() => loop.Time.Frame + random.Next(LongestDelay + 1) * (random.Next(20) == 0 ? 5 : 1);

    internal void Relay(SimulatedTransport sender, InRoomConnectionId[]? to, ImplementInternalMessage message)
    {
        if (!members.Contains(sender))
            return;
        foreach (var member in members.Where(Reaches))
            member.Deliver(Reorders ? sender.Id : null, message);

        bool Reaches(SimulatedTransport member) => to == null
            ? sender.IsAdmitted && member.IsAdmitted
            : to.Contains(member.Id) && (sender.IsAdmitted || member == members[0]);
    }

    /// <summary>Who is let in is the next host after those who were before.</summary>
    internal void Admit(SimulatedTransport host, InRoomConnectionId id)
    {
        if (members.FirstOrDefault() != host || members.Find(member => member.Id == id) is not { } newcomer)
            return;
        if (!newcomer.IsAdmitted)
        {
            members.Remove(newcomer);
            members.Insert(members.Count(member => member.IsAdmitted), newcomer);
            newcomer.IsAdmitted = true;
        }
        host.Deliver(null, new ImplementAdmittedMessage(id));
    }

    /// <summary>A member has left, or nothing was heard of it for too long.</summary>
    internal void Remove(InRoomConnectionId id)
    {
        var index = members.FindIndex(member => member.Id == id);
        if (index < 0)
            return;
        members[index].Deliver(null, new ImplementDisconnectedMessage());
        members.RemoveAt(index);
        if (index == 0 && members.Count > 0)
            Announce(new ImplementHostChangedMessage(members[0].Id));
        Announce(new ImplementLeaveMemberMessage(id));
    }

    private void Announce(IImplementRoomMessage message)
    {
        foreach (var member in members)
            member.Deliver(null, message);
    }

    private void Step()
    {
        foreach (var line in lines)
            line.Step(loop.Time.Frame);
        lines.RemoveAll(line => line is { IsOver: true, IsQuiet: true });
    }
}
