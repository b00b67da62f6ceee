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
            var (row, player) = (rows.Create(), seat.Player);
            row.Name.Text = player.Name.ToString();
            row.Base.Color = player is UserPlayer { HasGuest: false } user && user.Id == model.UserId ? ColorPalette.Mine : Color.White;
            row.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
            row.NoGuestRoot.Active = row.ChatBalloon.Root.Active = false;
            row.TypeButton.SetActive(false);
            row.KickButton.SetActive(false);
            row.FixedTypeRoot.Active = true;
            var plays = seat.State == LobbyPlayerState.Play
                && Array.Exists(playing, other => other.InRoomUniquePlayerId == player.InRoomUniquePlayerId);
            row.FixedTypeText.Text = texts.Get(plays ? UiText.ButtonPlayerStatePlay : UiText.ButtonPlayerStateAudience);
            var member = player is IUserOrGuestPlayer human
                ? model.Members.CurrentValue.FirstOrDefault(member => member.Profile.UserId == human.Id)
                : null;
            PlayerMedals.SetupPlayerMedal(seat, member, model.GameRule.CurrentValue.Title, row);
        }
    }
}
