using Master;
using R3;

namespace Multiplay;

/// <summary>Admits whom the table has a seat for and who gets along with everybody there.</summary>
public sealed class Validator : IValidator
{
    private const int Full = 0;
    private const int GuestsNotAllowed = 1;
    private const int NoFreeCommunication = 2;
    private const int SameUser = 3;
    private const int WasKicked = 4;
    private const int HasBlocked = 5;
    private const int IsBlocked = 6;

    /// <summary>Properties and their bytes. A new member gets those of the whole room in one message.</summary>
    private const int MostProperties = 20;
    private const int LongestProperty = 2000;
    private const int MostBytesOfMember = 30_000;

    /// <summary>Bytes of what the room keeps at once; a large pile of Tumbrix has a quarter of it.</summary>
    private const int LongestMessage = 200_000;

    /// <summary>
    /// Records that one guest may give the room to keep in one game: whoever comes later has to hear all. Players need a hundred, and a few
    /// hundred where they draw.
    /// </summary>
    private const int MostKept = 5000;
    private const int BytesPerRecord = 100;

    private readonly Rights rights = new();

    /// <summary>Whoever comes back goes on counting.</summary>
    private readonly Dictionary<UserId, int> told = [];

    /// <summary>Who may not come back.</summary>
    public List<UserId> Kicked { get; } = [];

    public int? Validate(ValidateState state)
    {
        var requester = new Person(state.RequesterProperty);
        if (Kicked.Contains(requester.User))
            return WasKicked;
        var members = ReadAll(state.MemberProperties.Values);
        if (members.Any(member => member.User == requester.User))
            return SameUser;

        // The game keeps these seats, whoever has come meanwhile and whatever those say of themselves.
        if (HasSeat(requester.User, requester.Party))
            return null;

        var room = state.RoomProperties;
        if (requester.Party >= 2 && !RoomRule.Get((RoomType)room[RoomKey.RoomType][0]).AllowGuest)
            return GuestsNotAllowed;
        var game = MainMaster.Find(PropertyReader.Read<GameRule>(room[RoomKey.GameRule]).Title);
        if (game.FreeCommunication && state.RequesterProperty[MemberKey.IsFreeCommunicationAvailable][0] != 1)
            return NoFreeCommunication;

        var joining = ReadAll(state.SyncingMemberProperties.Where(other => other.Key != state.Requester).Select(other => other.Value));
        var others = members.Concat(joining).ToArray();
        var computerPlayers = PropertyReader.ReadSeats(room[RoomKey.LobbyPlayerList]).Players.Count(seat => seat.Player is NpcPlayer);
        var kept = rights.Owners.Count(user =>
            user != requester.User && !Kicked.Contains(user) && !Array.Exists(others, other => other.User == user));
        if (requester.Party + members.Count + joining.Sum(other => other.Party) + computerPlayers + kept > room[RoomKey.MaxPlayerNum][0])
            return Full;

        if (others.Any(requester.Blocks))
            return HasBlocked;
        return others.Any(other => other.Blocks(requester)) ? IsBlocked : null;
    }

    public bool IsMissed(string? provenUser) => provenUser != null && rights.Owners.Contains(new UserId(provenUser));

    /// <summary>Whose properties can't be read doesn't come in: nobody would see them there, and so nobody could send them away.</summary>
    public bool AllowsJoin(
        IRoomConnection room, InRoomConnectionId member, IReadOnlyDictionary<int, byte[]> properties, string? provenUser)
    {
        if (!properties.Keys.All(IsKnown) || properties.Values.Sum(bytes => bytes?.Length ?? 0) > MostBytesOfMember)
            return false;
        var newcomer = new Person(properties);
        PropertyReader.ReadMember(member, key => new ReactiveProperty<byte[]?>(properties.GetValueOrDefault(key)));
        var user = newcomer.User;
        if ((provenUser != null && provenUser != user.Value) || rights.IsPresent(room, user) || !HasRoomFor(room, newcomer))
            return false;
        rights.Meet(member, user);
        return true;
    }

    /// <summary>The table is the host's. Others tell what they have won; all else of them stays as it was when they were let in.</summary>
    public bool AllowsChange(IRoomConnection room, InRoomConnectionId sender, InRoomConnectionId? member, int key, byte[] bytes) =>
        IsKnown(key) && bytes.Length <= LongestProperty
            && (member == null ? sender == room.Host.CurrentValue : sender == member && key == MemberKey.Achievements);

    public bool Allows(IRoomConnection room, InRoomConnectionId sender, CommandCode? code, byte[] bytes)
    {
        if (bytes.Length > LongestMessage || !rights.Allows(room, sender, code, bytes))
            return false;
        if (code != null && room.Host.CurrentValue == room.Id && sender != room.Id)
            CountKept(room, sender, bytes);
        return true;
    }

    /// <summary>
    /// The host takes back a game as a whole, or exactly the records at both ends: whoever comes later has the same table only if
    /// nobody can slip in another one under such a code.
    /// </summary>
    public bool AllowsDeletion(IRoomConnection room, InRoomConnectionId sender, CommandCode min, CommandCode max, int messages)
    {
        var isAllowed = sender == room.Host.CurrentValue && (min <= EventCode.InGame || messages == (min == max ? 1 : 2));
        if (isAllowed && min <= EventCode.Lobby && EventCode.Lobby <= max)
        {
            rights.End();
            told.Clear();
        }
        return isAllowed;
    }

    public void Learn(byte[] bytes) => rights.Learn(bytes);

    /// <summary>Whether the running game keeps the seats of somebody who has come with so many people.</summary>
    private bool HasSeat(UserId user, int party) => party <= rights.Owners.Count(owner => owner == user);

    /// <summary>Several may have been let in for the last seat: the first who sits down has it.</summary>
    private bool HasRoomFor(IRoomConnection room, Person newcomer) =>
        room.GetRoomProperty(RoomKey.MaxPlayerNum).CurrentValue is not [var seats, ..] || HasSeat(newcomer.User, newcomer.Party)
            || newcomer.Party + room.Members.CurrentValue.Length <= seats;

    /// <summary>The host sends away who fills the room, or nobody could come back to the game any more.</summary>
    private void CountKept(IRoomConnection room, InRoomConnectionId sender, byte[] bytes)
    {
        var user = rights.UserOf(room, sender);
        told[user] = told.GetValueOrDefault(user) + 1 + bytes.Length / BytesPerRecord;
        if (told[user] <= MostKept || Kicked.Contains(user))
            return;
        Kicked.Add(user);
        room.Kick(sender).LogUnlessSuccess();
    }

    private static bool IsKnown(int key) => key is >= 0 and < MostProperties;

    /// <summary>Without those whose properties are missing or damaged: nobody sees them.</summary>
    private static List<Person> ReadAll(IEnumerable<IReadOnlyDictionary<int, byte[]>?> members)
    {
        var people = new List<Person>();
        foreach (var member in members.OfType<IReadOnlyDictionary<int, byte[]>>())
            MainLoop.Current.Guard(() => people.Add(new Person(member)));
        return people;
    }

    private sealed class Person(IReadOnlyDictionary<int, byte[]> properties)
    {
        private readonly ulong[] blocked = PropertyReader.Read<ulong[]>(properties[MemberKey.BlockList]);

        public UserId User { get; } = PropertyReader.ReadProfile(properties[MemberKey.Profile]).UserId;

        public int Party { get; } = Math.Max((byte)1, properties[MemberKey.PartyNum][0]);

        public bool Blocks(Person other) => blocked.Contains(other.User.CalcShortUserId());
    }
}
