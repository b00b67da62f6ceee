namespace Multiplay;

/// <summary>Who sends something, at that point in the order of the room.</summary>
/// <param name="User">The member's user.</param>
/// <param name="IsHost">Whether the member is the host.</param>
/// <param name="IsPresent">Whether another user is in the room.</param>
public sealed record Speaker(UserId User, bool IsHost, Func<UserId, bool> IsPresent)
{
    /// <summary>Everybody speaks for themselves, and the host for those who are away.</summary>
    public bool SpeaksFor(UserId user) => user == User || (IsHost && !IsPresent(user));
}

/// <summary>Who may send which records of a running game.</summary>
public interface IGameRights
{
    /// <param name="record">What is said.</param>
    /// <param name="code">Under which code the room is to keep it.</param>
    /// <param name="speaker">Who says it.</param>
    bool Allows(byte[] record, CommandCode code, Speaker speaker);
}

/// <summary>
/// Decides who may say what. All members decide alike, as they hear everything in the same order; what one may not say is neither heard
/// nor kept.
/// </summary>
public sealed class Rights
{
    private readonly Dictionary<InRoomConnectionId, UserId> users = [];
    private IGameRights? game;

    /// <summary>Whose seats the running game keeps, also while they are away: a user for each.</summary>
    internal UserId[] Owners { get; private set; } = [];

    internal Rights()
    {
    }

    /// <summary>For each game, from its setup.</summary>
    public static Dictionary<GameTitle, Func<GameSetupParams, IGameRights>> Games { get; } = [];

    /// <summary>Takes note of a game that began before this member came.</summary>
    internal void Learn(byte[] bytes)
    {
        if (Records.Read<IMessage?>(bytes) is GameStart start)
            Begin(start);
    }

    /// <summary>A new member may have the id of one who has left.</summary>
    internal void Meet(InRoomConnectionId member, UserId user) => users[member] = user;

    internal bool IsPresent(IRoomConnection room, UserId user) => room.Members.CurrentValue
        .Any(id => room.GetMemberProperty(id, MemberKey.Profile).CurrentValue != null && UserOf(room, id) == user);

    internal bool Allows(IRoomConnection room, InRoomConnectionId sender, CommandCode? code, byte[] bytes)
    {
        var isAllowed = Judge(room, sender, code ?? EventCode.Volatile, Records.Read<IMessage?>(bytes));
        if (!isAllowed)
            MainLoop.Current.Noted($"Member {sender} said something that is not theirs to say.");
        return isAllowed;
    }

    private bool Judge(IRoomConnection room, InRoomConnectionId sender, CommandCode code, IMessage? message)
    {
        var isHost = room.Host.CurrentValue == sender;

        // The room keeps only what those who come later need.
        if (code != EventCode.Volatile && message is not (ILobbyMessage or InGameMessage))
            return false;
        switch (message)
        {
            case GameStart start when isHost:
                Begin(start);
                return true;
            case GameStart or GameQuit:
                return isHost;
            case ChatMessage said:
                return said.Sender == sender && (said.Body is not NpcEmoteChatBody || isHost);
            case TimeLeft { Seconds: null } question:
                return question.Asker == sender;
            case TimeLeft:
                return isHost;
            case InGameMessage { Bytes: { } record } when game != null:
                return room.Members.CurrentValue.Contains(sender) && game.Allows(
                    record, code, new Speaker(UserOf(room, sender), isHost, user => IsPresent(room, user)));
            default:
                return true;
        }
    }

    /// <summary>The room doesn't keep the last game any more.</summary>
    internal void End() => Owners = [];

    private void Begin(GameStart start)
    {
        Owners = start.SetupParams is { Players: not null } setup ? [.. setup.GetOwners()] : [];
        game = start.SetupParams?.Rule is { } rule && Games.TryGetValue(rule.Title, out var create) ? create(start.SetupParams) : null;
    }

    /// <summary>As whom somebody came: nobody becomes another user later.</summary>
    internal UserId UserOf(IRoomConnection room, InRoomConnectionId id)
    {
        if (!users.TryGetValue(id, out var user))
            users[id] = user = PropertyReader.Read<UserProfile>(room.GetMemberProperty(id, MemberKey.Profile).CurrentValue!).UserId;
        return user;
    }
}
