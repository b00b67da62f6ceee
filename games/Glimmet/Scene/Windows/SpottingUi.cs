using Ui.Text;

namespace GameScene.Glimmet.Window;

/// <summary>The head of a search with its time, the button of those who search, and who has to wait.</summary>
public sealed class SpottingUi : DisposableDisposer
{
    private const int Counted = 5;

    private readonly InGameUiElements ui;
    private readonly Guide guide;
    private readonly ICategoryTranslator<GlimmetText> text;
    private readonly ICategoryTranslator<UiText> common = Texts.Of<UiText>();
    private readonly Match match;
    private readonly BalancedLines bannerLines;
    private readonly Subject<Unit> pressed = new();
    private readonly Subject<Unit> confirmed = new();
    private IReadOnlyDictionary<PlayerId, PlayerUiElements> panels = new Dictionary<PlayerId, PlayerUiElements>();
    private CompositeDisposable search = [];
    private (int Left, bool IsSecondHalf) countdown;
    private bool isPointing;

    public SpottingUi(InGameUiElements ui, Guide guide, IModel model, ICategoryTranslator<GlimmetText> text, Match match)
    {
        (this.ui, this.guide, this.text, this.match) = (ui, guide, text, match);
        bannerLines = ui.Spot.Banner.Text.Object.Add(new BalancedLines { Widest = ui.Spot.Banner.Text.LayoutRect.Size.X });
        var button = ui.Spot.SpotButton;
        button.Text = text.Get(GlimmetText.FlowButtonSpot);
        button.Set(UiControlInput.Submit, alwaysShow: true);
        button.OnClickEvent(model, Se.None, () => pressed.OnNext(Unit.Default)).AddTo(this);
        ui.Spot.Cursor.Ok.Text = text.Get(GlimmetText.ButtonOk);
        ui.Spot.Cursor.Ok.Set(UiControlInput.Submit);
        ui.Spot.Cursor.Ok.Button.OnClickEvent(model, Se.Submit, () => confirmed.OnNext(Unit.Default)).AddTo(this);
        ui.Spot.YoursText.Text = text.Get(GlimmetText.NaviYours);
        Disposable.Create(() => search.Dispose()).AddTo(this);
    }

    /// <summary>Somebody at this device says that there is a line.</summary>
    public Observable<Unit> Pressed => pressed;

    /// <summary>Somebody at this device is sure of the place where the finger was.</summary>
    public Observable<Unit> Confirmed => confirmed;

    public bool IsOffered { get; private set; }

    private string HalfTime => UnitText.SecondShort(common, match.Board.TimeLimit / 2);

    public SpotCursorUiElements Cursor => ui.Spot.Cursor;

    public void SetPlayer(IReadOnlyDictionary<PlayerId, PlayerUiElements> plates) => panels = plates;

    /// <summary>Names whose lines are searched.</summary>
    public void ShowHeader(Player hider)
    {
        var player = match.Seats[hider.Id];
        ShowHalf(isSecond: false);
        ShowGauge(0);
        ShowFound(hider);
        ui.MainPlayer.Show(player, text.Get(GlimmetText.HeaderCreator, player.Name));
    }

    /// <summary>Says what begins, in the place of a picture.</summary>
    /// <param name="face">Whom it is about, if it is anybody.</param>
    /// <param name="seconds">To read it.</param>
    public async Task Announce(
        string title, string words, IPlayer? face, PicturePlace place, Se sound, float seconds, CancellationToken token, SkipToken skip)
    {
        var banner = ui.Spot.Banner;
        banner.Icon.Root.Active = face != null;
        if (face != null)
            banner.Icon.Icon = UserIcon.Get(face.Icon, face.Color);
        (banner.Title.Text, banner.Text.Text) = (title, words);
        bannerLines.Balance();

        // Next to a narrow picture it doesn't reach into the other one.
        var (room, size) = (place.Object.Rect, banner.Root.Rect.Size);
        var middle = room.Corner + new Vector2(place.IsAlone ? room.Size.X : MathF.Max(room.Size.X, size.X), room.Size.Y) / 2;
        banner.Root.Rect.Position = room.ToWorld(new Vector3(middle, 0));
        SoundHolder.Play(sound, skip);
        await DescriptionUiElements.Show(banner.Root, seconds, token, skip);
    }

    public void HideBanner() => DescriptionUiElements.HideSoon(ui.Spot.Banner.Root);

    /// <summary>How long the first half is, and what a find earns in it.</summary>
    public Task AnnounceFirstHalf(PicturePlace place, CancellationToken token, SkipToken skip) => Announce(
        text.Get(GlimmetText.WordHalfFirst, HalfTime), text.Get(GlimmetText.DescriptionSpotDifference1), null, place, Se.GlimmetExplainGameplay2A,
        2.8f, token, skip);

    /// <summary>From now on whoever hid the lines gets points, too.</summary>
    public Task AnnounceSecondHalf(CancellationToken token, SkipToken skip)
    {
        var banner = ui.Spot;
        banner.SecondHalfTitle.Text = text.Get(GlimmetText.WordHalfSecond, HalfTime);
        banner.SecondHalfText.Text = text.Get(GlimmetText.DescriptionSpotDifference2);
        SoundHolder.Play(Se.GlimmetExplainGameplay2B, skip);
        return DescriptionUiElements.Show(banner.SecondHalf, 3, token, skip);
    }

    /// <summary>It makes way for whoever has seen something.</summary>
    public void HideSecondHalf() => DescriptionUiElements.HideSoon(ui.Spot.SecondHalf);

    /// <summary>Somebody at another device looks for the place.</summary>
    public void ShowPointer(IPlayer player, Vector2 place)
    {
        var ring = ui.Spot.Cursor;
        ring.Timer.SetActive(false);
        (ring.Owner, ring.Root.Active, ring.Root.Rect.Position) = (player, true, new Vector3(place, 0));
        ring.Root.StartActiveAnimation();
    }

    /// <summary>Shows to all where somebody has pointed.</summary>
    /// <param name="from">Where the ring comes from, on the screen.</param>
    public async Task ShowPointed(Vector2 from, Vector2 place, Color color, CancellationToken token, SkipToken skip)
    {
        var ring = ui.Spot.Cursor;
        ring.Timer.SetActive(false);
        ring.Root.StopActiveAnimation();
        ring.Root.Active = true;
        await Tween.Run(0.5f, Ease.InOutQuart, way => ring.Root.Rect.Position = new Vector3(Vector2.Lerp(from, place, way), 0), token, skip);
        ring.Color = color;
    }

    /// <summary>The clock stands still yet: all of that time is left.</summary>
    public void ShowWait(PlayerId wrong) => panels[wrong].SetWait(UnitText.SecondShort(common, match.Board.WrongFreezeDuration));

    public void HidePointed() => (ui.Spot.Cursor.Root.Active, ui.Spot.Cursor.Owner) = (false, null);

    /// <summary>From now on the clock is shown, and whoever hid the lines is told that the others search.</summary>
    public void Begin(Player hider)
    {
        (search, countdown) = ([], (0, false));
        ShowRule();
        match.Clock.Watch.Time.Subscribe(Follow).AddTo(search);
        ui.Spot.YoursNavi.Active = match.MyPlayerIds is [var own] && own == hider.Id;
    }

    public void End()
    {
        search.Dispose();
        Offer(false);
        HideSecondHalf();
        ui.Spot.YoursNavi.Active = ui.Spot.Cursor.Root.Active = false;
        foreach (var panel in panels.Values)
            panel.SetWait(null);
    }

    public void HideHeader() => ui.MainPlayer.Root.Active = false;

    /// <summary>Lets the button be pressed. A press beside it shows where it is.</summary>
    public void Offer(bool isOffered)
    {
        if (IsOffered == isOffered || ui.Root.IsDestroyed)
            return;
        IsOffered = isOffered;
        var button = ui.Spot.SpotButton.Root;
        var token = Tween.Renew(button);
        ui.Spot.SpotButton.Interactable = isOffered;
        button.SetActiveAnimation(isOffered);
        if (isOffered)
            button.PopIn(0.3f, Ease.OutBack, token, default).Detach();
        else
            button.PopOut(0.2f, token, default).Detach();
    }

    public async Task PointAtButton()
    {
        if (isPointing || !IsOffered)
            return;
        isPointing = true;
        var arrow = ui.Spot.SpotButtonArrow;
        var (home, ended) = (arrow.LayoutRect.AnchoredPosition, ui.Root.Lifetime);
        arrow.SetActive(true);
        for (var hop = 0; hop < 3; hop++)
        {
            await arrow.LayoutRect.SlideTo(home + new Vector2(0, 14), 0.25f, Ease.OutSine, ended);
            await arrow.LayoutRect.SlideTo(home, 0.25f, Ease.InSine, ended);
        }
        arrow.SetActive(false);
        isPointing = false;
    }

    /// <summary>A dot for each line; the number tells how many nobody has found.</summary>
    public void ShowFound(Player hider)
    {
        var found = hider.Differences.Where(difference => difference.Status != FoundStatus.NotFound).OrderBy(difference => difference.Status);
        Color[] colors = [.. found.Select(difference => ViewConstant.GetColor(difference, mine: false))];
        ui.Indicator.Show(hider.Differences.Count, text.Get(GlimmetText.WordLeft, hider.Differences.Count - colors.Length), colors);
    }

    /// <summary>Says what a line earns now, and in the last seconds how long that is still so.</summary>
    public void ShowRule() => guide.Say(
        countdown switch
        {
            (0, false) => text.Get(GlimmetText.DescriptionSpotDifference1),
            (0, true) => text.Get(GlimmetText.DescriptionSpotDifference2),
            (var left, false) => text.Get(GlimmetText.NaviSecondHalfSoon, left),
            (var left, true) => text.Get(GlimmetText.NaviTimeUpSoon, left),
        },
        isCall: false);

    public void ShowHalf(bool isSecond) => ui.MainPlayer.Fill.Color = isSecond ? ViewConstant.ThemeColorSecondHalf : ViewConstant.ThemeColorFirstHalf;

    private void Follow(double time)
    {
        var (half, isSecond) = (match.Board.TimeLimit / 2.0, match.Clock.IsSecondHalf(match.Clock.Time));
        var left = (isSecond ? match.Board.TimeLimit : half) - time;
        ShowGauge(1 - left / half);
        foreach (var (id, panel) in panels)
        {
            var wait = match.Board.FrozenUntil(id) / 1000.0 - time;
            panel.SetWait(wait > 0 && !match.Board.Players[id].IsMainPlayer ? UnitText.SecondShort(common, (int)Math.Ceiling(wait)) : null);
        }

        // As the clock above.
        Count((int)Math.Round(left, MidpointRounding.AwayFromZero), isSecond);
    }

    private void ShowGauge(double passed)
    {
        var fill = ui.MainPlayer.Fill.LayoutRect;
        fill.Size = fill.Size with { X = ui.MainPlayer.FillWidth * (float)Math.Clamp(1 - passed, 0, 1) };
    }

    private void Count(int left, bool isSecond)
    {
        var before = countdown;
        countdown = (left is > 0 and <= Counted ? left : 0, isSecond);
        if (countdown == before || match.Answering != null)
            return;
        ShowRule();
        if (countdown.Left > 0)
            SoundHolder.Play(Se.GlimmetAnswerCountdown);
    }
}
