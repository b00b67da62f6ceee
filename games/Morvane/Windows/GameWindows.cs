/*
 * Opens the windows of a match and passes the calls of the table on to them. Open is the only way
 * to get an instance: it preloads resources, opens the in-game, intro and header windows one after
 * another, and ties each to the new instance, whose disposal closes them. SetPlayer then hands out
 * the seats in the order of its calls. The Show and Confirm methods for directions and searches
 * share one ChoiceLabels, first to set the possible answers and then to mark the chosen one.
 * ShowResult adds the result window on a lower layer.
 */
using Ui.Window;
using VelkCore.Repository;

namespace GameScene.Morvane.Window;

/// <summary>All windows of one game, as its table fills and moves them. They close with it.</summary>
public sealed class GameWindows : DisposableDisposer, IInGameWindow
{
    /// <summary>Below the seats, so that balloons can be read.</summary>
    private const int ResultLayer = WindowLayer.Game - 1;

    private readonly Match match;
    private readonly ILobbyModel model;
    private readonly CommonInGameWindow common;
    private readonly ChoiceLabels choices;
    /// <summary>
    /// Index of the next free seat. It only grows, so the first SetPlayer takes the top seat;
    /// InGameWindow makes six, and a seventh call would run past the end of the array.
    /// </summary>
    private int seated;

    private GameWindows(Match match, ILobbyModel model, InGameWindow inGame, CommonInGameWindow common)
    {
        (this.match, this.model, InGame, this.common) = (match, model, inGame, common);
        choices = new ChoiceLabels(inGame, player => match.MyPlayerIds.Contains(player));
        Common = new Header(common);
    }

    /// <summary>Asks the players of this device.</summary>
    public InGameWindow InGame { get; }

    public ICommonInGameWindow Common { get; }

    public ReadOnlyReactiveProperty<PlayerId?> PutMyExplorerSelecting => InGame.PutMyExplorerSelecting;

    public RectTransform AirRoot => InGame.AirRoot;

    public VelkText DiceText => InGame.Dice.Text;

    public SceneObject DiceRoot => InGame.Dice.Root;

    public bool ChatFromExplorers
    {
        // FollowPlayer combines this value with the player's last balloon, so a change also runs
        // Say again, and a balloon whose time has not passed moves to the new place.
        set => InGame.ChatFrom.Value = value ? InGameWindow.ChatPosition.Model : InGameWindow.ChatPosition.Ui;
    }

    public static async Task<GameWindows> Open(
        Match match, ILobbyModel model, ITransition transition, CancellationToken cancellationToken)
    {
        var preloaded = await Preload();

        // Questions from before this device came are over at once.
        var isCatchingUp = true;
        // Subscribed before the windows open, so that a Synced arriving while they do already
        // clears the flag.
        var catchingUp = match.ViewEvents.Subscribe<Synced>((_, _) =>
        {
            isCatchingUp = false;
            return Task.CompletedTask;
        });
        // The window calls this function for each showing and each hiding of answers. Hence it
        // sees the flag as it is at that moment: SkipToken.Always until Synced has come, the
        // default token afterwards.
        var view = new InGameWindow(model, model, () => isCatchingUp || Debug.DebugSkipAnimation ? SkipToken.Always : default);
        var inGame = await model.OpenWhenPossible(view, WindowLayer.Game, cancellationToken);
        var intro = await model.OpenWhenPossible(new IntroWindow(match.MyPlayerIds.Count > 1), WindowLayer.Game, cancellationToken);
        var header = new CommonInGameWindow(model, model, transition, enableRound: true, TimeUiElements.CountdownRedNormal, null);
        var common = await model.OpenWhenPossible(header, WindowLayer.Game, cancellationToken);
        var windows = new GameWindows(match, model, view, header);
        preloaded.AddTo(windows);
        catchingUp.AddTo(windows);
        // The property starts at null and a subscriber gets the current value at once, so Show is
        // first called with null, and again whenever another player places an explorer.
        view.PutMyExplorerSelectingPlayer.Subscribe(intro.View.Show).AddTo(windows);
        // From here on the instance owns the windows: disposing it closes them in one go.
        windows.CloseAtEnd(inGame);
        windows.CloseAtEnd(intro);
        windows.CloseAtEnd(common);
        return windows;
    }

    public IPlayerUi SetPlayer(PlayerId id, IPlayer player, Color color, SceneObject explorer)
    {
        var panel = InGame.PlayerUiElements[seated++];
        var following = InGame.SetPlayer(id, panel, player, color, explorer);
        // InGame.SetPlayer has to come first, because it adds the name label that is looked up
        // here.
        return new SeatUi(panel, InGame.PlayerIdToNameUiElements[id], following);
    }

    /// <summary>
    /// Belongs after the last SetPlayer: the list of playing users is copied at this moment, and a
    /// user seated later would be missing from it.
    /// </summary>
    public void SetAudience() => InGame.SetAudience();

    public void SetAir(int air) => InGame.SetAir(air);

    public Task TurnStart(PlayerId turn, CancellationToken cancellationToken, SkipToken skipToken) =>
        InGame.TurnStart(turn, cancellationToken, skipToken);

    public void TurnFinish() => InGame.TurnFinish();

    public void RoundFinish() => InGame.RoundFinish();

    public Task ShowDirections(IReadOnlyBoard board, IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken) =>
        choices.SetChoice(
            player.Id, [.. InGame.OnChangeDirectionChoice(board, player).Select(choice => choice.Text)], cancellationToken, skipToken);

    public Task ConfirmDirection(IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // The direction is read from the player, so it must be decided by now. Going forward has
        // two wordings and both are passed, whichever was shown; turning back has only one.
        MorvaneText[] way = player.LookForward ? [MorvaneText.ButtonForwardFirst, MorvaneText.ButtonForward] : [MorvaneText.ButtonBack];
        return choices.DetectChoice(player.Id, way, cancellationToken, skipToken);
    }

    public Task ShowSearches(IReadOnlyBoard board, IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken) =>
        choices.SetChoice(
            player.Id, [.. InGame.OnSearchChoice(board, player).Select(choice => choice.Text)], cancellationToken, skipToken);

    public Task ConfirmSearch(
        IReadOnlyPlayer player, SearchOperation operation, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // Every operation other than taking or dropping a chip falls to the last case and is shown
        // as doing nothing.
        var chosen = operation switch
        {
            SearchOperation.TakeChip => MorvaneText.ButtonPickup,
            SearchOperation.DropChip => MorvaneText.ButtonDrop,
            _ => MorvaneText.ButtonNoop,
        };
        return choices.DetectChoice(player.Id, [chosen], cancellationToken, skipToken);
    }

    public async Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var view = new ResultWindow(
            model, match.InputEvents, result.Board, match.Seats, result.Closed, result.NeedClose, common.Time.CountdownFinished);
        // Tied to the game before Show is awaited, so that the window is closed with the others
        // even if Show is cancelled or fails.
        CloseAtEnd(await model.OpenWhenPossible(view, ResultLayer, cancellationToken));
        await view.Show(cancellationToken, skipToken);
    }

    /// <summary>So that none of them keeps the players waiting.</summary>
    private static async Task<IDisposable> Preload()
    {
        var preloads = new PreloadWindowResourceLoader();
        // Awaited before the loader is added below, so the shared loader only gets it once its
        // resources are there.
        await preloads.Preload(
            InGameUiElements.StaticAddress, ResultUiElements.StaticAddress, DropChipUiElements.StaticAddress,
            IntroUiElements.StaticAddress);
        // The cast demands that the registered loader is the combining one; any other type throws.
        // Open ties the returned handle to the game.
        return ((CombineWindowResourceLoader)Static.Repository.Load(Tag<IWindowResourceLoader>.Type)).Add(preloads);
    }

    private void CloseAtEnd(IWindow window) => Disposable.Create(() =>
    {
        // Checked when the game is disposed, not when the window is registered, since the window
        // may have been destroyed in between.
        if (!window.Root.IsDestroyed)
            window.CloseImmediate();
    }).AddTo(this);

    private sealed class Header(CommonInGameWindow window) : ICommonInGameWindow
    {
        public RoundUiElements Round => window.Round;

        public TimeUiElements Time => window.Time;

        public Task TurnStart(IPlayer player, TimeUiElements time, CancellationToken cancellationToken, SkipToken skipToken) =>
            window.TurnStart(player, time, cancellationToken, skipToken);

        public void TurnFinish() => window.TurnFinish();
    }
}
