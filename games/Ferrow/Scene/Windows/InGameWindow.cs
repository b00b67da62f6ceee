using Ui.Text;

namespace GameScene.Ferrow.Window;

/// <summary>
/// Lies over the table for the whole game: the seats, the pattern with the time, the controls of this device, and what is called out to
/// all. It holds nothing of the game; the table tells it each step.
/// </summary>
/// <param name="isOnline">One player at this device, with the own square alone on the table.</param>
public sealed partial class InGameWindow(Match match, ILobbyModel model, IChatModel chatModel, ComponentAsset component, bool isOnline)
    : DisposableDisposer, IWindowView<InGameUiElements, FerrowText>, INoBarrier
{
    /// <summary>So much faster computers play when no person does any more.</summary>
    private const double PaceOfComputers = 6;

    private readonly Dictionary<PlayerId, PlayerPanel> panels = [];
    private readonly Dictionary<PlayerId, PlayerUiElements> online = [];
    private InGameUiElements ui = null!;
    private ICategoryTranslator<FerrowText> text = null!;
    private Header header = null!;
    private RoundClock? roundClock;

    public SeatPanels Seats { get; private set; } = null!;

    /// <summary>What the hands of this device's players need.</summary>
    public Dictionary<PlayerId, TileControlUi> TileControlUis { get; } = [];

    /// <summary>The small squares at the seats, where there are some.</summary>
    public Dictionary<PlayerId, TileSyncAnimator<TileUiAnimator>> TileSyncAnimators { get; } = [];

    public static string GetTimeAttackTitle(ICategoryTranslator<UiText> texts, int winPoints) =>
        $"{UnitText.Point(texts, winPoints)} {texts.Get(UiText.ModeTimeAttack)}";

    public Task<IEventReceiver?> LoadAsync(IWindow window, InGameUiElements ui, ICategoryTranslator<FerrowText> text)
    {
        (this.ui, this.text) = (ui, text);
        ui.TimeAttack.Title.Text = GetTimeAttackTitle(text.GetTranslator<UiText>(), match.Board.WinPoints);
        ui.TimeAttack.Root.Active = match.IsTimeAttack;
        ui.TimeAttack.Set(match.Board, text);
        ui.Countdown.Object.Find("Caption").Get<VelkText>()!.Text = text.Get(FerrowText.CountdownCaption);
        (ui.Ready.Text, ui.Go.Text) = (text.Get(FerrowText.Ready), text.Get(FerrowText.Go));
        ui.Star.Get<Image>()!.Sprite = component.Star;
        if (isOnline)
            LoadOnline();
        else
            LoadOffline();
        header.HideSoon();
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <summary>The seats come in one after the other.</summary>
    public Task ShowPlayers(CancellationToken token, SkipToken skip)
    {
        SoundHolder.Play(Se.FerrowPlayerAppear, skip);
        return Task.WhenAll(match.OrderedPlayers.Index().Select(seat => Show(panels[seat.Item].Root, seat.Index)));

        async Task Show(SceneObject panel, int number)
        {
            await Tween.Wait(number * 0.06f, token, skip);
            if (!isOnline)
            {
                await panel.PopIn(0.5f, Ease.OutBack, token, skip);
                return;
            }
            var (place, away) = (panel.Rect.AnchoredPosition, new Vector2(number % 2 == 0 ? -300 : 300, 0));
            (panel.Active, panel.Rect.AnchoredPosition) = (true, place + away);
            await panel.Rect.SlideTo(place, 0.5f, Ease.OutBack, token, skip);
        }
    }

    public async Task GameStart(CancellationToken token, SkipToken skip)
    {
        SoundHolder.Play(Se.FerrowInfoExplain, skip);
        var (description, goal) = match.IsTimeAttack
            ? (FerrowText.GameDescriptionTimeAttack, GetTimeAttackTitle(text.GetTranslator<UiText>(), match.Board.WinPoints))
            : (FerrowText.GameDescriptionNormal, text.Get(FerrowText.GameScoreDescriptionNormal, match.Board.WinPoints));
        await Task.WhenAll(ui.PhaseDesc.Show(text.Get(description), token, skip), ui.ScoreDesc.Show(goal, token, skip));
        foreach (var (id, tiles) in TileSyncAnimators)
            tiles.Animator.Root.Active = !match.IsHere(id);
    }

    /// <summary>
    /// Shows the pattern, and calls all to begin at once. The clock already runs towards 0, so that nobody gains time to look by holding
    /// the program up.
    /// </summary>
    public async Task ReadyGo(Board board, GameStopWatch clock, CancellationToken token, SkipToken skip)
    {
        await Tween.Wait(0.5f, token, skip);
        header.SetTiles(component.ToSprite(board.CurrentTheme));
        header.SetTime(0);
        clock.Start(skip.IsRequested ? 0 : -3.4);
        SoundHolder.Play(Se.FerrowInfoObjective, skip);
        await header.Show(0.4f, token, skip);
        await Until(-2.5);

        header.ShowTime(false);
        SoundHolder.Play(Se.FerrowInfoReady, skip);
        var ready = ui.Ready.Object;
        Appear(ready, 1.5f, 0.6f, Ease.OutBack, Ease.OutQuart);
        Tween.Run(180, 0, 0.4f, Ease.OutQuart, angle => ready.Transform.LocalRotation = Rotation.Euler(0, 0, angle), token, skip).Detach();
        await Until(-0.7);
        ready.Active = false;

        SoundHolder.Play(Se.FerrowInfoStart, skip);
        var go = ui.Go.Object;
        Appear(go, 0.5f, 0.2f, Ease.OutQuart, Ease.InQuart);
        await Until(-0.5);
        go.Transform.ScaleTo(0.5f, 0.5f, Ease.InQuart, token, skip).Detach();
        go.Get<UiGroup>()!.FadeTo(0, 0.5f, Ease.InQuart, token, skip).Detach();
        await Until(0);
        go.Active = false;
        header.ShowTime(true);
        roundClock = new RoundClock(ui, text, header, board, clock).AddTo(this);

        Task Until(double time) => Frame.Until(() => skip.IsRequested || clock.Time.CurrentValue > time - 0.0001, token);

        // Never over the pattern, which all look at now.
        void Appear(SceneObject call, float size, float seconds, Ease ease, Ease fade)
        {
            (call.Active, call.Transform.LocalScale, call.Get<UiGroup>()!.Alpha) = (true, new Vector3(size), 0);
            call.Transform.ScaleTo(1, seconds, ease, token, skip).Detach();
            call.Get<UiGroup>()!.FadeTo(1, 0.1f, fade, token, skip).Detach();
        }
    }

    public void Finish(Board board, PlayerId player, FinishType type, CancellationToken token, SkipToken skip)
    {
        panels[player].Finish(type, token, skip).Detach();
        if (type == FinishType.Wrong)
            SoundHolder.Play(Se.FerrowCompWrong, skip);
        if (type == FinishType.Correct)
        {
            var isFirst = board.PlayerOrder.Count(other => other.State == PlayerState.FinishCorrect) == 1;
            SoundHolder.Play(isFirst ? Se.FerrowCompCorrect1St : Se.FerrowCompCorrect2Nd, skip);

            // Who has left is done at once, but with so late a time that nobody has to hurry.
            if ((board.Players[player].Timestamp + board.AdditionalTime) / 1000.0 <= match.Clock.Limit)
                roundClock?.Announce(seconds => IsOwnAlone(player)
                    ? text.Get(FerrowText.OwnCorrect, seconds) : text.Get(FerrowText.FirstCorrect, match.Seats[player].Name, seconds));
        }
        if (!match.IsHere(player))
            return;
        if (isOnline)
        {
            var isNotDone = type == FinishType.TimeUp && board.Players[player].TileSet.Shows(board.CurrentTheme);
            ui.Online.CheckTimeUpText.Text = isNotDone
                ? text.Get(FerrowText.HeaderResultNotDone, text.Get(FerrowText.OperationFinish)) : text.Get(FerrowText.HeaderResultTimeUp);
            ui.Online.CheckTimeUpText.Wrapping = isNotDone;
            ui.Online.Check.LayoutRect.Size = isNotDone ? OnlineLayout.LongCheckSize : OnlineLayout.CheckSize;
            ui.Online.Check.Set(type);
            ui.Online.Check.Root.PopIn(0.4f, Ease.OutBack, token, skip).Detach();
        }
        if (match.MyPlayerIds.Any(id => board.Players[id].IsInPlay))
            return;
        StopTime(board.Players[player].Timestamp);
        if (model.PlayMode == PlayMode.Offline)
            match.Clock.Pace = PaceOfComputers;
    }

    /// <summary>Who plays alone at this device is "you".</summary>
    private bool IsOwnAlone(PlayerId player) => match.MyPlayerIds is [var own] && own == player;

    /// <summary>Nobody finds out the way while the race rests.</summary>
    public void CoverPattern(bool isResting) => header.Cover(isResting);

    /// <summary>Shows whoever clicks on tiles what moves them.</summary>
    public void PointAtKeys()
    {
        foreach (var hint in ui.Offline.Hints)
            Hop(hint.Root.Transform, Tween.Renew(hint)).Detach();

        static async Task Hop(Transform hint, CancellationToken token)
        {
            for (var hop = 0; hop < 2; hop++)
            {
                await hint.ScaleTo(1.2f, 0.2f, Ease.OutSine, token);
                await hint.ScaleTo(1, 0.3f, Ease.InSine, token);
            }
        }
    }

    /// <summary>Everybody here is done at that time, in milliseconds.</summary>
    public void StopTime(long time)
    {
        roundClock?.StopHeader();
        header.SetTime(time);
    }

    /// <summary>The list of the result takes the place of the seats.</summary>
    public async Task GameFinish(CancellationToken token, SkipToken skip)
    {
        await header.Hide(token, skip);
        ui.TimeAttack.Root.Active = false;
        ui.Online.Root.Active = ui.Offline.Root.Active = false;
    }
}
