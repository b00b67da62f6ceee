using GameScene.Ombrel.Window;

namespace GameScene.Ombrel;

/// <summary>Lets the player of this device bid. When the time is over, what has been chosen is the bid.</summary>
public sealed class ControllerRunner(Match match, BidInput input, ReadOnlyReactiveProperty<bool> countdownFinished)
    : ControllerRunner<IGameInputEvent, IGameViewEvent>(match, countdownFinished)
{
    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        if (decision.Seats is not [var seat])
            return null;
        return new InputBid(seat, await input.Choose(cancellationToken));
    }

    protected override IGameInputEvent? Standard(Decision decision) =>
        decision.Seats is [var seat] ? new InputBid(seat, input.Take()) : null;
}
