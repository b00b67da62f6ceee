/*
 * Checks the players against the limits of a game and returns the text for a dialog, its arguments
 * and the number of players, or null. The first check that fails gives the answer: communication,
 * then too few, then too many.
 */
using Master.Definition;
using Ui.Text;

namespace Ui;

public static class LobbyModelStatic
{
    /// <summary>Why these players can't begin this game; none when they can.</summary>
    public static (MessageDialogText Text, object[]? Args, int PlayerNum)? GameStartValidation(
        PlayMode playMode, GameMaster gameMaster, IPlayer[] players, RoomMember[] members, UserId host, int lobbyPlayers, int lobbyMax)
    {
        if (playMode != PlayMode.Offline && gameMaster.FreeCommunication && members.Any(member => !member.IsFreeCommunicationAvailable))
            return (MessageDialogText.ErrorParentalControlCannotPlayInMember, null, players.Length);
        // Only users and guests count here, while players.Length below counts the other kinds too.
        var alone = playMode == PlayMode.Offline && gameMaster.SingleOfflineMode
            && players.Count(player => player is IUserOrGuestPlayer) == 1;
        var minimum = alone ? 1 : gameMaster.MinPlayer;
        if (players.Length < minimum)
        {
            // The missing players need free seats: with a minimum of 3, 2 players and 4 in the
            // lobby, lobbyMax must be at least 4 + 3 - 2 = 5.
            var computersFit = gameMaster.AllowNpc && lobbyMax >= lobbyPlayers + minimum - players.Length;
            var text = !computersFit ? MessageDialogText.ConfirmNotEnoughPlayers2
                : gameMaster.NpcToPlayer ? MessageDialogText.ConfirmPlayForMissing : MessageDialogText.ConfirmNotEnoughPlayers;
            return (text, [minimum], players.Length);
        }
        return players.Length > gameMaster.MaxPlayer
            ? (MessageDialogText.ValidationTooManyPlayers, [gameMaster.MaxPlayer], players.Length)
            : null;
    }
}
