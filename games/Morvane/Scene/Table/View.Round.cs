/*
 * Rebuilds the table for a new round. RoundStart first takes back what the beach scene changed,
 * raises the submarine and starts LayTrack, which gives chips a Lay and in the first round a
 * Tumble too. Used blanks go back to the queue, and the explorers are hidden above the submarine
 * by HoldOver. Only when the track is finished do submarine and explorers come down. Lay depends
 * on lastRoundTakenChips from the last PointCalculation, so the set is emptied only after the
 * laying.
 */
namespace GameScene.Morvane;

/// <content>A round begins: chips rain onto the track or close its gaps, the submarine comes down, and the explorers into it.</content>
public sealed partial class View
{
    /// <summary>Pieces fall from there onto the table.</summary>
    private const float DropHeight = 3;

    /// <summary>Chips this close to their places stay where they are.</summary>
    private const float InPlace = 0.001f;

    /// <summary>Those that were carried when the last round ended; they hop over the others.</summary>
    private HashSet<ChipId> lastRoundTakenChips = [];

    /// <summary>
    /// The share of chance keeps pieces from starting at one height: a Chance() of 0.5 puts them
    /// 3.1 above their place.
    /// </summary>
    private static Vector3 HighAbove(Vector3 place) => place + new Vector3(0, DropHeight + 0.2f * Chance(), 0);

    private async Task RoundStart(RoundStart round, CancellationToken token)
    {
        var board = round.Board;
        if (Vector3.Distance(scene.CameraPivot.Position, cameraHome) > InPlace)
            await Move(scene.CameraPivot, cameraHome, 0.6f, Ease.OutQuart, token);
        (scene.Beach.Active, window.AirRoot.Object.Active) = (false, true);
        var home = scene.BoardPosition.Position;
        // In the first round the submarine already waits up there, where AddSubmarine put it.
        if (board.Round > 1)
            await Move(submarine.Root.Transform, home with { Y = BoardWaitHeight }, 0.4f, Ease.InQuart, token);
        foreach (var ui in playerUis.Values)
            ui.Reset();
        // Runs alongside the whole build-up and is awaited at the end, so the music doesn't start
        // over it.
        var jingle = SoundHolder.PlayWait(Jingle.MrvGameStart, token, SkipToken);

        // ToArray starts all the animations here. Left lazy, the blanks would be read only at the
        // WhenAll, when lyingBlanks is already cleared, and would stay on the track.
        var laying = LayTrack(board, token).Concat(lyingBlanks.Values.Select(blank => PutAway(blank, token))).ToArray();
        foreach (var blank in lyingBlanks.Values)
            waitingBlanks.Enqueue(blank);
        lyingBlanks.Clear();
        window.SetAir(board.Air);
        RefillAir();
        windows.Common.Round.Current = board.Round;
        foreach (var (player, explorer) in explorers)
            HoldOver(board, player, explorer.Transform);
        await Task.WhenAll(laying);

        // In the first round the players put their explorers in.
        var arriving = round.FirstTurn ? [] : explorers.Keys.Select(player => DropIn(board, player, token));
        // The explorers fall while the submarine is still on its way down.
        await Task.WhenAll(arriving.Append(Move(submarine.Root.Transform, home, 2, Ease.OutQuart, token)));
        lastRoundTakenChips = [];
        await jingle;
        Play(Music.Calm);
    }

    private List<Task> LayTrack(IReadOnlyBoard board, CancellationToken token)
    {
        var laying = new List<Task>();
        foreach (var (space, stack) in board.BoardChips.Index())
        {
            // The index in BoardChips is also the index of the place on the track, and within a
            // stack the first chip lies lowest.
            var ground = scene.ChipPosition[space];
            foreach (var (height, chip) in stack.Index())
            {
                var place = ground.Position + new Vector3(0, ChipHeight * height, 0);
                var piece = chips[chip.Id].Transform;
                if (Vector3.DistanceSquared(piece.Position, place) < InPlace)
                    continue;
                // Tumble must come before Lay: it puts the piece up high at once, and Lay then
                // moves it from wherever it is.
                if (board.Round == 1)
                    laying.Add(Tumble(piece, place, ground.Rotation, space * 0.06f, token));
                // The chips go down along the track like a wave. Space 10 starts after 0.6 seconds
                // in the first round and after 0.9 in later ones.
                laying.Add(Lay(chip.Id, place, ground.Rotation, space * 0.06f + (board.Round > 1 ? 0.3f : 0), token));
            }
        }
        return laying;
    }

    /// <summary>
    /// Puts a chip high above its place, turned and tilted, and lets it come level on the way down. What still waits throws no shadow.
    /// </summary>
    private async Task Tumble(Transform piece, Vector3 place, Quaternion rotation, float delay, CancellationToken token)
    {
        piece.Position = HighAbove(place);
        piece.Rotation = rotation * Rotation.About(Vector3.UnitY, Chance() * 360 - 180);
        // The tilt goes on the child, while Lay turns the piece itself, so the two animations
        // don't write to the same rotation.
        var body = piece.Children[0].Transform;
        var level = body.LocalRotation;
        // A Chance() of 0.5 gives no tilt, 0.75 gives 5 degrees.
        body.LocalRotation = level * Rotation.About(Vector3.UnitZ, Chance() * 20 - 10) * Rotation.About(Vector3.UnitX, Chance() * 20 - 10);
        body.Object.Active = false;
        await Wait(delay, token);
        body.Object.Active = true;
        // Half a second and the 0.6 of the turn end together with Settle in Lay, 1.1 seconds after
        // the delay.
        await Wait(0.5f, token);
        await body.TurnLocalTo(level, 0.6f, Ease.OutQuart, token, SkipToken);
    }

    private async Task Lay(ChipId chip, Vector3 place, Quaternion rotation, float delay, CancellationToken token)
    {
        var piece = chips[chip].Transform;
        var hops = lastRoundTakenChips.Contains(chip);
        await Wait(delay, token);
        // A hopping chip has crossed after 0.8 seconds but lands only after a full second, so it
        // comes down onto its place from above. The others move straight there and begin to turn a
        // little later.
        await (hops
            ? Task.WhenAll(Hop(), Glide(piece, place, 0.8f, Ease.OutQuart, token), Turn(piece, rotation, 0.8f, Ease.OutQuart, token))
            : Task.WhenAll(Move(piece, place, 1, Ease.OutQuart, token), Settle()));

        async Task Hop()
        {
            await Rise(piece, place.Y + 0.3f, 0.4f, Ease.OutQuart, token);
            await Wait(0.1f, token);
            await Rise(piece, place.Y, 0.5f, Ease.OutQuart, token);
        }

        async Task Settle()
        {
            await Wait(0.3f, token);
            await Turn(piece, rotation, 0.8f, Ease.OutQuart, token);
        }
    }

    /// <summary>Above the submarine, ready to fall into it. Until then not even a shadow is seen.</summary>
    private void HoldOver(IReadOnlyBoard board, PlayerId player, Transform explorer)
    {
        var place = PlaceOf(board, player, InSubmarine).Position;
        (explorer.Position, explorer.Rotation) = (HighAbove(place), scene.BoardPosition.Rotation);
        explorer.Object.Active = false;
        shadows[player].GroundHeight = place.Y;
    }

    private async Task DropIn(IReadOnlyBoard board, PlayerId player, CancellationToken token)
    {
        // Each explorer waits a different time, so they don't fall in as a block.
        await Wait(0.5f + Chance() / 2, token);
        await Fall(board, player, token);
    }

    private Task Fall(IReadOnlyBoard board, PlayerId player, CancellationToken token)
    {
        // HoldOver switched the explorer off, so it must be switched on before it moves.
        explorers[player].Active = true;
        return Move(explorers[player].Transform, PlaceOf(board, player, InSubmarine).Position, 1 + Chance(), Ease.OutQuart, token);
    }
}
