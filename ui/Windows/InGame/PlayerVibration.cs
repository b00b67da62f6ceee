namespace Ui.Window;

/// <summary>Shakes the controller of the player who has to act.</summary>
internal static class PlayerVibration
{
    /// <summary>So many may play while nobody knows them.</summary>
    private const int Unknown = 100;

    public static void Shake(ILobbyModel model, IPlayer player, SkipToken skip)
    {
        if (player is IUserOrGuestPlayer human && human.Id == model.UserId)
            Shake(model, human.ToOperator(), skip);
    }

    public static void Shake(ILobbyModel model, Operator player, SkipToken skip)
    {
        if (skip.IsRequested)
            return;
        var own = Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type)?.Get(player.LocalIndex);
        var people = model.InGamePlayers?.Count(other => other is IUserOrGuestPlayer) ?? Unknown;

        // Several players share this device, and nobody knows who holds what.
        if (own == null && people > 1 && model.PlayMode == PlayMode.Offline)
            return;
        var controller = own == null ? null : InputManager.Controllers.CurrentValue.FirstOrDefault(one => one.ControllerId == own);
        (controller ?? InputManager.ActiveController)?.Vibration();
    }
}
