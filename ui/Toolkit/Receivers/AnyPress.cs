using System.Numerics;
using R3;

namespace Ui;

/// <summary>A press of anybody at this device that no window has used, with whatever they hold.</summary>
public static class AnyPress
{
    /// <summary>Without controllers.</summary>
    public static Observable<Unit> ObserveTouch() => Observable.EveryUpdate().Where(_ => IsTouched());

    public static Observable<Unit> Observe() => Observable.Merge(
        ObserveTouch(),
        InputManager.Controllers.Select(
            controllers => controllers.Select(controller => controller.InGame.Input.Where(input => input == InGameInput.Submit)).Merge())
            .Switch().AsUnitObservable());

    /// <summary>
    /// Those that bring the end of what begins to be shown now. They aim at nothing, so that only the time tells whether they were meant for something
    /// before. Whoever presses awaits what comes next.
    /// </summary>
    public static Observable<Unit> ObserveEnough()
    {
        var noticed = Core.Host.Loop.Time.Elapsed + Core.Host.Presses.SecondsToNotice;
        return Observe().Where(_ => Core.Host.Loop.Time.Elapsed > noticed).Do(static _ => Core.Host.Presses.NoteMove());
    }

    private static bool IsTouched()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is Pointer pointer && pointer.Buttons.WasPressed(PointerButton.Main) && !IsUsed(pointer.Position))
                return true;
        }
        return false;
    }

    /// <summary>A button that can't be pressed now uses nothing.</summary>
    private static bool IsUsed(Vector2 place) =>
        !WindowManager.Instance.AllowTouchObjectInGame()
        || (Core.Host.Ui.HitAt(place) is { } hit && hit.GetAbove<VelkSelectable>() is not { IsActive: false });
}
