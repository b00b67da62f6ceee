/*
 * Opens one of the common windows by its name. Show looks the name up in All and starts ShowAsync,
 * which prepares the ground, the saves, the sounds and the shared services, then makes a room with
 * a cursor and runs the chosen entry. The entries open their windows through Open, except for the
 * message, the alert and the list of tables.
 */
using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using R3;
using Ui;
using Ui.Text;
using Ui.UiElements;
using Ui.Window;
using Ui.Window.TitleMenu;
using VelkCore.Repository;
using VelkSound;
using VelkUi;
using Zabo.Input;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>The windows that stand around every table, as the program runs them: "Question".</summary>
internal static class MenuSample
{
    /// <summary>
    /// Play sends these in order, each from the sample person with the same index; the one at index
    /// 3 is sent with a flag of true.
    /// </summary>
    private static readonly IChatBody[] Said =
    [
        new TextChatBody("Hello!"), new TextChatBody("Who dives first?"), new EmoteChatBody(58),
        new TextChatBody("Me, and I take the <b>treasure</b>"), new TextChatBody("もう一回やろう！"),
    ];

    /// <summary>
    /// The keys are the names that Show accepts, exact to the letter, and lists in its error. Each
    /// entry gets the prepared room, and its task is awaited.
    /// </summary>
    private static readonly Dictionary<string, Func<SampleRoom, Task>> All = new()
    {
        ["Message"] = room => MessageDialogWindow.Open(room, DialogType.CloseOnly, MessageDialogText.ErrorDisconnected),
        ["Question"] = room => MessageDialogWindow.Open(room, DialogType.YesNo, MessageDialogText.ConfirmQuitGame),
        ["Alert"] = room =>
        {
            // Nothing is awaited here, so the entry hands back a finished task.
            AlertWindow.Open(room, AlertText.ChatLimit);
            return Task.CompletedTask;
        },
        ["Controllers"] = room => AskForControllers(room, 8),
        ["Few Controllers"] = room => AskForControllers(room, 3),
        ["Table"] = Play,
        ["Manual"] = room => Open(room, new ManualWindow(room, GameTitle.Morvane, forDebug: false), WindowLayer.Menu),
        ["Tables"] = _ => OpenTables(),
        ["Rules"] = room => Open(room, new LobbyOptionWindow(room), WindowLayer.Options),
    };

    public static void Show(GameHost host, string name)
    {
        // Checked before anything is started, so a wrong name reaches the caller as an exception
        // and not a detached task.
        if (!All.TryGetValue(name, out var show))
            throw new StageException($"there is no menu '{name}', only {string.Join(", ", All.Keys)}");
        ShowAsync(host, show).Detach();
    }

    /// <summary>A turn begins; the menu and the chat can be opened.</summary>
    private static async Task Play(SampleRoom room)
    {
        // The chat is opened before the messages are sent below, so that it is there to receive
        // them.
        await Open(room, new ChatWindow(room, new ReactiveProperty<GameTitleInfo>(GameTitleInfo.Front)), WindowLayer.Chat);
        var header = new CommonInGameWindow(room, room, room, enableRound: true, TimeUiElements.CountdownRedNormal, null);
        await Open(room, header, WindowLayer.Game);
        (header.Round.Current, header.Round.Total) = (2, 3);
        header.Time.Start(60, enableSe: false, myTurn: true);
        for (var i = 0; i < Said.Length; i++)
            room.Said.OnNext(new DisplayChatMessage(i == 3, SamplePeople.Get(i), Said[i]));
        room.IsAwaited.Value = true;
        await header.TurnStart(room.InGamePlayers![0], header.Time, default, default);
    }

    /// <summary>Where a table to play at with anyone can be chosen.</summary>
    private static Task OpenTables()
    {
        // Takes the place of the room, which is why the entry in All ignores its argument. The new
        // subject has no subscriber, so operations chosen in the window lead nowhere.
        var title = new SampleTitle { Tables = SampleTitle.MakeTables(200, GameTitle.Morvane) };
        return WindowManager.Instance.OpenAsync(
            title, new OnlinePublicMenuWindow(title, new Subject<IOutGameMenuOperation>(), GameTitle.Morvane), WindowLayer.Options);
    }

    private static Task AskForControllers(SampleRoom room, int players) =>
        Open(room, new ControllerConnectWindow(room, new DefaultControllerConnectOptions(players)), WindowLayer.Controllers);

    /// <summary>
    /// The order matters: the services are saved before the first window is opened, and the chosen
    /// entry runs last, when the cursor is there.
    /// </summary>
    private static async Task ShowAsync(GameHost host, Func<SampleRoom, Task> show)
    {
        await WindowSample.Begin(host, withGround: false);
        await new TableSample(host).Lay();
        await OptionsSample.OpenSaves();
        Sounds.Create();
        Static.Repository.Save(new SoundHolder());
        // Awaited, so the sounds are loaded before a window can use them.
        await SoundHolder.Load(AddressableAssets.SeList);
        Static.Repository.Save(new ButtonReaction(button => new DefaultButtonReaction(button)));
        Static.Repository.Save<IStandardWindows, VolatileStorage>(new StandardWindows());
        var room = new SampleRoom(people: 5, computers: 2);
        await Open(room, new CursorWindow(), WindowLayer.Cursor);
        await show(room);
    }

    private static Task Open<TView>(SampleRoom room, TView view, int layer)
        where TView : IWindowView => WindowManager.Instance.OpenAsync(room, view, layer);
}
