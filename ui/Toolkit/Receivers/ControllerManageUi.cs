using R3;
using Ui.Text;

namespace Ui;

/// <summary>Asks the players for their controllers, and again when one is lost.</summary>
public static class ControllerManageUi
{
    /// <summary>Says so when there are too few controllers, which are then shared until the next choice.</summary>
    public static async Task<(ControllerMap Map, bool IsBack)> ConnectControllers(
        IModel model, bool allowBack, IControllerConnectOptions options)
    {
        var (map, isTooFew, isBack) = await InputManager.ReconnectDeviceFlow(allowBack, options);
        if (isTooFew && options is DefaultControllerConnectOptions)
            await Tell(model, options.PlayerNum < 5 ? MessageDialogText.WarningNotEnoughControllers : MessageDialogText.WarningControllerLimit);
        return (map, isBack);
    }

    /// <summary>
    /// Until disposed, a controller that plays and is gone for a second brings up the choice of controllers. Those who share what is left
    /// choose again when another one comes and there are enough.
    /// </summary>
    public static IDisposable WatchController(IModel model)
    {
        var (isChecking, known) = (false, InputManager.Controllers.CurrentValue.Count);
        return Static.Repository.GetObservable(Tag<ControllerMap>.Type)
            .CombineLatest(InputManager.Controllers.Skip(1), (stored, controllers) => stored.Value)
            .SubscribeToTask(async (map, token) =>
            {
                await Frame.Delay(1, token);
                if (isChecking)
                    return;
                isChecking = true;
                try
                {
                    await Check(map);
                }
                finally
                {
                    isChecking = false;
                }
            });

        async Task Check(ControllerMap? map)
        {
            var connected = InputManager.Controllers.CurrentValue;
            var hasCome = connected.Count > known;
            known = Math.Max(known, connected.Count);
            if (WindowManager.Instance == null || map?.Options is not { } options)
                return;
            var playing = map.GetUsingControllerIds();
            var isLost = playing.Except(connected.Select(controller => controller.ControllerId)).Any();
            var canStopSharing = playing is [] && hasCome && connected.Count >= options.PlayerNum;
            if (!isLost && !canStopSharing)
                return;
            ControllerMap next;
            do
                next = (await ConnectControllers(model, false, options)).Map;
            while (options is RequireControllerGameControllerConnectOptions && next.Options == null
                && InputManager.Controllers.CurrentValue.Count > 0 && !await AgreeToEnd());
            known = InputManager.Controllers.CurrentValue.Count;
            Static.Repository.Save(next.Options == null && options is DefaultControllerConnectOptions ? new ControllerMap(null, options) : next);
        }

        // The game can't go on while somebody has no controller.
        async Task<bool> AgreeToEnd()
        {
            await Tell(model, MessageDialogText.ErrorRequireControllers);
            var dialog = await IStandardWindows.Current.OpenMessage(model, DialogType.YesNo, MessageDialogText.ConfirmQuitGame);
            using (model.ReduceDisableInputs())
                return await dialog.Result == DialogResult.Ok;
        }
    }

    private static async Task Tell(IModel model, MessageDialogText text)
    {
        var dialog = await IStandardWindows.Current.OpenMessage(model, DialogType.CloseOnly, text);
        using (model.ReduceDisableInputs())
            await dialog.Result;
        await dialog.WaitClose();
    }
}
