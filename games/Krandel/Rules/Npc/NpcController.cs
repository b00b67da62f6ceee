using VelkCore.Random;

namespace GameScene.Krandel;

/// <summary>Plays a seat: a computer thinks, and for somebody who is away any move will do.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    protected override async Task<IGameInputEvent> Think(CancellationToken cancellationToken)
    {
        var until = GameTime.Time + SecondsToThink * LinqExtensions.DefaultRandom.NextRange(0.7f, 1.3f);
        var move = await Decide(cancellationToken);
        await Frame.Delay(Math.Max(until - GameTime.Time, 0), cancellationToken);
        return move;
    }

    /// <summary>Everybody waits for each of them in turn, but supporters think all at once.</summary>
    private float SecondsToThink => match.Board switch
    {
        { Phase: Phase.BetOnPlayer } => 3,
        { Phase: Phase.Bet } => 1.2f,
        { TurnPlayer.Hands.Count: 2 } => 0.5f,
        _ => 0.9f,
    };

    protected override IGameInputEvent QuickThink() => QuickActionNpc.Action(Id, match.Board);

    private async Task<IGameInputEvent> Decide(CancellationToken cancellationToken)
    {
        await Frame.Until(() => !match.IsThinking, cancellationToken);
        match.IsThinking = true;
        try
        {
            return await new L3Expert(Id, match.Board, match.Setup.Rule.CpuLevel).Decide(cancellationToken);
        }
        finally
        {
            match.IsThinking = false;
        }
    }
}
