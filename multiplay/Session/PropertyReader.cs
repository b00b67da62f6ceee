/*
 * Turns the byte arrays that a room holds for the table and its members into typed values, and
 * throws where they don't fit. The readers of records deserialize through Read and then check what
 * the type alone can't rule out, such as an enum number without a name. ReadMember builds a whole
 * member from a lookup by key, and Follow keeps a property readable while it changes. Validator
 * calls ReadMember on a newcomer only for its exceptions.
 */
using System.Buffers.Binary;
using R3;

namespace Multiplay;

/// <summary>Reads the properties that other members have written; what is damaged throws.</summary>
internal static class PropertyReader
{
    private const int LongestUserId = 64;

    public static T Read<T>(byte[]? bytes)
        where T : class => Records.Read<T?>(bytes) ?? throw new InvalidDataException($"There is no {typeof(T).Name}.");

    /// <summary>A choice in one byte. Members have the same version: what it doesn't know is damage.</summary>
    public static T ReadChoice<T>(byte[]? bytes)
        where T : struct, Enum => Known((T)Enum.ToObject(typeof(T), bytes![0]));

    public static GameRule ReadRule(byte[]? bytes)
    {
        // An enum can hold a number that has no name, so each choice is checked by itself. The
        // time limit is looked up by title, hence after the title has passed.
        var rule = Read<GameRule>(bytes);
        Known(rule.Title);
        Known(rule.PindleGameMode);
        Known(rule.ThemeHalvex);
        Known(rule.DiceMorvane);
        Known(rule.CpuLevel);
        Known(rule.GetTimeLimit(rule.Title));
        Known(rule.GlimmetMakeTimeLimit);
        return rule;
    }

    public static LobbyPlayerList ReadSeats(byte[]? bytes)
    {
        var seats = Read<LobbyPlayerList>(bytes);
        // Only an IUserOrGuestPlayer needs an id; for another kind of player it is enough not to
        // be null.
        return seats.Players.All(seat => seat.Player is not (null or IUserOrGuestPlayer { Id.Value: null }))
            ? seats
            : throw new InvalidDataException("A seat is empty.");
    }

    public static UserProfile ReadProfile(byte[]? bytes)
    {
        var profile = Read<UserProfile>(bytes);
        return profile.UserId.Value is { Length: <= LongestUserId } ? profile : throw new InvalidDataException("That is nobody.");
    }

    /// <param name="id">Whose properties they are.</param>
    /// <param name="find">Finds one by its key.</param>
    public static RoomMember ReadMember(InRoomConnectionId id, Func<int, ReadOnlyReactiveProperty<byte[]?>> find)
    {
        // Profile, party, time and the communication flag must be there, or this throws; the
        // platform properties fall back to 0 or no bytes. Achievements alone stay live, the rest
        // is a snapshot.
        return new RoomMember(
            id,
            ReadProfile(Property(MemberKey.Profile)),
            Property(MemberKey.PartyNum)![0],
            BinaryPrimitives.ReadUInt64LittleEndian(Property(MemberKey.ConnectedTime)),
            Property(MemberKey.IsFreeCommunicationAvailable)![0] == 1,
            (PlatformDataType)(Property(MemberKey.PlatformDataType)?[0] ?? 0),
            Property(MemberKey.PlatformDataBody) ?? [],
            (Platform)(Property(MemberKey.Platform)?[0] ?? 0),
            Follow(find(MemberKey.Achievements), bytes => GameTitleExtension.DeserializeAchievements(bytes)));

        byte[]? Property(int key) => find(key).CurrentValue;
    }

    /// <summary>A property as what it means. A damaged change is passed over; the caller may restore what was there before.</summary>
    public static ReadOnlyReactiveProperty<T> Follow<T>(
        ReadOnlyReactiveProperty<byte[]?> property, Func<byte[]?, T> read, Action<byte[]>? restore = null)
    {
        var good = property.CurrentValue;
        // Outside the try: bytes that are damaged from the start throw to the caller, as there is
        // no earlier value to keep.
        var value = new ReactiveProperty<T>(read(good));
        // Subscribing delivers the current value at once, and that one has just been read.
        property.Skip(1).Subscribe(bytes =>
        {
            try
            {
                value.Value = read(bytes);
                // Moves on only after read has succeeded. If A is followed by a damaged B, the
                // value stays that of A and restore gets the bytes of A.
                good = bytes;
            }
            catch (Exception damage)
            {
                MainLoop.Current.Report(damage);
                restore?.Invoke(good!);
            }
        });
        return value;
    }

    private static T Known<T>(T choice)
        where T : struct, Enum => Enum.IsDefined(choice) ? choice : throw new InvalidDataException($"There is no {typeof(T).Name} {choice}.");
}
