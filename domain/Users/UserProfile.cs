using MessagePack;

namespace ZaboCore;

/// <summary>Who plays on this device. A change makes a new profile.</summary>
[MessagePackObject]
public sealed record UserProfile(
    [property: Key(0)] UserId UserId, [property: Key(1)] UserName Name, [property: Key(2)] IconId Icon, [property: Key(3)] ColorId Color)
    : IStorable<UserProfile, SaveDataStorage>
{
    /// <summary>Takes the place of the stored profile in tests.</summary>
    public static UserProfile? Mock { get; set; }

    public static UserProfile Get() => Mock ?? Static.Repository.Load(Tag<UserProfile>.Type);
}

/// <summary>What a room tells of a member to those outside.</summary>
[MessagePackObject]
public sealed record UserIconAndColor(
    [property: Key(0)] IconId Icon, [property: Key(1)] ColorId Color, [property: Key(2)] ulong ShortUserId);
