using R3;

namespace Ui;

/// <summary>
/// Who of this device is asked at the table of a running game: only their presses count there, and only their keys are shown. It lives as long as the
/// game, which says who decides; a question to one of several says so itself.
/// </summary>
public sealed class AskedPlayers : DisposableDisposer
{
    private readonly ReactiveProperty<IReadOnlyList<IUserOrGuestPlayer>> players = new([]);
    private readonly List<IUserOrGuestPlayer[]> called = [];
    private readonly IUserOrGuestPlayer[] seated;
    private IUserOrGuestPlayer[] awaited = [];
    private IUserOrGuestPlayer[] done = [];

    /// <summary>Who answers in a window above the table, whatever that asks meanwhile.</summary>
    private IUserOrGuestPlayer[]? above;

    /// <param name="people">Those of this device who play; friends can look on.</param>
    public AskedPlayers(IEnumerable<IPlayer> people)
    {
        seated = [.. people.OfType<IUserOrGuestPlayer>()];
        Current = this;
        InputManager.IsShared = seated.DistinctBy(player => player.LocalIndex).Count() > 1;

        // Whoever had a menu open with a mouse that isn't theirs who decide leaves these their own way of playing.
        WindowManager.Instance.Windows
            .Where(_ => InputManager.Active && !InputManager.IsAsked(PointerKind.Mouse) && WindowManager.Instance.AllowTouchObjectInGame())
            .Subscribe(_ => Update()).AddTo(this);
        Static.Repository.GetObservable(Tag<ControllerMap>.Type).Subscribe(_ => Update()).AddTo(this);
        Disposable.Create(Leave).AddTo(this);
    }

    /// <summary>Of the game that runs now, if one does.</summary>
    public static AskedPlayers? Current { get; private set; }

    /// <summary>None while everybody may press.</summary>
    public ReadOnlyReactiveProperty<IReadOnlyList<IUserOrGuestPlayer>> Players => players;

    /// <summary>Somebody reads a secret, and all others look away: nothing is to draw their eyes to the screen.</summary>
    public bool IsSecret { get; set; }

    /// <summary>Until the handle is disposed one player is asked alone, or without one everybody who plays here.</summary>
    public static IDisposable Call(IPlayer? player) => Current?.Add(player is IUserOrGuestPlayer person ? [person] : Current.seated) ?? Disposable.Empty;

    /// <summary>Until the handle is disposed only the player who holds a device answers in a window; all do, if it is nobody's own.</summary>
    public static IDisposable CallTo(IWindow window, object? device)
    {
        var index = InputManager.FindPlayer(device);
        if (Current is not { } asked || asked.seated.FirstOrDefault(player => player.LocalIndex == index) is not { } owner)
            return Disposable.Empty;
        window.Root.Add<Addressee>();
        window.Barrier?.Add<Addressee>();
        asked.Lift([owner]);
        return Disposable.Create(() => asked.Lift(null));
    }

    /// <param name="deciding">Who decides now.</param>
    /// <param name="answered">Who was asked the same and is done.</param>
    public void Ask(IEnumerable<IPlayer> deciding, IEnumerable<IPlayer> answered)
    {
        (awaited, done) = ([.. deciding.OfType<IUserOrGuestPlayer>()], [.. answered.OfType<IUserOrGuestPlayer>()]);
        Update();
    }

    /// <summary>Whether whoever holds a device was asked together with the others and has answered: they know whom the game waits for.</summary>
    public bool IsDone(object device) => above == null && called.Count == 0
        && InputManager.FindPlayer(device) is { } index && done.Any(player => player.LocalIndex == index);

    private IDisposable Add(IUserOrGuestPlayer[] only)
    {
        called.Add(only);
        Update();
        return Disposable.Create(() =>
        {
            called.Remove(only);
            Update();
        });
    }

    private void Lift(IUserOrGuestPlayer[]? only)
    {
        above = only;
        Update();
    }

    private void Update()
    {
        if (Current != this)
            return;
        var next = above ?? (called.Count > 0 ? called[^1] : awaited);
        if (!next.SequenceEqual(players.Value))
            players.Value = next;
        var map = Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type);
        if (InputManager.Active)
            InputManager.Expect([.. next.Select(player => map?.Get(player.LocalIndex))]);
    }

    private void Leave()
    {
        if (Current != this)
            return;
        (Current, InputManager.IsShared) = (null, false);
        if (InputManager.Active)
            InputManager.Expect([]);
    }
}
