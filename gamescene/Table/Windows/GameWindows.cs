using Ui.Window;

namespace GameScene;

/// <summary>The windows over one game's table. They close with it.</summary>
/// <param name="model">Their table.</param>
public class GameWindows(ILobbyModel model) : DisposableDisposer
{
    /// <summary>Below the seats, so that balloons can be read.</summary>
    public const int ResultLayer = WindowLayer.Game - 1;

    /// <summary>The round, the time, the menu, and the banner that begins a turn.</summary>
    public CommonInGameWindow Common { get; private set; } = null!;

    public TimeUiElements Time => Common.Time;

    protected ILobbyModel Model => model;

    /// <summary>Questions from before this device came are over at once.</summary>
    protected static Func<SkipToken> SkipOldQuestions(IMatch match) =>
        () => !match.IsSynced || Debug.DebugSkipAnimation ? SkipToken.Always : default;

    /// <summary>Opens a window that closes with the game.</summary>
    public async Task<TView> Open<TView>(TView view, int layer = WindowLayer.Game, CancellationToken cancellationToken = default)
        where TView : IWindowView
    {
        var window = await model.OpenWhenPossible(view, layer, cancellationToken);
        Disposable.Create(() =>
        {
            if (!window.Root.IsDestroyed)
                window.CloseImmediate();
        }).AddTo(this);
        return view;
    }

    /// <summary>Shows the result until everybody has closed it; done when it can be read.</summary>
    /// <param name="leaving">The plates that make way for it.</param>
    protected async Task ShowResult<TUi>(
        IMatch match, ReadOnlyReactiveProperty<UserId[]> closed, bool needClose, Func<ResultClosing, ResultWindow<TUi>> make,
        CancellationToken cancellationToken, SkipToken skipToken, SeatPanels? leaving = null)
        where TUi : ResultUiElements, IWindowUiElements
    {
        var closing = new ResultClosing(closed, needClose, Time.CountdownFinished, match.Answer);
        var result = await Open(make(closing), ResultLayer, cancellationToken);
        leaving?.MakeWay(result.Balloons);
        await result.Show(cancellationToken, skipToken);
    }

    /// <summary>Shows what a round has changed; ends when it has been seen.</summary>
    /// <param name="updateScore">Brings the scores of the seats up to date, while the rows change places.</param>
    /// <param name="stopMusic">Called shortly before the end, where the music ends with it.</param>
    protected async Task ShowRoundResult<TUi>(
        RoundResultWindow<TUi> result, Func<Task> updateScore, CancellationToken cancellationToken, SkipToken skipToken, Action? stopMusic = null)
        where TUi : RoundGainsUiElements, IWindowUiElements
    {
        var window = await Model.OpenWhenPossible(result, ResultLayer, cancellationToken);
        try
        {
            await result.Show(updateScore, cancellationToken, skipToken, stopMusic);
        }
        finally
        {
            if (!window.Root.IsDestroyed)
                window.CloseImmediate();
        }
    }

    /// <summary>Reads layouts before they are needed, so that no window keeps the players waiting.</summary>
    protected async Task Preload(params string[] addresses)
    {
        var preloads = new PreloadWindowResourceLoader();
        await preloads.Preload(addresses);
        ((CombineWindowResourceLoader)Static.Repository.Load(Tag<IWindowResourceLoader>.Type)).Add(preloads).AddTo(this);
    }

    /// <param name="transition">Covers the screen when the game is left.</param>
    /// <param name="enableRound">Without rounds the time stands in their place.</param>
    /// <param name="countdownRed">The seconds left from which the time is red.</param>
    /// <param name="normalTermination">What the game does before it is ended or left.</param>
    protected async Task OpenCommon(
        IChatModel chatModel, ITransition transition, bool enableRound, int countdownRed, Func<Task>? normalTermination = null)
    {
        // Whoever isn't asked presses nothing there.
        foreach (var layer in (int[])[ResultLayer, WindowLayer.Game])
            WindowManager.Instance.GetLayerRoot(layer).Object.GetOrAdd<Addressee>();
        Common = await Open(new CommonInGameWindow(model, chatModel, transition, enableRound, countdownRed, normalTermination));
    }
}
