/*
 * Runs the title menu until an operation yields a connection. Flow takes the first entry of the
 * history, opens its window if it has none, sets the background and shows it; then Answer takes
 * and executes operations until one gives something other than Continue. Next puts a screen in
 * front and Back removes one, and Flow goes round again with the new first entry. Screens further
 * back keep their windows, inactive, for the way back.
 */
using Multiplay;
using Ui.Window.TitleMenu;
using UiModel;

namespace Zabo.Scene;

/// <summary>
/// One visit to the title: from screen to screen until the players have a table. The way through the menu is a stack, so that it leads
/// back.
/// </summary>
public sealed partial class MainFlowTitle : DisposableDisposer
{
    private readonly MainFlowOperator mainFlowOperator;
    private readonly TitleModel model;
    private readonly OutGameBackground background;

    /// <summary>The present screen comes first.</summary>
    private readonly List<OutGameMenuHistory> history = [new(new ModeSelectState())];

    public MainFlowTitle(MainFlowOperator mainFlowOperator, TitleModel model, OutGameBackground background)
    {
        (this.mainFlowOperator, this.model, this.background) = (mainFlowOperator, model, background);
        model.IsConnecting.SubscribeToTask(OfferToGiveUp).AddTo(this);
        // The history is read at disposal, so screens added later are closed too; those never
        // reached have no window.
        Disposable.Create(() => history.ForEach(screen => screen.View?.Close())).AddTo(this);
    }

    /// <summary>
    /// Null until Flow has opened the window, so not to be used between a change of the history and
    /// the next round.
    /// </summary>
    private OutGameStateView View => history[0].View!;

    public async Task<Connection> Flow(CancellationTokenSource gameFlowCancellationTokenSource, CancellationToken cancellationToken)
    {
        RestorePosition();
        TakeInvitation(gameFlowCancellationTokenSource);
        AskForReview();
        Static.Repository.Save(new ControllerMap(null, null));
        while (true)
        {
            cancellationToken.ThrowIfCancellationRequested();
            // A screen that is returned to still has its window, with what was entered there.
            history[0].View ??= await OpenMenu(history[0].State, cancellationToken);
            await background.SetState(history[0].State, cancellationToken);
            // After the window and the background are ready, so that a closed cover doesn't open
            // on a half-built screen.
            if (mainFlowOperator.IsLoading)
                await Reveal(cancellationToken);
            View.Show(cancellationToken);

            FlowResult<Connection> result;
            do
                result = await Answer(cancellationToken);
            while (result.IsContinue);
            if (!result.IsBreak)
                return result.Value;
        }
    }

    private async Task<FlowResult<Connection>> Answer(CancellationToken token)
    {
        // A waiting operation goes first, without any input from the player.
        var operation = TakeWaitingOperation() ?? await View.WaitInput(token);
        using (model.DisableInputs())
            return await Execute(operation, token);
    }

    /// <summary>
    /// The game for CreateTableWindow is read once, when the window opens.
    /// </summary>
    private async Task<OutGameStateView> OpenMenu(IOutGameMenuState state, CancellationToken token) => state switch
    {
        ModeSelectState mode => await OpenMenu(new ModeSelectWindow(model, mode), token),
        ModeSelectOfflineState offline => await OpenMenu(new ModeSelectOfflineWindow(model, offline), token),
        PlayerSelectState players => await OpenMenu(new PlayerSelectWindow(model, players), token),
        ModeSelectOnlineState online => await OpenMenu(new ModeSelectOnlineWindow(model, online), token),
        EnterCodeState code => await OpenMenu(new EnterCodeWindow(model, code), token),
        CreateTableState => await OpenMenu(new CreateTableWindow(model, background.SelectingGameRaw.Value.Title), token),
        PublicMatchingState => await OpenMenu(
            new PublicMatchingWindow(model, background.SelectingGame, background.SelectingInfo), token),
        _ => throw new InvalidOperationException($"Unknown State {state}"),
    };

    private async Task<OutGameStateView> OpenMenu<TView>(TView view, CancellationToken token)
        where TView : IWindowView, IOutGameMenuView =>
        new(await model.OpenWhenPossible(view, WindowLayer.Options, token), view);

    private async Task Next(IOutGameMenuState state, CancellationToken token)
    {
        var left = View;
        // Next looks at the screen to come and Back at the one to leave, so the same step is
        // covered in both directions.
        var isCovered = state is IGameBoxBackground;
        if (isCovered)
            await TransitionClose(token);
        await left.Hide(isCovered, token);
        left.SetInactive();
        // Last, because View means the first entry: from here on it is the new screen.
        history.Insert(0, new OutGameMenuHistory(state));
    }

    /// <summary>
    /// Needs another screen behind the present one, as Flow reads the first entry right afterwards.
    /// </summary>
    private async Task Back(CancellationToken token)
    {
        var isCovered = history[0].State is IGameBoxBackground;
        if (isCovered)
            await TransitionClose(token);
        await View.Hide(isCovered, token);
        // Before the removal, or View would already be the screen to return to.
        View.Close();
        history.RemoveAt(0);
    }

    private async Task TransitionClose(CancellationToken token)
    {
        await Frame.Delay(0.2, token);
        await mainFlowOperator.Transition.Close(model);
        // Tells Flow to reveal the next screen; without it the cover would stay closed.
        mainFlowOperator.IsLoading = true;
        await Frame.Delay(0.2, token);
    }
}
