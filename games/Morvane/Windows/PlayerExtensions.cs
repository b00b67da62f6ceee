namespace GameScene.Morvane.Window;

internal static class PlayerExtensions
{
    /// <summary>This device's user, who plays without guests: only then it needs no telling who "you" are.</summary>
    public static bool IsOwnAlone(this IPlayer player, ILobbyModel model) =>
        player is IUserOrGuestPlayer { HasGuest: false } human && human.Id == model.UserId;
}
