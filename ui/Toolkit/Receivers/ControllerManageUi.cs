using R3;
using Ui.Text;

namespace Ui;

/// <summary>Asks the players for their controllers, and again when one is lost.</summary>
public static class ControllerManageUi
{
    /// <summary>Says so when there are too few controllers.</summary>
    public static async Task<(ControllerMap Map, bool IsBack)> ConnectControllers(
        IModel model, bool allowBack, IControllerConnectOptions options)
    {
        var (map, isTooFew, isBack) = await InputManager.ReconnectDeviceFlow(allowBack, options);
        if (isTooFew && options is DefaultControllerConnectOptions)
        {
            var text = options.PlayerNum < 5 ? MessageDialogText.WarningNotEnoughControllers : MessageDialogText.WarningControllerLimit;
            var dialog = await IStandardWindows.Current.OpenMessage(model, DialogType.CloseOnly, text);
            using (model.ReduceDisableInputs())
                await dialog.Result;
            await dialog.WaitClose();
        }
        return (map, isBack);
    }

    /// <summary>Until disposed, a controller that plays and is gone for a second brings up the choice of controllers.</summary>
    public static IDisposable WatchController(IModel model)
    {
        var isChecking = false;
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
            if (WindowManager.Instance == null || map?.Options is not { } options)
                return;
            var connected = InputManager.Controllers.CurrentValue.Select(controller => controller.ControllerId);
            if (!map.GetUsingControllerIds().Except(connected).Any())
                return;
            ControllerMap next;
            do
                next = (await ConnectControllers(model, false, options)).Map;
            while (options is RequireControllerGameControllerConnectOptions && next.Options == null
                && InputManager.Controllers.CurrentValue.Count > 0 && !await AgreeToEnd());
            Static.Repository.Save(next);
        }

        // The game can't go on while somebody has no controller.
        async Task<bool> AgreeToEnd()
        {
            var dialog = await IStandardWindows.Current.OpenMessage(model, DialogType.YesNo, MessageDialogText.ConfirmQuitGame);
            using (model.ReduceDisableInputs())
                return await dialog.Result == DialogResult.Ok;
        }
    }
}
