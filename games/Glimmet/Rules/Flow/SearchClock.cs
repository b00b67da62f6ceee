using R3;

namespace GameScene.Glimmet;

/// <summary>
/// The one clock of a search. It stands still while somebody answers, and is set to when that was claimed, so that all devices agree. Who
/// comes in the middle gets the time from the host.
/// </summary>
/// <param name="seconds">Of a search.</param>
public sealed class SearchClock(Match match, int seconds)
{
    private GameStopWatch watch = new() { Limit = seconds };
    private PlayerId hider;
    private bool isUnknown;

    public GameStopWatch Watch => watch;

    /// <summary>Of this search, in milliseconds.</summary>
    public long Time => (long)(watch.Time.CurrentValue * 1000);

    public bool IsOver => watch.LimitReached.CurrentValue;

    /// <summary>Whoever hid a line that is found so late gets a point, too.</summary>
    public bool IsSecondHalf(long time) => Math.Round(time / 1000.0, MidpointRounding.ToEven) >= seconds * 0.5;

    /// <returns>Ends the clock.</returns>
    internal IDisposable BeginRound(PlayerId hider)
    {
        this.hider = hider;
        return watch = new GameStopWatch { Limit = seconds };
    }

    internal void Start(Action over)
    {
        watch.Start(0);
        isUnknown = !match.IsSynced;
        if (isUnknown)
            watch.Pause();
        watch.LimitReached.Where(isReached => isReached).Take(1).Subscribe(_ => over()).AddTo(watch);
        TellTime(watch.CreateCancellationToken()).Detach();
    }

    /// <summary>Somebody at this device claims to see a line: nobody loses time while that is settled.</summary>
    public void Pause() => watch.Pause();

    internal void StopAt(long time)
    {
        watch.Pause();
        watch.SetTime(time / 1000.0);

        // What a latecomer hears of an earlier claim is long past.
        isUnknown &= !match.IsSynced;
    }

    /// <summary>Nothing came of it, and meanwhile the time has gone on.</summary>
    public void GoOnAt(long time)
    {
        watch.SetTime(time / 1000.0);
        GoOn();
    }

    public void GoOn()
    {
        if (!isUnknown)
            watch.Resume();
    }

    /// <summary>What the host tells has been on its way for a moment, which matters to nobody.</summary>
    internal Task Correct(SyncClock told, CancellationToken cancellationToken)
    {
        if (isUnknown && told.MainPlayer == hider && told.Time >= 0 && told.Time <= seconds * 1000L)
        {
            StopAt(told.Time);
            if (match.Answering == null)
                GoOn();
        }
        return Task.CompletedTask;
    }

    /// <summary>Only while it runs: whoever comes during an answer would go on too soon.</summary>
    private async Task TellTime(CancellationToken ended)
    {
        while (true)
        {
            if (match.IsSynced && match.Model.IsHost.CurrentValue && match.Answering == null)
                match.InputEvents.Queue(new InputViewTemporaryEvent(new SyncClock(hider, Time)));
            await Frame.Delay(1, ended);
        }
    }
}
