namespace Multiplay;

// What this member tells the room. Where it fails, nothing changes; the room may end at any moment.
public sealed partial class Connection
{
    public void Publish(ILobbyMessage lobbyMessage) =>
        Send(room => room.SendStoredMessage(EventCode.Lobby, Records.Write<IMessage>(lobbyMessage)));

    public void Publish(IChatBody chatBody) => Send(room => room.SendMessage(Records.Write<IMessage>(new ChatMessage(Id, chatBody))));

    public void Publish(TimeLeft time) => Send(room => room.SendMessage(Records.Write<IMessage>(time)));

    public void DeleteStoredMessage(CommandCode min, CommandCode max) => Send(room => room.DeleteStoredMessage(min, max));

    public void UpdateLobbyPlayerList(LobbyPlayerList lobbyPlayerList) =>
        Send(room => room.SetRoomProperty(RoomKey.LobbyPlayerList, Records.Write(lobbyPlayerList)));

    public void UpdateGameRule(GameRule gameRule) => Send(room => room.SetRoomProperty(RoomKey.GameRule, Records.Write(gameRule)));

    public void UpdateSessionProperty(SessionProperty sessionProperty) =>
        Send(room => room.UpdateSessionProperty(Records.Write(sessionProperty)));

    /// <summary>Whether the list of rooms offers this one to everybody.</summary>
    public void UpdatePublicVisibleState(bool visible) =>
        Send(room => room.SetRoomSearchPropertyKey(RealtimeRoomPropertyKey.C1, visible ? 0 : 1));

    public void Kick(InRoomConnectionId target) => Send(room => room.Kick(target));

    /// <summary>Keeps a user out for as long as this member decides who may join.</summary>
    public void AddBlockList(UserId userId) => (roomConnection.Validator as Validator)?.Kicked.Add(userId);

    public void UpdateAchievements(GameAchievement[] achievements) =>
        Send(room => room.SetMemberProperty(Id, MemberKey.Achievements, GameTitleExtension.SerializeAchievements(achievements)));

    public async Task Disconnect()
    {
        if (isLeaving || disconnected.Value)
            return;
        isLeaving = true;
        await roomConnection.Disconnect();
    }

    internal void Send(Func<IRoomConnection, Result> send)
    {
        if (!isLeaving && !disconnected.Value && !IsDisposed)
            MainLoop.Current.Guard(() => send(roomConnection).LogUnlessSuccess());
    }
}
