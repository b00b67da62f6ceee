/*
 * Checks the list of open tables in two parts: how TableListUtil sorts and filters rooms, and
 * which operation a click on a row sends. The second part opens a real window through
 * WindowManager, with the nested Tables view wiring the list to a subject, and collects what
 * arrives in that subject. Table and Someone build the rooms and people for both.
 */
using R3;
using Ui.UiElements;
using VelkMultiplay;

namespace Ludaro.Menus.Tests;

public sealed class TableListTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly TestModel model = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void TablesWithAFreeSeatComeFirstAndThoseOfBlockedPeopleNotAtAll()
    {
        Static.Repository.SetStorage(program.Await(() => PlayRecordStorage.Load(new LocalFile("PlayRecord.bin"))));
        var blocked = Someone("Rook");
        var played = PlayedTogether.Default;
        played.AddBlocked(blocked);
        program.Await(() => Static.Repository.Commit(Command.Save(played)));
        // The rooms are deliberately out of order. Online, joinable tables come first, fuller ones
        // ahead: 3 players before 2. With 3 players each, the table for six precedes the table for
        // four. Then come the running game and the full table. Rook's table and the one without
        // players are left out.
        RoomInfo[] rooms =
        [
            Table("full", 4, 4), Table("playing", 2, 4, isInGame: true), Table("two", 2, 4), Table("three", 3, 4), Table("three of six", 3, 6),
            Table("rook's", 2, 4, guests: blocked), new(new("nobody's"), 0, 4, Table("", 1, 4).SessionProperty with { V1Compatible = [] }),
        ];
        Assert.Equal("three of six, three, two, playing, full", Names(PlayMode.Online));
        // Locally the blocked person's table stays in the list, behind "two", which has the same
        // numbers. Only the beginning is compared; the rest is left open.
        Assert.StartsWith("three of six, three, two, rook's", Names(PlayMode.Local));

        string Names(PlayMode mode) => string.Join(", ", TableListUtil.SortAndFilterRoomInfo(mode, rooms).Select(room => room.RoomId));
    }

    [Fact]
    public void AClickAsksForTheTableUnlessItsVersionOrItsGameStandInTheWay()
    {
        Static.Repository.Save(new StandardWindows());
        List<IOutGameMenuOperation> asked = [];
        using var operation = new Subject<IOutGameMenuOperation>();
        operation.Subscribe(asked.Add);
        var old = Table("old", 2, 4);
        var rooms = new ReactiveProperty<RoomInfo[]>(
            [Table("open", 2, 4), old with { SessionProperty = old.SessionProperty with { MatchingVersion = "1.0" } }, Table("playing", 3, 4, true)]);
        var list = new Tables(model, operation, rooms);
        program.Await(() => WindowManager.Instance.OpenAsync(model, list, WindowLayer.Menu));
        program.Frames(2);

        // Row 0 creates a table, so the rooms begin at row 1.
        Click(0);
        Assert.Equal(new TableConfig(RoomType.WithAnyone, false, 6), Assert.IsType<CreateOnlineRoomOperation>(Assert.Single(asked)).Config);
        Click(1);
        Assert.Equal((new("open"), "eu"), Assert.IsType<JoinOnlineRoomOperation>(asked[^1]) is var join ? (join.RoomId, join.FixedServer) : default);
        // The table with the other MatchingVersion only gives a notice: OK closes it and nothing
        // is asked. The running game asks first, and Cancel asks for nothing either, so the count
        // stays at 2 until OK is chosen.
        Click(2);
        Answer("OK Button");
        Click(3);
        Answer("Cancel Button");
        Assert.Equal(2, asked.Count);
        Click(3);
        Answer("OK Button");
        Assert.Equal(new("playing"), Assert.IsType<JoinOnlineRoomOperation>(asked[^1]).RoomId);

        void Click(int row)
        {
            program.Click(list.Rows.InSight.ElementAt(row).Row.Button.Object);
            program.Pass(0.5);
        }

        // The window in front is the first in the list. Afterwards only the table list may be
        // left, so the answer must have closed the question.
        void Answer(string button)
        {
            program.Click(WindowManager.Instance.Windows.CurrentValue[0].Window.Root.Find(button));
            program.Pass(0.5);
            Assert.Single(WindowManager.Instance.Windows.CurrentValue);
        }
    }

    private static UserProfile Someone(string name) => new(UserId.Create(), new UserName(name), default, default);

    /// <summary>
    /// The number of players and the list of people are independent: "full" counts 4 players but
    /// lists Mira alone. A blocked person has to be passed as a guest to be found.
    /// </summary>
    private static RoomInfo Table(string name, int players, int most, bool isInGame = false, params UserProfile[] guests) => new(
        new(name), players, most,
        SessionProperty.Create(GameTitle.Morvane, [Someone("Mira"), .. guests], players, players, most, false, isInGame));

    private sealed class Tables(IModel model, Subject<IOutGameMenuOperation> operation, ReactiveProperty<RoomInfo[]> rooms)
        : DisposableDisposer, IWindowView<TableListUiElements, UiText>
    {
        /// <summary>
        /// Set in LoadAsync, so it may be read only after OpenAsync has completed.
        /// </summary>
        public UiList<TableUiElements> Rows { get; private set; } = null!;

        public Task<IEventReceiver?> LoadAsync(IWindow window, TableListUiElements ui, ICategoryTranslator<UiText> translator)
        {
            Rows = ui.TableList;
            var receiver = new MenuEventReceiver(model, window);
            // Tied to this view, so the list's subscriptions end when the view is disposed.
            TableListUtil.SetupTableList(model, operation, GameTitle.Morvane, PlayMode.Online, rooms, ui, receiver, translator, "eu").AddTo(this);
            return Task.FromResult<IEventReceiver?>(receiver);
        }
    }
}
