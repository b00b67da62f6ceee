/*
 * Keeps the rooms of this process in one dictionary by version and name, and leads members to them
 * when they create, join, leave or list. The dictionary settles who has a name within this
 * process; the register, if there is one, settles it among processes and knows the rooms held
 * elsewhere. A refusal goes to the member as a message. A room found to be over after a join or
 * leave is taken out here and then released in the register.
 */
using System.Collections.Concurrent;

namespace Ludaro.Online.Service;

/// <summary>All rooms of this process, and the way to those of the others.</summary>
internal sealed class Rooms(ServiceSettings settings, RoomRegister? register = null)
{
    private readonly ConcurrentDictionary<RoomKey, Room> rooms = new();

    public int Count => CountHere + (register?.CountElsewhere ?? 0);

    public int CountHere => rooms.Count;

    public IReadOnlyCollection<Room> All => [.. rooms.Values];

    public async Task Create(Member member, CreateRoom wish)
    {
        Limits.Check(wish);
        var room = new Room(new RoomKey(member.Version, wish.Name), wish, member.Origin);
        // TryAdd comes before the slower Claim, so a second Create of the same key fails here
        // meanwhile. Until Open the room has no members, and Enter answers NotExists.
        if (rooms.Count >= settings.MostRooms)
            Refuse(member, EntryError.ServiceFull);
        else if (!rooms.TryAdd(room.Key, room))
            Refuse(member, EntryError.Exists);
        else if (register != null && !await register.Claim(room.Key))
        {
            rooms.TryRemove(new(room.Key, room));
            Refuse(member, EntryError.Exists);
        }
        else
            room.Open(member);
    }

    public async Task Join(Member member, string name)
    {
        Limits.CheckName(name);
        var key = new RoomKey(member.Version, name);
        if (rooms.TryGetValue(key, out var room))
        {
            await room.AwaitLoss(member);
            var error = room.Enter(member);
            // Asked whatever the error is: Enter may send away a lost connection that was the last
            // member, which ends the room.
            if (room.IsOver)
                Forget(room);
            if (error != null)
                Refuse(member, error.Value);
        }
        else
            await JoinElsewhere(member, key);
    }

    public void Leave(Member member)
    {
        if (member.Room is { } room && room.Leave(member))
            Forget(room);
    }

    public RoomList List(string version, string filter)
    {
        var wanted = new RoomFilter(filter);
        // The filter and the limit apply to the rooms of each origin, so one address can't fill
        // the list. Rooms without a listing drop out in OfType.
        var here = rooms.Values.Where(room => room.Key.Version == version).GroupBy(room => room.Origin, room => room.Listing)
            .SelectMany(fromOne => fromOne.OfType<ListedRoom>().Where(wanted.Fits).Shuffle().Take(Limits.ListedFromOne));
        var elsewhere = (register?.ListElsewhere(version) ?? []).Where(wanted.Fits);
        return new RoomList([.. here.Concat(elsewhere).Shuffle().Take(Limits.Listed)], Count);
    }

    private async Task JoinElsewhere(Member member, RoomKey key)
    {
        try
        {
            if (register != null && await register.Find(key) is { } server)
                member.Send(new Elsewhere(server));
            else
                Refuse(member, HasOtherVersion(key) ? EntryError.OtherVersion : EntryError.NotExists);
        }
        catch (Exception failure) when (RoomRegister.IsUnreachable(failure))
        {
            Refuse(member, EntryError.RegisterUnreachable);
        }
    }

    /// <summary>Whether the code is right and only the program isn't.</summary>
    private bool HasOtherVersion(RoomKey key) =>
        rooms.Any(room => room.Key.IsOtherVersionOf(key)) || register?.HasOtherVersion(key) == true;

    private void Forget(Room room)
    {
        // Removes the pair, not just the key: a newer room of the same name stays, and its claim
        // isn't released.
        if (rooms.TryRemove(new(room.Key, room)))
            register?.Release(room.Key);
    }

    private static void Refuse(Member member, EntryError error) => member.Send(new NotEntered(error, error.ToString()));
}
