/*
 * Drives the fill of one image between 0, open, and 1, covered. Open and Close hand their steps to
 * Run, which disables the model's inputs while they last and gives them back even when a step
 * throws. CloseSoon covers at once, without a tween, and does nothing during an animation.
 */
namespace Zabo.Scene;

/// <summary>Covers the screen clockwise, as a hand of a clock would. The latest request counts.</summary>
public sealed class TransitionWipe : Component, ITransition
{
    public bool IsOpen { get; private set; } = true;

    public bool IsAnimating { get; private set; }

    private Image Cover => field ??= Object.GetOrAdd<Image>();

    public Task Open(IModel model) => Run(model, async () =>
    {
        // The phases meet at a fill of 0.7 and take 0.6 and 0.4 seconds, so the wipe slows down
        // and speeds up again within one second.
        await AnimatePhase(Ease.OutExpo, 1, 0.7f, 0.6f);
        await AnimatePhase(Ease.InExpo, 0.7f, 0, 0.4f);
        Object.Active = false;
        IsOpen = true;
    });

    public Task Close(IModel model) => Run(model, async () =>
    {
        Object.Active = true;
        await AnimatePhase(Ease.OutExpo, 0, 0.7f, 0.6f);
        await AnimatePhase(Ease.InExpo, 0.7f, 1, 0.4f);
        IsOpen = false;
    });

    public void CloseSoon()
    {
        if (IsAnimating)
            return;
        Cover.Fill = 1;
        Object.Active = true;
        IsOpen = false;
    }

    protected override void OnCreated() => Object.Active = false;

    private async Task Run(IModel model, Func<Task> animation)
    {
        IsAnimating = true;
        var busy = model.DisableInputs();
        try
        {
            await animation();
        }
        finally
        {
            busy.Dispose();
            IsAnimating = false;
        }
    }

    private async Task AnimatePhase(Ease ease, float from, float to, float seconds)
    {
        // Either token ends the phase: the one from Renew or the object's lifetime.
        using var token = CancellationTokenSource.CreateLinkedTokenSource(Tween.Renew(Cover), Object.Lifetime);
        await Tween.Run(from, to, seconds, ease, phase => Cover.Fill = phase, token.Token);
    }
}
