/*
 * Supplies the moves a simulated seat can make at the current Moment. The arms of ChoicesOf are
 * tried in order: a seat with an open claim points first, and the others claim only while the
 * phase and the clock allow it.
 */
using VelkCore.Random;

namespace GameScene.Glimmet;

/// <content>Simulated people hide the game's own lines, and find three of four.</content>
public sealed partial class InGameFlow
{
    private static readonly Vector2 BesideEverything = new(0.01f);

    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat) => Moment switch
    {
        Moment.StartMaking => [new InputOfflineWaitMakeStart(seat)],
        Moment.Make => [Make(seat)],
        Moment.FinishMaking => [new InputOfflineWaitMakeFinish(seat)],
        Moment.Sync or Moment.Appreciate => [new InputRoundStartSync(seat)],
        _ when Answering?.Player == seat => PlacesToPointAt().Select(place => new InputSpot(seat, place)),
        _ when board.Phase != Phase.SpotDifferences || match.Clock.IsOver => [new InputSpotDifferenceFinished(seat)],
        _ => [new InputSpotDifferenceChallenge(seat, claims, match.Clock.Time)],
    };

    private InputMakeDifference Make(PlayerId seat)
    {
        // The move itself carries the strokes, so this randomness needs no shared seed.
        var (illust, strokes) = StandIn.Draw(board.Players[seat].IllustOptions, board.Differences, LinqExtensions.DefaultRandom);
        return new InputMakeDifference(seat, illust, strokes);
    }

    private IEnumerable<Vector2> PlacesToPointAt()
    {
        var right = board.MainPlayer!.Differences.First(difference => difference.Status == FoundStatus.NotFound);
        // Center is the mean of the points and can lie off a bent line; the recorded point nearest
        // to it is on the line.
        var place = right.LineStroke.Points!.MinBy(point => Vector2.DistanceSquared(point.Position, right.Center))!.Position;
        return [place, place, place, BesideEverything];
    }
}
