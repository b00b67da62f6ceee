using GameScene.Glimmet.Window;

namespace GameScene.Glimmet;

/// <summary>
/// The people of this device in one search: whoever sees a line presses the button, and then points at it. Where several share the device, it is
/// asked who pressed, unless the controller tells.
/// </summary>
public sealed class Search : DisposableDisposer
{
    /// <summary>Nobody at another device waits longer for them to agree on who it was.</summary>
    private const float SecondsToChoose = 10;

    private readonly Match match;
    private readonly InGameWindow window;
    private readonly CursorSelector cursor;
    private readonly Illustration illustration;
    private readonly PlayerId[] finders;
    private readonly PlayerId hider;
    private readonly CancellationToken ended;
    private bool isClaiming;

    /// <summary>When the press was made of which it is asked whose it was, in milliseconds of the round.</summary>
    private long? heard;

    public Search(Match match, InGameWindow window, CursorSelector cursor, Illustration illustration, Player hider)
    {
        (this.match, this.window, this.cursor, this.illustration, this.hider) = (match, window, cursor, illustration, hider.Id);

        // In the order of their plates.
        var order = match.Board.PlayerOrder.Select(player => player.Id).ToList();
        finders = [.. order.Skip(order.IndexOf(hider.Id) + 1).Concat(order.TakeWhile(seat => seat != hider.Id)).Where(match.IsHere)];
        ended = this.CreateCancellationToken();
        match.Clock.Watch.Time.Subscribe(_ => Update()).AddTo(this);
        window.Spotting.Pressed.Subscribe(_ => Press(InputManager.FindPlayer(Core.Host.Presses.Latest?.With))).AddTo(this);
        AnyPress.ObserveTouch().Subscribe(_ => window.Spotting.PointAtButton().Detach()).AddTo(this);
        InputManager.Controllers
            .Select(controllers => controllers
                .Select(controller => controller.InGame.Input.Where(input => input == InGameInput.Submit).Select(_ => controller)).Merge())
            .Switch()
            .Where(_ => WindowManager.Instance.AllowTouchObjectInGame())
            .Subscribe(Press)
            .AddTo(this);
        match.Taken.OfType<IGameInputEvent, InputSpotDifferenceChallenge>()
            .Where(claim => finders.Contains(claim.Player) && claim != match.Answering)
            .Subscribe(_ => Release())
            .AddTo(this);
        Disposable.Create(() => window.Spotting.Offer(false)).AddTo(this);
    }

    /// <summary>Whether the press for this claim was heard already, before it was known whose it was.</summary>
    public bool IsHeard(InputSpotDifferenceChallenge claim) => claim.Timestamp == heard && finders.Contains(claim.Player);

    /// <summary>Somebody's claim counts; a player of this device points at the line.</summary>
    public void Answer(PlayerId seat)
    {
        Release();
        if (finders.Contains(seat) && match.SimulatedSeconds == null)
            Point(seat).Detach();
    }

    /// <summary>Offers the button while somebody here may answer.</summary>
    public void Update() => window.Spotting.Offer(
        match.Moment == Moment.Spot && !isClaiming && match.Answering == null && !match.Clock.IsOver && match.Board.Phase == Phase.SpotDifferences
        && finders.Any(CanAnswer));

    private bool CanAnswer(PlayerId seat) => match.Board.CanAnswer(seat, match.Clock.Time);

    /// <summary>The press that claims must not point at a place as well.</summary>
    private void Press(Controller controller)
    {
        if (window.Spotting.IsOffered)
            controller.InGame.SubmitPressingConsume();
        Press(InputManager.FindPlayer(controller.ControllerId));
    }

    /// <param name="localIndex">Of the controller that was pressed; none where it belongs to nobody.</param>
    private void Press(int? localIndex)
    {
        if (!window.Spotting.IsOffered)
            return;
        PlayerId[] pressed = localIndex == null
            ? finders
            : [.. finders.Where(seat => ((IUserOrGuestPlayer)match.Seats[seat]).LocalIndex == localIndex)];
        if (!pressed.Any(CanAnswer))
            Refuse(pressed);
        else if (pressed is [var only])
            Claim(only, match.Clock.Time);
        else
            Choose(match.Clock.Time).Detach();
    }

    /// <summary>Somebody was wrong and has to wait, or has hidden the lines.</summary>
    private void Refuse(PlayerId[] pressed)
    {
        SoundHolder.Play(Se.GlimmetAnswerChoosePenaltyPlayer);
        var reason = pressed is [var frozen, ..]
            ? window.Text.Get(GlimmetText.NaviCannotAnswer, match.Seats[frozen].Name)
            : window.Text.Get(GlimmetText.NaviHiddenBy, match.Seats[hider].Name);
        window.Guide.SayForNow(reason, ended).Detach();
    }

    private async Task Choose(long time)
    {
        isClaiming = true;
        match.Clock.Pause();
        var pressed = GameTime.Time;
        Update();
        SoundHolder.Play(Se.GlimmetAnswerStart);
        heard = time;
        using var softer = InGameSoundPlayer.BgmVolumeDown();
        using var enough = CancellationTokenSource.CreateLinkedTokenSource(ended);
        using var answered = match.Awaited.Where(_ => match.Answering != null).Subscribe(_ => enough.Cancel());
        var othersWait = match.Board.ScreenMode == ScreenMode.Exclusive;
        if (othersWait)
            Expire(enough).Detach();
        PlayerId? refused = null;
        try
        {
            var seat = await window.ChooseAnswerPlayer(finders, enough.Token);
            enough.Cancel();
            if (CanAnswer(seat))
            {
                Claim(seat, time);
                return;
            }
            refused = seat;
        }
        catch (OperationCanceledException) when (!ended.IsCancellationRequested)
        {
        }

        // Whoever looks on for nothing has no more time than others.
        if (match.Answering == null)
        {
            match.Clock.GoOnAt(time + (othersWait ? (long)((GameTime.Time - pressed) * 1000) : 0));
            window.Spotting.ShowRule();
        }
        if (refused is { } frozen)
            Refuse([frozen]);
        Release();

        static async Task Expire(CancellationTokenSource choice)
        {
            await GameTime.Delay(SecondsToChoose, choice.Token);
            choice.Cancel();
        }
    }

    /// <summary>Another claim was faster, or nobody who may answer wanted to have pressed.</summary>
    private void Release()
    {
        isClaiming = false;
        Update();
    }

    private void Claim(PlayerId seat, long time)
    {
        isClaiming = true;
        match.Clock.Pause();
        Update();
        match.InputEvents.Queue(new InputSpotDifferenceChallenge(seat, match.Claims, time));
    }

    private async Task Point(PlayerId seat)
    {
        var player = (IUserOrGuestPlayer)match.Seats[seat];
        var pointing = new SpotController(window.Place("Right").Object.Rect, illustration, window.Spotting.Cursor, player.ToOperator());
        using var confirming = window.Spotting.Confirmed.Subscribe(_ => pointing.Confirm());

        // The others go on waiting, and their keys do nothing.
        using var calling = AskedPlayers.Call(player);
        using (cursor.Setup(pointing))
            match.InputEvents.Queue(new InputSpot(seat, await pointing.Submit.WaitAsync(ended)));
    }
}
