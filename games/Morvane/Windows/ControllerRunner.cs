using GameScene.Morvane.Window;

namespace GameScene.Morvane;

/// <summary>
/// Answers for the user of this device: when the game waits for one of their seats, it asks them and queues the answer. When their time is
/// over, it queues the move that changes least. A question that nobody waits for any more ends.
/// </summary>
public sealed class ControllerRunner : DisposableDisposer
{
    private readonly IEventQueue<IGameInputEvent> inputEventQueue;
    private readonly UserId userId;
    private readonly ReadOnlyReactiveProperty<bool> countdownFinished;
    private readonly UiController uiController;
    private readonly ReusableCancellationToken question = new();
    private bool synced;

    public ControllerRunner(
        UserId userId, PlayerId[] myPlayerIds, ITypedTaskMessageReceiver<IGameViewEvent> viewEventReceiver,
        IEventQueue<IGameInputEvent> inputEventQueue, InGameWindow inGameUi, ReadOnlyReactiveProperty<bool> countdownFinished)
    {
        (this.inputEventQueue, this.userId, this.countdownFinished) = (inputEventQueue, userId, countdownFinished);
        uiController = new UiController(inGameUi, userId, myPlayerIds);
        Disposable.Create(question.Cancel).AddTo(this);
        On<Synced>(_ => synced = true);
        On<InputWaitFinished>(_ => question.Cancel());
        On<InputWaiting>(waiting =>
        {
            question.Cancel();
            var (phase, board) = waiting;
            if (phase == InGameFlowPhase.PutMyExplorer)
                Decide(phase, board, () => new InputPutMyExplorer(userId), question.Token).Detach();
            else if (phase == InGameFlowPhase.InGame && board.InPlay && myPlayerIds.Contains(board.TurnPlayer))
                Decide(phase, board, () => QuickActionNpc.Action(board.TurnPlayer, board), question.Token).Detach();
        });

        void On<T>(Action<T> handle)
            where T : IGameViewEvent => viewEventReceiver.Subscribe<T>((viewEvent, _) =>
            {
                handle(viewEvent);
                return Task.CompletedTask;
            }).AddTo(this);
    }

    /// <summary>What the user decides; none when nothing is to be decided.</summary>
    private async Task<IGameInputEvent?> Input(InGameFlowPhase phase, IReadOnlyBoard board, CancellationToken cancellationToken)
    {
        // Others see the dice being shaken. Before this device has caught up they have seen it already.
        using var passing = new Subject<IGameViewTemporaryEvent>();
        using var sending = passing.Where(_ => synced)
            .Subscribe(temporary => inputEventQueue.Queue(new InputViewTemporaryEvent(temporary)));
        var publisher = passing.AsObserver();
        return (phase, board.Phase) switch
        {
            (InGameFlowPhase.PutMyExplorer, _) => await uiController.PutMyExplorer(cancellationToken),
            (InGameFlowPhase.InGame, Phase.ChangeDirection) =>
                await uiController.ChangeDirection(board, publisher, cancellationToken),
            (InGameFlowPhase.InGame, Phase.RollDiceAndMove) =>
                await uiController.RollDiceAndMove(board, publisher, cancellationToken),
            (InGameFlowPhase.InGame, Phase.Search) => await uiController.Search(board, cancellationToken),
            _ => null,
        };
    }

    /// <summary>The user or the clock: whichever is first.</summary>
    private async Task Decide(InGameFlowPhase phase, IReadOnlyBoard board, Func<IGameInputEvent> standard, CancellationToken token)
    {
        var answer = Input(phase, board, token);
        var timeOver = countdownFinished.FirstAsync(isOver => isOver, token);
        if (await Task.WhenAny(answer, timeOver) == timeOver)
        {
            await timeOver;
            answer.Detach();
            inputEventQueue.Queue(standard());
        }
        else if (await answer is { } record)
        {
            inputEventQueue.Queue(record);
        }
    }
}
