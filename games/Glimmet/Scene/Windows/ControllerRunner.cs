using GameScene.Glimmet.Window;

namespace GameScene.Glimmet;

/// <summary>Answers for the people of this device, as long as nobody searches. Who isn't done in time hides lines of the game.</summary>
public sealed class ControllerRunner(Match match, GlimmetWindows windows, Workplace workplace)
    : ControllerRunner<IGameInputEvent, IGameViewEvent>(match, windows.Time.CountdownFinished)
{
    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        if (decision.Seats is not [var seat, ..] || match.SimulatedSeconds != null)
            return null;
        switch (match.Moment)
        {
            case Moment.StartMaking:
                await windows.InGame.CallDrawer(seat, cancellationToken);
                break;
            case Moment.Make:
                return await workplace.Draw(seat, cancellationToken);
            case Moment.FinishMaking:
                await windows.InGame.OpenEyes(seat, cancellationToken);
                break;
            case Moment.Appreciate:
                // All see the picture for as long; whoever comes meanwhile keeps nobody waiting.
                var isLate = !match.IsSynced;
                await Frame.Until(() => isLate && match.IsSynced, cancellationToken);
                break;
        }
        return Standard(decision);
    }

    protected override IGameInputEvent? Standard(Decision decision) => decision.Seats is not [var seat, ..] ? null : match.Moment switch
    {
        Moment.StartMaking => new InputOfflineWaitMakeStart(seat),
        Moment.Make => workplace.Interrupt(seat),
        Moment.FinishMaking => new InputOfflineWaitMakeFinish(seat),
        Moment.Sync or Moment.Appreciate => new InputRoundStartSync(seat),
        _ => null,
    };

    protected override bool IsDecidedByGame(IGameInputEvent standard) => standard is InputMakeDifference;
}
