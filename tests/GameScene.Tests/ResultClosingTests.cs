/*
 * Checks how the players on one device confirm a result window, and when its back button is
 * clicked for them. The constructor builds a row with a check mark for each player, then connects
 * the button and a menu event receiver to the same lists of confirmations. A test saves a
 * controller map, sends presses through Submit, and reads the marks and the click count. The map
 * and the texts live in the static repository, so every test saves the map it needs before its
 * first press.
 */
using Ludaro.Ui.Pieces;
using R3;
using Ui;
using Ui.UiElements;
using VelkMultiplay;

namespace Ludaro.GameScene.Tests;

/// <summary>Two players share this device, a third plays elsewhere, and a computer sits with them.</summary>
public sealed class ResultClosingTests : IDisposable
{
    private readonly TestTable table = new();
    private readonly Here here = new();
    /// <summary>
    /// Stands for the confirmations that arrive from other devices; a test sets it by hand, by user
    /// id.
    /// </summary>
    private readonly ReactiveProperty<UserId[]> closedElsewhere = new([]);
    /// <summary>
    /// No test writes this. It goes to the check marks as well as to the receiver's setup, so that
    /// a press on this device can show up in the marks.
    /// </summary>
    private readonly ReactiveProperty<int[]> closedHere = new([]);
    private readonly SceneObject[] marks;
    private readonly KeymapTextButtonUiElements back;
    private readonly MenuEventReceiver receiver;
    private int closed;

    public ResultClosingTests()
    {
        // The texts have to be saved before the button shows one, as a test compares the English
        // wording.
        Static.Repository.Save(ShippedTexts.English);
        // The marks keep this order: Mira, her guest Tom, the player elsewhere, the computer. The
        // first two carry this device's user id, and Tom is told apart by his local index 1.
        IPlayer[] players =
        [
            new UserPlayer(here.UserId, new("Mira"), default, default, HasGuest: true),
            new GuestPlayer(here.UserId, new("Tom"), default, default, LocalIndex: 1, 0),
            new UserPlayer(new UserId("Elsewhere"), default, default, default, HasGuest: false),
            new NpcPlayer(default, default, default, default, 0),
        ];
        marks = [.. players.Select(player =>
        {
            var row = table.Label();
            var mark = table.Label(parent: row.Object).Object;
            ResultWindowUtil.SetupCheckMark(here, player, row, mark, closedElsewhere, closedHere);
            return mark;
        })];
        back = table.Do(() => UiMapper.Map<KeymapTextButtonUiElements>(table.Windows.BackButton()));
        table.Frames();
        // Counts the clicks the receiver causes, which is how the tests see that the window would
        // close.
        table.Do(() => back.Button.OnClickEvent(here, () => closed++));
        receiver = table.Do(() => new MenuEventReceiver(here, here));
        table.Do(() => ResultWindowUtil.UpdateMenuEventReceiver(receiver, back, closedHere, needOperation: true, players, here.UserId));
    }

    public void Dispose()
    {
        // The receiver goes first, while the table it was set up on still exists.
        receiver.Dispose();
        table.Dispose();
    }

    [Fact]
    public void EachConfirmsWithTheirOwnController()
    {
        Static.Repository.Save(new ControllerMap(new Dictionary<int, ControllerId> { [0] = new(5), [1] = new(6) }, null));
        // The computer counts as confirmed from the start.
        Assert.Equal([false, false, false, true], Marks());
        // Controller 6 belongs to local index 1, so Tom confirms. His second press must not count
        // for Mira, and controller 7, which is in nobody's hands, must change nothing.
        Submit(6);
        Submit(6);
        Submit(7);
        Assert.Equal([false, true, false, true], Marks());
        // The button's text holds word joiners (U+2060), which are invisible and would make the
        // comparison fail.
        Assert.Equal((0, "Waiting for Mira"), (closed, back.TextObject.Text.Replace("\u2060", "")));
        closedElsewhere.Value = [new UserId("Elsewhere")];
        Assert.Equal([false, true, true, true], Marks());
        // Mira was the last one missing on this device, so her press also clicks the button.
        Submit(5);
        Assert.Equal(1, closed);
        Assert.Equal([true, true, true, true], Marks());
    }

    [Fact]
    public void WithoutOwnControllersAnyoneConfirmsForAll()
    {
        // With no controllers assigned, a single press confirms for Mira and Tom together. The
        // button is clicked although the player elsewhere has not confirmed, so closing here does
        // not wait for other devices.
        Static.Repository.Save(new ControllerMap(null, null));
        Submit(1);
        Assert.Equal(1, closed);
        Assert.Equal([true, true, false, true], Marks());
    }

    [Fact]
    public void APressBeforeTheButtonIsThereCountsForNobody()
    {
        Static.Repository.Save(new ControllerMap(null, null));
        // While the button is inactive a press is dropped, not kept for later: it takes a second
        // press, after the button is back, to get the one click.
        table.Do(() => back.SetActive(false));
        Submit(1);
        Assert.Equal([false, false, false, true], Marks());
        table.Do(() => back.SetActive(true));
        Submit(1);
        Assert.Equal(1, closed);
    }

    private bool[] Marks() => [.. marks.Select(mark => mark.Active)];

    private void Submit(int controller)
    {
        table.Do(() => receiver.Receive(new ZaboControllerUiEvent(UiControlInput.Submit, false, new ControllerId(controller), false)));
        // Lets frames run after the press, so that marks, text and click have settled before a
        // test looks at them.
        table.Frames();
    }

    /// <summary>This member, and the window it sees.</summary>
    private sealed class Here : IRoomModel, IModel, IWindow
    {
        public UserId UserId { get; } = new("Here");

        public InRoomConnectionId ConnectionId => default;

        public RoomId RoomId => default;

        public ulong ConnectTime => 0;

        public PlayMode PlayMode => PlayMode.Local;

        public ReadOnlyReactiveProperty<RoomType> RoomType { get; } = new ReactiveProperty<RoomType>();

        public ReadOnlyReactiveProperty<bool> IsHost { get; } = new ReactiveProperty<bool>(true);

        public ReadOnlyReactiveProperty<UserId> Host { get; } = new ReactiveProperty<UserId>();

        public ReadOnlyReactiveProperty<RoomMember[]> Members { get; } = new ReactiveProperty<RoomMember[]>([]);

        public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

        public ReadOnlyReactiveProperty<int> ProcessingCount { get; } = new ReactiveProperty<int>(0);

        public SceneObject Root { get; } = new("Window", null, ui: true);

        public SceneObject? Barrier => null;

        public int Layer => 0;

        public bool SendChat(IChatBody body) => true;

        public void SendChatLocal(NpcEmoteChatBody body)
        {
        }

        public Task Close(IModel model) => Task.CompletedTask;

        public void CloseImmediate()
        {
        }

        public Task OnCloseAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
    }
}
