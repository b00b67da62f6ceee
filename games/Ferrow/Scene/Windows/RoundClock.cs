namespace GameScene.Ferrow;

/// <summary>What the windows show of the running time: in the header, and towards its end for all to see.</summary>
public sealed class RoundClock : DisposableDisposer
{
    /// <summary>Of the seconds that are left, until the last ones.</summary>
    private const float QuietSize = 0.75f;

    private readonly InGameUiElements ui;
    private readonly GameStopWatch clock;

    /// <summary>Digits are large only for the last seconds; with little extra time there are fewer.</summary>
    private readonly int countdownStart;

    /// <summary>So many seconds before the end all are told, and see what is left. Without a limit only the last seconds count.</summary>
    private readonly int noticeStart;
    private readonly SerialDisposable header = new();
    private int remaining;
    private bool isNotified;
    private Func<int, string> notice;

    public RoundClock(InGameUiElements ui, ICategoryTranslator<FerrowText> text, Header header, Board board, GameStopWatch clock)
    {
        (this.ui, this.clock, notice) = (ui, clock, seconds => text.Get(FerrowText.RemainingTime, seconds));
        (countdownStart, remaining) = (board.AdditionalTime >= 6000 ? 5 : 3, (int)clock.Limit);
        var additionalSeconds = (int)(board.AdditionalTime / 1000);
        noticeStart = additionalSeconds < remaining ? additionalSeconds : 0;
        this.header.AddTo(this);
        this.header.Disposable = clock.Time.Subscribe(time => header.SetTime(Match.ToMilliseconds(time)));
        clock.Time.Subscribe(time => Follow((int)Math.Ceiling(Math.Max(clock.Limit - time, 0)))).AddTo(this);
        Disposable.Create(() => ui.Countdown.Object.Active = ui.CountdownStartNotify.Active = false).AddTo(this);
    }

    /// <summary>Somebody is right, and the time of the others begins to run out.</summary>
    /// <param name="notice">Says who it is, from the seconds that are left.</param>
    public void Announce(Func<int, string> notice) => this.notice = notice;

    /// <summary>Everybody here is done: their time stays to be read.</summary>
    public void StopHeader() => header.Disposable = null;

    private void Follow(int seconds)
    {
        if (seconds == remaining)
            return;
        remaining = seconds;
        ui.Countdown.SetActive(seconds >= 1 && seconds <= Math.Max(noticeStart, countdownStart));
        ui.Countdown.Text = $"{seconds}";
        ui.Countdown.Transform.LocalScale = new Vector3(QuietSize);
        if (seconds >= 1 && seconds <= countdownStart)
        {
            if (clock.Pace == 1)
                SoundHolder.Play(Se.FerrowInfoCountdown);
            ui.Countdown.Transform.LocalScale = new Vector3(1.5f);
            ui.Countdown.Transform.ScaleTo(1, 0.2f, Ease.OutQuart, Tween.Renew(ui.Countdown)).Detach();
        }
        if (isNotified || seconds > noticeStart || seconds == 0)
            return;
        isNotified = true;
        ui.CountdownStartText.Text = notice(seconds);
        Notify(this.CreateCancellationToken()).Detach();
    }

    private async Task Notify(CancellationToken token)
    {
        var notice = ui.CountdownStartNotify;
        notice.Active = true;
        await Open(0, 1, 0.4f, Ease.OutBack);
        await Tween.Wait(1, token);
        await Open(1, 0, 0.3f, Ease.OutQuart);
        notice.Active = false;

        Task Open(float from, float to, float seconds, Ease ease) =>
            Tween.Run(from, to, seconds, ease, height => notice.Transform.LocalScale = new Vector3(1, height, 1), token);
    }
}
