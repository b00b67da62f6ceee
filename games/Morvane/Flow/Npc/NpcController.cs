using R3;
using VelkCore.Random;

namespace GameScene.Morvane;

/// <summary>When a computer player last sent an emote; they share their patience.</summary>
public sealed class NpcSharedStorage
{
    public double LastChatSend { get; set; } = double.MinValue;
}

/// <summary>
/// Plays one seat on the host: a computer's always, a user's while that user is away. There is one for every seat on every member,
/// so that another can go on at once when the host leaves.
/// </summary>
public sealed class NpcController : DisposableDisposer
{
    private readonly NpcSharedStorage storage;
    private readonly IRoomModel model;
    private readonly InRoomUniquePlayerId? npcId;
    private readonly IEventQueue<IGameInputEvent> inputEventQueue;
    private readonly ReadOnlyReactiveProperty<bool> isHost;
    private readonly ReadOnlyReactiveProperty<RoomMember[]> members;
    private readonly ReadOnlyReactiveProperty<bool> synced;
    private readonly ReactiveProperty<IReadOnlyBoard?> waitingBoard = new();
    private readonly UserId? seatUser;
    private readonly bool isGhost;
    private int waits;

    public NpcController(
        PlayerId id,
        NpcSharedStorage storage,
        IRoomModel model,
        InRoomUniquePlayerId? npcId,
        IEventQueue<IGameInputEvent> inputEventQueue,
        ITypedTaskMessageReceiver<IGameViewEvent> viewEvents,
        IInGameConnection<IGameInputEvent> connection,
        IReadOnlyDictionary<PlayerId, UserId> users,
        ReadOnlyReactiveProperty<bool> synced)
    {
        (Id, this.storage, this.model, this.npcId, this.inputEventQueue) = (id, storage, model, npcId, inputEventQueue);
        (isHost, members, this.synced) = (connection.IsHost, connection.Members, synced);
        seatUser = users.TryGetValue(id, out var user) ? user : null;
        if (seatUser != null && Static.Repository.TryLoad(Tag<GhostClient>.Type, out var ghost) && ghost.UserId == seatUser)
            (isGhost, seatUser) = (true, null);

        viewEvents.Subscribe<InputWaiting>((waiting, _) =>
            SetBoard(waiting.Phase == InGameFlowPhase.InGame ? waiting.Board : null)).AddTo(this);
        viewEvents.Subscribe<InputWaitFinished>((_, _) => SetBoard(null)).AddTo(this);
        var ended = this.CreateCancellationToken();
        Observable.Merge(
                waitingBoard.AsUnitObservable(), isHost.AsUnitObservable(), members.AsUnitObservable(), synced.AsUnitObservable())
            .Select(_ => Due())
            .DistinctUntilChanged()
            .Subscribe(phase =>
            {
                if (phase != null)
                    React(ended).Detach();
            })
            .AddTo(this);
    }

    public PlayerId Id { get; }

    /// <summary>Decides for the board's phase and sends the move.</summary>
    public async Task Think(IReadOnlyBoard board, CancellationToken cancellationToken)
    {
        cancellationToken.ThrowIfCancellationRequested();
        var wait = waits;
        IGameInputEvent input;
        if (board.Phase == Phase.RollDiceAndMove)
        {
            var (lastTurn, needed) = PlayOutNpc.GetLastTurnRequiredDice(board);
            if (lastTurn && needed >= 5)
                await Comment(needed >= 7 ? 25 : 49, cancellationToken);
            input = new InputRollDiceAndMove(board.TurnPlayer, board.SampleRollDiceForNpc());
        }
        else if (board.Phase is Phase.ChangeDirection or Phase.Search)
        {
            (input, var emote) = await PlayOutNpc.Think(board.TurnPlayer, board, cancellationToken);
            if (emote >= 0)
                await Comment(emote, cancellationToken);
        }
        else
        {
            throw new ArgumentOutOfRangeException(nameof(board), board.Phase, null);
        }

        // A move of somebody who has just left may still be unread, and a second one would end the game for everyone.
        await Frame.Until(() => inputEventQueue.IsEmpty || wait != waits, cancellationToken);
        if (wait == waits && Due() == board.Phase)
            inputEventQueue.Queue(input);
    }

    /// <summary>At most one emote a minute from all computer players together.</summary>
    public void SendChat(int emote)
    {
        if (npcId is not { } player || GameTime.Time - storage.LastChatSend <= 60)
            return;
        storage.LastChatSend = GameTime.Time;
        model.SendChat(new NpcEmoteChatBody(player, emote));
    }

    private Task SetBoard(IReadOnlyBoard? board)
    {
        waits++;
        waitingBoard.Value = board;
        return Task.CompletedTask;
    }

    /// <summary>The phase in which this seat must be played now.</summary>
    private Phase? Due()
    {
        var board = waitingBoard.Value;
        if (board is not { InPlay: true } || board.TurnPlayer != Id || !synced.CurrentValue || !isHost.CurrentValue)
            return null;
        return members.CurrentValue.Any(member => member.Profile.UserId == seatUser) ? null : board.Phase;
    }

    private async Task React(CancellationToken ended)
    {
        if (isGhost)
            await Frame.Delay(LinqExtensions.DefaultRandom.NextRange(1.5f, 4f), ended);
        if (waitingBoard.Value is { } board)
            await Think(board, ended);
    }

    private async Task Comment(int emote, CancellationToken cancellationToken)
    {
        SendChat(emote);
        await Frame.Delay(2, cancellationToken);
    }
}
