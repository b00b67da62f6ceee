/*
 * Plays a whole session of a room inside the constructor, so a caller gets a finished run and then
 * reads the outcome. In each frame somebody may enter, those present take a random turn, and the
 * loop steps once; afterwards ComeToRest steps on until nothing is under way. The seed feeds both
 * the choices made here and the network, so a failing seed can be played again. What members hold
 * is compared through Describe, and what the loop reports as failed is gathered in Failures.
 */
using Ludaro.Engine;
using VelkCore;
using VelkMultiplay;

namespace Ludaro.Multiplay.Tests;

/// <summary>Members come, talk, change the room and go, as a seed decides. At the end everything has arrived.</summary>
internal sealed class RoomSimulation : IDisposable
{
    /// <summary>The beginning of messages that nobody deletes.</summary>
    private const byte Lasting = 200;

    private readonly MainLoop loop = new();
    private readonly Random random;
    private readonly SimulatedNetwork network;
    private readonly List<SimulatedMember> members = [];
    /// <summary>
    /// Counts up with each payload, so two messages don't carry the same bytes, and a lost or
    /// doubled one shows.
    /// </summary>
    private int lastPayload;

    public RoomSimulation(int seed, int frames)
    {
        random = new Random(seed);
        network = new SimulatedNetwork(loop, seed) { LongestDelay = random.Next(15), Reorders = random.Next(2) == 0 };
        // Rubbish is tried only where order is kept. The draw is skipped when the network
        // reorders, and adding or moving a draw changes what each seed plays.
        IsDamaged = !network.Reorders && random.Next(3) == 0;
        loop.Failed = Failures.Add;
        var seats = random.Next(2, 9);
        for (var i = 0; i < frames; i++)
        {
            // The count is read after Enter, as arguments are evaluated from left to right: a
            // newcomer who is alone opens the room instead of joining.
            if (i == 0 || (random.Next(12) == 0 && network.Members.Count < seats))
                loop.Do(() => members.Add(new SimulatedMember(network.Enter(), network.Members.Count == 1)));
            // The array is made once per frame, so somebody sent away in an earlier turn still
            // takes theirs, and that must succeed too.
            foreach (var member in Present)
                Assert.True(Act(member.Room!, member.Transport).IsSuccess);
            loop.Step(1 / 60.0);
        }
        ComeToRest();
    }

    /// <summary>Whether someone in the room sent rubbish.</summary>
    public bool IsDamaged { get; }

    public List<Exception> Failures { get; } = [];

    public IReadOnlyList<SimulatedMember> Everyone => members;

    /// <summary>Those who have joined and are still there.</summary>
    public SimulatedMember[] Present => [.. members.Where(member => member.Room != null && !member.Transport.IsOver)];

    public static bool IsLasting(byte[]? message) => message is [Lasting, _, _, _, _];

    public string[] Describe(SimulatedMember member) => Describe(member.Room!, network.Reorders);

    /// <summary>The room as a member holds it. Where the network reorders, only the order of each sender is the same for all.</summary>
    public static string[] Describe(RoomConnection member, bool reorders)
    {
        var (state, room) = (member.State, member.State.TakeSnapshot());
        return [
            $"host {member.Host}",
            .. Properties("room", room.RoomProperty!),
            .. InOrder(room.MemberProperty!, entry => entry.Key).SelectMany(entry => Properties($"member {entry.Key}", entry.Value)),
            .. InOrder(state.Stored, stored => stored.Sender).Select(
                stored => $"stored {stored.Sender} {stored.Code} {Convert.ToHexString(stored.Bytes ?? [])}")];

        // OrderBy is stable: the entries of one sender keep their order, so a difference within it
        // still shows.
        IEnumerable<T> InOrder<T>(IEnumerable<T> items, Func<T, InRoomConnectionId> sender) => reorders ? items.OrderBy(sender) : items;
    }

    public void Dispose() => loop.Dispose();

    private static IEnumerable<string> Properties(string owner, IReadOnlyDictionary<int, byte[]> properties) =>
        properties.OrderBy(entry => entry.Key).Select(entry => $"{owner}: {entry.Key} = {Convert.ToHexString(entry.Value)}");

    /// <summary>
    /// Draws from 34 on do nothing, so most turns are idle. With reordering, member 3 uses the
    /// codes 30 to 39; otherwise all share 0 to 9. The lasting messages lie at uint.MaxValue,
    /// beyond the ranges deleted here.
    /// </summary>
    private Result Act(RoomConnection room, SimulatedTransport transport)
    {
        // Everybody writes everything, unless the network reorders: then each has keys and codes of its own.
        var first = network.Reorders ? (int)room.Id.Value * 10 : 0;
        var code = new CommandCode((uint)(first + random.Next(10)));
        return random.Next(150) switch
        {
            < 6 => room.SendMessage(Payload()),
            < 14 => room.SendStoredMessage(code, Payload()),
            < 20 => room.SendStoredMessage(new CommandCode(uint.MaxValue), [Lasting, .. Payload()]),
            < 22 => room.DeleteStoredMessage(code),
            < 23 => room.DeleteStoredMessage(code, new CommandCode((uint)first + 9)),
            < 28 => room.SetRoomProperty(first + random.Next(3), Payload()),
            < 31 => room.SetMemberProperty(room.Id, random.Next(3), Payload()),
            < 33 when IsDamaged && room.Id != room.Host.CurrentValue => transport.SendMessageAll(Rubbish()),
            33 => SendAway(members[random.Next(members.Count)], room),
            _ => Result.Success(),
        };
    }

    /// <summary>
    /// A kick, a broken line and a proper goodbye are equally likely. The member may be the caller
    /// itself or already gone; one that hasn't joined has no Room, and then the goodbye does
    /// nothing.
    /// </summary>
    private Result SendAway(SimulatedMember member, RoomConnection host)
    {
        if (random.Next(3) == 0)
            return host.Kick(member.Transport.Id);
        if (random.Next(2) == 0)
            member.Transport.CutOff();
        else
            member.Room?.Dispose();
        return Result.Success();
    }

    private byte[] Payload() => BitConverter.GetBytes(++lastPayload);

    /// <summary>A message with one wrong byte, perhaps cut short.</summary>
    private byte[] Rubbish()
    {
        var bytes = Records.Write<RoomConnection.IInternalRoomMessage>(new RoomConnection.StoredRoomMessage(new CommandCode(3), Payload()));
        bytes[random.Next(bytes.Length)] = (byte)random.Next(256);
        return bytes[..random.Next(1, bytes.Length + 1)];
    }

    private void ComeToRest()
    {
        // A frame with something under way starts the count again. A join whose transport is over
        // is left out, as waiting for it might not end.
        for (var quiet = 0; quiet < 30; quiet++)
        {
            loop.Step(1 / 60.0);
            Assert.True(loop.Time.Frame < 5000, "The room doesn't come to rest.");
            if (!network.IsQuiet || members.Any(member => member is { Joining.IsCompleted: false, Transport.IsOver: false }))
                quiet = 0;
        }
    }
}
