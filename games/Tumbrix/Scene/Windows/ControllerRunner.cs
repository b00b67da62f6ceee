using GameScene.Tumbrix.Window;

namespace GameScene.Tumbrix;

/// <summary>
/// Lets the players of this device lift somebody and place their pieces. When their time is over, whoever they think of is lifted, and
/// what they haven't placed finds a place by itself.
/// </summary>
public sealed class ControllerRunner : ControllerRunner<IGameInputEvent, IGameViewEvent>
{
    private readonly Match match;
    private readonly Board board;
    private readonly TumbrixController hands;
    private readonly InGameWindow window;
    private readonly Observable<HumanId> pointed;
    private readonly CancellationToken ended;

    /// <summary>Of whom the player thinks, once it is known that nothing shifts without them.</summary>
    private HumanId? harmless;

    public ControllerRunner(
        Match match, TumbrixController hands, InGameWindow window, Observable<HumanId> pointed, ReadOnlyReactiveProperty<bool> timeOver)
        : base(match, timeOver)
    {
        (this.match, board, this.hands, this.window, this.pointed) = (match, match.Board, hands, window, pointed);
        window.Selecting.Subscribe(Tell).AddTo(this);
        ended = this.CreateCancellationToken();
        window.Selecting.SubscribeToTask(ended, Foresee).AddTo(this);
    }

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        if (decision.Seats.Count == 0 || board.Phase == Phase.GameResult)
            return null;

        // Whoever comes back hears first of what has happened meanwhile.
        await Frame.Until(() => match.IsSynced, cancellationToken);
        var seat = decision.Seats[0];
        if (board.Phase == Phase.RemoveHuman)
        {
            var human = await window.ChooseHuman(seat, pointed, cancellationToken);
            return new InputRemoveHuman(seat, human, await match.Pile.NeedsDrumRoll(human, cancellationToken));
        }

        // Hands of simulated people are seen like those of others.
        if (match.SimulatedSeconds != null)
            return null;
        await hands.Place(seat, ((IUserOrGuestPlayer)match.Seats[seat]).ToOperator(), cancellationToken);
        return new InputPutObjectsApply(seat);
    }

    protected override IGameInputEvent? Standard(Decision decision)
    {
        if (decision.Seats.Count == 0 || board.Phase == Phase.GameResult)
            return null;
        var seat = decision.Seats[0];
        if (board.Phase == Phase.RemoveHuman)
        {
            var human = window.Selecting.Value is { } thought && board.LiftableHumans.Contains(thought) ? thought : board.LiftableHumans[0];
            return new InputRemoveHuman(seat, human, human != harmless && !match.Pile.UnmovedHumans.Contains(human));
        }
        var missing = hands.Complete(seat).GetEnumerator();
        missing.MoveNext();
        var first = missing.Current;
        PutRest(missing).Detach();
        return first;
    }

    /// <summary>One after the other, as computers do it, so that everybody sees where it goes.</summary>
    private async Task PutRest(IEnumerator<IPutMove> missing)
    {
        while (missing.MoveNext())
        {
            await Frame.Delay(NpcController.SecondsToPlace, ended);
            match.InputEvents.Queue(missing.Current);
        }
    }

    /// <summary>When the time is over there is none left to find out, and the drum rolls.</summary>
    private async Task Foresee(HumanId? human, CancellationToken cancellationToken)
    {
        harmless = null;
        if (human is { } thought && match.IsHere(board.TurnPlayer.Id) && !await match.Pile.NeedsDrumRoll(thought, cancellationToken))
            harmless = thought;
    }

    /// <summary>The others see of whom the player thinks.</summary>
    private void Tell(HumanId? human)
    {
        var turn = board.TurnPlayer.Id;
        if (human is { } thought && board.Phase == Phase.RemoveHuman && match.IsHere(turn) && match.Awaited.CurrentValue != null)
            PassLatest(new InputViewTemporaryEvent(new RemoveHumanSelecting(thought, turn)));
    }
}
