using System.Numerics;

namespace Ui.Window;

/// <summary>A ring that fills while somebody holds the button.</summary>
internal sealed class FinishTimer
{
    private const float AnimationSeconds = 0.3f;
    private const float SeenFrom = 0.01f;

    private readonly ControllerConnectUiElements.FinishTimerUiElements ui;
    private float seconds;
    private float goal;
    private bool isShown;

    public FinishTimer(ControllerConnectUiElements.FinishTimerUiElements ui)
    {
        this.ui = ui;
        ui.Root.Active = false;
        ui.Root.Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>True once the button has been held long enough. As soon as that is another time, it counts anew.</summary>
    public bool Step(bool holding, float secondsToFill)
    {
        seconds = holding && goal == secondsToFill ? seconds + Core.DeltaTime : 0;
        goal = secondsToFill;
        if (isShown != seconds > SeenFrom)
        {
            isShown = !isShown;
            Animate(Tween.Renew(this)).Detach();
        }
        if (isShown)
            ui.Fill.Fill = Math.Min(seconds / secondsToFill, 1);
        return seconds > secondsToFill;
    }

    private async Task Animate(CancellationToken token)
    {
        if (isShown)
            ui.Root.Active = true;
        await ui.Root.Transform.ScaleTo(isShown ? 1 : 0, AnimationSeconds, isShown ? Ease.OutBack : Ease.InBack, token);
        ui.Root.Active = isShown;
    }
}
