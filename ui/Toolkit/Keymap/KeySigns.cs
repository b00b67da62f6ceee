using R3;

namespace Ui;

/// <summary>Who of this device is asked at the table: only their presses count there, and only their keys are shown.</summary>
public static class KeySigns
{
    private static readonly ReactiveProperty<InputGamepadType[]> asked = new([]);
    private static readonly ReactiveProperty<IReadOnlyList<IUserOrGuestPlayer>> players = new([]);
    private static readonly List<IUserOrGuestPlayer[]> called = [];
    private static IUserOrGuestPlayer[] seated = [];
    private static IUserOrGuestPlayer[] awaited = [];

    /// <summary>The kinds of controllers that count now; none where nobody has one of their own.</summary>
    public static ReadOnlyReactiveProperty<InputGamepadType[]> Asked => asked;

    /// <summary>None while everybody may press.</summary>
    public static ReadOnlyReactiveProperty<IReadOnlyList<IUserOrGuestPlayer>> Players => players;

    /// <summary>A game begins, or ends without anybody.</summary>
    /// <param name="people">Those of this device who play; friends can look on.</param>
    public static void Seat(IEnumerable<IPlayer> people)
    {
        called.Clear();
        seated = [.. people.OfType<IUserOrGuestPlayer>()];
        InputManager.HasOwnMouse = seated.DistinctBy(player => player.LocalIndex).Count() > 1;
        Ask([]);
    }

    /// <param name="deciding">Who decides now.</param>
    public static void Ask(IEnumerable<IPlayer> deciding)
    {
        awaited = [.. deciding.OfType<IUserOrGuestPlayer>()];
        Update();
    }

    /// <summary>Until the handle is disposed one player is asked alone, or without one everybody who plays here.</summary>
    public static IDisposable Call(IPlayer? player)
    {
        var only = player is IUserOrGuestPlayer person ? [person] : seated;
        called.Add(only);
        Update();
        return Disposable.Create(() =>
        {
            called.Remove(only);
            Update();
        });
    }

    /// <summary>Somebody has another controller now.</summary>
    public static void Update()
    {
        var next = called.Count > 0 ? called[^1] : awaited;
        if (!next.SequenceEqual(players.Value))
            players.Value = next;
        var map = Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type);
        ControllerId?[] own = [.. next.Select(player => map?.Get(player.LocalIndex))];
        InputGamepadType[] now = !InputManager.Active ? [] :
            [.. InputManager.Controllers.CurrentValue.Where(one => own.Contains(one.ControllerId)).Select(one => one.Type).Distinct().Order()];
        if (!now.SequenceEqual(asked.Value))
            asked.Value = now;
        if (InputManager.Active)
            InputManager.Expect(own);
    }
}
