/*
 * Fills the player list in the menu of a running game. The lobby's seats decide how many rows
 * there are and in which order, while the game's own players decide who counts as playing. Show
 * matches each seat to a game player through IsSame and writes the result into one row. Without a
 * running game it leaves the list as it is.
 */
using System.Globalization;

namespace Ui.Window;

/// <summary>The room's players as the menu of a running game lists them: who plays and who watches.</summary>
internal static class InGamePlayerRows
{
    public static void Show(InGameMenuUiElements ui, ILobbyModel model, LobbyPlayerList list, ICategoryTranslator<UiText> texts)
    {
        if (model.InGamePlayers is not { } playing)
            return;
        ui.PlayerNum.Text = string.Create(CultureInfo.InvariantCulture, $"{list.Players.Length}/{model.LobbyPlayerMax.CurrentValue}");
        using var rows = ui.PlayerList.Edit();
        foreach (var seat in list.Players)
        {
            // A seat marked Play without a match in the game stays null and is listed as audience.
            // Where a guest plays for a computer, the match is the guest, whose name and icon the
            // row then shows.
            var seated = seat.State == LobbyPlayerState.Play ? Array.Find(playing, other => IsSame(other, seat.Player)) : null;
            var (row, player) = (rows.Create(), seated ?? seat.Player);
            row.Name.Text = player.Name.ToString();
            row.Base.Color = player is UserPlayer { HasGuest: false } user && user.Id == model.UserId ? ColorPalette.Mine : Color.White;
            row.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
            row.NoGuestRoot.Active = row.ChatBalloon.Root.Active = false;
            row.TypeButton.SetActive(false);
            row.KickButton.SetActive(false);
            row.FixedTypeRoot.Active = true;
            row.FixedTypeText.Text = texts.Get(seated != null ? UiText.ButtonPlayerStatePlay : UiText.ButtonPlayerStateAudience);
            // Searched by the seat, not by the matched player: a computer's seat has no member
            // even while a guest plays it.
            var member = seat.Player is IUserOrGuestPlayer human
                ? model.Members.CurrentValue.FirstOrDefault(member => member.Profile.UserId == human.Id)
                : null;
            PlayerMedals.SetupPlayerMedal(seat, member, model.GameRule.CurrentValue.Title, row);
        }
    }

    /// <summary>Or a person plays for the computer of that seat.</summary>
    private static bool IsSame(IPlayer playing, IPlayer seated) =>
        playing.InRoomUniquePlayerId == seated.InRoomUniquePlayerId
        || (playing is GuestPlayer { IsNpcToPlayerConverted: true } guest && seated is NpcPlayer npc && guest.ConvertFromNpcIndex == npc.NpcIndex);
}
