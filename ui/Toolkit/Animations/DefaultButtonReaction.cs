using System.Numerics;

namespace Ui;

/// <summary>Buttons give way under the finger and spring back.</summary>
public sealed class DefaultButtonReaction(VelkButton button) : IButtonReaction
{
    private CancellationTokenSource? running;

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
            var from = button.Transform.LocalScale.X;
            await Tween.Run(from, to, seconds, ease, scale => button.Transform.LocalScale = new Vector3(scale), running!.Token);
        }
        finally
        {
            IsAnimating = false;
        }
    }

    private void Reset()
    {
        if (running == null)
            return;
        running.Cancel();
        button.Transform.LocalScale = Vector3.One;
    }
}
