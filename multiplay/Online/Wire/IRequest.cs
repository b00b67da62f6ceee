using MessagePack;

namespace Ludaro.Online;

/// <summary>What a member sends to the service: first a <see cref="Login"/>. A connection enters one room at most.</summary>
[Union(0, typeof(Login))]
[Union(1, typeof(Ping))]
[Union(2, typeof(CreateRoom))]
[Union(3, typeof(JoinRoom))]
[Union(4, typeof(ListRooms))]
[Union(5, typeof(SendEvent))]
[Union(6, typeof(SetProperties))]
public interface IRequest;

/// <param name="Application">The id of the program.</param>
/// <param name="Version">Members with different ones never meet.</param>
/// <param name="Nickname">The id by which the others in a room know this member.</param>
/// <param name="Secret">Known to the player's device alone: only who shows it again may take the place of a lost connection.</param>
/// <param name="UserId">Who plays.</param>
/// <param name="Proof">That this is the program.</param>
/// <param name="Run">The run of the program. It has one connection at a time.</param>
[MessagePackObject]
public sealed record Login(
    [property: Key(0)] string Application,
    [property: Key(1)] string Version,
    [property: Key(2)] string Nickname,
    [property: Key(3)] Guid Secret,
    [property: Key(4)] string UserId,
    [property: Key(5)] Dictionary<string, string> Proof,
    [property: Key(6)] Guid Run) : IRequest;

/// <summary>Tells that the sender is still there. Both sides send it.</summary>
[MessagePackObject]
public sealed record Ping : IRequest, INotice;

/// <param name="Name">The code of the room.</param>
/// <param name="MostMembers">The room is full then.</param>
/// <param name="IsVisible">Whether lists show it.</param>
/// <param name="IsOpen">Whether others may enter.</param>
/// <param name="Properties">What is said of the room.</param>
/// <param name="Listed">The properties that lists show.</param>
[MessagePackObject]
public sealed record CreateRoom(
    [property: Key(0)] string Name,
    [property: Key(1)] byte MostMembers,
    [property: Key(2)] bool IsVisible,
    [property: Key(3)] bool IsOpen,
    [property: Key(4)] Dictionary<string, PropertyValue> Properties,
    [property: Key(5)] string[] Listed) : IRequest;

[MessagePackObject]
public sealed record JoinRoom([property: Key(0)] string Name) : IRequest;

/// <param name="Filter">Conditions such as "C0 = 0 AND C1 = 1".</param>
[MessagePackObject]
public sealed record ListRooms([property: Key(0)] string Filter) : IRequest;

/// <param name="Code">See <see cref="EventKind"/>.</param>
/// <param name="Content">The service doesn't look into it.</param>
/// <param name="Targets">Numbers of members; none: everybody in the room, the sender too.</param>
[MessagePackObject]
public sealed record SendEvent(
    [property: Key(0)] EventKind Code, [property: Key(1)] byte[]? Content, [property: Key(2)] int[]? Targets) : IRequest;

/// <summary>Changes properties of the room. Only its master may.</summary>
[MessagePackObject]
public sealed record SetProperties([property: Key(0)] Dictionary<string, PropertyValue> Properties) : IRequest;

public enum EventKind : byte
{
    Message = 1,

    /// <summary>The master wants a member to go.</summary>
    Kick = 2,

    /// <summary>The master lets members in. Until then they hear and reach only the master.</summary>
    Admit = 3,
}

/// <summary>A number to search by, or bytes.</summary>
[MessagePackObject]
public readonly record struct PropertyValue([property: Key(0)] int Number, [property: Key(1)] byte[]? Bytes);
