using System.Numerics;
using R3;

namespace Ui.UiElements;

/// <summary>The time that a player has left for a turn. It slides in when it begins to count.</summary>
public sealed class TimeUiElements : ElementSet, ITurnClock
{
    public const int CountdownRedNormal = 10;
    public const int CountdownRedLong = 15;
    public const int OnlyOneSelectTime = 10;

    /// <summary>A time limit that stands for the results when only computers play.</summary>
    public const int DemoModeGameResult = -872783;

    /// <summary>Red can't be read on the dark plate without one.</summary>
    private const float RedOutline = 0.16f;

    private const float SlideWay = 100;
    private const float SlideSeconds = 0.3f;

    private readonly Countdown countdown;
    private readonly SerialDisposable stopWatch = new();
    private SkipSource pulse = new();
    private Vector2 place;
    private bool shown = true;
    private bool enableSe;

    public TimeUiElements(UiMapper mapper)
        : base(mapper)
    {
        TitleText = mapper.Get<VelkText>("Title");
        CurrentText = mapper.Get<VelkText>("Current");
        Active = mapper.Get("Active");
        Active.Active = false;
        place = LayoutRect.AnchoredPosition;
        countdown = new Countdown(Show);
        countdown.Left.Select(left => left == Countdown.None ? left : Math.Max(left, 0)).DistinctUntilChanged().Subscribe(ShowSeconds);
        Root.Destroyed += countdown.Dispose;
        Root.Destroyed += stopWatch.Dispose;
        Hide(animated: false);
    }

    public VelkText TitleText { get; }
    public VelkText CurrentText { get; }
    public SceneObject Active { get; }

    /// <summary>The seconds left from which the countdown is red and can be heard.</summary>
    public int CountdownRed { get; set; }

    /// <summary>True once the time is over and nobody holds that back.</summary>
    public ReadOnlyReactiveProperty<bool> CountdownFinished => countdown.Finished;

    public int? Left => countdown.IsRunning ? Math.Max(countdown.Left.CurrentValue, 0) : null;

    /// <summary>Takes another place at the same height.</summary>
    public float PlaceX
    {
        set
        {
            place.X = value;
            LayoutRect.AnchoredPosition = LayoutRect.AnchoredPosition with { X = value };
        }
    }

    /// <summary>Begins a turn; without a time limit only its look changes.</summary>
    public void Start(int timeLimit, bool enableSe, bool myTurn)
    {
        Stop();
        ShowTurn(myTurn);
        if (timeLimit != 0)
            CountdownStart(timeLimit, enableSe);
    }

    /// <summary>Begins a turn unless the rules know no time limit.</summary>
    public void Start(int timeLimit, int baseTimeLimit, bool enableSe, bool myTurn)
    {
        if (timeLimit == DemoModeGameResult)
            Start(OnlyOneSelectTime, enableSe, myTurn);
        else if (baseTimeLimit != 0)
            Start(timeLimit, enableSe, myTurn);
    }

    /// <summary>
    /// Begins the time of a decision. One that is only caught up with begins in silence; whoever is still asked then hears its last seconds.
    /// </summary>
    public void Start(int timeLimit, bool myTurn, SkipToken skipToken)
    {
        Start(timeLimit, timeLimit, enableSe: !skipToken.IsRequested, myTurn);
        enableSe = true;
    }

    /// <summary>Shows what is left of the whole game's time, until the next start, stop or hiding.</summary>
    public void Start(IGameStopWatch watch)
    {
        Stop();
        Active.Active = false;
        SetColor(Color.White);
        Show();
        stopWatch.Disposable = watch.Time
            .Select(time => (int)Math.Round(watch.Limit - time, MidpointRounding.AwayFromZero))
            .DistinctUntilChanged()
            .Subscribe(left => CurrentText.Text = $"{left}");
    }

    public void StartGameResult(PlayMode playMode) => StartResult(playMode, 120);

    public void StartRoundResult(PlayMode playMode) => StartResult(playMode, 10);

    /// <summary>Counts anew, in the look of the present turn.</summary>
    public void CountdownStart(int initValue, bool enableSe)
    {
        stopWatch.Disposable = null;
        this.enableSe = enableSe;
        countdown.Start(initValue);
    }

    public void Stop()
    {
        stopWatch.Disposable = null;
        countdown.Stop();
    }

    /// <summary>The countdown stands still until all who paused it have let go.</summary>
    public IDisposable Pause(CancellationToken cancellationToken) => countdown.Pause(cancellationToken);

    /// <summary>Holds the end of the countdown back until disposed.</summary>
    public IDisposable NoCallCountDownFinished() => countdown.Hold();

    /// <summary>So many seconds pass before any count.</summary>
    public void AddSilentTime(float seconds) => countdown.Silent = seconds;

    public void MuteSe() => enableSe = false;

    public Action<int> AwaitLeft()
    {
        var set = countdown.MakeSetter();
        if (countdown.IsRunning && !Active.Active)
        {
            shown = Root.Active = false;
            Tween.Renew(this);
            LayoutRect.AnchoredPosition = place + new Vector2(0, SlideWay);
        }
        return seconds =>
        {
            if (set(seconds))
                Show();
        };
    }

    public void Show()
    {
        if (shown)
            return;
        shown = Root.Active = true;
        LayoutRect.SlideTo(place, SlideSeconds, Ease.OutQuart, Tween.Renew(this)).Detach();
    }

    public void Hide(bool animated = true)
    {
        Stop();
        if (!shown)
            return;
        shown = false;
        EndPulse();
        SlideOut(Tween.Renew(this), animated ? default : SkipToken.Always).Detach();
    }

    private void StartResult(PlayMode playMode, int seconds)
    {
        if (Static.Repository.Exists(Tag<EnableDemoMode>.Type))
            Start(OnlyOneSelectTime, enableSe: false, myTurn: false);
        else if (playMode is not (PlayMode.Local or PlayMode.Offline or PlayMode.BleMode))
            Start(seconds, enableSe: false, myTurn: false);
    }

    private void ShowSeconds(int seconds)
    {
        if (seconds == Countdown.None)
            return;
        CurrentText.Text = $"{seconds}";
        if (!enableSe || seconds > CountdownRed)
            return;
        (CurrentText.Color, CurrentText.Raw.Outline) = (new Color(1, 0, 0), CurrentText.Raw.Size * RedOutline);
        SoundHolder.Play(Se.CommonCountdown);
    }

    private void ShowTurn(bool myTurn)
    {
        EndPulse();
        Active.Active = myTurn;
        SetColor(myTurn ? ColorPalette.Mine : Color.White);
        if (myTurn)
            Pulse(pulse.Token, Root.Lifetime).Detach();
    }

    private void SetColor(Color color)
    {
        CurrentText.Color = TitleText.Color = color;
        CurrentText.Raw.Outline = 0;
    }

    private async Task SlideOut(CancellationToken token, SkipToken skip)
    {
        await LayoutRect.SlideTo(place + new Vector2(0, SlideWay), SlideSeconds, Ease.OutQuart, token, skip);
        Root.Active = false;
    }

    private void EndPulse()
    {
        pulse.Request();
        pulse = new SkipSource();
    }

    private async Task Pulse(SkipToken skip, CancellationToken token)
    {
        await Tween.Swing(0.3f, rest: 0.2f, Ease.OutSine, way => Root.Transform.LocalScale = new Vector3(1 + 0.05f * way), token, skip);
        Root.Transform.LocalScale = Vector3.One;
    }
}
