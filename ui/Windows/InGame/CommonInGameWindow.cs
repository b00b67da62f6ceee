namespace Ui.Window;

/// <summary>What lies over every table: the round, the time, the way to the menu, and the banner that begins a turn.</summary>
/// <param name="enableRound">Without rounds the time stands in their place.</param>
/// <param name="countdownRed">The seconds left from which the time is red.</param>
/// <param name="normalTermination">What the game does before it is ended or left.</param>
public sealed class CommonInGameWindow(
    ILobbyModel model, IChatModel chatModel, ITransition transition, bool enableRound, int countdownRed, Func<Task>? normalTermination)
    : DisposableDisposer, IWindowView<CommonInGameUiElements, UiText>, INoBarrier
{
    /// <summary>The time stands still while the turn of somebody else is announced.</summary>
    private const float TurnStartWaitTime = 1.32f;
    private const float ReadingSeconds = 3;

    private readonly ReactiveProperty<InGameMenuWindow?> menu = new(null);
    private ICategoryTranslator<UiText> texts = null!;
    private TurnBanner banner = null!;
    private RectTransform othersAsked = null!;
    private float timePlace;

    public RoundUiElements Round { get; private set; } = null!;

    public TimeUiElements Time { get; private set; } = null!;

    public ReadOnlyReactiveProperty<bool> ManualWindowIsOpen => field ??= menu
        .Select(opened => (Observable<bool>?)opened?.ManualWindowIsOpen ?? Observable.Return(false))
        .Switch()
        .ToReadOnlyReactiveProperty()
        .AddTo(this);

    /// <inheritdoc cref="TurnBanner.GetTurnText"/>
    public static (string Text, bool ShowIcon) GetTurnText(
        ILobbyModel model, ICategoryTranslator<UiText> translator, bool needOperation, IPlayer profile) =>
        TurnBanner.GetTurnText(model, translator, needOperation, profile);

    public static void ControllerVibration(ILobbyModel model, IPlayer profile, SkipToken skipToken) =>
        PlayerVibration.Shake(model, profile, skipToken);

    public static void ControllerVibration(ILobbyModel model, Operator @operator, SkipToken skipToken) =>
        PlayerVibration.Shake(model, @operator, skipToken);

    public void ControllerVibration(IPlayer profile, SkipToken skipToken) => ControllerVibration(model, profile, skipToken);

    public Task<IEventReceiver?> LoadAsync(IWindow window, CommonInGameUiElements ui, ICategoryTranslator<UiText> translator)
    {
        (Round, Time, banner, texts) = (ui.Round, ui.Time, new TurnBanner(ui.YourTurn), translator);
        Round.Title.Text = translator.Get(UiText.RoundTitle);
        Time.CountdownRed = countdownRed;
        model.Clock = Time;
        timePlace = Time.LayoutRect.AnchoredPosition.X;
        ShowRound(enableRound);
        if (model.PlayMode == PlayMode.Offline)
            RestBehindWindows();
        InterruptionBalloon.Follow(ui.Attention, model, translator, this);
        ui.Pause.OnClickEvent(model, Se.Submit, OpenMenu);
        ui.Pause.Set(UiControlInput.Start);
        chatModel.WindowOpen.Subscribe(open => ui.Pause.SetActive(!open)).AddTo(this);
        othersAsked = ui.OthersAsked.Root.Find("Pill").Rect;
        if (AskedPlayers.Current is { } asked)
            TellWhoIsAsked(ui.OthersAsked, asked);
        return Task.FromResult<IEventReceiver?>(new InGameEventReceiver(model, window, ui.Pause.Button));
    }

    /// <summary>Announces whose turn it is; ends when the banner has gone.</summary>
    public Task TurnStart(IPlayer profile, TimeUiElements time, CancellationToken cancellationToken, SkipToken skipToken) =>
        TurnStart(profile, (profile as IUserOrGuestPlayer)?.ToOperator(), time, cancellationToken, skipToken);

    /// <inheritdoc cref="TurnStart(IPlayer, TimeUiElements, CancellationToken, SkipToken)"/>
    /// <param name="operator">Who acts for the player, if anybody does.</param>
    public Task TurnStart(
        IPlayer profile, Operator? @operator, TimeUiElements time, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var needOperation = @operator?.Id == model.UserId;
        SoundHolder.Play(needOperation ? Se.CommonTurnMe : Se.CommonTurnOthers, skipToken);
        var (text, showIcon) = GetTurnText(model, texts, needOperation, profile);
        banner.Write(text, showIcon, profile);
        if (needOperation)
            return Announce(profile, cancellationToken, skipToken);
        time.AddSilentTime(TurnStartWaitTime);
        return Task.CompletedTask;
    }

    public void TurnFinish() => Time.Hide();

    /// <summary>Where there is no round, the time takes its place.</summary>
    public void ShowRound(bool isShown) =>
        (Round.Root.Active, Time.PlaceX) = (isShown, isShown ? timePlace : Round.LayoutRect.AnchoredPosition.X);

    /// <summary>Who is asked is said at the lower edge: above, this table has what everybody needs.</summary>
    public void TellBelow() => othersAsked.Put(new(0.5f, 0), new(0, 11), othersAsked.Size);

    /// <summary>Who already knows that it is their turn presses, and may play at once.</summary>
    private async Task Announce(IPlayer profile, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var enough = new SkipSource();
        if (skipToken.IsRequested)
            enough.Request();
        using var pressing = AnyPress.ObserveEnough().Subscribe(_ => enough.Request());
        await banner.Fly(() => ControllerVibration(profile, skipToken), cancellationToken, enough.Token);
    }

    /// <summary>Where nobody waits elsewhere, no game goes on behind a menu, a question or the choice of controllers.</summary>
    private void RestBehindWindows()
    {
        Observable.EveryUpdate().Subscribe(_ => GameTime.IsResting = WindowManager.Instance.CoversTable()).AddTo(this);
        Disposable.Create(() => GameTime.IsResting = false).AddTo(this);
    }

    /// <summary>Whoever presses while others are asked learns who they are, for a while or until it changes.</summary>
    private void TellWhoIsAsked(AlertUiElements line, AskedPlayers asked)
    {
        // Above whatever lies on the table, and a question to one of them.
        line.Root.Parent = WindowManager.Instance.GetLayerRoot(WindowLayer.Cursor).Object;
        Disposable.Create(line.Root.Destroy).AddTo(this);
        asked.Players.AsUnitObservable().Merge(WindowManager.Instance.Windows.AsUnitObservable()).Subscribe(_ => line.Root.Active = false).AddTo(this);
        Core.Host.Presses.Refused += Tell;
        Disposable.Create(() => Core.Host.Presses.Refused -= Tell).AddTo(this);

        void Tell(Press press)
        {
            // The question may have ended since.
            if (asked.Players.CurrentValue is not { Count: > 0 } players || line.Root.Active || asked.IsSecret || asked.IsDone(press.With))
                return;
            line.Text.Text = texts.Get(UiText.InGameOtherController, texts.List(players.Select(player => $"{player.Name}")));
            line.Root.Active = true;
            HideLater(Tween.Renew(line)).Detach();
        }

        async Task HideLater(CancellationToken token)
        {
            await Frame.Delay(ReadingSeconds, token);
            if (!line.Root.IsDestroyed)
                line.Root.Active = false;
        }
    }

    private async Task OpenMenu()
    {
        Core.Host.Presses.NoteAsking();
        var opened = await model.OpenWhenPossible(new InGameMenuWindow(model, transition, normalTermination), WindowLayer.Menu);
        menu.Value = opened.View;
    }
}
