namespace GameScene;

public static class PlayerExtensions
{
    /// <summary>This device's user, who plays without guests: only then it needs no telling who "you" are.</summary>
    public static bool IsOwnAlone(this IPlayer player, IRoomModel model) =>
        player is IUserOrGuestPlayer { HasGuest: false } human && human.Id == model.UserId;

    public static PlayerId SeatOf(this IReadOnlyDictionary<PlayerId, IPlayer> seats, IPlayer player) =>
        seats.First(seat => seat.Value == player).Key;

    /// <summary>Whether the player sits at this device.</summary>
    public static bool IsHere(this IPlayer player, IRoomModel model) => player is IUserOrGuestPlayer human && human.Id == model.UserId;
}
