/*
 * Plays a detective's turn at the table, in handlers that the constructor registers for TurnStart,
 * DeclareCriminal and TurnEnd. TurnStart lets ShowLook take up two suspects and put them back,
 * then starts the clock and the hint; DeclareCriminal hides both and drops the accusing chip;
 * TurnEnd stops what marked the turn. Seen(board) decides whether faces are held up or backs slide
 * away. Tiles and chips come from dictionaries shared with the rest of the class, as does random,
 * whose draws must stay equal in number and order on all devices.
 */
using VelkCore.Random;

namespace GameScene.Oskary;

/// <content>A detective looks at two suspects and puts a chip on one of the three.</content>
public sealed partial class View
{
    private const float LookSeconds = 0.5f;

    /// <summary>Two tiles are held up that far from the middle.</summary>
    private static readonly Vector3 Aside = new(0.27f, 0, 0);

    private async Task TurnStart(TurnStart start, CancellationToken token)
    {
        var (board, player) = (start.Board, start.Board.TurnPlayer);
        var isHere = match.IsHere(player.Id);

        // Whom others have looked at stands beside their names: nobody has to watch them do it.
        await (isHere ? ShowLook(board, player, token) : ShowUntilPressed(() => ShowLook(board, player, token)));
        // The clock starts only after the look has been awaited, so that costs no thinking time.
        windows.Time.Start(match.TimeLimit, isHere, SkipToken);
        using var pause = windows.Time.Pause(token);
        await window.ThinkingStart(player.Id, isHere, token, SkipToken);
    }

    private async Task ShowLook(Board board, Player player, CancellationToken token)
    {
        // Seen gives null where strangers watch, so this is false there and the backs slide away.
        var isSeen = player == Seen(board);
        window.Line.Show(match.Seats[player.Id]);
        await window.TurnStart(player.Id, token, SkipToken);
        await windows.Common.TurnStart(match.Seats[player.Id], windows.Time, token, SkipToken);
        await Wait(1, token);

        // The order is ascending: with UnseenIndex 1 this is [0, 2], and HoldUp puts suspect 0 on
        // the positive side.
        int[] seen = [.. Enumerable.Range(0, Constant.Suspects).Where(suspect => suspect != player.UnseenIndex)];
        var pieces = seen.Select(suspect => tiles[board.Suspects[suspect].Id]).ToArray();
        Play(isSeen ? Se.OskaryTileCheckMe : Se.OskaryTileCheckOthers);
        await (isSeen ? HoldUp(pieces, token) : SlideTo(SeatOf(board, player).Far, pieces, token));
        await window.LookTile(player, token, SkipToken);
        await Wait(1.2f, token);
        Play(isSeen ? Se.OskaryTileBackMe : Se.OskaryTileBackOthers);
        // PutBack draws one jitter per piece whether or not faces were shown, which keeps random
        // in step between devices.
        await Task.WhenAll(seen.Select(suspect =>
            PutBack(tiles[board.Suspects[suspect].Id].Transform, scene.SuspectPosition[suspect], isSeen, token)).ToArray());
    }

    /// <summary>Each stays on the side where it came from; from now on its back tells this device who it is.</summary>
    private async Task HoldUp(PersonTileObject[] pieces, CancellationToken token)
    {
        var gaze = scene.GazePoint;
        await Task.WhenAll(pieces.SelectMany((piece, i) => new[]
        {
            Move(piece.Transform, gaze.Position + (i == 0 ? Aside : -Aside), LookSeconds, Ease.OutQuart, token),
            Turn(piece.Transform, gaze.Rotation, LookSeconds, Ease.OutQuart, token),
        }).ToArray());
        // The watermarks outlast the look; HideMarks takes them away.
        foreach (var piece in pieces)
            piece.Watermark.Active = true;
    }

    private Task SlideTo(Vector3 far, PersonTileObject[] pieces, CancellationToken token) =>
        Task.WhenAll(pieces.Select(piece => Task.WhenAll(
            Glide(piece.Transform, far, LookSeconds, Ease.InQuart, token),
            Rise(piece.Transform, piece.Transform.Position.Y + 0.5f, 0.3f, Ease.OutSine, token))).ToArray());

    /// <summary>
    /// Aims at absolute values, so it undoes HoldUp and SlideTo alike.
    /// </summary>
    private Task PutBack(Transform piece, Vector3 place, bool isSeen, CancellationToken token) => Task.WhenAll(
        Glide(piece, place, LookSeconds, Ease.OutQuart, token),
        Rise(piece, place.Y, LookSeconds, isSeen ? Ease.OutQuart : Ease.InSine, token),
        Turn(piece, NextJitter(), LookSeconds, Ease.OutQuart, token));

    private async Task DeclareCriminal(DeclareCriminal declared, CancellationToken token)
    {
        var (board, suspect) = (declared.Board, declared.Input.DeclareIndex);
        windows.Time.Hide();
        await Task.WhenAll(window.ThinkingFinish(token, SkipToken), ShowEye(null, token), Wait(0.3f, token));

        // The board already counts this declaration, so the new chip is the last of the pile.
        var pile = board.Declarations[suspect];
        await Task.WhenAll(pile.SkipLast(1).Select(below => chips[below.Id].HideIcon(token, SkipToken)).ToArray());
        var chip = chips[pile[^1].Id];
        // Each chip lies 0.1 further along z than the one before: the third gets 0.2. It starts 1
        // above its place, to be dropped below.
        chip.Transform.Position = scene.DetectiveChipPositions[suspect] + new Vector3(0, 1, (pile.Count - 1) * 0.1f);
        chip.Transform.LocalRotation = Quaternion.Identity;
        chip.Body.LocalRotation = Rotation.About(Vector3.UnitY, random.NextRange(-15f, 15f));
        chip.Root.Active = true;
        window.ChipDrop(declared.Player, suspect);
        chip.Piece.Drop(SkipToken);
        // One sound for each height of the pile; ChipSets has five, so a pile may hold at most
        // five chips.
        Play(ChipSets[pile.Count - 1]);
        await Task.WhenAll(chip.IconRoot.PopIn(0.4f, Ease.OutBack, token, SkipToken), Wait(0.75f, token));
        // After the last in the order nobody is left to accuse, and the eye hidden above stays
        // hidden.
        if (declared.Player == board.PlayerOrder[^1].Id)
            return;
        await ShowEye(board.Suspects[suspect], token);
        await Wait(0.2f, token);
    }

    private void TurnEnd(TurnEnd end)
    {
        window.TurnFinish();
        windows.Common.TurnFinish();
    }
}
