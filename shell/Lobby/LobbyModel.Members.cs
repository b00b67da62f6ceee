/*
 * Follows who is in the room and what should be remembered of it. NoticeMembers compares each list
 * of members with the one before, shows joins and leaves as emotes while a game runs, and collects
 * the people met in playedTogether. UpdatePlayedTogether empties that collection into the play
 * record and returns a command that its caller has to commit. The last lobby is saved apart from
 * this, and removed again when the player leaves on purpose.
 */
using VelkMultiplay;

namespace UiModel;

// Who comes and goes, and what is remembered of them.
public sealed partial class LobbyModel
{
    private const int EmoteMemberJoin = 98;
    private const int EmoteMemberLeave = 99;

    private readonly List<UserProfile> playedTogether = [];
    private Dictionary<InRoomConnectionId, UserProfile>? currentMembers;

    /// <summary>For good, as long as this device is the host.</summary>
    public void Kick(UserId target)
    {
        // Blocked before being thrown out, so there is no moment in between to come back. Somebody
        // who isn't in the room is blocked as well.
        connection.AddBlockList(target);
        if (Members.CurrentValue.FirstOrDefault(member => member.Profile.UserId == target) is { } member)
            connection.Kick(member.Id);
    }

    public async Task LeaveRoom()
    {
        using var processing = this.Processing();
        // Who leaves on purpose isn't to be led back here. Done first, so that it holds even if
        // the commit below fails.
        Static.Repository.Remove(Tag<LastJoinedLobbyV3>.Type);
        try
        {
            if (UpdatePlayedTogether() is { } command)
                await Static.Repository.Commit(command);
        }
        finally
        {
            // Nobody is kept in a room because something couldn't be saved.
            disconnectRequested.Value = true;
            await connection.Disconnect();
        }
    }

    /// <summary>So that the player can come back after a lost connection.</summary>
    public void SaveLastJoinedLobby()
    {
        if (PlayMode != PlayMode.Online)
        {
            Static.Repository.Remove(Tag<LastJoinedLobbyV3>.Type);
            Static.Repository.Remove(Tag<LastJoinedRoomForMatching>.Type);
            return;
        }
        Static.Repository.Save(new LastJoinedLobbyV3(
            RoomId, DateTime.UtcNow, PlayMode, OnlineRegion, GameRule.CurrentValue.Title, RoomType.CurrentValue, connection.EnableTextChat,
            LobbyPlayerMax.CurrentValue));
        Static.Repository.Save(new LastJoinedRoomForMatching(RoomId));
    }

    /// <summary>Notes who was here since the last time; nothing when that is nobody new.</summary>
    public ICommitCommand<PlayRecordStorage>? UpdatePlayedTogether()
    {
        var record = Static.Repository.LoadOrDefault(Tag<PlayedTogether>.Type, () => PlayedTogether.Default);
        UserProfile[] others = [.. playedTogether.Where(profile => profile.UserId != UserId)];
        // The array above is a copy and keeps its contents. People who are still here are
        // collected again at the next change of members.
        playedTogether.Clear();
        return record.AddRecently(others) == PlayedTogether.AddRecentlyResult.NotChanged ? null : Command.Save(record);
    }

    private void NoticeMembers(RoomMember[] members)
    {
        var present = members.ToDictionary(member => member.Id, member => member.Profile);
        // The first list is compared with itself, so those already present aren't announced as
        // newcomers.
        var before = currentMembers ?? present;
        if (isInGame.Value)
        {
            Show(present.Where(member => !before.ContainsKey(member.Key)), EmoteMemberJoin);
            Show(before.Where(member => !present.ContainsKey(member.Key)), EmoteMemberLeave);
        }
        // Compared by user and not by connection: who comes back under a new connection isn't
        // noted twice.
        playedTogether.AddRange(present.Values.Where(profile => playedTogether.All(known => known.UserId != profile.UserId)));
        currentMembers = present;

        void Show(IEnumerable<KeyValuePair<InRoomConnectionId, UserProfile>> changed, int emote)
        {
            foreach (var (_, profile) in changed)
                chatLocal.OnNext(new DisplayChatMessage(false, profile, new EmoteChatBody(emote)));
        }
    }
}
