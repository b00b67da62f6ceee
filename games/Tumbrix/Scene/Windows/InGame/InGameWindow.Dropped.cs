/*
 * Plays the scene after a fall, in the Dropped and CounterMinus boxes. DropChests gets a board
 * that has counted the fall already, so it works out the old numbers by subtraction, shows them,
 * and counts them chest by chest to what the board holds. One order, own chests first and then the
 * others by owner, drives both loops and decides which number moves. ShowLeft does the same
 * subtraction for the plate.
 */
namespace GameScene.Tumbrix.Window;

/// <content>
/// Whose chests have fallen. First they appear one by one, the turn player's own in front; then each goes where it counts: the own ones
/// back to those that are left, the others to the penalties. The player's plate counts along.
/// </content>
public sealed partial class InGameWindow
{
    private const float Between = 0.25f;

    /// <summary>Between two chests that are counted; many go faster, but after the last the number can be read.</summary>
    private const float ShortestCount = 0.6f;
    /// <summary>
    /// Divided by the size of a group, own or others: in a group of three about 0.67 seconds each,
    /// from four on ShortestCount holds. The last of a group gets SecondsToRead instead.
    /// </summary>
    private const float SecondsToCount = 2;
    private const float SecondsToRead = 1.9f;

    /// <summary>A chest that was placed is gone from the player's plate, and one that fell isn't back there before it is counted.</summary>
    public void ShowLeft(Board board, PlayerId id, IReadOnlyList<ChestId> droppedChests) => panels[id].OwnedChests.Text =
        $"{board.Players[id].UnplacedOwnedChests - droppedChests.Count(chest => board.Chests[chest].Owner.Id == id)}";

    /// <param name="droppedChests">As they fell; the board has counted them already.</param>
    public async Task DropChests(
        Board board, PlayerId id, IReadOnlyList<ChestId> droppedChests, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var player = board.Players[id];
        // Each owner's place in the turn order, by which the fallen chests and the older penalties
        // are both sorted.
        var order = board.PlayerOrder.Index().ToDictionary(place => place.Item, place => place.Index);
        Chest[] fallen = [.. droppedChests.Select(chest => board.Chests[chest])];
        Chest[] mine = [.. fallen.Where(chest => chest.Owner == player)];
        Chest[] others = [.. fallen.Where(chest => chest.Owner != player).OrderBy(chest => order[chest.Owner])];
        // What fell is taken off again: with 5 unplaced, of which 2 just came back, the count
        // starts at 3.
        var (chests, penalties) = (player.UnplacedOwnedChests - mine.Length, player.PenaltyChests.Count - others.Length);
        var placed = board.PlacedChestsCount + fallen.Length;
        var panel = panels[id];
        var row = new DroppedRow(Ui.Dropped, [.. mine.Concat(others).Select(chest => colors[chest.Owner.Id])], mine.Length);

        SoundHolder.Play(Se.TumbrixJudgeSTreasureList, skipToken);
        await Ui.Dropped.Root.PopIn(PopSeconds, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(0.5f, cancellationToken, skipToken);
        for (var shown = 1; shown <= fallen.Length; shown++)
        {
            SoundHolder.Play(Se.TumbrixJudgeSTreasureDisplayOn, skipToken);
            row.Show(chest => chest < shown, skipToken);
            await Tween.Wait(Between, cancellationToken, skipToken);
        }
        await Tween.Wait(1, cancellationToken, skipToken);

        // The old numbers have to stand there before the box pops in, or it would open with those
        // of an earlier count.
        SetCounter(Ui.CounterMinus, id, chests);
        WritePenalties(penalties);
        SoundHolder.Play(Se.TumbrixJudgeLTreasureList, skipToken);
        await Ui.CounterMinus.Root.PopIn(PopSeconds, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(0.3f, cancellationToken, skipToken);

        for (var gone = 1; gone <= fallen.Length; gone++)
        {
            var isOwn = gone <= mine.Length;
            SoundHolder.Play(Se.TumbrixJudgeSTreasureDisplayOff, skipToken);
            // Chest gone - 1 leaves the row, the one that is counted in this round.
            row.Show(chest => chest >= gone, skipToken);
            await Tween.Wait(0.2f, cancellationToken, skipToken);
            Ui.PlacedChestsCounter.Value.Text = $"{placed - gone}";
            // Used for the others' chests only: with 2 own ones and 4 older penalties, gone = 3 is
            // the first of the others and gives 5.
            var count = penalties + gone - mine.Length;
            if (isOwn)
            {
                Count(Se.TumbrixJudgeLTreasurePlus1, Ui.CounterMinus.ChestValue, $"{chests + gone}", Palette.Ink);
                UiAnimation.Gain(panel.OwnedChests, $"{chests + gone}", skipToken).Detach();
            }
            else
            {
                // The large counter may run past the limit, while the number on the plate stops at
                // it.
                Count(Se.TumbrixJudgePTreasurePlus1, Ui.CounterMinus.DroppedValue, PenaltyText(count), ColorOf(count));
                (panel.PenaltyChests.Text, panel.PenaltyChests.Color) = (PenaltyText(Math.Min(count, board.PenaltyChestLimit)), ColorOf(count));
                ShowPenalties(count);
            }
            var isLast = gone == mine.Length || gone == fallen.Length;
            // The divisor is never zero, as a group has at least one chest when its turn comes.
            var seconds = isLast ? SecondsToRead : MathF.Max(SecondsToCount / (isOwn ? mine : others).Length, ShortestCount);
            await Tween.Wait(seconds - 0.2f, cancellationToken, skipToken);
        }
        if (board.Phase == Phase.GameResult)
            await SoundHolder.PlayWait(Se.TumbrixJudgePTreasureFull, cancellationToken, skipToken);
        await Tween.Wait(0.7f, cancellationToken, skipToken);
        await Task.WhenAll(
            Ui.Dropped.Root.PopOut(0.3f, cancellationToken, skipToken), Ui.CounterMinus.Root.PopOut(0.3f, cancellationToken, skipToken));

        // The movement is detached, so the waits in the loop alone set the pace.
        void Count(Se sound, VelkText number, string value, Color settled)
        {
            SoundHolder.Play(sound, skipToken);
            UiAnimation.Gain(number, value, skipToken, (Penalty, settled)).Detach();
        }

        void WritePenalties(int count)
        {
            (Ui.CounterMinus.DroppedValue.Text, Ui.CounterMinus.DroppedValue.Color) = (PenaltyText(count), ColorOf(count));
            ShowPenalties(count);
        }

        // Older penalties come first and the newly fallen last, so each higher count adds one
        // chest at the end. This relies on the player's penalties already holding the others.
        void ShowPenalties(int count) => Ui.CounterMinus.Penalties.Show(
            player.PenaltyChests.Except(others).OrderBy(chest => order[chest.Owner]).Concat(others).Take(count).Select(chest => colors[chest.Owner.Id]));

        string PenaltyText(int count) => $"{count}/{board.PenaltyChestLimit}";

        Color ColorOf(int count) => PenaltyChestsColor(count, board.PenaltyChestLimit);
    }
}
