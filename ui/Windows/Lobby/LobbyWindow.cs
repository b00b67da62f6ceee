namespace Ui.Window;

/// <summary>A room between two games: its seats on the left, the chosen game in the middle, and what can be done on the right.</summary>
/// <param name="selectingGame">The game whose box is shown behind the window.</param>
/// <param name="cancellationToken">Ends with the stay in the lobby.</param>
public sealed class LobbyWindow(
    ILobbyModel model, ReadOnlyReactiveProperty<GameTitle> selectingGame, ReadOnlyReactiveProperty<GameTitleInfo> selectingInfo,
    OutGameBackgroundExpansionOperator expansionOperator, ITransition transition, CancellationToken cancellationToken)
    : DisposableDisposer, IWindowView<LobbyUiElements, UiText>, IWindowCustomAnimation, INoBarrier
{
    private const float SecondsBeforeButtons = 0.5f;
    private const float SecondsBeforeDemo = 10;

    private LobbyUiElements _ui = null!;
    private MenuMovement movement = null!;

    private AnimationUiElements AnimationUiElements =>
        new(_ui.MenuTitle, _ui.Leave, [_ui.Visibility, _ui.Code, _ui.HowToPlay, _ui.Invite, _ui.Option, _ui.Start]);

    public Task<IEventReceiver?> LoadAsync(IWindow window, LobbyUiElements ui, ICategoryTranslator<UiText> translator)
    {
        (_ui, movement) = (ui, new MenuMovement(model, () => AnimationUiElements));
        selectingInfo.DistinctUntilChanged().SubscribeToTask(window.Root.GetOrAdd<UiGroup>().OpenBoxDetailUiAnimation).AddTo(this);
        LobbyGame.Follow(ui, model, selectingGame, expansionOperator, translator, this);
        new LobbyMenu(model, ui, translator, this).SetUp(selectingGame, transition);
        var shelf = selectingGame.CombineLatest(selectingInfo, (_, _) => Unit.Default);
        new LobbyOptions(model, ui, translator, shelf, movement).AddTo(this);
        new GameStartButton(model, ui, translator, cancellationToken).AddTo(this);

        // It begins another game then: a friend who presses just as somebody goes along the shelf meant the one before.
        selectingGame.Skip(1).Subscribe(_ => ui.Start.Button.Since = Core.Host.Loop.Time.Elapsed).AddTo(this);
        WaitingSign.Follow(ui.PlayerWaiting, model, translator, this);
        var focus = new LobbyFocus(model, window, ui, new SeatList(model, ui, translator).AddTo(this)).AddTo(this);
        SoundHolder.Play(Se.CommonLobbyJoin);
        CommonUiAnimation.ResetButtons(AnimationUiElements);
        if (Static.Repository.Exists(Tag<GhostClient>.Type))
            GhostHost.Run(model, ui.Start, this);
        if (Static.Repository.Exists(Tag<EnableDemoMode>.Type))
            StartDemo(window.Root.Lifetime).Detach();
        return Task.FromResult<IEventReceiver?>(focus.Receiver);
    }

    /// <summary>The window can be used at once; its buttons come a little later.</summary>
    public Task OpenAnimation(SceneObject root)
    {
        ShowLater().Detach();
        return Task.CompletedTask;

        async Task ShowLater()
        {
            await Frame.Delay(SecondsBeforeButtons, root.Lifetime);
            await movement.Show();
        }
    }

    public Task CloseAnimation(SceneObject root) => movement.Hide();

    private async Task StartDemo(CancellationToken token)
    {
        await Frame.Delay(SecondsBeforeDemo, token);
        Core.Host.Presses.NoteNobody();
        _ui.Start.Select();
    }
}
