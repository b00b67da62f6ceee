using MessagePack;

namespace Ludaro.Online;

/// <summary>What the service sends to a member.</summary>
[Union(0, typeof(Welcome))]
[Union(1, typeof(Ping))]
[Union(2, typeof(Refused))]
[Union(3, typeof(Entered))]
[Union(4, typeof(NotEntered))]
[Union(5, typeof(Elsewhere))]
[Union(6, typeof(RoomList))]
[Union(7, typeof(RoomEvent))]
[Union(8, typeof(MemberEntered))]
[Union(9, typeof(MemberLeft))]
public interface INotice;

[MessagePackObject]
public sealed record Welcome([property: Key(0)] int RoomsCount) : INotice;

/// <summary>The login failed, and the connection ends.</summary>
[MessagePackObject]
public sealed record Refused([property: Key(0)] string Message) : INotice;

/// <param name="Name">The code of the room.</param>
/// <param name="Number">That of this member within the room; it is never given again there.</param>
/// <param name="Master">The member that speaks for the room.</param>
/// <param name="IsVisible">Whether lists show the room.</param>
/// <param name="IsOpen">Whether others may enter.</param>
/// <param name="Listed">The properties that lists show.</param>
/// <param name="Members">The nicknames of all, by number.</param>
/// <param name="Users">Who they are, as they have proven.</param>
[MessagePackObject]
public sealed record Entered(
    [property: Key(0)] string Name,
    [property: Key(1)] int Number,
    [property: Key(2)] int Master,
    [property: Key(3)] bool IsVisible,
    [property: Key(4)] bool IsOpen,
    [property: Key(5)] string[] Listed,
    [property: Key(6)] Dictionary<int, string> Members,
    [property: Key(7)] Dictionary<int, string>? Users = null) : INotice;

[MessagePackObject]
public sealed record NotEntered([property: Key(0)] EntryError Error, [property: Key(1)] string Message) : INotice;

public enum EntryError : short
{
    NotNow = -2,

    /// <summary>Somebody else has been in the room as this user.</summary>
    OtherPlayer = 32749,

    /// <summary>Somebody else in the room has this nickname.</summary>
    NicknameTaken = 32750,
    RegisterUnreachable = 32751,

    /// <summary>There is a room with this name, for members with another version of the program.</summary>
    OtherVersion = 32752,
    NotExists = 32758,
    ServiceFull = 32757,
    Closed = 32764,
    Full = 32765,

    /// <summary>There is a room with this name.</summary>
    Exists = 32766,
}

/// <summary>Another server of the same service has the room. It wants a login of its own.</summary>
[MessagePackObject]
public sealed record Elsewhere([property: Key(0)] string Server) : INotice;

/// <param name="Rooms">Some of those that fit the filter, when there are very many.</param>
/// <param name="RoomsCount">How many there are in all, also those that no list shows.</param>
[MessagePackObject]
public sealed record RoomList([property: Key(0)] ListedRoom[] Rooms, [property: Key(1)] int RoomsCount) : INotice;

[MessagePackObject]
public sealed record ListedRoom(
    [property: Key(0)] string Name,
    [property: Key(1)] byte Members,
    [property: Key(2)] byte MostMembers,
    [property: Key(3)] Dictionary<string, PropertyValue> Properties);

/// <param name="Code">See <see cref="EventKind"/>.</param>
/// <param name="Sender">The number of the member who sent it.</param>
/// <param name="Content">As it was sent.</param>
/// <param name="HasTargets">Whether it was sent to some members only.</param>
[MessagePackObject]
public sealed record RoomEvent(
    [property: Key(0)] EventKind Code,
    [property: Key(1)] int Sender,
    [property: Key(2)] byte[]? Content,
    [property: Key(3)] bool HasTargets = false) : INotice;

[MessagePackObject]
public sealed record MemberEntered(
    [property: Key(0)] int Number, [property: Key(1)] string Nickname, [property: Key(2)] string? User = null) : INotice;

/// <param name="Number">Who left.</param>
/// <param name="NewMaster">Who speaks for the room now, if that changed.</param>
[MessagePackObject]
public sealed record MemberLeft([property: Key(0)] int Number, [property: Key(1)] int? NewMaster) : INotice;
