/*
 * Checks the menus between the title and a table by the operation they send. A test opens a menu
 * window, takes the first value of its Operation as a task, gives input and then awaits that task.
 * The listening starts before the deciding input, so the answer cannot slip by. Expected
 * operations are built anew and compared by value.
 */
using R3;
using Ui.Window.TitleMenu;
using VelkMultiplay;

namespace Ludaro.Menus.Tests;

public sealed class TitleMenuTests : OptionsHand
{
    /// <summary>
    /// Pairs a window, created for the state it is returned to, with the operation that Submit must
    /// give without moving the focus first. The windows are made by functions because Model exists
    /// only once the test instance does.
    /// </summary>
    public static TheoryData<Func<ITitleModel, ChoiceMenuWindow>, IOutGameMenuOperation> Starts => new()
    {
        { model => new ModeSelectWindow(model, new()), new ChangeOperation(new ModeSelectOnlineState()) },
        { model => new ModeSelectWindow(model, new(PlayMode.Offline)), new ChangeOperation(new ModeSelectOfflineState()) },
        { model => new ModeSelectWindow(model, new(PlayMode.Local)), new ChangeOperation(new EnterCodeState(PlayMode.BleMode)) },
        { model => new ModeSelectOfflineWindow(model, new(true)), new ChangeOperation(new PlayerSelectState(PlayMode.Offline)) },
        { model => new ModeSelectOnlineWindow(model, new()), new ChangeOperation(new PublicMatchingState()) },
        { model => new ModeSelectOnlineWindow(model, new(false)), new ChangeOperation(new EnterCodeState(PlayMode.Online)) },
    };

    [Theory]
    [MemberData(nameof(Starts))]
    public void TheFocusBeginsAtTheLastChoice(Func<ITitleModel, ChoiceMenuWindow> create, IOutGameMenuOperation expected)
    {
        var menu = create(Model);
        Open(menu);
        var answer = menu.Operation.FirstAsync();
        Program.Press(UiControlInput.Submit);
        Assert.Equal(expected, Program.Await(() => answer));
    }

    [Fact]
    public void AMenuThatWasAwayComesBackWithItsFocus()
    {
        var menu = new ModeSelectWindow(Model, new(PlayMode.Offline));
        Open(menu);
        var focused = menu.MenuEventReceiver.Selecting.CurrentValue;
        var root = Page;
        Program.Do(() => root.Active = false);
        Program.Frames();
        Program.Do(() => root.Active = true);
        Program.Frames();
        // Without this check the test would also pass if nothing had been focused before or after.
        Assert.NotNull(focused);
        Assert.Equal(focused, menu.MenuEventReceiver.Selecting.CurrentValue);
    }

    [Fact]
    public void WhoPlaysAloneNeedsNoController()
    {
        // Leaves a setup for several controllers behind, as from an earlier game. Playing alone
        // must clear its options and create a room without guests.
        Static.Repository.Save(new ControllerMap(null, new DefaultControllerConnectOptions(3)));
        var menu = new ModeSelectOfflineWindow(Model, new());
        Open(menu);
        var answer = menu.Operation.FirstAsync();
        Press("Just me");
        Assert.Empty(Assert.IsType<CreateOfflineRoomOperation>(Program.Await(() => answer)).Guests);
        Assert.Null(Static.Repository.Load(Tag<ControllerMap>.Type).Options);
    }

    [Fact]
    public void TheProgramEndsOnlyAfterAYes()
    {
        var ended = false;
        // Replaces the real ending of the program by a note, which would otherwise stop the test
        // run.
        Program.Host.Quit = () => ended = true;
        Open(new ModeSelectWindow(Model, new()));
        Program.Press(UiControlInput.Cancel);
        Program.Pass(1);
        // "No" leads back to the menu with the program still running; only the second round,
        // through "Quit" and "Yes", may set the flag.
        Press("No");
        Assert.False(ended);
        Press("Quit", "Yes");
        Assert.True(ended);
    }

    [Theory]
    [InlineData(PlayMode.Online)]
    [InlineData(PlayMode.BleMode)]
    public void ACodeLeadsToTheTableOfFriends(PlayMode mode)
    {
        // A remembered lobby is put in place so that the last check can show that entering a code
        // removes it.
        Static.Repository.Save(new LastJoinedLobbyV3(default, default, default, null, default, default, default, default));
        var menu = new EnterCodeWindow(Model, new(mode));
        Open(menu);
        var field = Page.GetBelow<VelkInputField>()!;
        // The field must be selected first, as TextTarget is used right afterwards to type into
        // it.
        Program.Do(field.Select);
        // The text becomes A21019: a is made upper case, z reads as 2, i as 1 and o as 0, and the
        // full-width 1 becomes a plain one. The hyphen and the space are dropped, and x comes
        // after the six characters are complete.
        Program.Do(() => Program.Host.Input.TextTarget!.OnText("a-zi o１9x"));
        Program.Do(() => Program.Host.Ui.SetFocus(null));
        var answer = menu.Operation.FirstAsync();
        Program.Click(Page.Find("Enter Button"));
        var room = new RoomId("A21019");
        // The two branches have different types, so they are compared as objects.
        Assert.Equal<object>(
            mode == PlayMode.Online
                ? new JoinOnlineRoomOperation(room, true, null, CallbackScreen.OnlineWithFriend) : new JoinBleLocalRoomOperation(room),
            Program.Await(() => answer));
        Assert.Null(Static.Repository.LoadOrDefault(Tag<LastJoinedLobbyV3>.Type));
    }

    /// <summary>
    /// The first table is created with false and 2. The second window gets no inputs and still
    /// gives false but 8, so the flag is carried over while the number begins afresh.
    /// </summary>
    [Fact]
    public void ATableForFriendsRemembersItsChatOnly()
    {
        Assert.Equal(new TableConfig(RoomType.WithFriendsAllGames, false, 2), Create(UiControlInput.Right, UiControlInput.Down, UiControlInput.Left));
        Assert.Equal(new TableConfig(RoomType.WithFriendsAllGames, false, 8), Create());

        TableConfig Create(params UiControlInput[] inputs)
        {
            var menu = new CreateTableWindow(Model, GameTitle.Tessaly);
            Open(menu);
            foreach (var input in inputs)
                Program.Press(input);
            var answer = menu.Operation.FirstAsync();
            Program.Click(Page.Find("Create Button"));
            var created = Assert.IsType<CreateOnlineRoomOperation>(Program.Await(() => answer));
            Assert.Equal(GameTitle.Tessaly, created.GameTitle);
            return created.Config;
        }
    }

    /// <summary>
    /// With the three buttons held down, the window made for Tessaly can create a table for a
    /// single game. Cancel in the choice of games must create nothing; the second time Left moves
    /// the choice and Submit creates the table for Zentro. The buttons are never released here.
    /// </summary>
    [Fact]
    public void ThreeHeldKeysMakeATableForOneGame()
    {
        Program.Do(() => GameAssets.Provide(Program.Host.Assets));
        var fronts = new GameFlatviewCache();
        Program.Await(() => fronts.Load(Language.English));
        Static.Repository.Save(fronts);
        var menu = new CreateTableWindow(Model, GameTitle.Tessaly);
        Open(menu);
        var answer = menu.Operation.FirstAsync();
        foreach (var button in new[] { PadButton.North, PadButton.LeftShoulder, PadButton.RightShoulder })
            Program.Pad.Set(button, true);
        // A frame has to pass so that the held buttons are known before the first input.
        Program.Frames();
        foreach (var input in new[] { UiControlInput.Down, UiControlInput.Down, UiControlInput.Submit, UiControlInput.Cancel })
            Push(input);
        Assert.False(answer.IsCompleted);
        foreach (var input in new[] { UiControlInput.Submit, UiControlInput.Left, UiControlInput.Submit })
            Push(input);
        Assert.Equal(
            new CreateOnlineRoomOperation(
                GameTitle.Zentro, new(RoomType.WithFriendsSingleGame, true, 8), CallbackScreen.OnlineWithFriend),
            Program.Await(() => answer));

        void Push(UiControlInput input)
        {
            Program.Press(input);
            Program.Pass(0.5);
        }
    }
}
