/*
 * Prepares the title through OptionsSample, which creates the WindowManager needed here, then
 * opens the list window over invented rooms and shows it through an OutGameStateView.
 */
using System.Globalization;
using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using Ui;
using Ui.Window;
using Ui.Window.TitleMenu;
using VelkUi;
using Zabo.Scene;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>The list of tables nearby, with as many as its name says.</summary>
internal static class NearbySample
{
    private const int MostPlayers = 8;

    /// <summary>
    /// Text that is no number gives an empty list; a negative number makes Enumerable.Range throw.
    /// </summary>
    public static void Show(GameHost host, string count) =>
        ShowAsync(host, int.TryParse(count, CultureInfo.InvariantCulture, out var number) ? number : 0).Detach();

    private static async Task ShowAsync(GameHost host, int count)
    {
        var model = await OptionsSample.Begin(host);
        await WindowManager.Instance.OpenAsync(model, new CursorWindow(), WindowLayer.Cursor);
        var list = new LocalTableListWindow(model, new LocalTableListState([.. Enumerable.Range(0, count).Select(Table)]));
        new OutGameStateView(await WindowManager.Instance.OpenAsync(model, list, WindowLayer.Options), list).Show(default);
    }

    private static RoomInfo Table(int number)
    {
        // Runs from 1 to 8 and starts over: table 7 is full, table 8 has one player. Table 2 seats
        // people 2, 3 and 4, so neighbouring tables share people.
        var players = 1 + number % MostPlayers;
        UserProfile[] people = [.. Enumerable.Range(number, players).Select(SamplePeople.Get)];
        return new RoomInfo(new($"Table{number}"), players, MostPlayers, SessionProperty.Create(
            GameTitle.Morvane, people, players, players, MostPlayers, enableTextChat: true, isInGame: number == 2));
    }
}
