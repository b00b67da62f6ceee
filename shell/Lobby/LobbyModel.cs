/*
 * Wires a room's connection to what the lobby screens watch. The constructor takes the connection
 * into its own lifetime, then derives the member list and the chat streams from it and starts the
 * two listeners for chat and lobby, which run on their own. Nearly every subscription is added to
 * this model and ends with it. The properties below mostly hand on values that the connection or
 * the model root owns, so they keep no second state here.
 */
using Multiplay;
using VelkCore.Random;
using VelkMultiplay;

namespace UiModel;

/// <summary>
/// This device's place in a room, from entering to leaving it: the seats, the rules, the chat, and the start and the end of every game.
/// The host's model keeps the table in order for all.
/// </summary>
public sealed partial class LobbyModel : RoomModel, ILobbyModel, IModelBody
{
    private readonly ModelRoot modelRoot;
    private readonly Connection connection;
    private readonly Func<Task> closeTransition;
    private readonly NoneFriendMemo friendMemo = new();
    private readonly ReactiveProperty<GameSetupParams?> game = new();
    private readonly ReactiveProperty<bool> isInGame = new(false);
    private readonly ReactiveProperty<bool> disconnectRequested = new(false);

    /// <param name="connection">Ends with this model.</param>
    /// <param name="closeTransition">Covers the screen.</param>
    public LobbyModel(
        ModelRoot modelRoot, Connection connection, Func<Task> closeTransition, bool isFreeCommunicationAvailable, string? onlineRegion,
        Language language)
        : base(connection)
    {
        (this.modelRoot, this.connection, this.closeTransition) = (modelRoot, connection.AddTo(this), closeTransition);
        (IsFreeCommunicationAvailable, OnlineRegion, Language) = (isFreeCommunicationAvailable, onlineRegion, language);
        RandomEachUser = new SystemRandom(new Random(LinqExtensions.DefaultRandom.NextRange(int.MaxValue)));
        // Holds an empty array until the first member list arrives. Arrays compare by reference,
        // so each new member list is published even if it has the same ids.
        OnlineMembers = Members.Select(members => members.Select(member => member.Profile.UserId).ToArray())
            .ToReadOnlyReactiveProperty([]).AddTo(this);
        // Read at construction, with the default preferences when nothing is saved.
        configTextChatEnabled = Static.Repository.LoadOrDefault(Tag<ZaboPreferences>.Type, () => ZaboPreferences.Default).TextChatEnabled;
        // Messages for which ToDisplay gives null are dropped. Share lets several subscribers use
        // one run of the conversion.
        chat = filteredChat.Select(ToDisplay).WhereNotNull().Share();
        chat.Merge(chatLocal).Subscribe(ShowBalloon).AddTo(this);
        // Only puts the message into a queue, so the connection's stream does not wait for its
        // handling.
        connection.Chat.Subscribe(message => receivedChat.Writer.TryWrite(message)).AddTo(this);
        ListenToChat().Detach();
        connection.TimeLeft.Subscribe(HearTime).AddTo(this);

        // Any of these five changes can alter who should sit where, so each one asks for the seats
        // to be put in order.
        Observable.Merge(
                IsHost.AsUnitObservable(), Members.AsUnitObservable(), LobbyPlayerMax.AsUnitObservable(), RoomType.AsUnitObservable(),
                isInGame.AsUnitObservable())
            .Subscribe(_ => KeepSeatsSoon()).AddTo(this);
        Members.Subscribe(NoticeMembers).AddTo(this);
        ListenToLobby().Detach();
        // The first value is passed over, so only later ones reach the connection; a null value is
        // not sent.
        Static.Repository.GetObservable(Tag<UnlockedAchievements>.Type).Skip(1)
            .Subscribe(change =>
            {
                if (change.Value != null)
                    connection.UpdateAchievements(change.Value.Unlocked);
            })
            .AddTo(this);
    }

    /// <summary>
    /// Both counts are the root's own objects, so a change made through this model shows in every
    /// model that shares the root.
    /// </summary>
    public ReactiveProperty<int> DisableInputsCount => modelRoot.DisableInputsCount;

    public ReactiveProperty<int> ProcessingCount => modelRoot.ProcessingCount;

    ReadOnlyReactiveProperty<int> IModel.ProcessingCount => ProcessingCount;

    public Language Language { get; }

    public string? OnlineRegion { get; }

    public bool IsFreeCommunicationAvailable { get; }

    /// <summary>This device's own chance.</summary>
    public IRandom RandomEachUser { get; }

    public int PartyNum => connection.PartyNum;

    public ReadOnlyReactiveProperty<GameRule> GameRule => connection.GameRule;

    public ReadOnlyReactiveProperty<LobbyPlayerList> LobbyPlayerList => connection.LobbyPlayerList;

    public ReadOnlyReactiveProperty<int> LobbyPlayerMax => connection.MaxPlayerNum;

    public ReadOnlyReactiveProperty<UserId[]> OnlineMembers { get; }

    public ReadOnlyReactiveProperty<bool> Disconnected => connection.Disconnected;

    /// <summary>Whether the player wanted to leave.</summary>
    public ReadOnlyReactiveProperty<bool> DisconnectRequested => disconnectRequested;
}
