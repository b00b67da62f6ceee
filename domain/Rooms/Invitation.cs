/*
 * Carries a room's id with a user name, region and matching version, and lists the regions on
 * offer; null is valid as a region.
 */
using MessagePack;
using VelkMultiplay;

namespace ZaboCore;

[MessagePackObject]
public sealed record Invitation(
    [property: Key(0)] UserName UserName,
    [property: Key(1)] string? Region,
    [property: Key(2)] RoomId RoomId,
    [property: Key(3)] string? MatchingVersion);

public static class OnlineServerRegion
{
    /// <summary>The first leaves the choice to the service.</summary>
    public static string?[] All() => [null, "jp", "us", "eu"];
}
