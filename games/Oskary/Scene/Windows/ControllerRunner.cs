namespace GameScene.Oskary;

/// <summary>Lets the detective of this device accuse a suspect; when the time is over, whom the controller points at, or anybody.</summary>
public sealed class ControllerRunner(Match match, PersonTileSelector selector, ReadOnlyReactiveProperty<bool> countdownFinished)
    : ControllerRunner<IGameInputEvent, IGameViewEvent>(match, countdownFinished)
{
    private readonly Board board = match.Board;

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        if (decision.Seats is not [var seat])
            return null;

        // Whoever comes back isn't offered the suspects of earlier turns: they would settle where they no longer lie.
        await Frame.Until(() => match.IsSynced, cancellationToken);
        return new InputDeclareCriminal(seat, await selector.Choose(board.Suspects, cancellationToken));
    }

    protected override IGameInputEvent? Standard(Decision decision)
    {
        if (decision.Seats is not [var seat])
            return null;
        SoundHolder.Play(Se.OskaryTileSuspectDecision);
        return selector.Focus is { } suspect ? new InputDeclareCriminal(seat, suspect) : QuickActionNpc.Action(seat, board);
    }
}
