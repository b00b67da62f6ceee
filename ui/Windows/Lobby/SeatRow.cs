/*
 * Fills one new row with what is known of a seat and wires the buttons the host may use there.
 * SeatRows calls Fill first, since SetUpState reads the refusal mark that Fill sets. SetUpKick and
 * SetUpState each return whether their button is in use, and only then does it join the grid for
 * the focus. The handlers live as long as the row, so they look up or ask again what may have
 * changed by the time of a press.
 */
namespace Ui.Window;

/// <summary>Who sits at a seat and whether they play, and what the host can change there.</summary>
internal static class SeatRow
{
    public static void Fill(
        PlayerUiElements row, ILobbyModel model, SeatList.Room room, LobbyPlayer seat, ICategoryTranslator<UiText> texts)
    {
        var player = seat.Player;
        row.Name.Text = player.Name.ToString();
        row.Base.Color = player is IUserOrGuestPlayer { HasGuest: false } self && self.Id == model.UserId ? ColorPalette.Mine : Color.White;
        row.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
        // Guests and computers stay in their seats when the game does not allow them; the row then
        // shows the reason.
        UiText? refusal = player switch
        {
            GuestPlayer when !room.Game.AllowGuest => UiText.DisallowGuest,
            NpcPlayer when !room.Game.AllowNpc => UiText.DisallowNpc,
            _ => null,
        };
        row.NoGuestRoot.Active = refusal != null;
        if (refusal != null)
            row.NoGuestText.Text = texts.Get(refusal.Value);
        // A computer has no member, and a human may not be found among the members either; both
        // give null, which leaves the row without medals.
        var member = player is IUserOrGuestPlayer human
            ? model.Members.CurrentValue.FirstOrDefault(member => member.Profile.UserId == human.Id)
            : null;
        PlayerMedals.SetupPlayerMedal(seat, member, room.Rule.Title, row);
        var state = seat.State == LobbyPlayerState.Audience ? UiText.ButtonPlayerStateAudience : UiText.ButtonPlayerStatePlay;
        row.TypeButton.Text = row.FixedTypeText.Text = texts.Get(state);

        row.ChatBalloon.Root.Active = false;
        if (player is UserPlayer user)
            model.GetChatBalloon(user.Id).WhereNotNull().SubscribeToTask((said, token) => Say(row.ChatBalloon, said, token)).AddTo(row);
    }

    /// <summary>In private rooms the host says who plays and who watches.</summary>
    public static bool SetUpState(PlayerUiElements row, ILobbyModel model, SeatList.Room room, LobbyPlayer seat)
    {
        // The type of the room must allow the change as well. A member's state can always be
        // changed then, a guest's only if the game takes guests, and a computer's never.
        var canChange = room.IsHost && RoomRule.Get(room.Type).HostPlayerStateChangeable
            && (seat.Player is UserPlayer || (seat.Player is GuestPlayer && room.Game.AllowGuest));
        row.TypeButton.SetActive(canChange);
        row.TypeButton.Active = false;
        // The plain text stands in for the button, but gives way to a refusal, so at most one of
        // the three is seen.
        row.FixedTypeRoot.Active = !canChange && !row.NoGuestRoot.Active;
        // Fixed when the row is made: a press asks for the opposite of the state shown on this
        // row.
        var other = seat.State == LobbyPlayerState.Play ? LobbyPlayerState.Audience : LobbyPlayerState.Play;
        if (canChange)
            row.TypeButton.OnClickEvent(model, Se.Submit, Change);
        return canChange;

        // Others may have left since the row was made.
        void Change()
        {
            var id = seat.Player.InRoomUniquePlayerId;
            // The model wants an index, and that may have shifted. If the seat was third and the
            // first one left, the search now gives 1 instead of 2; if the player is gone it gives
            // -1 and nothing happens.
            var index = Array.FindIndex(model.LobbyPlayerList.CurrentValue.Players, now => now.Player.InRoomUniquePlayerId == id);
            if (index >= 0)
                model.SetPlayerState(index, other);
        }
    }

    /// <summary>The host can send other members away.</summary>
    public static bool SetUpKick(PlayerUiElements row, ILobbyModel model, SeatList.Room room, LobbyPlayer seat)
    {
        // Null for guests and computers, so neither can be sent away; the host's own seat is ruled
        // out by the id.
        var user = seat.Player as UserPlayer;
        var canKick = room.IsHost && user != null && user.Id != model.UserId;
        row.KickButton.SetActive(canKick);
        if (canKick)
        {
            row.KickButton.OnClickEvent(model, Se.Submit, async () =>
            {
                if (await MenuDialog.Ask(model, DialogType.YesNo, MessageDialogText.ConfirmKick, user!.Name))
                    model.Kick(user.Id);
            });
        }
        return canKick;
    }

    private static async Task Say(ChatBalloonUiElements balloon, ChatBalloon said, CancellationToken token)
    {
        // A message whose time is over is not shown, for instance when the row is made anew after
        // it has ended.
        if (said.Until < ChatTime.Time)
            return;
        balloon.Root.Active = true;
        balloon.Set(said.Message);
        await ChatBalloonAnimation.Show(balloon.Root, said.Frame);
        // Showing the balloon takes up part of the time, so only the rest is waited for. If it
        // appeared at 10, ends at 14 and opening took 0.5, that leaves 3.5; the lower bound covers
        // an opening that outlasts the message.
        await Frame.Delay(Math.Max(0, said.Until - ChatTime.Time), token);
        await ChatBalloonAnimation.Hide(balloon.Root);
    }
}
