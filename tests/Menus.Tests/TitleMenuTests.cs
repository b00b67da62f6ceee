using R3;
using Ui.Window.TitleMenu;

namespace Ludaro.Menus.Tests;

public sealed class TitleMenuTests : OptionsHand
{
    public static TheoryData<Func<ITitleModel, TitleMenuWindow>, IOutGameMenuOperation> Starts => new()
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
    public void TheFocusBeginsAtTheLastChoice(Func<ITitleModel, TitleMenuWindow> create, IOutGameMenuOperation expected)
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
        Open(new ModeSelectOfflineWindow(Model, new()));
        Press("Back");
        Program.Do(() => root.Active = true);
        Program.Frames();
        Assert.NotNull(focused);
        Assert.Equal(focused, menu.MenuEventReceiver.Selecting.CurrentValue);
    }

    [Fact]
    public void WhoPlaysAloneNeedsNoController()
    {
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
        Program.Host.Quit = () => ended = true;
        Open(new ModeSelectWindow(Model, new()));
        Program.Press(UiControlInput.Cancel);
        Program.Pass(1);
        Press("No");
        Assert.False(ended);
        Press("Quit", "Yes");
        Assert.True(ended);
    }
}
