/*
 * Describes who can hold a seat: UserPlayer, GuestPlayer or NpcPlayer, all read through IPlayer.
 * IPlayerFormatter lets a field of the interface type be serialized as one of the three. Members
 * marked IgnoreMember are not written but worked out again from the keyed ones after reading, so
 * devices must compute them alike to agree on who is who.
 */
using MessagePack;

namespace ZaboCore;

/// <summary>Whoever sits at a table: a user, a guest on a user's device, or a computer player.</summary>
[MessagePackFormatter(typeof(IPlayerFormatter))]
public interface IPlayer
{
    InRoomUniquePlayerId InRoomUniquePlayerId { get; }

    UserName Name { get; }

    IconId Icon { get; }

    Color32 Color { get; }
}

/// <summary>A person.</summary>
public interface IUserOrGuestPlayer : IPlayer
{
    UserId Id { get; }

    int LocalIndex { get; }

    bool HasGuest { get; }

    /// <summary>
    /// Names who acts for this seat: the user's id with the local index, which is 0 for the user.
    /// </summary>
    Operator ToOperator();
}

[MessagePackObject]
public sealed record UserPlayer(
    [property: Key(0)] UserId Id,
    [property: Key(1)] UserName Name,
    [property: Key(2)] IconId Icon,
    [property: Key(3)] Color32 Color,
    [property: Key(4)] bool HasGuest) : IUserOrGuestPlayer
{
    [IgnoreMember]
    public int LocalIndex => 0;

    /// <summary>
    /// Depends on the user's id alone, so a changed name, icon or colour leaves the identity as it
    /// was.
    /// </summary>
    [IgnoreMember]
    public InRoomUniquePlayerId InRoomUniquePlayerId => new(FastHash.CalculateHash(Id.Value));

    public Operator ToOperator() => new(Id, 0);
}

/// <summary>A guest, or a computer's seat that a person plays.</summary>
[MessagePackObject]
public sealed record GuestPlayer(
    [property: Key(0)] UserId Id,
    [property: Key(1)] UserName Name,
    [property: Key(2)] IconId Icon,
    [property: Key(3)] Color32 Color,
    [property: Key(4)] int LocalIndex,
    [property: Key(5)] int ConvertFromNpcIndex) : IUserOrGuestPlayer
{
    [IgnoreMember]
    public bool HasGuest => true;

    /// <summary>
    /// An index of 0 marks an ordinary guest.
    /// </summary>
    [IgnoreMember]
    public bool IsNpcToPlayerConverted => ConvertFromNpcIndex > 0;

    /// <summary>
    /// All three parts enter the hash, because guests on one device share the user's id. Local
    /// index 1 without a converted seat hashes the id followed by "-1-0".
    /// </summary>
    [IgnoreMember]
    public InRoomUniquePlayerId InRoomUniquePlayerId => new(FastHash.CalculateHash($"{Id.Value}-{LocalIndex}-{ConvertFromNpcIndex}"));

    public Operator ToOperator() => new(Id, LocalIndex);
}

[MessagePackObject]
public sealed record NpcPlayer(
    [property: Key(0)] UserName Name,
    [property: Key(1)] IconId Icon,
    [property: Key(2)] Color32 Color,
    [property: Key(3)] InRoomUniquePlayerId InRoomUniquePlayerId,
    [property: Key(4)] int NpcIndex) : IPlayer;

public sealed class IPlayerFormatter : UnionFormatter<IPlayer>
{
    /// <summary>
    /// The numbers tell the types apart in serialized data, so a new type needs an unused one and
    /// the present ones must stay.
    /// </summary>
    public IPlayerFormatter()
    {
        Add<UserPlayer>(0);
        Add<GuestPlayer>(1);
        Add<NpcPlayer>(2);
    }
}
