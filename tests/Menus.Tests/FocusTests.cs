/*
 * Walks through the menus with the direction keys and checks that each step leads where its key
 * points on the picture. The one test builds the windows with sample data and hands them to Walk,
 * which opens a window, presses each way until the focus stops and closes the window again. Wrong
 * steps are gathered in faults and reported together at the end. Last, the window types of the
 * assembly are compared with those walked and those in WithoutMenu, so a new window has to be
 * added to one of the two.
 */
using System.Numerics;
using Ludaro.Stage.Samples.Windows;
using Ludaro.Ui.Pieces;
using Master;
using R3;
using Ui.Window.TextList;
using Ui.Window.TitleMenu;

namespace Ludaro.Menus.Tests;

/// <summary>Where the keys lead in every menu.</summary>
public sealed class FocusTests : OptionsHand
{
    /// <summary>More than any list here has.</summary>
    private const int Steps = 40;

    /// <summary>What has no focus, or one that isn't on controls.</summary>
    private static readonly Type[] WithoutMenu =
    [
        typeof(AlertWindow), typeof(BoxViewWindow), typeof(ChatWindow), typeof(CommonInGameWindow), typeof(ConnectingWindow),
        typeof(ControllerConnectWindow), typeof(CursorWindow), typeof(GameSelectWindow), typeof(IntroWindow), typeof(MenuBaseWindow),
        typeof(MessageDialogWindow), typeof(OptionsRecordDetailWindow), typeof(TextListWindow), typeof(TitleHeaderWindow),
        typeof(TitleWindow), typeof(UnlockIconWindow), typeof(UnlockMedalWindow),
    ];

    private readonly SampleRoom room = new(people: 3, computers: 2);
    /// <summary>
    /// Filled by Walk instead of failing at once, so one run names the wrong steps of all menus.
    /// </summary>
    private readonly List<string> faults = [];

    public FocusTests()
    {
        Program.Do(() => GameAssets.Provide(Program.Host.Assets));
        var fronts = new GameFlatviewCache();
        Program.Await(() => fronts.Load(Language.English));
        Static.Repository.Save(fronts);
        Keep(Command.Save(SamplePeople.Get(0)), Command.Save(new UnlockedItems([], [], null)));
        // The block list is opened with List.PlayedTogether and needs people in it to have rows to
        // walk through.
        Keep(Command.Save(new PlayedTogether { Recently = [SamplePeople.Get(1), SamplePeople.Get(2)] }));
        UserProfile.Mock = SamplePeople.Get(0);
    }

    /// <summary>
    /// The mock is static and would otherwise stay for the tests that follow.
    /// </summary>
    public override void Dispose()
    {
        UserProfile.Mock = null;
        base.Dispose();
    }

    [Fact]
    public void EachDirectionLeadsThereOnThePicture()
    {
        var (game, info) = (new ReactiveProperty<GameTitle>(GameTitle.Tumbrix), new ReactiveProperty<GameTitleInfo>());
        var answers = new Subject<IOutGameMenuOperation>();
        // An offline room beside the online-style one: the lobby and the in-game menu are walked
        // once with each, as their controls can depend on the room.
        var shared = new SampleRoom(people: 1, computers: 4) { PlayMode = PlayMode.Offline };
        var tables = SampleTitle.MakeTables(9, GameTitle.Tumbrix);
        var (icon, color) = (MainMaster.UserIconAll[0].Id, new Color32(255, 229, 7, 255));
        var guests = Enumerable.Range(1, 9).Select(SamplePeople.Get).Select(one => new GuestHistory(one.Name, one.Icon, color)).ToArray();
        // The keyboard window writes into a field, so one has to exist on the canvas before the
        // window is made.
        var field = Program.Do(() => Program.Canvas.Field("Name", default, default, new(90, 30)).Get<VelkInputField>()!);
        OptionButtonItem[] choices = [new("1"), new("2"), new("3")];
        IWindowView[] menus =
        [
            new ChatMuteWindow(room), new InGameMenuWindow(room, room, null), new InGameMenuWindow(shared, shared, null),
            new GameListWindow(Model, GameTitle.Tumbrix), new GameMultipleSelectWindow(Model, GameTitle.Tumbrix, answers),
            new KeyboardWindow(Model, field), new ManualWindow(Model, GameTitle.Tumbrix, forDebug: false),
            new LobbyWindow(room, game, info, new(), room, default), new LobbyWindow(shared, game, info, new(), shared, default),
            .. Enum.GetValues<GameTitle>().Select(title =>
                new LobbyOptionWindow(new SampleRoom(2, 2) { GameRule = new ReactiveProperty<GameRule>(GameRule.DefaultOnline(title)) })),
            new OptionsTopWindow(Model), new OptionsEditNameWindow(Model), new OptionsEditColorWindow(Model),
            new OptionsGameConfigWindow(Model, true, false), new OptionsGraphicsConfigWindow(Model), new OptionsLanguageWindow(Model),
            new OptionsServerWindow(Model), new OptionsBlockWindow(Model), new OptionsRecordGameWindow(Model),
            new OptionsBlockListWindow(Model, OptionsBlockListWindow.List.PlayedTogether, UiText.MenuAddBlock, UiText.MenuAddBlockDescription),
            new OptionsConfigWindow(Model, UiText.MenuConfig, choices, 1, true, true, _ => Task.CompletedTask),
            new OptionsRecordModeWindow(Model, GameTitle.Tumbrix),
            new PlayerEditWindow(Model, 6), new PlayerEditDetailWindow(Model, 1, "Guest", new(new("Otto"), icon, color), guests),
            new UserIconSelectWindow(Model, icon, color),
            new ModeSelectWindow(Model, new()), new ModeSelectOfflineWindow(Model, new()), new ModeSelectOnlineWindow(Model, new()),
            new PlayerSelectWindow(Model, new(PlayMode.Offline)), new EnterCodeWindow(Model, new(PlayMode.Online)),
            new CreateTableWindow(Model, GameTitle.Tumbrix), new LocalTableListWindow(Model, new(tables)),
            new PublicMatchingWindow(Model, game, info), new OnlinePublicMenuWindow(Model, answers, GameTitle.Tumbrix),
            new PublicTableListWindow(Model, answers, GameTitle.Tumbrix, tables, null),
        ];
        foreach (var menu in menus)
            Walk(menu);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        // IsAbstract is true for interfaces too, so IWindowView itself doesn't count. Except works
        // on sets, so a window walked with several rooms or titles is one type here.
        var all = typeof(CursorWindow).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IWindowView)) && !type.IsAbstract);
        Assert.Empty(all.Except(menus.Select(menu => menu.GetType())).Except(WithoutMenu));
    }

    /// <summary>To the ends of the menu, from wherever that leads.</summary>
    private void Walk(IWindowView menu)
    {
        Open(menu);
        Program.Pass(1);
        // The walk needs no focus in the UI: it sends its events straight to the receiver and
        // reads Selecting there, which keeps its control.
        Program.Do(() => Program.Host.Ui.SetFocus(null));
        // The menu is found as the first window, which works because the one before it was closed
        // at the end of its walk.
        var window = WindowManager.Instance.Windows.CurrentValue[0];
        var receiver = Assert.IsType<MenuEventReceiver>(window.Receiver);
        // Up and down are tried at the left end and again after going right, so menus with two
        // columns have both of them walked.
        UiDirection[] ways = [UiDirection.Up, UiDirection.Down, UiDirection.Left, UiDirection.Up, UiDirection.Down, UiDirection.Right, UiDirection.Up];
        // Only noted, not thrown. Go returns false when nothing is selected, so the loops below
        // end at once.
        if (receiver.Selecting.CurrentValue == null)
            faults.Add($"{menu.GetType().Name}: nothing has the focus");
        foreach (var way in ways)
        {
            // Go does the work in the condition, so the body stays empty. Steps sets a bound for a
            // focus that would go on and on.
            for (var step = 0; step < Steps && Go(way); step++)
            {
            }
        }
        window.Window.CloseImmediate();
        Program.Frames();

        // A held key doesn't go on at the other end.
        bool Go(UiDirection way)
        {
            if (receiver.Selecting.CurrentValue is not { } before)
                return false;
            // Name and place are taken before the key is sent, because afterwards the control may
            // have been moved by scrolling or be gone.
            var (name, from) = (before.Object.FullPath, PlaceOf(before));
            var pad = InputManager.Controllers.CurrentValue[0].ControllerId;
            // The cast needs UiDirection and UiControlInput to have the same numbers for the four
            // ways.
            Program.Do(() => receiver.Receive(new ZaboControllerUiEvent((UiControlInput)way, true, pad, false)));
            Program.Pass(0.3);
            // An unchanged place is the end of the menu and no fault.
            if (receiver.Selecting.CurrentValue is not { } after || PlaceOf(after) is var to && to == from)
                return false;
            // Inside one list the places within its content are compared, since the list may
            // scroll along. If Down leads 40 lower and the list scrolls by 40, the control hasn't
            // moved on screen, but InList.Y has fallen by 40. Between a list and something outside
            // it only the screen can be compared.
            var moved = to.List == from.List ? to.InList - from.InList : to.OnScreen - from.OnScreen;
            // Only the axis of the key counts, so a step may also shift sideways. Y grows upwards.
            var isRight = way switch
            {
                UiDirection.Up => moved.Y > 0,
                UiDirection.Down => moved.Y < 0,
                UiDirection.Left => moved.X < 0,
                _ => moved.X > 0,
            };
            if (!isRight)
                faults.Add($"{menu.GetType().Name}: {way} leads from {name} to {after.Object.FullPath}");
            // A wrong step ends this way, and the next way starts from wherever it led.
            return isRight;
        }
    }

    /// <summary>
    /// Takes the middle of the control, both on screen and within the content of the scroll view
    /// around it. Without a scroll view List is null and both places are the same, so two such
    /// controls are compared by their place on screen.
    /// </summary>
    private static (SceneObject? List, Vector2 InList, Vector2 OnScreen) PlaceOf(VelkSelectable control)
    {
        var rect = control.Object.Rect;
        var middle = rect.ToWorld(new(rect.Corner + rect.Size / 2, 0));
        var list = control.Object.GetAbove<ScrollView>()?.Content;
        var inList = list?.Transform.ToLocal(middle) ?? middle;
        return (list, new(inList.X, inList.Y), new(middle.X, middle.Y));
    }
}
