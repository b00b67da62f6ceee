namespace GameScene.StageComponent;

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

    private static bool IsTouched()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is Pointer pointer && pointer.Buttons.WasPressed(PointerButton.Main) && !WindowManager.Instance.IsSelectingUi(pointer.Position))
                return true;
        }
        return false;
    }
}
