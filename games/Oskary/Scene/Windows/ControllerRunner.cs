namespace GameScene.Oskary;

/// <summary>Lets the detective of this device accuse a suspect; when the time is over, whom the controller points at, or anybody.</summary>
public sealed class ControllerRunner(Match match, PersonTileSelector selector, ReadOnlyReactiveProperty<bool> countdownFinished)
    : ControllerRunner<IGameInputEvent, IGameViewEvent>(match, countdownFinished)
{
    private readonly Board board = match.Board;

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken) =>
        decision.Seats is [var seat] ? new InputDeclareCriminal(seat, await selector.Choose(board.Suspects, cancellationToken)) : null;

    protected override IGameInputEvent? Standard(Decision decision)
    {
        if (decision.Seats is not [var seat])
            return null;
        SoundHolder.Play(Se.OskaryTileSuspectDecision);
        return selector.Focus is { } suspect ? new InputDeclareCriminal(seat, suspect) : QuickActionNpc.Action(seat, board);
    }
}
