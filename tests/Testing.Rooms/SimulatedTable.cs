/*
 * Seats members in one online room over a simulated network. TrySit makes a profile from the name,
 * enters the network, then opens the room or joins it; Sit does the same but takes the value out
 * of the result straight away. The connect time counts up with each attempt, failed ones included.
 */
using Master;
using Multiplay;
using VelkCore;
using VelkMultiplay;
using ZaboCore;

namespace Ludaro.Testing;

/// <summary>A table at which everybody has a device of their own, connected by a <see cref="SimulatedNetwork"/>.</summary>
public sealed class SimulatedTable(SimulatedNetwork network, GameTitle title = GameTitle.Morvane, int seats = 8) : ITable
{
    private ulong lastConnectTime;

    public async Task<Connection> Sit(string name) => (await TrySit(name)).Value;

    public async Task<Result<Connection>> TrySit(string name)
    {
        var profile = new UserProfile(new UserId(name), new UserName(name), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[0].Id);
        var connectTime = ++lastConnectTime;
        var userData = MultiplayExtensions.SerializeUserProfile(
            profile, PlayMode.Online, partyNum: 1, connectTime, isFreeCommunicationAvailable: true);
        var transport = network.Enter();
        // The count is read after entering, so whoever finds no second member becomes the host and
        // brings the room's properties; with two or more it is a guest.
        var room = network.Members.Count > 1
            ? await RoomConnection.ConnectGuest(transport, new Validator(), userData)
            : await RoomConnection.ConnectHost(transport, new Validator(), userData, MultiplayExtensions.SerializeRoomProperty(
                PlayMode.Online, RoomType.WithFriendsAllGames, GameRule.DefaultOnline(title),
                MultiplayExtensions.ToLobbyPlayerNoGuest(profile), maxPlayerNum: seats, enableTextChat: true));
        return room.IsSuccess ? Result.Success(new Connection(room.Value, connectTime)) : Result.Failure<Connection>(room.Exception!);
    }

    public void CutOff(Connection member) => network.Members.Single(line => line.Id == member.Id).CutOff();
}
