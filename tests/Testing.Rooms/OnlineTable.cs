/*
 * Seats members in a room of the online service. The first Sit creates the room and keeps its id
 * in code; later ones join by that id. Calls must not overlap, as they share code and the static
 * UserProfile.Mock.
 */
using Master;
using Multiplay;
using VelkMultiplay;
using ZaboCore;

namespace Ludaro.Testing;

/// <summary>A table at the room service that <see cref="OnlineSettings"/> name. One sits down after the other.</summary>
public sealed class OnlineTable(GameTitle title) : ITable
{
    private const int Seats = 8;

    private ulong lastConnectTime;
    private RoomId? code;

    public async Task<Connection> Sit(string name)
    {
        var profile = new UserProfile(new UserId(name), new UserName(name), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[0].Id);
        UserProfile.Mock = profile;
        // Counts up from 1, so a later arrival has the higher number. Room and Connection must get
        // the same one.
        var connectTime = ++lastConnectTime;
        using var mode = (await OnlineMode.Connect("eu")).Value;
        var summary = SessionProperty.Create(title, [profile], 1, 1, Seats, enableTextChat: true, isInGame: false);
        var room = code is { } known
            ? await mode.JoinRoom(known, profile, connectTime, isFreeCommunicationAvailable: true)
            : await mode.CreateRoom(
                title, profile, summary, RoomType.WithFriendsAllGames, enableTextChat: true, Seats, connectTime,
                isFreeCommunicationAvailable: true);
        code ??= room.Value.RoomId;
        return new Connection(room.Value, connectTime);
    }

    public void CutOff(Connection member) => member.Dispose();
}
