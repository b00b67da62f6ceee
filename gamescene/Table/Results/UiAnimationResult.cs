/*
 * Brings in the rows of a result and closes with a sound. The ResultWindowAnimation variants all
 * run CountUp first, which shrinks the rows to nothing, scales them up one place at a time and
 * hands first place to Distinguish. They differ in what follows: two start the sound without
 * awaiting it, while ResultWindowAnimation2 waits for its end or for a press. The pulse that
 * Distinguish starts is not awaited and can run on after these tasks have ended.
 */
using System.Numerics;

namespace GameScene;

/// <content>The rows of a result pop up place by place, as they are given: the last place first.</content>
public static partial class UiAnimation
{
    private const float WinnerScale = 1.1f;

    /// <param name="lastResult">This is the end of the game, not of a round.</param>
    public static async Task ResultWindowAnimation(
        IReadOnlyList<(int Place, RectTransform Row)> targets, Se lastSe, bool lastResult,
        CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        await CountUp(targets, lastResult, cancellationToken, skipToken);
        SoundHolder.Play(lastSe, skipToken);
    }

    public static async Task ResultWindowAnimation(
        IReadOnlyList<(int Place, RectTransform Row)> targets, Jingle lastJingle, bool lastResult,
        CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        await CountUp(targets, lastResult, cancellationToken, skipToken);
        SoundHolder.Play(lastJingle, skipToken);
    }

    /// <summary>The music steps back for the last sound, and the game waits until it has been heard.</summary>
    /// <param name="enough">Whoever presses meanwhile needn't wait; the sound goes on.</param>
    public static async Task ResultWindowAnimation2(
        IReadOnlyList<(int Place, RectTransform Row)> targets, Se lastSe, bool lastResult, Observable<Unit> enough,
        CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        await CountUp(targets, lastResult, cancellationToken, skipToken);
        // Ends the wait for a press once the sound is over. Hear keeps the outer token instead, so
        // a press neither cuts the sound nor brings the music back early.
        using var waiting = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        var hearing = Hear();
        hearing.Detach();
        // WhenAny yields the task that finished first; the second await is on that task itself, so
        // its failure or cancellation surfaces here.
        await await Task.WhenAny(hearing, enough.FirstAsync(waiting.Token));
        waiting.Cancel();

        async Task Hear()
        {
            using var softer = InGameSoundPlayer.BgmVolumeDown();
            await SoundHolder.PlayWait(lastSe, cancellationToken, skipToken);
        }
    }

    /// <summary>Rows that matter more come larger than the others, and pulse for as long as they are shown.</summary>
    public static async Task Distinguish(RectTransform[] rows, Se sound, CancellationToken cancellationToken, SkipToken skipToken)
    {
        SoundHolder.Play(sound, skipToken);
        await ScaleAll(rows, WinnerScale, 0.6f, Ease.OutBack, cancellationToken, skipToken);
        Pulse(rows, cancellationToken).Detach();
    }

    private static async Task CountUp(
        IReadOnlyList<(int Place, RectTransform Row)> targets, bool lastResult, CancellationToken cancellationToken, SkipToken skipToken)
    {
        foreach (var (_, row) in targets)
            row.LocalScale = Vector3.Zero;
        await Tween.Wait(0.5f, cancellationToken, skipToken);
        // GroupBy keeps the order in which places first appear, so the caller's order decides, and
        // equal places come up together: 3, 2, 2, 1 makes three steps.
        foreach (var group in targets.GroupBy(target => target.Place, target => target.Row))
        {
            RectTransform[] rows = [.. group];
            if (group.Key != 1)
            {
                SoundHolder.Play(Se.CommonScore, skipToken);
                await ScaleAll(rows, 1, 0.5f, Ease.OutBack, cancellationToken, skipToken);
                continue;
            }
            await Tween.Wait(0.8f, cancellationToken, skipToken);
            await Distinguish(rows, lastResult ? Se.CommonWinner : Se.CommonScore, cancellationToken, skipToken);
        }
        await Tween.Wait(lastResult ? 1 : 0.5f, cancellationToken, skipToken);
    }

    private static async Task Pulse(RectTransform[] rows, CancellationToken cancellationToken)
    {
        // Tied to the first row's lifetime as well, so that the pulse stops when that row goes;
        // rows must therefore not be empty.
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, rows[0].Object.Lifetime);
        while (true)
        {
            // Shrinks first, since Distinguish leaves the rows at WinnerScale. No skip token is
            // passed, so a skip doesn't reach the pulse, and only an exception from ScaleAll, as
            // on cancellation, ends the loop.
            await ScaleAll(rows, 1, 0.8f, Ease.OutSine, ended.Token);
            await ScaleAll(rows, WinnerScale, 0.8f, Ease.OutSine, ended.Token);
        }
    }

    private static Task ScaleAll(
        RectTransform[] rows, float scale, float seconds, Ease ease, CancellationToken cancellationToken, SkipToken skipToken = default) =>
        Task.WhenAll(rows.Select(row => row.ScaleTo(scale, seconds, ease, cancellationToken, skipToken)));
}
