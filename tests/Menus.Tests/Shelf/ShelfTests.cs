/*
 * Drives the shelf of games in the out-game background with pad, pointer and menu input, and
 * checks which game is chosen, how its box lies and what is lit. The constructor fills the shared
 * static repository, builds a background through Load and puts the choice on Morvane seen from the
 * front, so the tests count their steps from there. Chosen and Info read the same reactive value
 * that the input changes, while Box reaches into the scene for the boxes themselves. Steps that
 * animate need Program.Pass or Program.Frames before their result is read.
 */
using System.Numerics;
using R3;
using Zabo.Scene;

namespace Ludaro.Menus.Tests;

public sealed class ShelfTests : OptionsHand
{
    private readonly OutGameBackground background;

    /// <summary>
    /// The order matters: assets are provided before the fronts are loaded from them, and the
    /// fronts are in the repository before Load builds the background. The half second at the end
    /// lets the jump to Morvane settle before a test begins.
    /// </summary>
    public ShelfTests()
    {
        Program.Do(() => GameAssets.Provide(Program.Host.Assets));
        Static.Repository.Save(new LoadedVersionMemo("3.2.0", "9.0.0"));
        var fronts = new GameFlatviewCache();
        Program.Await(() => fronts.Load(Language.English));
        Static.Repository.Save(fronts);
        background = Load();
        Program.Do(() => background.SelectingGameRaw.Value = (GameTitle.Morvane, GameTitleInfo.Front));
        Program.Pass(0.5);
    }

    private GameTitle Chosen => background.SelectingGameRaw.Value.Title;

    private GameTitleInfo Info => background.SelectingGameRaw.Value.Info;

    private SceneObject Shelf => background.GameSelect.Root;

    [Fact]
    public void AHeldKeyGoesAlongTheShelfAndRoundItsEnds()
    {
        // A hold of 0.1 s makes one step, from Morvane to Tumbrix. The hold of 0.7 s must repeat,
        // since a single step left would only return to Morvane.
        Hold(PadButton.RightShoulder, 0.1);
        Assert.Equal(GameTitle.Tumbrix, Chosen);
        Hold(PadButton.LeftShoulder, 0.7);
        Assert.Equal(GameTitle.Zentro, Chosen);
        Program.Pass(0.3);
        // The camera follows the choice with a delay, so it gets another 0.3 s and a tolerance of
        // 0.05 around -2.304.
        Assert.Equal(-2 * 0.144f * 8, Program.Scene.MainCamera!.Transform.Position.X, 0.05f);

        // A tap can be over before the next frame of a slow machine.
        Hold(PadButton.RightShoulder, 0);
        Assert.Equal(GameTitle.Ruskle, Chosen);
        // The pointer does the same short tap: down and up are set with no frames asked for in
        // between, and the arrow still has to undo the step from Ruskle to Zentro.
        Program.Point(background.GameSelect.View.PrevRoot.Object);
        Program.Mouse.Set(PointerButton.Main, true);
        Program.Mouse.Set(PointerButton.Main, false);
        Program.Frames(3);
        Assert.Equal(GameTitle.Zentro, Chosen);

        // Load does not set a choice, so finding Zentro in a new background shows that the choice
        // outlives the disposed one.
        background.Dispose();
        Program.Frames(2);
        Assert.Equal(GameTitle.Zentro, Load().SelectingGame.CurrentValue);
    }

    /// <summary>
    /// Going from 1280 to 960 at the same height moves the arrows 20 units outwards, one to each
    /// side. Going back must give exactly the first places, so shifts may not add up over several
    /// changes of size.
    /// </summary>
    [Fact]
    public void TheArrowsFollowTheWidthOfTheWindow()
    {
        var places = Places();
        Program.Host.Screen.Size = new(960, 720);
        Program.Frames(2);
        Assert.Equal((places.Prev - 20, places.Next + 20), Places());
        Program.Host.Screen.Size = new(1280, 720);
        Program.Frames(2);
        Assert.Equal(places, Places());

        (float Prev, float Next) Places() =>
            (background.GameSelect.View.PrevRoot.AnchoredPosition.X, background.GameSelect.View.NextRoot.AnchoredPosition.X);
    }

    /// <summary>
    /// The view goes Front, FrontWithMedal, BackWithMedal, BackZoom, one click at a time. Openness
    /// and field of view are compared without tolerance, so the 0.6 s after a step must be enough
    /// for its animation to reach the end value.
    /// </summary>
    [Fact]
    public void ABoxOpensTurnsAndComesNearer()
    {
        var box = Box(0);
        Program.Click(Shelf.Find("Info Button"));
        Program.Pass(0.6);
        Assert.Equal((GameTitleInfo.FrontWithMedal, 1f), (Info, box.Openness));
        Assert.False(IsTurned(box));

        Program.Click(Page.Find("Zoom In Button"));
        Program.Pass(0.6);
        Assert.Equal((GameTitleInfo.BackWithMedal, 0f), (Info, box.Openness));
        Assert.True(IsTurned(box));
        // The neighbouring box has to stay as it was; only the box of the chosen game turns.
        Assert.False(IsTurned(Box(1)));

        Program.Click(Page.Find("Zoom In Button"));
        Program.Pass(0.6);
        Assert.Equal((GameTitleInfo.BackZoom, 10f), (Info, Program.Scene.MainCamera!.FieldOfView));

        // One Cancel from the deepest view leads straight to Front, not back through the steps,
        // and also closes the window on the menu layer.
        Program.Press(UiControlInput.Cancel);
        Program.Pass(0.6);
        Assert.Equal(GameTitleInfo.Front, Info);
        Assert.False(IsTurned(box));
        Assert.DoesNotContain(WindowManager.Instance.Windows.CurrentValue, open => open.Layer == WindowLayer.Menu);

        // For vectors of length one, 0.99 allows about 8 degrees away from the positive Z axis.
        static bool IsTurned(GameBox box) => Vector3.Dot(box.Body.Transform.Forward, Vector3.UnitZ) > 0.99f;
    }

    [Fact]
    public void GamesThatCameLaterAreNewUntilTheyArePlayed()
    {
        Assert.Equal(
            [GameTitle.Ombrel, GameTitle.Halvex, GameTitle.Ferrow, GameTitle.Glimmet, GameTitle.Krandel, GameTitle.Tumbrix],
            background.CheckNewGames());
        var badges = background.GameSelect.View.NewBadge;
        Assert.Equal((true, false), (badges[GameTitle.Ombrel].Root.Active, badges[GameTitle.Morvane].Root.Active));

        // One started game is enough to take Ombrel's badge away, once a frame has passed after
        // the record is kept.
        Keep(Command.Save(new PlayRecordCommon { PlayCountStarted = new() { [GameTitle.Ombrel] = 1 } }));
        Program.Frames();
        Assert.False(badges[GameTitle.Ombrel].Root.Active);
        // Tumbrix has still not been played here, so its badge goes out because selecting is
        // hidden, not because the game stopped being new. Of the two boxes checked, the first
        // stays visible.
        background.GameSelect.View.EnableSelect.Value = ScrollbarState.Hide;
        Assert.False(badges[GameTitle.Tumbrix].Root.Active);
        Assert.Equal((true, false), (Box(0).Body.Active, Box(1).Body.Active));
    }

    [Fact]
    public void EachMenuHasItsBackground()
    {
        Assert.Equal("Title Base, Header", Shown(new ModeSelectState()));
        Assert.Equal("Menu Base, Header, Game Select, shelf", Shown(new PublicMatchingState()));
        Assert.Equal("Menu Base, Game Select, shelf", Shown(new LobbyState()));
        Assert.Equal("", Shown(new InGameState()));

        // Sets the state on the same background as the calls before it, so a case also shows that
        // what the previous state lit is put out again. Windows can be open but inactive, hence
        // the filter. The box is no window; it is appended last under the name "shelf" to tell
        // whether the shelf is visible.
        string Shown(IOutGameMenuState state)
        {
            Program.Await(() => background.SetState(state, default));
            var windows = WindowManager.Instance.Windows.CurrentValue.Reverse().Select(open => open.Window.Root);
            return string.Join(", ", windows.Append(Box(0).Object).Where(item => item.ActiveInTree)
                .Select(item => item == Box(0).Object ? "shelf" : item.Name));
        }
    }

    [Fact]
    public void TheHeaderShowsThePlayerAndLeadsToTheOptions()
    {
        var name = Program.Scene.Root.Find<VelkText>("Profile/Name");
        Assert.Equal("", name.Text);
        Keep(Command.Save(new UserProfile(UserId.Create(), new UserName("Mira"), default, default)));
        Program.Frames();
        Assert.Equal("Mira", name.Text);

        // The first input after a pointer only changes the keys that are shown.
        Program.Press(UiControlInput.Start);
        Program.Press(UiControlInput.Start);
        Program.Pass(1);
        Assert.Equal("Options", Title);
    }

    [Fact]
    public void AGameIsChosenFromTheListInAnyOrder()
    {
        Program.Click(Shelf.Find("Game List Button"));
        Program.Pass(0.5);
        Program.Click(Page.Find("Sort Button"));
        Assert.Equal("Sort: Play time", Page.Find<VelkText>("Sort Button/Text").Text);
        // The order of the items in the tree says nothing about the order on screen, so the first
        // item is found by place: highest first, then leftmost, leaving out inactive ones.
        var first = Page.FindAll("Item Button").Where(item => item.Active).OrderBy(item => (-item.Rect.Position.Y, item.Rect.Position.X)).First();
        Assert.Equal("5min", first.Find<VelkText>("Text").Text);
        Program.Click(first);
        Program.Pass(0.5);
        Assert.Equal(GameTitle.Ruskle, Chosen);
        // Choosing from the list must also give back the inputs it held.
        Assert.True(Model.IsOperable().CurrentValue);
    }

    /// <summary>
    /// Builds a background with its own new camera and leaves it in the public matching state,
    /// where the shelf is visible. It shares Model's count of disabled inputs, so transitions here
    /// also affect Model.IsOperable. The choice of game is left untouched.
    /// </summary>
    private OutGameBackground Load()
    {
        var camera = Program.Do(() => new SceneObject("Title Camera", Program.Scene.Root).Add<Camera>());
        var loaded = new OutGameBackground(
            camera, new MainFlowOperator(new ReactiveProperty<int>(0), Model.DisableInputsCount, new TransitionDots()));
        Program.Await(() => loaded.Load(Model, default));
        Program.Await(() => loaded.SetState(new PublicMatchingState(), default));
        Program.Frames(2);
        return loaded;
    }

    /// <summary>
    /// Children without a GameBox are skipped before counting, so the index counts boxes only. An
    /// index beyond the last box throws.
    /// </summary>
    private GameBox Box(int index) => Program.Scene.Root.Find("GameBoxRoot").Children
        .Select(child => child.Get<GameBox>()).OfType<GameBox>().ElementAt(index);

    /// <summary>
    /// With 0 seconds the button is pressed and released before the next frame. The two frames
    /// afterwards let the release be noticed before the caller reads a result.
    /// </summary>
    private void Hold(PadButton button, double seconds)
    {
        Program.Pad.Set(button, true);
        Program.Pass(seconds);
        Program.Pad.Set(button, false);
        Program.Frames(2);
    }
}
