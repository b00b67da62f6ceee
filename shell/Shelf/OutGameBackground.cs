/*
 * Keeps the selected game, the background windows and the 3D shelf, and switches between them as
 * the menu changes its state. Load comes first, because it fills the fields that the other methods
 * use: it creates the selection, opens the windows that share it, and then starts LoadShelf
 * without waiting for it. SetState waits for that task before it shows a screen with the shelf.
 * When the shelf is loaded, React connects it to the selection. What is opened or loaded here is
 * tied to this object and ends with it.
 */
using System.Numerics;

namespace Zabo.Scene;

/// <summary>
/// What stands behind the menus: the title, or the shelf of game boxes with the windows that frame it. It owns the selection of a game.
/// </summary>
public sealed partial class OutGameBackground(Camera titleCamera, MainFlowOperator mainFlowOperator) : DisposableDisposer
{
    /// <summary>
    /// Static, so that the next background in the same run starts at the game chosen last; it goes
    /// before the saved play record.
    /// </summary>
    private static GameTitle? lastSelecting;

    private readonly ReactiveProperty<GameTitle[]> newGames = new([]);
    private readonly ReactiveProperty<float> zoomViewOffset = new(0);
    private readonly ReactiveProperty<bool> isLobby = new(false);
    private Window<TitleWindow> title = null!;
    private Window<MenuBaseWindow> menuBase = null!;
    private Window<TitleHeaderWindow> header = null!;
    private MenuScene menuScene = null!;
    private SceneObject shelfRoot = null!;
    private GameShelf shelf = null!;
    /// <summary>
    /// Load doesn't await it, so an error in LoadShelf comes out where SetState waits for the
    /// shelf.
    /// </summary>
    private Task shelfLoading = Task.CompletedTask;
    private int firstMajorVersion;

    /// <summary>The layers of its windows.</summary>
    public static int[] UseWindowLayers { get; } = [0, 1, 2];

    public OutGameBackgroundExpansionOperator ExpansionOperator { get; } = new();

    public Window<GameSelectWindow> GameSelect { get; private set; } = null!;

    /// <summary>
    /// Title and info are one value, so a subscriber never sees the new title with the old info.
    /// </summary>
    public ReactiveProperty<(GameTitle Title, GameTitleInfo Info)> SelectingGameRaw { get; private set; } = null!;

    /// <summary>
    /// Each read builds a new property that starts with the title of that moment. Keep the result
    /// instead of reading this again and again; the same goes for SelectingInfo.
    /// </summary>
    public ReadOnlyReactiveProperty<GameTitle> SelectingGame =>
        SelectingGameRaw.Select(game => game.Title).ToReadOnlyReactiveProperty(SelectingGameRaw.Value.Title);

    public ReadOnlyReactiveProperty<GameTitleInfo> SelectingInfo =>
        SelectingGameRaw.Select(game => game.Info).ToReadOnlyReactiveProperty(SelectingGameRaw.Value.Info);

    /// <summary>Ends when the title can be seen. The shelf comes in behind it.</summary>
    public async Task Load(ITitleModel model, CancellationToken cancellationToken)
    {
        firstMajorVersion = NewGames.FirstMajorVersion();
        // Must exist before OpenWindows, which passes it and the properties derived from it to the
        // windows.
        SelectingGameRaw = new((FindLastPlayed(), GameTitleInfo.Front));
        SelectingGameRaw.Subscribe(game => lastSelecting = game.Title).AddTo(this);
        shelfRoot = new SceneObject("Shelf", Core.SceneRoot);
        Disposable.Create(() =>
        {
            // It must not be drawn once more, without its pictures.
            shelfRoot.Active = false;
            shelfRoot.Destroy();
        }).AddTo(this);
        await OpenWindows(model, cancellationToken);
        // Takes this object's own token, not the caller's: the loading goes on after Load has
        // returned and stops with the background.
        shelfLoading = LoadShelf(this.CreateCancellationToken());
    }

    /// <summary>Shows what belongs behind a screen of the menu.</summary>
    public async Task SetState(IOutGameMenuState? state, CancellationToken cancellationToken)
    {
        var (isInGame, isShelf) = (state is InGameState, state is IGameBoxBackground);
        // Cancelling ends only this wait. The shelf itself goes on loading for the next state that
        // needs it.
        if (isShelf)
            await shelfLoading.WaitAsync(cancellationToken);
        // A null state counts as the title, being neither a game nor a shelf screen. In a game
        // neither title nor shelf is active.
        title.Root.Active = titleCamera.Object.Active = !isShelf && !isInGame;
        isLobby.Value = state is LobbyState;
        menuBase.View.SetState(state);
        menuBase.Root.Active = GameSelect.Root.Active = shelfRoot.Active = isShelf;
        header.Root.Active = state is not (InGameState or LobbyState);
    }

    /// <summary>The boxes are pale that aren't for those who are here.</summary>
    public void Fade(GamesForUs games)
    {
        Static.Repository.Save(games);
        // The shelf is null until LoadShelf has made it, so while it loads the games are only
        // saved.
        if (shelfLoading.IsCompletedSuccessfully)
            shelf.Fade(games);
    }

    public GameTitle[] CheckNewGames() => NewGames.Find(firstMajorVersion);

    public void UpdateNewGames()
    {
        // Setting the value makes ShowBoxes renew the badges on the boxes; the icons of the
        // selection window aren't part of that and are set here.
        newGames.Value = CheckNewGames();
        foreach (var (game, icon) in GameSelect.View.GameIcons)
            icon.NewBadge.Active = newGames.Value.Contains(game);
    }

    private async Task LoadShelf(CancellationToken token)
    {
        var assets = Core.Host.Assets;
        // Registers the builders for the two addresses loaded next, so it has to come before them.
        ShelfAssets.Provide(assets);
        var box = (await assets.Load<SceneObject>("Prefab/GameBox", token)).AddTo(this).Value;
        menuScene = (await assets.Load<SceneObject>("Scene/Menu", token)).AddTo(this).Value.Instantiate(shelfRoot).Get<MenuScene>()!;
        shelf = new GameShelf(new SceneObject("GameBoxRoot", menuScene.World.Object)).AddTo(this);
        await shelf.Load(box, LanguageMemo.Language, token);
        AddBadges();
        // Comes last, as it needs the boxes and the badges. AddBadges switches every badge on, and
        // ShowBoxes, subscribed here, then hides those that don't belong.
        React();
    }

    private static GameTitle FindLastPlayed()
    {
        var last = lastSelecting ?? Static.Repository.LoadOrDefault(Tag<PlayRecordCommon>.Type, () => PlayRecordCommon.Default).LastPlay;
        // A saved title may not be among the present games. It would then have no box, and looking
        // it up in shelf.Boxes would fail.
        return MainMaster.GameAll.Any(game => game.Title == last) ? last : PlayRecordCommon.Default.LastPlay;
    }

    private async Task OpenWindows(ITitleModel model, CancellationToken token)
    {
        title = await Open(model, new TitleWindow(), 0, token);
        menuBase = await Open(model, new MenuBaseWindow(model, SelectingInfo), 0, token);
        header = await Open(model, new TitleHeaderWindow(model, SelectingInfo), 1, token);
        // The selection window takes its flicks from the base window, which therefore has to be
        // open already.
        var flicks = menuBase.View.FlickDetector;
        GameSelect = await Open(model, new GameSelectWindow(model, SelectingGameRaw, flicks.Flick, flicks.Up, zoomViewOffset), 2, token);
    }

    /// <summary>The window ends with the background, unless it is closed before.</summary>
    private async Task<Window<TView>> Open<TView>(IModel model, TView view, int layer, CancellationToken token)
        where TView : IWindowView
    {
        var window = await model.OpenWhenPossible(view, layer, token);
        // Registered with the background and with the window, so whichever ends first disposes it.
        var close = Disposable.Create(window.CloseImmediate).AddTo(this);
        window.DisposableAggregator.Add(close);
        return window;
    }

    private void AddBadges()
    {
        foreach (var (game, badge) in GameSelect.View.NewBadge)
        {
            badge.Root.Active = true;
            badge.LayoutRect.Follow3dObject(shelf.Boxes[game].LeftTop.Object, new Vector2(5, 5));
            badge.Root.SetActiveAnimationMaxScale(1.1f);
            badge.Root.StartActiveAnimation();
        }
    }
}
