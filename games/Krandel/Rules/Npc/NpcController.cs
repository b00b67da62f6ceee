/*
 * Chooses a seat's move in one of two ways. Think has L3Expert work it out and holds the answer
 * back for a random time, while QuickThink takes a random allowed move at once. Searches of one
 * match run one after another, because Decide waits for and then sets the shared match.IsThinking.
 */
using VelkCore.Random;

namespace GameScene.Krandel;

/// <summary>Plays a seat: a computer thinks, and for somebody who is away any move will do.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    protected override async Task<IGameInputEvent> Think(CancellationToken cancellationToken)
    {
        var isSupporting = match.Board.Phase == Phase.BetOnPlayer;
        // Fixed before the search, so waiting and computing count towards it: with 2.5 drawn and 1
        // spent, only 1.5 is still waited.
        var until = GameTime.Time + LinqExtensions.DefaultRandom.NextRange(isSupporting ? 4f : 2f, isSupporting ? 6f : 3f);
        var move = await Decide(cancellationToken);
        await Frame.Delay(Math.Max(until - GameTime.Time, 0), cancellationToken);
        return move;
    }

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
            // Also runs when the search is cancelled or throws; otherwise every later Decide of
            // this match would wait forever.
            match.IsThinking = false;
        }
    }
}
