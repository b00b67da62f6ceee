/*
 * Announces how a placement ended and keeps the numbers on screen in step with the board. Success
 * and ShowPlaced both go through CountPlaced, which opens the Counter box and leaves it open, so
 * each of them closes it afterwards. ReplayStart and ReplayFinish belong together, as the second
 * takes back the Skip button that the first may have given. Where a playbackSpeed is passed, it
 * divides the pop-up times and waits, so 2 halves them.
 */
using GameScene.Tumbrix.Text;

namespace GameScene.Tumbrix.Window;

/// <content>Nothing fell, or something did: one large word, and what it changes for the turn player.</content>
public sealed partial class InGameWindow
{
    /// <summary>
    /// The colour at the limit, and also the one in which numbers flash while DropChests counts.
    /// </summary>
    private static readonly Color Penalty = Color.Hex("D3202E");

    /// <summary>
    /// Fires when Skip is clicked; others listen through SkipRequest.
    /// </summary>
    private readonly Subject<Unit> skipRequest = new();

    /// <summary>From ink to red, the nearer the limit is.</summary>
    public static Color PenaltyChestsColor(int score, int max) => Color.Mix(Palette.Ink, Penalty, Math.Clamp((float)score / max, 0, 1));

    /// <summary>Writes what counts now, without any movement.</summary>
    public void SyncScore(Board board, PlayerId id)
    {
        var (panel, player) = (panels[id], board.Players[id]);
        // Alone, the score is shown, which grows; otherwise the chests left, which shrink.
        panel.OwnedChests.Text = $"{(board.IsSolo ? board.SoloPlayScore : player.UnplacedOwnedChests)}";
        panel.PenaltyChests.Text = $"{player.DisplayPenaltyChestsCount}/{board.PenaltyChestLimit}";
        panel.PenaltyChests.Color = PenaltyChestsColor(player.PenaltyChests.Count, board.PenaltyChestLimit);
        Ui.PlacedChestsCounter.Value.Text = $"{board.PlacedChestsCount}";
    }

    /// <summary>Everybody breathes again. Once a chest was placed, it is counted.</summary>
    /// <param name="hasPlaced">Or somebody was lifted.</param>
    public async Task Success(
        Board board, PlayerId player, bool hasPlaced, float playbackSpeed, CancellationToken cancellationToken, SkipToken skipToken)
    {
        SoundHolder.Play(Se.TumbrixJudgeSuccess, skipToken);
        await Ui.Safe.Root.PopIn(0.4f / playbackSpeed, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(0.6f / playbackSpeed, cancellationToken, skipToken);
        // CountPlaced opens the Counter box, so the same flag decides below whether there is one
        // to close.
        if (hasPlaced)
            await CountPlaced(board, player, playbackSpeed, cancellationToken, skipToken);
        await Tween.Wait(0.5f / playbackSpeed, cancellationToken, skipToken);
        await Task.WhenAll(
            Ui.Safe.Root.PopOut(0.3f / playbackSpeed, cancellationToken, skipToken),
            hasPlaced ? Ui.Counter.Root.PopOut(0.3f / playbackSpeed, cancellationToken, skipToken) : Task.CompletedTask);
    }

    /// <summary>A chest that still stands is counted, whatever else has fallen.</summary>
    public async Task ShowPlaced(Board board, PlayerId player, float playbackSpeed, CancellationToken cancellationToken, SkipToken skipToken)
    {
        await CountPlaced(board, player, playbackSpeed, cancellationToken, skipToken);
        await Tween.Wait(0.5f / playbackSpeed, cancellationToken, skipToken);
        await Ui.Counter.Root.PopOut(0.3f / playbackSpeed, cancellationToken, skipToken);
    }

    /// <summary>Something fell.</summary>
    public async Task ShowDropped(CancellationToken cancellationToken, SkipToken skipToken)
    {
        SoundHolder.Play(Se.TumbrixJudgeFailure, skipToken);
        await Ui.DroppedDescription.Root.PopIn(1, Ease.OutElastic, cancellationToken, skipToken);
        await Tween.Wait(2, cancellationToken, skipToken);
        await Ui.DroppedDescription.Root.PopOut(0.3f, cancellationToken, skipToken);
    }

    /// <param name="enableSkipButton">Where nobody else waits, it can be skipped.</param>
    public Task ReplayStart(bool enableSkipButton, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // Even if the caller allows it, skipping needs offline play; otherwise the button stays
        // hidden and the receiver gets none.
        var canSkip = enableSkipButton && Model.PlayMode == PlayMode.Offline;
        Line.Hide();
        Ui.Skip.Root.Active = canSkip;
        Receiver.Set(new NullSelector(), canSkip ? Ui.Skip.Button : null);
        return Ui.Replay.Root.PopIn(PopSeconds, Ease.OutBack, cancellationToken, skipToken);
    }

    public Task ReplayFinish(CancellationToken cancellationToken, SkipToken skipToken)
    {
        // Takes back what ReplayStart set, whether or not Skip was shown.
        Receiver.Set(new NullSelector(), null);
        Ui.Skip.Root.Active = false;
        return Ui.Replay.Root.PopOut(0.3f, cancellationToken, skipToken);
    }

    private async Task CountPlaced(Board board, PlayerId id, float playbackSpeed, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var left = board.Players[id].UnplacedOwnedChests;
        // The board has counted the chest already, so the number before is worked out: 4 left are
        // counted from 5 to 4, a solo score of 7 from 6 to 7.
        var (before, now) = board.IsSolo ? (board.SoloPlayScore - 1, board.SoloPlayScore) : (left + 1, left);
        SetCounter(Ui.Counter, id, before);
        SoundHolder.Play(Se.TumbrixJudgeLTreasureList, skipToken);
        await Ui.Counter.Root.PopIn(0.4f / playbackSpeed, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(0.3f / playbackSpeed, cancellationToken, skipToken);
        // The last chest gone has a sound of its own; a solo score of zero doesn't mean that, so
        // it is left out.
        SoundHolder.Play(now == 0 && !board.IsSolo ? Se.TumbrixJudgeLTreasureZero : Se.TumbrixJudgeLTreasureMinus1, skipToken);
        // Writes the new number on the plate first, as the next line reads that text back to
        // animate it.
        SyncScore(board, id);
        UiAnimation.Gain(panels[id].OwnedChests, panels[id].OwnedChests.Text, skipToken).Detach();
        // Awaited, unlike the plate's, so the title below can't change while the number still
        // moves.
        await UiAnimation.Gain(Ui.Counter.ChestValue, $"{now}", skipToken, (Palette.Orange.Upper, Palette.Ink));
        await Tween.Wait(0.5f / playbackSpeed, cancellationToken, skipToken);
        // Just one chest left gets a longer look; with none or several it ends here.
        if (left != 1)
            return;
        SoundHolder.Play(Se.TumbrixJudgeLTreasureLast1, skipToken);
        // This title stays after the box has closed, until SetCounter writes the usual one.
        Ui.Counter.ChestTitle.Text = Text.Get(TumbrixText.WordLastOne);
        await Tween.Wait(3 / playbackSpeed, cancellationToken, skipToken);
    }

    /// <summary>
    /// Prepares Counter or CounterMinus before it pops in. Title and colour are written again each
    /// time, since the count before may have left others there.
    /// </summary>
    private void SetCounter(CounterUiElements counter, PlayerId id, int chests)
    {
        var player = match.Seats[id];
        counter.Icon.Icon = UserIcon.Get(player.Icon, PieceColors.ToColor32(colors[id]));
        (counter.ChestIcon.Color, counter.ChestValue.Text, counter.ChestValue.Color) = (colors[id], $"{chests}", Palette.Ink);
        counter.ChestTitle.Text = Text.Get(match.Board.IsSolo ? TumbrixText.WordChestsCount : TumbrixText.WordRemaining);
    }
}
