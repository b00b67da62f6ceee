namespace GameScene;

/// <summary>
/// The table of one game: it shows what the course tells, one event after the other, and the course waits for it. A member who comes late
/// sees only where everything ended.
/// </summary>
public abstract class TableView<TView> : DisposableDisposer
    where TView : class
{
    /// <summary>How far beside the middle of a close-up its target may be, of the picture's width.</summary>
    private const float InPicture = 0.3f;

    private readonly ITypedTaskMessageReceiver<TView> viewEvents;
    private readonly IDisposable silence;
    private bool isCatchingUp = true;
    private SkipToken opening;

    protected TableView(ITypedTaskMessageReceiver<TView> viewEvents)
    {
        this.viewEvents = viewEvents;
        silence = Sounds.Bgm.TemporaryMute().AddTo(this);
    }

    /// <summary>Requested while this member hears of what happened before it came, and when its people have seen enough of an opening.</summary>
    public SkipToken SkipToken => isCatchingUp || Debug.DebugSkipAnimation ? SkipToken.Always : opening;

    /// <summary>Close-ups aim at nothing outside of it, so that the board fills the picture: from the left front to the right back.</summary>
    protected virtual (Vector3 Low, Vector3 High) CloseUpArea => (new(float.MinValue), new(float.MaxValue));

    /// <summary>From 0 to 1, for what differs between the members' tables.</summary>
    protected static float Chance() => Core.Host.Random.NextSingle();

    protected void On<T>(Func<T, CancellationToken, Task> show)
        where T : TView => viewEvents.Subscribe(show).AddTo(this);

    /// <summary>For what takes no time.</summary>
    protected void On<T>(Action<T> show)
        where T : TView => On<T>((happened, _) =>
        {
            show(happened);
            return Task.CompletedTask;
        });

    /// <summary>Shows and plays everything from this event on.</summary>
    protected void OnSynced<T>(Action? caughtUp = null)
        where T : TView, ISyncedEvent => On<T>(_ =>
        {
            silence.Dispose();
            isCatchingUp = false;
            caughtUp?.Invoke();
        });

    /// <summary>When the window has got another shape, this is tried in each frame until it has arranged what has another place now.</summary>
    protected void OnNewShape(Func<bool> arrange)
    {
        var (shape, isArranged) = (ScreenUtility.GetAspectRate(), true);
        Observable.EveryUpdate().Select(_ => ScreenUtility.GetAspectRate()).Subscribe(now =>
        {
            isArranged = (now == shape && isArranged) || arrange();
            shape = now;
        }).AddTo(this);
    }

    /// <summary>
    /// Shows what leads to a decision, or what came of it. A press brings its end, in which everything can still be read: nobody has to sit
    /// through it again.
    /// </summary>
    protected async Task ShowUntilPressed(Func<Task> show)
    {
        var enough = new SkipSource();
        using var pressing = isCatchingUp ? Disposable.Empty : AnyPress.ObserveEnough().Subscribe(_ => enough.Request());
        opening = enough.Token;
        try
        {
            await show();
        }
        finally
        {
            opening = default;
        }
    }

    protected void Play(Se sound) => SoundHolder.Play(sound, SkipToken);

    /// <summary>Done when it has been heard, or when its people have seen enough.</summary>
    protected Task PlayWait(Se sound, CancellationToken token) => Hear(SoundHolder.PlayWait(sound, token, SkipToken), token);

    protected Task PlayWait(Jingle jingle, CancellationToken token) => Hear(SoundHolder.PlayWait(jingle, token, SkipToken), token);

    protected Task Wait(float seconds, CancellationToken token) => Tween.Wait(seconds, token, SkipToken);

    protected Task Move(Transform item, Vector3 place, float seconds, Ease ease, CancellationToken token) =>
        item.MoveTo(place, seconds, ease, token, SkipToken);

    protected Task Turn(Transform item, Quaternion rotation, float seconds, Ease ease, CancellationToken token) =>
        item.TurnTo(rotation, seconds, ease, token, SkipToken);

    /// <summary>Across the table, not up or down.</summary>
    protected Task Glide(Transform item, Vector3 place, float seconds, Ease ease, CancellationToken token) => Task.WhenAll(
        item.MoveAxisTo(0, place.X, seconds, ease, token, SkipToken), item.MoveAxisTo(2, place.Z, seconds, ease, token, SkipToken));

    protected Task Rise(Transform item, float height, float seconds, Ease ease, CancellationToken token) =>
        item.MoveAxisTo(1, height, seconds, ease, token, SkipToken);

    protected Task<ICameraAnimation> CloseUp(Vector3 target, float distance, CancellationToken token)
    {
        // In a narrow picture, what is shown matters more than what lies beside the board.
        var reach = InPicture * Core.Host.Scene.MainCamera!.HeightAt(distance) * ScreenUtility.GetAspectRate();
        var aim = Vector3.Clamp(target, CloseUpArea.Low, CloseUpArea.High);
        aim.X = Math.Clamp(aim.X, target.X - reach, target.X + reach);
        return CameraAnimation.Zoom(new ZoomParameters { TargetPosition = aim, Distance = distance }, token, SkipToken);
    }

    private Task Hear(Task hearing, CancellationToken token) => Frame.Until(() => hearing.IsCompleted || SkipToken.IsRequested, token);
}
