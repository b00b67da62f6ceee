using R3;

namespace Ui;

/// <summary>Whose keys are shown beside what can be done, where several play at this device.</summary>
public static class KeySigns
{
    private static readonly ReactiveProperty<InputGamepadType[]> asked = new([]);
    private static IUserOrGuestPlayer[] players = [];

    /// <summary>The kinds of controllers that count now; none where nobody has one of their own.</summary>
    public static ReadOnlyReactiveProperty<InputGamepadType[]> Asked => asked;

    /// <param name="deciding">Who decides now.</param>
    public static void Ask(IEnumerable<IPlayer> deciding)
    {
        players = [.. deciding.OfType<IUserOrGuestPlayer>()];
        Update();
    }

    /// <summary>Somebody has another controller now.</summary>
    public static void Update()
    {
        var map = Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type);
        ControllerId?[] own = [.. players.Select(player => map?.Get(player.LocalIndex))];
        InputGamepadType[] now = !InputManager.Active ? [] :
            [.. InputManager.Controllers.CurrentValue.Where(one => own.Contains(one.ControllerId)).Select(one => one.Type).Distinct().Order()];
        if (!now.SequenceEqual(asked.Value))
            asked.Value = now;
        if (InputManager.Active)
            InputManager.Expect(own);
    }
}
