using R3;
using VelkCore.Random;

namespace GameScene.Morvane;

/// <summary>
/// One game from the first round to the closed result, the same on every member: it tells the table what happens, waits for the next
/// record where somebody must decide, and applies it to the board. It decides nothing itself.
/// </summary>
public sealed partial class InGameFlow(
    IRoomModel model,
    Board board,
    GameSetupParams setup,
    EventQueue<IGameInputEvent> inputEventQueue,
    ITypedTaskMessagePublisher<IGameViewEvent> viewEventPublisher,
    ReactiveProperty<bool> synced)
{
    private readonly UserId[] inGameUsers = [.. setup.Players.OfType<IUserOrGuestPlayer>().Select(player => player.Id).Distinct()];
    private readonly Dictionary<PlayerId, (int Returned, int Drowned)> recordAlive = [];
    private readonly Dictionary<PlayerId, int> recordRank = [];
    private Observer<InGameFlowEvent>? listener;
    private CancellationToken running;

    /// <summary>How many rounds each diver got back from, and how many not.</summary>
    public IReadOnlyDictionary<PlayerId, (int Returned, int Drowned)> RecordAlive => recordAlive;

    /// <summary>The final places; equal divers share one.</summary>
    public IReadOnlyDictionary<PlayerId, int> RecordRank => recordRank;

    /// <summary>Called when the final places are known.</summary>
    public Action Decided { get; init; } = () => { };

    private Synced OwnMarker => new(model.ConnectionId, model.ConnectTime);

    public async Task Run(Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken)
    {
        (listener, running) = (inGameFlowEvent, cancellationToken);
        board.SetupRound();
        await Publish(new Setup(board));
        if (setup.StartingUsers.TryGetValue(model.UserId, out var connectTime) && connectTime == model.ConnectTime)
        {
            await CatchUp(OwnMarker);
            await Frame.Delay(2, running);
        }
        await Publish(new GameStart(board));

        for (var first = true; !board.GameFinished; first = false)
        {
            await Publish(new RoundStart(board, first));
            if (first)
                await FlowPutMyExplorer();
            while (!board.WaitPointCalculation)
                await FlowTurn();
            await FlowPointCalculation();
            if (!board.GameFinished)
                board.SetupRound();
        }
        await FlowGameResult();
        running.ThrowIfCancellationRequested();
    }

    private Task Publish<T>(T viewEvent)
        where T : IGameViewEvent => viewEventPublisher.PublishAsync(viewEvent, running);

    /// <summary>The member has heard all that happened before: from now on it shows and plays what happens.</summary>
    private async Task CatchUp(Synced marker)
    {
        synced.Value = true;
        listener!.OnNext(InGameFlowEvent.LoadingFinished);
        await ShowTemporary(marker);
    }

    private Task ShowTemporary(IGameViewTemporaryEvent passing) =>
        AsyncAcceptor<IGameViewEvent>.GenerateFromBaseType(passing).Accept(new Visitor(viewEventPublisher), running);

    /// <summary>The next record that is a move or an answer; passing events go to the table on the way.</summary>
    private async Task<IGameInputEvent> Wait(bool inputWaiting, CancellationToken cancellationToken)
    {
        if (inputWaiting)
            await Publish(new InputWaiting(InGameFlowPhase.InGame, board));
        while (true)
        {
            var record = await inputEventQueue.ReadAsync(cancellationToken);
            if (record is InputViewTemporaryEvent { Event: var passing })
            {
                if (passing is Synced marker)
                {
                    if (marker == OwnMarker && !synced.Value)
                        await CatchUp(marker);
                }
                else if (passing != null)
                {
                    await ShowTemporary(passing);
                }
                continue;
            }

            // Somebody's explorer that came too late is no move.
            if (inputWaiting && record is InputPutMyExplorer or InputPutMyExplorerAll)
                continue;
            if (inputWaiting)
                await Publish(new InputWaitFinished());
            return record;
        }
    }

    private async Task<T> Wait<T>()
        where T : class, IGameInputEvent =>
        await Wait(inputWaiting: true, running) is var record && record is T expected
            ? expected
            : throw new InvalidOperationException($"Unknown command {record}");

    /// <summary>Brings an event to those who asked for exactly its kind.</summary>
    private sealed class Visitor(ITypedTaskMessagePublisher<IGameViewEvent> publisher) : IAsyncVisitor<IGameViewEvent>
    {
        public Task Visit<T>(T value, CancellationToken cancellationToken)
            where T : IGameViewEvent => publisher.PublishAsync(value, cancellationToken);
    }
}
