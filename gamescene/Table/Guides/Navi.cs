using System.Numerics;

namespace GameScene;

public enum NaviAnimationState
{
    Show,
    ToHide,
    Hide,
    ToShow,
}

/// <summary>
/// Lets a guide balloon pop up and go, and keeps it moving while it is there: it pulses for the player it speaks to, and bobs for the
/// others. It moves the balloon itself, so what follows a piece is the balloon's parent, and keeps it on the screen.
/// </summary>
public sealed class Navi : Component
{
    private const float ShowDuration = 0.5f;
    private const float HideDuration = 0.4f;
    private const float Bob = 2;

    private CancellationTokenSource running = new();
    private NaviAnimationState state = NaviAnimationState.Hide;

    /// <summary>The caller gave up in the middle: whatever comes next may begin.</summary>
    private bool isBroken;
    private float baseY;
    private float deltaY;

    /// <summary>Whether the balloon keeps moving.</summary>
    public bool EnableAnimation { get; set; } = true;

    /// <summary>How large it grows when it pulses.</summary>
    public float MaxScale { get; set; } = 1.15f;

    /// <summary>2 for twice as fast; the movement in between keeps its pace.</summary>
    public float ShowHidePlaybackSpeed { get; set; } = 1;

    /// <summary>Ends when the balloon is there, or when something hides it before.</summary>
    public async Task Show(bool isSelf, CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        if (!Begin(NaviAnimationState.ToShow, NaviAnimationState.Show, cancellationToken))
            return;
        if (EnableAnimation)
            Idle(isSelf, running.Token, cancellationToken).Detach();
        await Play(
            token => Object.PopIn(ShowDuration / ShowHidePlaybackSpeed, Ease.OutBack, token, skipToken),
            NaviAnimationState.Show, cancellationToken);
    }

    /// <summary>Ends when the balloon is gone, or when something shows it again.</summary>
    public async Task Hide(CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        if (!Begin(NaviAnimationState.ToHide, NaviAnimationState.Hide, cancellationToken))
            return;
        await Play(
            token => Object.PopOut(HideDuration / ShowHidePlaybackSpeed, token, skipToken), NaviAnimationState.Hide, cancellationToken);
    }

    /// <summary>Takes the present height for its own. Whoever moves the balloon calls it afterwards.</summary>
    public void RememberY()
    {
        baseY = Object.Rect.AnchoredPosition.Y;
        PutAt(baseY + deltaY);
    }

    /// <summary>Without any movement.</summary>
    internal void HideAtOnce()
    {
        running.Cancel();
        PutAt(baseY);
        (Transform.LocalScale, Object.Active) = (Vector3.One, false);
        (state, isBroken) = (NaviAnimationState.Hide, false);
    }

    protected override void OnCreated()
    {
        RememberY();
        Object.Active = false;
    }

    private bool Begin(NaviAnimationState next, NaviAnimationState end, CancellationToken cancellationToken)
    {
        if (!isBroken && (state == next || state == end))
            return false;
        if (!Exists || cancellationToken.IsCancellationRequested)
            return false;
        running.Cancel();
        running.Dispose();
        running = CancellationTokenSource.CreateLinkedTokenSource(Object.Lifetime);
        (state, isBroken) = (next, false);
        return true;
    }

    private async Task Play(Func<CancellationToken, Task> tween, NaviAnimationState end, CancellationToken cancellationToken)
    {
        var own = running.Token;
        using var working = CancellationTokenSource.CreateLinkedTokenSource(own, cancellationToken);
        try
        {
            await tween(working.Token);
            state = end;
        }
        catch (OperationCanceledException) when (own.IsCancellationRequested && !cancellationToken.IsCancellationRequested)
        {
            // What came next has taken over.
        }
        catch (OperationCanceledException)
        {
            isBroken |= !own.IsCancellationRequested;
            throw;
        }
    }

    private async Task Idle(bool isSelf, CancellationToken own, CancellationToken cancellationToken)
    {
        using var working = CancellationTokenSource.CreateLinkedTokenSource(own, cancellationToken);
        var token = working.Token;
        PutAt(baseY);
        await Tween.Wait(0.7f, token);
        if (isSelf)
            await Tween.Swing(0.8f, rest: 0, Ease.OutSine, way => Transform.LocalScale = new Vector3(1 + (MaxScale - 1) * way), token);
        await Tween.Run(0, Bob, 0.8f, Ease.OutSine, BobTo, token);
        await Tween.Swing(1.6f, rest: 0, Ease.OutSine, way => BobTo(Bob - 2 * Bob * way), token);

        void BobTo(float height)
        {
            deltaY = height;
            PutAt(baseY + deltaY);
        }
    }

    private void PutAt(float y) => Object.Rect.AnchoredPosition = Object.Rect.AnchoredPosition with { Y = y };
}
