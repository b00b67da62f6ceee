/*
 * Holds the games that the people at this device can't all play together. Find works them out from
 * the lobby, and Contains asks the stored instance.
 */
using Master;
using Master.Definition;

namespace Ui.Window;

/// <summary>Which games all who sit at this device can play together.</summary>
public sealed class GamesForUs(IReadOnlyCollection<GameTitle> others) : IStorable<GamesForUs, VolatileStorage>
{
    /// <summary>
    /// With nothing stored the result is null, which is not false, so the game counts as playable.
    /// </summary>
    public static bool Contains(GameTitle game) => Static.Repository.LoadOrDefault(Tag<GamesForUs>.Type)?.IsForUs(game) != false;

    public static GamesForUs Find(ILobbyModel model)
    {
        // Seats with the user's own id are the people at this device, guests included.
        var people = model.LobbyPlayerList.CurrentValue.Players.Count(
            seat => seat.Player is IUserOrGuestPlayer player && player.Id == model.UserId);
        var controllers = InputManager.Controllers.CurrentValue.Count;
        // One person alone excludes nothing.
        return new([.. MainMaster.GameAll.Where(game => people > 1 && !CanJoin(game)).Select(game => game.Title)]);

        // Controllers are counted only offline: three people with two controllers can't join a
        // game that requires them.
        bool CanJoin(GameMaster game) =>
            game.AllowGuest && (!game.RequiredControllers || model.PlayMode != PlayMode.Offline || controllers >= people);
    }

    public bool IsForUs(GameTitle game) => !others.Contains(game);
}
