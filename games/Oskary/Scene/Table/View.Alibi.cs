/*
 * Plays the part of a round in which alibi tiles slide in, are looked at and go round the table.
 * ShowAlibis sets the order: pieces and camera come in, LookAtAlibi runs once or twice with HandOn
 * in between, and everything slides out again. The movements share the tile and detective
 * transforms of the view and take their places from each player's seat. Slide puts a piece at its
 * start before moving it, so pieces may lie anywhere beforehand.
 */
namespace GameScene.Oskary;

/// <content>Everybody looks at an innocent person, hands the tile on, and looks at the one that comes.</content>
public sealed partial class View
{
    private const float AlibiSeconds = 0.5f;

    /// <summary>Farther away, so that all seats are seen.</summary>
    private static readonly Vector3 AlibiCamera = new(0, 0, -5.9f);

    private async Task ShowAlibis(Board board, CancellationToken token)
    {
        Play(Se.OskaryPhaseCallAlibi);
        await window.AlibiStart(board, token, SkipToken);
        await Task.WhenAll(
            MoveDetectives(board, toFar: false, 1, Ease.OutQuart, token), MoveTiles(board, 0, toFar: false, 1, Ease.OutQuart, null, token),
            TurnCamera(AlibiCamera, token));

        // Of two players both know the shared one already.
        var looks = board.SharedAlibi != null ? 1 : 2;
        // The look is also the index into each player's Alibis: 0 is the tile held first, 1 the
        // one that arrives through HandOn.
        for (var look = 0; look < looks; look++)
        {
            if (look > 0)
                await HandOn(board, look, token);
            await Wait(1, token);
            await LookAtAlibi(board, Seen(board), look, token);
        }
        // The tiles of the last look are the ones still lying there: index 0 after one look, 1
        // after two.
        await Task.WhenAll(
            window.HidePhase(token, SkipToken), MoveDetectives(board, toFar: true, 1.1f, Ease.InQuart, token),
            MoveTiles(board, looks - 1, toFar: true, 1, Ease.InQuart, null, token), TurnCamera(Rest, token));
        // The shared alibi keeps the place beside the body that LaySuspects gave it.
        foreach (var tile in board.Alibis.Where(tile => tile != board.SharedAlibi))
            tiles[tile.Id].Transform.Position = scene.ChipSpawn;
        foreach (var detective in detectives.Values)
            detective.Position = scene.ChipSpawn;
        await Wait(1, token);
    }

    /// <summary>One tile is held up; all others go to their players.</summary>
    private async Task LookAtAlibi(Board board, Player? seen, int look, CancellationToken token)
    {
        // Without a player to look for, no tile is held up, and MoveTiles, which then leaves
        // nobody out, slides all of them away.
        var tile = seen == null ? null : tiles[seen.Alibis[look].Id].Transform;
        // Where the tile lies is noted before it is lifted, so that the last Hold can bring it
        // back exactly there.
        var (place, rotation, gaze) = (tile?.Position ?? default, tile?.Rotation ?? default, scene.GazePoint);
        Play(Se.OskaryTileCheckMe);
        await Task.WhenAll(window.UpdateAlibi(look, board, seen?.Id, token, SkipToken), Look());
        Play(Se.OskaryTileBackMe);
        await Task.WhenAll(MoveTiles(board, look, toFar: false, AlibiSeconds, Ease.OutQuart, seen, token), Hold(place, rotation));

        async Task Look()
        {
            // The gaze point hangs on the camera, so its position is right only once the camera
            // has stopped; ShowAlibis waits for that before the first look.
            await Task.WhenAll(
                MoveTiles(board, look, toFar: true, AlibiSeconds, Ease.InQuart, seen, token), Hold(gaze.Position, gaze.Rotation));
            await Wait(2, token);
        }

        Task Hold(Vector3 place, Quaternion rotation) => tile == null ? Task.CompletedTask : Task.WhenAll(
            Move(tile, place, AlibiSeconds, Ease.OutQuart, token), Turn(tile, rotation, AlibiSeconds, Ease.OutQuart, token));
    }

    /// <summary>Every tile goes round the table to the next player.</summary>
    private Task HandOn(Board board, int look, CancellationToken token)
    {
        Play(Se.OskaryTileRotateAlibi);
        return Task.WhenAll(board.PlayerOrder.Select(player =>
        {
            var (tile, seat) = (tiles[player.Alibis[look].Id].Transform, SeatOf(board, player));
            // The way round the table sets only X and Z and keeps the current Y, because Lift
            // changes the height at the same time.
            return Task.WhenAll(
                Tween.Run(1, Ease.InOutQuart, way => tile.Position = seat.TileOnTheWay(way) with { Y = tile.Position.Y }, token, SkipToken),
                Lift(tile, seat.Tile.Y), Turn(tile, seat.Facing, 1, Ease.InOutQuart, token));
        }).ToArray());

        // Rising 0.35, waiting 0.35 and sinking 0.3 seconds add up to the one second that the way
        // round takes.
        async Task Lift(Transform tile, float height)
        {
            await Rise(tile, height + 0.8f, 0.35f, Ease.OutQuart, token);
            await Wait(0.35f, token);
            await Rise(tile, height, 0.3f, Ease.OutQuart, token);
        }
    }

    /// <summary>Slides everybody's first or second alibi in from the edge of the table, or out.</summary>
    private Task MoveTiles(Board board, int number, bool toFar, float seconds, Ease ease, Player? except, CancellationToken token) =>
        Task.WhenAll(board.PlayerOrder.Where(player => player != except).Select(player =>
        {
            var (tile, seat) = (tiles[player.Alibis[number].Id].Transform, SeatOf(board, player));
            return Slide(tile, seat, seat.Tile, toFar, seconds, ease, token);
        }).ToArray());

    private Task MoveDetectives(Board board, bool toFar, float seconds, Ease ease, CancellationToken token) =>
        Task.WhenAll(board.PlayerOrder.Select(player =>
        {
            var seat = SeatOf(board, player);
            return Slide(detectives[player.Id], seat, seat.Chip with { Y = 0.007f }, toFar, seconds, ease, token);
        }).ToArray());

    private Task Slide(Transform piece, Seat seat, Vector3 near, bool toFar, float seconds, Ease ease, CancellationToken token)
    {
        // The far end takes the height of the near one, so the piece slides level.
        var far = seat.Far with { Y = near.Y };
        (piece.Rotation, piece.Position) = (seat.Facing, toFar ? near : far);
        return Move(piece, toFar ? far : near, seconds, ease, token);
    }
}
