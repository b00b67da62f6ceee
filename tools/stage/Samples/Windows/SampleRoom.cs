/*
 * Plays the part of a lobby room in memory, so that windows can be opened without a connection.
 * The constructor makes profiles from SamplePeople and derives members, players and seats from
 * them. From then on the seats are what changes: adding, removing, kicking and setting states each
 * put a new list into one reactive property, which LobbyPlayerList shows to the windows. Chat runs
 * through Said, from which the balloons are made. Most requests leave a line in Asked, and those
 * that return a task are complete at once.
 */
using Master;
using Master.Definition;
using R3;
using Ui;
using Ui.Text;
using VelkCore;
using VelkMultiplay;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>
/// A room with people and computers at its table and nobody behind them. Its first member sits at this device and can change the seats.
/// It stands for the curtain between the stages of the program, too.
/// </summary>
public sealed class SampleRoom : ILobbyModel, ITransition
{
    private const double SecondsOfBalloon = 5;

    private readonly ReactiveProperty<bool> windowOpen = new(false);
    private readonly ReactiveProperty<LobbyPlayerList> seats;

    /// <summary>
    /// People take the numbers from 0 on and computers go on after them, so no look is asked for
    /// twice: with 4 people and 2 computers the computers are numbers 4 and 5.
    /// </summary>
    public SampleRoom(int people, int computers)
    {
        UserProfile[] profiles = [.. Enumerable.Range(0, people).Select(SamplePeople.Get)];
        Members = new ReactiveProperty<RoomMember[]>([.. profiles.Select(MemberOf)]);
        OnlineMembers = new ReactiveProperty<UserId[]>([.. profiles.Select(profile => profile.UserId)]);
        InGamePlayers =
        [
            .. profiles.Select(profile =>
                new UserPlayer(profile.UserId, profile.Name, profile.Icon, UserColor.Get(profile.Color), HasGuest: false)),
            .. Enumerable.Range(people, computers).Select(ComputerOf),
        ];
        // The seats start as a copy of the players, all set to play. Later changes to the seats
        // don't reach InGamePlayers.
        seats = new(new([.. InGamePlayers.Select(player => new LobbyPlayer(player, LobbyPlayerState.Play))]));
        // UserId is set by its initializer, which runs before this body. An object initializer
        // runs after it, so a caller that replaces Members or InGamePlayers there leaves the seats
        // as they were made here.
        Host = new ReactiveProperty<UserId>(UserId);
    }

    public UserId UserId { get; } = SamplePeople.Get(0).UserId;

    public PlayMode PlayMode { get; init; } = PlayMode.Online;

    public ReadOnlyReactiveProperty<bool> IsHost { get; init; } = new ReactiveProperty<bool>(true);

    public ReadOnlyReactiveProperty<UserId> Host { get; init; }

    public ReadOnlyReactiveProperty<RoomType> RoomType { get; init; } =
        new ReactiveProperty<RoomType>(ZaboCore.RoomType.WithFriendsAllGames);

    public ReadOnlyReactiveProperty<RoomMember[]> Members { get; init; }

    public ReadOnlyReactiveProperty<UserId[]> OnlineMembers { get; init; }

    public IPlayer[]? InGamePlayers { get; init; }

    public ReadOnlyReactiveProperty<LobbyPlayerList> LobbyPlayerList => seats;

    /// <summary>
    /// Assign a whole new array instead of changing an element: only the setter puts a new list
    /// into the property that windows watch.
    /// </summary>
    public LobbyPlayer[] Seats
    {
        get => seats.Value.Players;
        set => seats.Value = new LobbyPlayerList(value);
    }

    public ReadOnlyReactiveProperty<int> LobbyPlayerMax { get; init; } = new ReactiveProperty<int>(8);

    public ReadOnlyReactiveProperty<GameRule> GameRule { get; init; } =
        new ReactiveProperty<GameRule>(ZaboCore.GameRule.DefaultOnline(GameTitle.Morvane));

    public ReactiveProperty<UserId[]> MutedUsers { get; } = new([]);

    public ITurnClock? Clock { get; set; }

    public ReactiveProperty<bool> IsAwaited { get; } = new(false);

    public bool IsGameDecided { get; set; }

    public bool ChatSystemEnabled { get; init; } = true;

    public bool TextChatEnabled { get; init; } = true;

    /// <summary>What others, or this device, have said.</summary>
    public Subject<DisplayChatMessage> Said { get; } = new();

    /// <summary>False stands for too much talk.</summary>
    public bool AcceptsChat { get; set; } = true;

    /// <summary>What the windows have asked of the room.</summary>
    public List<string> Asked { get; } = [];

    public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

    public ReadOnlyReactiveProperty<int> ProcessingCount { get; } = new ReactiveProperty<int>(0);

    public ReadOnlyReactiveProperty<bool> WindowOpen => windowOpen;

    public Observable<DisplayChatMessage> Chat => Said;

    public InRoomConnectionId ConnectionId => new(1);

    public ulong ConnectTime => 0;

    public Language Language => LanguageMemo.Language;

    public string? OnlineRegion => null;

    public RoomId RoomId { get; } = new("WKM742");

    public int PlayCount { get; init; }

    /// <summary>
    /// Worked out anew at each read from the present rule, members, host and seats. It passes on
    /// the players set to play and, apart from them, the count of all seats.
    /// </summary>
    public (MessageDialogText Text, object[]? Args, int PlayerNum)? GameStartValidation
    {
        get
        {
            var game = MainMaster.Find(GameRule.CurrentValue.Title);
            return LobbyModelStatic.GameStartValidation(
                PlayMode, game, GetPlayPlayers(game), Members.CurrentValue, Host.CurrentValue, Seats.Length, LobbyPlayerMax.CurrentValue);
        }
    }

    /// <summary>
    /// A refused message returns false and never reaches Said, so it makes no balloon. An accepted
    /// one comes from person 0, the same whose id is UserId.
    /// </summary>
    public bool SendChat(IChatBody body)
    {
        if (AcceptsChat)
            Said.OnNext(new DisplayChatMessage(true, SamplePeople.Get(0), body));
        return AcceptsChat;
    }

    /// <summary>
    /// Only noted. It doesn't pass through Said, so neither Chat nor a balloon shows it.
    /// </summary>
    public void SendChatLocal(NpcEmoteChatBody body) => Asked.Add($"SendChatLocal {body.Emote}");

    /// <summary>
    /// Null until this user says something after the call, since a Subject doesn't repeat earlier
    /// messages. Each balloon carries a time 5 seconds ahead: one said at 12 carries 17.
    /// </summary>
    public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloon(UserId userId) => Said
        .Where(message => message.Profile.UserId == userId)
        .Select(message => (ChatBalloon?)new ChatBalloon(ChatTime.Time + SecondsOfBalloon, Core.FrameCount, message))
        .ToReadOnlyReactiveProperty();

    public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloonForNpc(InRoomUniquePlayerId inRoomUniquePlayerId) =>
        new ReactiveProperty<ChatBalloon?>(null);

    public ReadOnlyReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>> GetChatBalloonAll() =>
        new ReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>>(new Dictionary<UserId, ChatBalloon>());

    /// <summary>
    /// The game given makes no difference here; the seat's state alone decides, and the order of
    /// the seats is kept.
    /// </summary>
    public IPlayer[] GetPlayPlayers(GameMaster gameMaster) =>
        [.. Seats.Where(seat => seat.State == LobbyPlayerState.Play).Select(seat => seat.Player)];

    public Task GameStart(CancellationToken cancellationToken) => Ask("GameStart");

    public Task LeaveRoom() => Ask("LeaveRoom");

    public Task QuitGame() => Ask("QuitGame");

    /// <summary>
    /// The request is noted even when it is refused: with 8 seats and the default maximum of 8 it
    /// returns false. Otherwise the count of seats becomes the computer's number, so the sixth seat
    /// gets number 5.
    /// </summary>
    public bool AddNpc(bool forOneGame = false)
    {
        Ask("AddNpc");
        if (Seats.Length >= LobbyPlayerMax.CurrentValue)
            return false;
        Seats = [.. Seats, new(ComputerOf(Seats.Length), LobbyPlayerState.Play)];
        return true;
    }

    public void RemoveNpc()
    {
        Ask("RemoveNpc");
        // Only a computer in the very last seat goes. With a person there, or with no seats, the
        // pattern doesn't match and nothing changes.
        if (Seats is [.., { Player: NpcPlayer }])
            Seats = Seats[..^1];
    }

    public void Kick(UserId target)
    {
        Ask($"Kick {target}");
        // For a player who is no IUserOrGuestPlayer the id is null, which differs from the target,
        // so that seat stays. Members and OnlineMembers aren't touched.
        Seats = [.. Seats.Where(seat => (seat.Player as IUserOrGuestPlayer)?.Id != target)];
    }

    public void UpdateGameRule(GameRule rule)
    {
        Asked.Add($"UpdateGameRule {rule.Title}");
        // The property is declared read-only, but its default is a writable one. If a caller has
        // put in another kind, the request is noted and the rule stays.
        if (GameRule is ReactiveProperty<GameRule> rules)
            rules.Value = rule;
    }

    public void SetPlayerState(int index, LobbyPlayerState state)
    {
        Ask($"SetPlayerState {index} {state}");
        // An index that no seat has changes no state.
        Seats = [.. Seats.Select((seat, i) => i == index ? seat with { State = state } : seat)];
    }

    public void SetChatWindowState(bool open) => windowOpen.Value = open;

    /// <summary>
    /// The curtain counts as open and at rest, and opening or closing it is complete at once, so
    /// whoever awaits it goes straight on.
    /// </summary>
    bool ITransition.IsOpen => true;

    bool ITransition.IsAnimating => false;

    Task ITransition.Open(IModel model) => Ask("Open");

    Task ITransition.Close(IModel model) => Ask("Close");

    void ITransition.CloseSoon() => Ask("CloseSoon");

    /// <summary>
    /// Connection numbers count from 1, so the first member has the 1 that ConnectionId gives for
    /// this device.
    /// </summary>
    private static RoomMember MemberOf(UserProfile profile, int number) => new(
        new((ulong)number + 1), profile, 1, (ulong)number, true, PlatformDataType.None, [], Platform.Windows,
        new ReactiveProperty<IReadOnlyList<GameAchievement>>([]));

    /// <summary>
    /// The number chooses the look and is the player's unique id as well, so one number gives the
    /// same computer each time.
    /// </summary>
    private static IPlayer ComputerOf(int number)
    {
        var look = SamplePeople.Get(number);
        return new NpcPlayer(look.Name, look.Icon, UserColor.Get(look.Color), new InRoomUniquePlayerId((uint)number), number);
    }

    private Task Ask(string what)
    {
        Asked.Add(what);
        return Task.CompletedTask;
    }
}
