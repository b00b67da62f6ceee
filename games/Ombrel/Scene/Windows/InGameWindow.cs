/*
 * Prepares the in-game window, seats the players and plays the start of each round. LoadAsync has
 * to run first, because it stores the elements and translators and creates the helpers that the
 * other methods use. SetPlayer then makes a panel and a score card for each player, and
 * ShowPlayers lifts those panels into place. RoundStart shows the round number, clears the stone
 * counts and deals through AddStones, which reads and writes the same panels. The animated methods
 * return tasks, so the caller keeps the order of steps by awaiting them.
 */
using Ui.Text;
using VelkCore.Repository;

namespace GameScene.Ombrel.Window;

/// <summary>
/// Lies over the table for the whole game: the players with what they own, the hand of this device's player, the trash, and what happens
/// now. It holds nothing of the game; the table tells it each step.
/// </summary>
/// <param name="own">The seats of this device; none for those who watch.</param>
/// <param name="viewed">Whose hand is shown: this device's player, or for those who watch the first at the table; nobody among strangers.</param>
public sealed partial class InGameWindow(
    Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyList<PlayerId> own, Player? viewed, ILobbyModel model,
    IChatModel chatModel, Pictures pictures)
    : DisposableDisposer, IWindowView<InGameUiElements, OmbrelText>, INoBarrier
{
    /// <summary>
    /// SetPlayer lowers the seats by this much, ShowPlayers raises them by it again, and
    /// StartGameResult sends them back down.
    /// </summary>
    private const float SeatsFromBelow = 100;

    /// <summary>There is little room beside the hand.</summary>
    private const float NaviPulse = 1.05f;

    /// <summary>
    /// Filled once by SetPlayer, with the same keys as the cards; a lookup before that throws.
    /// </summary>
    private readonly Dictionary<PlayerId, PlayerUiElements> panels = [];
    private readonly Dictionary<PlayerId, ScoreCard> cards = [];
    private InGameUiElements ui = null!;
    private ICategoryTranslator<OmbrelText> text = null!;
    private ICategoryTranslator<UiText> commonText = null!;
    /// <summary>
    /// Where the hand rests, read once before anything moves it. RoundStart slides to positions
    /// counted from here, so rounds don't add up to a drift.
    /// </summary>
    private Vector2 handHome;

    private int StoneMax => Constant.StoneCountForRoundEnd(players.Count);

    public SeatPanels Seats { get; private set; } = null!;

    public Headline Headline { get; private set; } = null!;

    public Hand Hand { get; private set; } = null!;

    public BidInput Input { get; private set; } = null!;

    public BidCounts Counts { get; private set; } = null!;

    public ResultCounter Counter { get; private set; } = null!;

    public IReadOnlyDictionary<PlayerId, PlayerUiElements> Panels => panels;

    public Player? Viewed => viewed;

    /// <summary>
    /// The parameters hide the fields of the same names, so the fields are assigned first: TellEnd,
    /// called further down, and Say read the fields.
    /// </summary>
    public Task<IEventReceiver?> LoadAsync(IWindow window, InGameUiElements ui, ICategoryTranslator<OmbrelText> text)
    {
        (this.ui, this.text, handHome) = (ui, text, ui.OwnedStones.LayoutRect.AnchoredPosition);
        commonText = Texts.Of<UiText>();
        ui.GameDescription.Text = text.Get(OmbrelText.GameDescription);
        ui.GameDescriptionRoot.Object.Active = ui.OwnedStones.Root.Active = ui.TrashLimit.Root.Active = ui.CountSource.Root.Active = false;
        ui.StoneWarningRoot.Object.Active = ui.ScoreDeltaSource.Root.Active = ui.ResultCounter.Root.Active = false;
        ui.RoundNavi.Root.Active = false;
        ui.NaviSelf.SetupNaviComponent(enableAnimation: true);
        ui.NaviOther.SetupNaviComponent(enableAnimation: true);
        ui.NaviSelf.Navi!.MaxScale = NaviPulse;
        ui.OwnedStones.Ok.Root.Active = ui.Headline.Root.Active = false;
        ui.OwnedStones.Ok.Button.RaycastPadding = new(-10);

        // Those who watch read there whose stones they see.
        ui.OwnedStones.TotalRoot.Active = own.Count == 0;
        // Those who watch see a player's name as the title; with a seat of one's own, or nobody to
        // view, the general title stands there.
        ui.OwnedStones.TotalTitle.Text =
            own.Count == 0 && viewed != null ? $"{players[viewed.Id].Name}" : text.Get(OmbrelText.TextStoneSelectorTotal);
        ui.RoundNavi.Title.Text = commonText.Get(UiText.RoundTitle);

        var receiver = new MenuEventReceiver(model, window);
        receiver.ShowCursor.Value = false;
        Seats = new SeatPanels(model, chatModel).AddTo(this);
        Headline = new Headline(ui.Headline);
        Hand = new Hand(ui.OwnedStones, pictures);
        Input = new BidInput(model, receiver, Hand, text, advice => Say(ui.NaviSelf, advice));
        TellEnd(isNear: false);
        Counts = new BidCounts(ui.CountSource);
        Counter = new ResultCounter(ui.ResultCounter, pictures, text.Get(OmbrelText.TieOfColors));
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>Seats everybody beside each other, below the picture.</summary>
    public void SetPlayer(IReadOnlyDictionary<PlayerId, Color> colors)
    {
        // Panels are created in the board's player order, and the edit is closed before their
        // positions are changed below.
        using (var seats = ui.Players.Edit())
        {
            foreach (var player in board.PlayerOrder)
                panels.Add(player.Id, seats.Create());
        }
        foreach (var (id, panel) in panels)
        {
            Seats.Seat(id, players[id], panel, piece: colors[id]);
            panel.SetPictures(pictures);
            panel.MakeRoomForSelf();

            // All bid at the same time: a player finds their own seat by the picture that beats.
            if (panel.Self.Active)
                UiAnimation.TurnIconAnimation(panel.Icon, scale: 0.7f).AddTo(this);
            // The stone count must always hold a plain number, since AddStones and RemoveStones
            // parse this text to reckon the next one.
            panel.Score.Text = panel.StonesCount.Text = panel.CoinsCount.Text = "0";
            panel.ScoreMax.Text = $"/{board.PointsForGameEnd}";
            panel.StonesCountRoot.Active = panel.CoinsCountRoot.Active = false;
            panel.LayoutRect.AnchoredPosition -= new Vector2(0, SeatsFromBelow);
            cards.Add(id, new ScoreCard(ui.ScoreDeltaSource.Duplicate(), pictures));
        }
        Seats.SetAudience(ui.Audiences);
    }

    public Task ShowPlayers(CancellationToken token, SkipToken skip)
    {
        // Each seat starts 0.1 s after the one before it: the third has place 2 and waits 0.2 s,
        // for its sound as for its slide.
        return Task.WhenAll(panels.Values.Select(Rise).ToArray());

        Task Rise(PlayerUiElements panel, int place)
        {
            SoundHolder.PlayDelay(place * 0.1f, Se.OmbrelDisplayPlayers, skip);
            return Slide();

            async Task Slide()
            {
                await Tween.Wait(place * 0.1f, token, skip);
                // Counted from where the panel is now, so a second call would lift the seats
                // another 100 too high.
                var home = panel.LayoutRect.AnchoredPosition + new Vector2(0, SeatsFromBelow);
                await panel.LayoutRect.SlideTo(home, 0.5f, Ease.OutBack, token, skip);
            }
        }
    }

    public void LabelTrash(SceneObject place) => ui.TrashLimit.LayoutRect.Follow3dObject(place);

    /// <summary>Why stones lie there before anybody has paid.</summary>
    public void TellTrash()
    {
        // RoundResultWillStart switches this label off, so it has to be switched on again in the
        // next round.
        ui.TrashLimit.Root.Active = true;
        Headline.Say(text.Get(OmbrelText.TrashBegins, board.Trash.Count), text.Get(OmbrelText.TrashEnds, StoneMax));
    }

    /// <summary>Deals the stones.</summary>
    public async Task RoundStart(CancellationToken token, SkipToken skip)
    {
        // Awaited, so that the number has popped in, stood for a second and gone before the hand
        // moves.
        await ShowRound(board.Round, token, skip);
        var hand = ui.OwnedStones.LayoutRect;
        (ui.OwnedStones.Root.Active, ui.GameDescriptionRoot.Object.Active) = (viewed != null, true);
        var advice = ui.GameDescriptionRoot;
        // Only in the first round does the hand come in from outside; later it is already in
        // place.
        if (board.Round == 1)
        {
            advice.Alpha = 0;
            hand.AnchoredPosition = handHome + HandSide.Away;
            await hand.SlideTo(handHome, 0.6f, Ease.OutQuart, token, skip);
            await Tween.Wait(0.3f, token, skip);
        }
        // Advice and warning fade out and the hand moves 30 to the left while stones are dealt.
        // AddStones may switch the warning on meanwhile, but it stays unseen until it fades in
        // with the advice.
        await Task.WhenAll(
            advice.FadeTo(0, 0.2f, Ease.OutQuart, token, skip), ui.StoneWarningRoot.FadeTo(0, 0.2f, Ease.OutQuart, token, skip),
            hand.SlideTo(handHome - new Vector2(30, 0), 0.4f, Ease.OutQuart, token, skip));
        await Tween.Wait(0.3f, token, skip);
        // AddStones adds to the number it finds here. Without the reset, a count of 3 left from
        // the last round and 7 new stones would show 10.
        foreach (var panel in panels.Values)
            panel.StonesCount.Text = "0";
        TellDeal();
        // Everybody is dealt to at once. The viewed hand really receives its stones; for another
        // player AddStones only waits, with 7 stones 0.4 * 6 + 0.4 = 2.8 s.
        await Task.WhenAll(board.Players.Values.Select(
            player => AddStones(player.Id, player.Stones, 0.4f, animatesCount: false, token, skip)).ToArray());
        await Tween.Wait(0.5f, token, skip);
        await Task.WhenAll(
            advice.FadeTo(1, 0.3f, Ease.OutQuart, token, skip), ui.StoneWarningRoot.FadeTo(1, 0.3f, Ease.OutQuart, token, skip),
            hand.SlideTo(handHome, 0.3f, Ease.OutQuart, token, skip));
        // The counts were already written during the deal and only appear now; RoundResultEnd pops
        // them out again.
        await Task.WhenAll(panels.Values.Select(panel => panel.StonesCountRoot.PopIn(0.4f, Ease.OutBack, token, skip)).ToArray());
        await Tween.Wait(0.5f, token, skip);
        foreach (var panel in panels.Values)
            (panel.CoinsCountRoot.Active, panel.CoinsCount.Text) = (false, "0");
    }

    /// <summary>From the left, as the cups will stand.</summary>
    public void SetPlayerOrder(IReadOnlyList<Player> order) => Counts.SetOrder([.. order.Select(player => player.Id)]);

    public Task SortPlayerOrder(IReadOnlyList<Player> order, CancellationToken token, SkipToken skip) =>
        Seats.Sort([.. order.Select(player => player.Id)], token, skip);

    /// <summary>Says why all change places, until the next bids.</summary>
    /// <param name="isNew">Somebody else than before loses ties.</param>
    public void TellOrder(Player first, bool isNew)
    {
        // If the same player still loses ties there is nothing to explain, and the line said
        // before is taken away.
        if (isNew)
            Headline.Say(text.Get(OmbrelText.MovesLeft, players[first.Id].Name), text.Get(OmbrelText.TieRule));
        else
            Headline.Hide();
    }

    /// <summary>Who has a stone more than the others, and what they lose for it.</summary>
    private void TellDeal()
    {
        // With 7, 7 and 8 stones the line says 7 for all and names the player with 8. On equal
        // counts MaxBy takes the first; without players there is no result, so the board must have
        // some.
        var most = board.Players.Values.MaxBy(player => player.Stones.Count)!;
        Headline.Say(
            text.Get(OmbrelText.Deal, board.Players.Values.Min(player => player.Stones.Count)),
            text.Get(OmbrelText.DealMore, players[most.Id].Name, most.Stones.Count), own.Contains(most.Id));
    }

    private async Task ShowRound(int round, CancellationToken token, SkipToken skip)
    {
        // Written before the pop-in, so the previous round's number doesn't show.
        ui.RoundNavi.RoundCurrent.Text = $"{round}";
        SoundHolder.Play(Se.OmbrelCallRoundStart, skip);
        await ui.RoundNavi.Root.PopIn(0.4f, Ease.OutBack, token, skip);
        await Tween.Wait(1, token, skip);
        await ui.RoundNavi.Root.PopOut(0.4f, token, skip);
    }
}
