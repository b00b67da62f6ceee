/*
 * Stages the turn: its start and end, the robot's move and the player's move. The board in an
 * event already holds the state after the move, so the way walked is reckoned backwards from the
 * new position and the step. Walk hops from space to space and may end in GetAboard, while Ride
 * drives rider and rover together. Both take their positions from Way and their poses from the
 * shared places.
 */
namespace GameScene.Tessaly;

/// <content>Turns begin and end, and everybody sees who walks where.</content>
public sealed partial class View
{
    private static readonly Se[] Footsteps = [Se.TessalyFootstep1, Se.TessalyFootstep2, Se.TessalyFootstep3, Se.TessalyFootstep4];

    /// <summary>
    /// Who was in danger when the latest turn began. It is replaced at every turn start, so whoever
    /// gets out of danger and falls back into it is told again.
    /// </summary>
    private PlayerId[] endangered = [];

    private async Task TurnStart(TurnStart start, CancellationToken token)
    {
        var (board, player) = (start.Board, start.Board.TurnPlayer.Id);
        ShowHands(board);
        await Sync(board, token);
        window.Line.Show(match.Seats[player]);
        windows.Time.Start(match.TimeLimit, match.IsHere(player), SkipToken);
        // The clock has been started already, but it is held until this method ends, so that the
        // announcements don't use up the player's time.
        using var pause = windows.Time.Pause(token);
        window.ShowTurnMark(pieces.Explorers[player]);
        await window.Seats.TurnStart(player, token, SkipToken, match.Seats[player]);
        await windows.Common.TurnStart(match.Seats[player], windows.Time, token, SkipToken);

        // Once for everybody who has just spent the last card.
        PlayerId[] before = endangered;
        endangered = [.. board.Players.Values.Where(other => other.IsInDanger).Select(other => other.Id)];
        foreach (var other in endangered.Except(before).Select(other => match.Seats[other]))
        {
            var text = other.IsOwnAlone(match.Model) ? TessalyText.TellDangerSelf : TessalyText.TellDanger;
            await window.ShowNotice(text, 3, token, SkipToken, other);
        }
    }

    private void TurnEnd(TurnEnd end)
    {
        window.HideTurn();
        window.Seats.TurnFinish();
        windows.Time.Stop();
        windows.Common.TurnFinish();
    }

    private void MoveRobot(MoveRobot move)
    {
        // Only those who don't decide now are shown the robot's choice; MoveRobotResult ends the
        // watching for all.
        if (!match.IsHere(move.Board.TurnPlayer.Id))
            window.WatchRobot(move.Board);
    }

    private async Task MoveRobotResult(MoveRobotResult move, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        window.EndWatching();
        // The board has the robot at its goal already. A goal of 7 and a step of 2 give a start at
        // 5, and a negative step gives a start beyond the goal.
        var to = BoardPlaces.PositionOf(move.Board, move.Board.Robot.Position);
        await Walk(move.Board, null, pieces.Robot, to - move.Input.Step, to, token);
    }

    private async Task ShowMove(Board board, Player player, MoveCommand move, CancellationToken token)
    {
        var to = BoardPlaces.PositionOf(board, player.Position);
        // Only who was already aboard before this turn drives. Who has boarded in this very move
        // still has to walk up to the rover, and Walk then ends in GetAboard.
        if (player is { IsRidingRover: true, RodeRoverThisTurn: false })
            await Ride(board, player, to - move.Step, to, token);
        else
            await Walk(board, player, pieces.Explorers[player.Id], to - move.Step, to, token);
    }

    /// <summary>From space to space, over everybody and everything that costs nothing to pass.</summary>
    /// <param name="player">None for the robot.</param>
    private async Task Walk(Board board, Player? player, SceneObject piece, int from, int to, CancellationToken token)
    {
        foreach (var position in Way(from, to))
        {
            // Occupied spaces on the way are left out without a hop, but the goal is always
            // visited, whoever stands there.
            var space = BoardPlaces.SpaceAt(board, position);
            if (position != to && space.Pieces.Count > 0)
                continue;
            // The robot faces forward whichever way it goes; a player faces the way walked.
            var place = places.Standing(board, position, player, isFacingForward: player == null || to > from, isRiding: false);
            // Boarding ends the walk, even if the goal has not been reached by count: GetAboard
            // brings the explorer to the final seat itself.
            if (space is RoverSpace && player != null)
            {
                await GetAboard(board, player, place, token);
                return;
            }
            await Hop(piece.Transform, place, token);
            Play(player == null ? Se.TessalyRobotMove1 : Footsteps[Core.Host.Random.Next(Footsteps.Length)]);
            await Wait(position == SceneElements.Base ? 0.3f : 0.05f, token);
        }
        // The hops use the pose for one who stands there at the moment. The last step slides the
        // explorer to the place that the whole board gives it, which can differ when others share
        // the space.
        if (player != null)
            await Go(piece, places.Of(board)[piece], token);
    }

    /// <summary>The rover drives around whoever stands in its way.</summary>
    private async Task Ride(Board board, Player player, int from, int to, CancellationToken token)
    {
        // The engine loops until the method is left, by cancellation too. When skipping there is
        // no sound at all, and using accepts the null.
        using var engine = SkipToken.IsRequested ? null : SoundHolder.Get(Se.TessalyBuggyMove1)?.PlayLoops();
        var (rider, rover) = (pieces.Explorers[player.Id].Transform, pieces.Rover.Transform);
        foreach (var position in Way(from, to))
        {
            var place = places.Standing(board, position, player, isFacingForward: to > from, isRiding: true);
            // The offset is turned by the rotation of the place, so it points to the same side as
            // seen from the driver, whichever way the rover goes.
            if (position != to && BoardPlaces.SpaceAt(board, position).Pieces.Count > 0)
                place = place with { Position = place.Position + Vector3.Transform(new(0, 0, 0.21f), place.Rotation) };
            // Rider and rover get the same time and the same linear pace, so the rider stays on
            // the seat and the stretches join without a stop at each space. The rover lies lower
            // than the rider by Seat.
            await Task.WhenAll(
                Move(rider, place.Position, 0.15f, Ease.Linear, token), Turn(rider, place.Rotation, 0.15f, Ease.Linear, token),
                Move(rover, place.Raised(-BoardPlaces.Seat).Position, 0.15f, Ease.Linear, token), Turn(rover, place.Rotation, 0.15f, Ease.Linear, token));
        }
    }

    /// <summary>Up to the rover, and onto its seat.</summary>
    private async Task GetAboard(Board board, Player player, Place ground, CancellationToken token)
    {
        var explorer = pieces.Explorers[player.Id].Transform;
        // Return moves the camera back in good order at the end; using also lets go of the
        // close-up when a step before it throws.
        using var closeUp = await CloseUp(ground.Position, 5, token);
        await Hop(explorer, ground with { Position = ground.Position + Vector3.Transform(new(0, 0, -0.24f), ground.Rotation) }, token);
        await Wait(0.2f, token);
        Play(Se.TessalyRideBuggy);
        // The board already counts the explorer as riding, so its place there is the seat and not
        // the ground.
        var seat = places.Of(board)[pieces.Explorers[player.Id]];
        await Task.WhenAll(
            explorer.ArcTo(seat.Position, 0.12f, 0.6f, token, SkipToken), Turn(explorer, seat.Rotation, 0.6f, Ease.InOutQuart, token));
        await Wait(0.4f, token);
        await closeUp.Return(token, SkipToken);
    }

    private Task Hop(Transform piece, Place place, CancellationToken token) => Task.WhenAll(
        piece.ArcTo(place.Position, 0.3f, 0.3f, token, SkipToken), Turn(piece, place.Rotation, 0.3f, Ease.InOutQuart, token));

    /// <summary>Every position after the first.</summary>
    private static IEnumerable<int> Way(int from, int to)
    {
        // The start is left out and the goal is included: from 3 to 1 gives 2 and 1. With equal
        // ends there is nothing to walk.
        for (var position = from; position != to;)
            yield return position += Math.Sign(to - from);
    }
}
