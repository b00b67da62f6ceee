/*
 * Opens the window for public play over the title and follows what the player's choices send
 * through its Operation. The constructor provides assets and game fronts, opens the window and
 * gathers its operations in answers, which the tests compare with the games they chose. The tests
 * change game and info directly, as the window was given both properties. Ticked games are also
 * read back from the records file, and failures are fed in through the model.
 */
using Ludaro.Stage.Samples.Windows;
using R3;
using Ui.Window.TitleMenu;

namespace Ludaro.Menus.Tests;

/// <summary>Playing with anyone: the game in front, several games, or a table from the list.</summary>
public sealed class PublicPlayTests : OptionsHand
{
    private readonly ReactiveProperty<GameTitle> game = new(GameTitle.Zentro);
    private readonly ReactiveProperty<GameTitleInfo> info = new(GameTitleInfo.Front);
    private readonly List<IOutGameMenuOperation> answers = [];
    private readonly SceneObject matching;

    public PublicPlayTests()
    {
        // The order counts: the fronts are loaded from the provided assets, and they must be in
        // the repository before the window is built.
        Program.Do(() => GameAssets.Provide(Program.Host.Assets));
        var fronts = new GameFlatviewCache();
        Program.Await(() => fronts.Load(Language.English));
        Static.Repository.Save(fronts);
        var window = new PublicMatchingWindow(Model, game, info);
        Open(window);
        // Page changes as soon as another window lies on top, so the root of this one is held for
        // later.
        matching = Page;
        window.Operation.Subscribe(answers.Add);
        Program.Pass(1);
    }

    [Fact]
    public void HowATableIsFoundIsExplainedUntilThePlayerHasUnderstood()
    {
        Press("Pick several games", "Let's play!");
        Press("Close", "Back", "Let's play!", "Cancel");
        // Closing or cancelling the explanation starts no search and doesn't count as understood,
        // so it comes again. After OK the next "Let's play!" searches at once.
        Assert.Empty(answers);
        Press("Let's play!", "OK");
        Program.Do(() => game.Value = GameTitle.Ferrow);
        Press("Let's play!");
        Assert.Equal([[GameTitle.Zentro], [GameTitle.Ferrow]], answers.Cast<MatchingPublicRoomOperation>().Select(answer => answer.GameTitles));
    }

    [Fact]
    public void TickedGamesAreKeptInTheirOrderAndAllSearchedFor()
    {
        // With this in the repository the explanation is skipped, and "Let's play!" leads straight
        // to an answer.
        Static.Repository.Save(new PublicMatchingMemoShown());
        Press("Pick several games");

        // The first input shows the focus, which begins at the game in front.
        Keys(UiControlInput.Up, UiControlInput.Submit, UiControlInput.Left, UiControlInput.Submit);
        // Zentro and Ruskle have been ticked by now. Back on Zentro, the first Submit takes its
        // tick away and the second sets it again, so both are ticked at the end.
        Keys(UiControlInput.Right, UiControlInput.Submit, UiControlInput.Submit);
        Press("Let's play!");
        GameTitle[] ticked = [GameTitle.Ruskle, GameTitle.Zentro];
        Assert.Equal(ticked, Assert.IsType<MatchingPublicRoomOperation>(Assert.Single(answers)).GameTitles);
        Assert.Equal(ticked, Stored(Tag<GameListSelecting>.Type, "Records")!.Selecting);
        Press("Back", "Pick several games");
        Assert.Equal(2, Page.FindAll("Item Button/Selected").Count(tick => tick.ActiveInTree));
    }

    [Fact]
    public void WhoClosesTheProgramThereFindsTheTickedGamesAgain()
    {
        Press("Pick several games");
        Keys(UiControlInput.Up, UiControlInput.Submit);
        // "Let's play!" was never pressed here, so the tick has to be stored by the closing of the
        // windows.
        Program.Do(Zabo.Scene.MainFlow.CloseWindows);
        Program.Frames(3);
        PendingWrites.Finish(TestHost.Patience);
        Assert.Single(Stored(Tag<GameListSelecting>.Type, "Records")!.Selecting);
    }

    [Fact]
    public void TheListShowsTheTablesOfTheGameInFront()
    {
        Model.Tables = [.. SampleTitle.MakeTables(2, GameTitle.Zentro), .. SampleTitle.MakeTables(3, GameTitle.Tessaly)];
        Keys(UiControlInput.Triangle);
        Press("List of tables");
        Assert.Equal("List of tables", Title);
        // Two of the five tables belong to Zentro, and just those two are shown. Sorting keeps the
        // check free of their order in the list.
        Assert.Equal(["1/4", "4/4"], Page.FindAll("Num Players").Where(text => text.ActiveInTree).Select(text => text.Get<Label>()!.Text).Order());
        Press("New table");
        Assert.Equal(GameTitle.Zentro, Assert.IsType<CreateOnlineRoomOperation>(Assert.Single(answers)).GameTitle);

        Program.Do(() => matching.Destroy());
        Program.Frames();
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
    }

    /// <summary>
    /// The server's messages are told apart by exact case: "Authentication failed" and
    /// "authentication failed" lead to different texts.
    /// </summary>
    public static TheoryData<Exception, string> Failures => new()
    {
        { new ZaboRequireUpdateException("9.2.0", "9.0.0"), "This is version 9.0.0.\nUpdate the game to 9.2.0" },
        { new CustomAuthenticationFailedException("Require update"), "There is a new version" },
        { new CustomAuthenticationFailedException("Authentication failed"), "The game and the server don't trust each other" },
        { new CustomAuthenticationFailedException("authentication failed"), "The server didn't let you in" },
        { new IOException(), "Online tables couldn't be found" },
    };

    [Theory]
    [MemberData(nameof(Failures))]
    public void WhoCantGetToTheTablesReadsWhyAndCanTryAgain(Exception failure, string said)
    {
        Model.Failure = failure;
        Keys(UiControlInput.Triangle);
        Press("List of tables");
        Assert.StartsWith(said, Page.Find<VelkText>("Content/Text").Text);
        // The failure is taken away before the second try, which must then reach the list.
        Model.Failure = null;
        Press("Close", "List of tables");
        Assert.Equal("List of tables", Title);
    }

    [Fact]
    public void TheMenuMakesRoomForABoxAndForOtherWindows()
    {
        var group = matching.Get<UiGroup>()!;
        Program.Do(() => info.Value = GameTitleInfo.BackWithMedal);
        // The change is undone after a tenth of a second, so the two follow closely. The menu must
        // still end fully visible.
        Program.Pass(0.1);
        Program.Do(() => info.Value = GameTitleInfo.Front);
        Program.Pass(1);
        Assert.Equal(1, group.Alpha);
        Press("Pick several games");
        Assert.Equal(0, group.Alpha);
        Press("Back");
        Assert.Equal(1, group.Alpha);
    }

    /// <summary>
    /// Waits after each key until the model takes input again and then half a second more, since a
    /// key pressed while a window is still coming isn't meant for it.
    /// </summary>
    private void Keys(params UiControlInput[] inputs)
    {
        foreach (var input in inputs)
        {
            Program.Press(input);
            Program.Await(() => Frame.Until(() => Model.IsOperable().CurrentValue));
            Program.Pass(0.5);
        }
    }
}
