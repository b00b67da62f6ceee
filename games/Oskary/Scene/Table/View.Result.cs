/*
 * Plays the end of a round and of the game. RoundResult runs ShowTruth, which turns the tiles over
 * through Reveal, then ShowBlunders, which lifts the criminal and turns the wrong chips, and
 * finally opens the score table. Hover keeps the criminal in the air long after ShowBlunders has
 * returned, and stops only when the shared source "hovering" is cancelled. ShowGameResult does
 * that before it lowers the tile, and so does the start of the next round.
 */
namespace GameScene.Oskary;

/// <content>The truth: one tile after the other turns over, wrong chips show their other side, and somebody takes them.</content>
public sealed partial class View
{
    /// <summary>Farther up, for the chips that rise.</summary>
    private static readonly Vector3 ChipCamera = new(0, 0.42f, 0);

    /// <summary>A press brings the end of each part, and what it tells stays until the next one.</summary>
    private async Task RoundResult(RoundResult result, CancellationToken token)
    {
        var board = result.Board;
        await ShowUntilPressed(() => ShowTruth(board, token));
        await ShowUntilPressed(() => ShowBlunders(board, token));
        await ShowUntilPressed(() => Wait(4, token));
        await window.RoundFinished(token, SkipToken);
        Play(Music.Result);
        Play(Se.OskaryResultAppear);
        var table = await windows.OpenRoundResult(board, token);
        try
        {
            await ShowUntilPressed(() => table.View.Show(token, SkipToken));
            window.UpdateScore(board);
            await ShowUntilPressed(() => Wait(4, token));
        }
        finally
        {
            // Also reached when the wait is cancelled; by then the window may already have been
            // destroyed along with its surroundings.
            if (!table.Root.IsDestroyed)
                table.CloseImmediate();
        }
    }

    private async Task ShowTruth(Board board, CancellationToken token)
    {
        await Wait(1, token);
        HideMarks();
        await ShowEye(null, token);
        sounds.Stop(0.75f);
        await Wait(1, token);
        Play(Music.Truth);
        Play(Se.OskaryPhaseCallTruth);
        await window.RoundResultStart(token, SkipToken);
        await Wait(1, token);
        await Reveal(board.DeadBody, Se.OskaryTileTurnDead, isLast: false, token);

        // Whom most could see comes first.
        var players = board.Players.Values;
        // Sorted by how many players have not seen a suspect, fewest first, and then by how many
        // declared it last. If three players have the unseen indices 0, 0 and 2, the counts are 2,
        // 0 and 1, and the order is 1, 2, 0. Remaining ties keep the order on the table.
        var order = Enumerable.Range(0, Constant.Suspects)
            .OrderBy(suspect => players.Count(player => player.UnseenIndex == suspect))
            .ThenBy(suspect => players.Count(player => player.LastDeclaredIndex == suspect));
        // The sound belongs to the turn in the sequence, not to the suspect; with three suspects
        // the last turn is i = 2.
        foreach (var (i, suspect) in order.Index())
            await Reveal(board.Suspects[suspect], SuspectTurns[i], isLast: i == 2, token);
    }

    private async Task ShowBlunders(Board board, CancellationToken token)
    {
        var criminal = Board.GetCriminalIndex(board.Suspects);
        tiles[board.Suspects[criminal].Id].Guilty.Active = true;
        // A new source for each round, because a cancelled one can't be used again. It also ends
        // with the scene.
        hovering = CancellationTokenSource.CreateLinkedTokenSource(scene.Root.Lifetime);
        Hover(tiles[board.Suspects[criminal].Id].Transform, hovering.Token).Detach();
        await SoundHolder.PlayWait(Se.OskaryTileTurnCriminal, token, SkipToken);
        await window.TellCulprit(board.Suspects, token, SkipToken);
        scene.SpreadLight();
        await TurnCamera(ChipCamera, token);
        // Where counts piles by suspect, so leaving out the criminal's index leaves just the piles
        // on innocent suspects.
        await TurnWrongChips([.. board.Declarations.Where((_, suspect) => suspect != criminal)], token);
        await Task.WhenAll(window.RoundResultFinished(board, token, SkipToken), TurnCamera(Rest, token));
    }

    private async Task Reveal(PersonTile tile, Se se, bool isLast, CancellationToken token)
    {
        var piece = tiles[tile.Id].Transform;
        scene.PointLight(piece.Position, 0.4f);

        // Halfway to the middle, and from a little farther: the other suspects and all chips stay in the picture.
        var middle = piece.Position with { X = (piece.Position.X + scene.SuspectPosition[1].X) / 2 };
        // For the left suspect at X -0.055 and the middle one at -0.475, the camera aims at
        // -0.265. The middle suspect and the body share one X and are not shifted.
        using var closeUp = await CloseUp(middle, distance: 4.7f, token);
        await Wait(isLast ? 0.6f : 0, token);
        var height = piece.Position.Y;
        // Rising changes only the height and Turn only the rotation, so both can run at once. Turn
        // takes longer, so the tile hangs in the air until it has turned.
        await Task.WhenAll(Rise(piece, height + 0.5f, 0.35f, Ease.OutQuart, token), Turn());
        await Wait(0.3f, token);
        await Task.WhenAll(Rise(piece, height, 0.3f, Ease.OutSine, token), closeUp.Return(token, SkipToken));
        await Wait(0.5f, token);

        async Task Turn()
        {
            await Wait(0.1f, token);
            // The last tile's sound starts 0.2 seconds before it turns; for the others the turn
            // begins at once and the sound follows 0.1 seconds later.
            if (isLast)
            {
                Play(se);
                await Wait(0.2f, token);
            }
            else
            {
                SoundHolder.PlayDelay(0.1f, se, SkipToken);
            }
            await TurnOver(piece, 1.4f, Ease.OutElastic, token);
        }
    }

    /// <summary>
    /// Never returns by itself, so it must be detached and not awaited. The height is read once at
    /// the start, when the tile has to be lying on the table.
    /// </summary>
    private async Task Hover(Transform tile, CancellationToken token)
    {
        var height = tile.Position.Y;
        await Rise(tile, height + 0.4f, 0.3f, Ease.OutQuart, token);
        while (true)
        {
            await tile.MoveAxisTo(1, height + 0.1f, 0.8f, Ease.OutSine, token);
            await tile.MoveAxisTo(1, height + 0.4f, 0.8f, Ease.OutSine, token);
        }
    }

    /// <summary>From the newest down they rise and turn over; when all have, they fall in the order in which they were placed.</summary>
    private async Task TurnWrongChips(IReadOnlyList<Chip>[] piles, CancellationToken token)
    {
        // Counted from the newest: in a pile of three the chips rise to 0.55, 0.47 and 0.39 above
        // their places, each 0.25 seconds after the one before. ToArray starts all of them at
        // once, in all piles together.
        await Task.WhenAll(piles.SelectMany(pile => pile.Reverse().Select((chip, i) => Lift(chips[chip.Id], i))).ToArray());
        // Counted from the oldest, which hangs lowest: it drops after 0.5 seconds, the next after
        // 0.7, so no chip has to fall past another of its pile.
        await Task.WhenAll(piles.SelectMany(pile => pile.Select((chip, i) => Fall(chips[chip.Id], i))).ToArray());

        async Task Lift(DetectiveChipElements chip, int number)
        {
            // This and the next line run before the first wait, so each chip is carried and its
            // place noted before any of them rises.
            chip.Piece.Motion = PieceMotion.Carried;
            var place = chip.Transform.Position;
            await Wait(number * 0.25f, token);
            Play(Se.OskaryChipTurn);
            await Task.WhenAll(Move(chip.Transform, place + new Vector3(0, 0.55f - 0.08f * number, 0), 0.4f, Ease.OutQuart, token), Turn());

            async Task Turn()
            {
                await Wait(0.1f, token);
                await Task.WhenAll(
                    chip.Body.TurnBy(Vector3.UnitZ, 180, 0.4f, Ease.OutBack, token, SkipToken), chip.ShrinkIcon(token, SkipToken));
            }
        }

        async Task Fall(DetectiveChipElements chip, int number)
        {
            await Wait(0.5f + 0.2f * number, token);
            chip.Piece.Drop(SkipToken);
            Play(Se.OskaryChipFall);
            // A fixed time for landing; nothing checks whether the chip has come to rest.
            await Wait(0.75f, token);
        }
    }

    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        // Must come before Rise below, or Hover would go on setting the same tile's height.
        hovering.Cancel();
        window.ShowGameResult();
        var board = result.Board;
        var criminal = tiles[board.Suspects[Board.GetCriminalIndex(board.Suspects)].Id].Transform;
        // All suspects lie at the same height, so the first one's serves for whichever is the
        // criminal.
        await Rise(criminal, scene.SuspectPosition[0].Y, 0.3f, Ease.InQuart, token);
        await ShowWinner(board, token);
        windows.Time.StartGameResult(match.Model.PlayMode);
        // Held until the method ends, so the time stays paused while the result is shown.
        using var pause = windows.Time.Pause(token);
        await windows.ShowResult(result, token, SkipToken);
    }
}
