/*
 * Runs the real title menu in a loop on one shared model. ShowAsync opens the lasting windows,
 * installs the flow for connecting controllers, then alternates between Walk and Celebrate without
 * end. Walk opens one menu per state and calls itself for a deeper one, so the chain of calls is
 * the path back through the menus.
 */
using Ludaro.Engine;
using R3;
using Ui;
using Ui.Window;
using Ui.Window.TitleMenu;
using VelkCore;
using VelkCore.Repository;
using VelkUi;
using Zabo.Input;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>The way through the title menu to a table on this device, with the real windows. Every table is won at once.</summary>
internal static class TitleMenuSample
{
    public static void Show(GameHost host) => ShowAsync(host).Detach();

    private static async Task ShowAsync(GameHost host)
    {
        var model = await OptionsSample.Begin(host);
        await WindowManager.Instance.OpenAsync(model, new CursorWindow(), WindowLayer.Cursor);
        await WindowManager.Instance.OpenAsync(model, new TitleWindow(), layer: 0);
        await WindowManager.Instance.OpenAsync(
            model, new TitleHeaderWindow(model, new ReactiveProperty<GameTitleInfo>(GameTitleInfo.Front)), layer: 1);
        // Set before the first menu opens, so that a menu can ask for controllers from the start.
        // The ids and the way it was left are read from the view after the window has closed.
        InputManager.ControllerConnectFlow = async options =>
        {
            var choice = await WindowManager.Instance.OpenAsync(model, new ControllerConnectWindow(model, options), WindowLayer.Controllers);
            // The scope covers just the wait for closing, so its effect on input ends before the
            // result is read.
            using (model.ReduceDisableInputs())
                await choice.OnCloseAsync();
            return (choice.View.ControllerIds, choice.View.ClickBack);
        };
        while (true)
        {
            await Walk(model, new ModeSelectState());
            await Celebrate(model);
        }
    }

    /// <summary>Ends when the players have a table.</summary>
    private static async Task<bool> Walk(ITitleModel model, IOutGameMenuState state)
    {
        // Opened once per level and kept over the loop: going deeper merely hides it, and coming
        // back shows the same window again.
        var window = await Open(model, state);
        var menu = (IOutGameMenuView)window.View;
        CommonUiAnimation.ResetButtons(menu.AnimationUiElements);
        while (true)
        {
            window.Root.Active = true;
            CommonUiAnimation.ShowButtons(menu.AnimationUiElements).Detach();
            var answer = await menu.Operation.FirstAsync();
            // Input stays disabled while the buttons move out, so that a second click cannot come
            // in between.
            using (model.DisableInputs())
                await CommonUiAnimation.HideButtons(menu.AnimationUiElements);
            window.Root.Active = false;
            // True travels up through every level: if mode select leads to the offline menu and a
            // table is made there, both calls close their windows and return true. A deeper menu
            // left by going back returns false, so the loop shows this one again, as it does for
            // any operation not handled here.
            var hasTable = answer is CreateOfflineRoomOperation || (answer is ChangeOperation next && await Walk(model, next.State));
            if (!hasTable && answer is not PopOperation)
                continue;
            window.CloseImmediate();
            return hasTable;
        }
    }

    /// <summary>
    /// A state without its own case opens the mode selection with a fresh state.
    /// </summary>
    private static async Task<Window<IWindowView>> Open(ITitleModel model, IOutGameMenuState state) =>
        await WindowManager.Instance.OpenAsync<IWindowView>(model, state switch
        {
            ModeSelectOfflineState offline => new ModeSelectOfflineWindow(model, offline),
            ModeSelectOnlineState online => new ModeSelectOnlineWindow(model, online),
            EnterCodeState code => new EnterCodeWindow(model, code),
            CreateTableState => new CreateTableWindow(model, GameTitle.Morvane),
            PlayerSelectState players => new PlayerSelectWindow(model, players),
            _ => new ModeSelectWindow(model, new ModeSelectState()),
        }, WindowLayer.Options);

    /// <summary>
    /// Both windows must be open before the animation, which works on both views. It needs a second
    /// achievement in the game's list and at least one unchecked icon; the indexers throw
    /// otherwise.
    /// </summary>
    private static async Task Celebrate(ITitleModel model)
    {
        var medals = await WindowManager.Instance.OpenAsync(model, new UnlockMedalWindow(), WindowLayer.Notice);
        var icons = await WindowManager.Instance.OpenAsync(model, new UnlockIconWindow(), WindowLayer.Notice);
        var medal = GameAchievementExtensions.GameAchievementsMap[GameTitle.Morvane][1];
        await UnlockAnimation.UnlockIconAnimation(
            icons.View, medals.View,
            [new UnlockGameAchievementNotifyItem(medal), new UnlockIconNotifyItem(UnlockedItems.Load().IconsUnchecked[0])], default);
        icons.CloseImmediate();
        medals.CloseImmediate();
    }
}
