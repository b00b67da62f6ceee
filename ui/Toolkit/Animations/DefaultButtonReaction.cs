/*
 * Shrinks a button to 0.85 of its size while it is pressed and lets it grow back to 1 on release
 * or exit. Each pointer event goes through Start, which cancels the running animation before the
 * next begins, so that one cancellation source is shared by all of them. Every step of a tween
 * passes through Resize, which also widens the hit area by what the smaller scale takes away.
 * Disabling the button cancels the tween and restores full size.
 */
using System.Numerics;

namespace Ui;

/// <summary>Buttons give way under the finger and spring back.</summary>
public sealed class DefaultButtonReaction(VelkButton button) : IButtonReaction
{
    private CancellationTokenSource? running;

    /// <summary>By how much the button can be hit farther outside, because it is smaller now.</summary>
    private Vector4 given;

    public bool IsAnimating { get; private set; }

    public bool IsPressing { get; private set; }

    public void OnInteractableChanged(bool isInteractable)
    {
        if (!isInteractable)
            Reset();
    }

    public void OnPointerDown(PointerEvent pointer) => Start(OnPointerDownAnimate);

    public void OnPointerUp(PointerEvent pointer) => Start(OnPointerUpAnimate);

    public void OnPointerExit(PointerEvent pointer) => Start(OnPointerUpAnimate);

    public void OnSelect()
    {
        // A gamepad sends no pointer down and up here, so selecting plays both in a row.
        if (InputManager.Active && InputManager.Mode.CurrentValue == InputMode.Gamepad)
            Start(OnPointerClickAnimate);
    }

    public void OnButtonDisabled() => Reset();

    public async Task OnPointerDownAnimate()
    {
        IsPressing = true;
        await Scale(0.85f, 0.1f, Ease.OutExpo);
    }

    public async Task OnPointerUpAnimate()
    {
        try
        {
            await Scale(1, 0.15f, Ease.OutSine);
        }
        finally
        {
            IsPressing = false;
        }
    }

    public async Task OnPointerClickAnimate()
    {
        await OnPointerDownAnimate();
        await OnPointerUpAnimate();
    }

    private void Start(Func<Task> animation)
    {
        running?.Cancel();
        running = new CancellationTokenSource();
        animation().Detach();
    }

    private async Task Scale(float to, float seconds, Ease ease)
    {
        IsAnimating = true;
        try
        {
            // Starts at the present scale, so a release halfway through a press, say at 0.9, goes
            // on from there without a jump.
            var from = button.Transform.LocalScale.X;
            await Tween.Run(from, to, seconds, ease, Resize, running!.Token);
        }
        finally
        {
            IsAnimating = false;
        }
    }

    /// <summary>It gives way, but not from under the finger: who presses its edge hits it all the same.</summary>
    private void Resize(float scale)
    {
        button.Transform.LocalScale = new Vector3(scale);
        if (button.Transform is not RectTransform rect || button.Object.Get<Graphic>() is not { } target)
            return;
        // Padding is in the button's own units, which shrink with it: 100 wide at 0.85 gives 17.6,
        // or 8.8 a side with a centred pivot, which is 7.5 at that scale, just what each edge
        // moved in.
        var (size, way) = (rect.Size * Math.Max(1 / scale - 1, 0), rect.Pivot);
        // Only the share given last time is taken back, so padding that others set is kept.
        var gives = new Vector4(size.X * way.X, size.Y * way.Y, size.X * (1 - way.X), size.Y * (1 - way.Y));
        (target.HitPadding, given) = (target.HitPadding + gives - given, gives);
    }

    private void Reset()
    {
        // Without a started animation the scale was never touched here.
        if (running == null)
            return;
        running.Cancel();
        Resize(1);
    }
}
