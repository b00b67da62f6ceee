/*
 * Fills the lobby, the menu opened during a game and the list of game options. The lobby and the
 * in-game menu share PlayerRows, which builds the eight player rows and takes a flag for whether
 * the viewer is the host. Balloons are a second step: Fill hides them, and ShowBalloons switches
 * them on and works on rows that Fill has already made.
 */
using Ludaro.Engine;
using Master;
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class LobbyContent : WindowContent<LobbyUiElements>
{
    protected override void Fill(LobbyUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.MenuTitle.Text = text.Get(UiText.MenuLobby);
        ui.Visibility.Text = text.Get(UiText.RoomPrivate);
        ui.Code.Text = text.Get(UiText.RoomId, "W7KM42");
        ui.CodeVisible.SetActive(false);
        ui.HowToPlay.Text = text.Get(UiText.MenuHowToPlay);
        ui.Invite.Text = text.Get(UiText.MenuCopyCode);
        ui.Option.Text = text.Get(UiText.MenuGameOptions);
        ui.Start.Text = text.Get(UiText.ButtonGameStart);
        ui.StartBase.Color = ColorPalette.ActiveButton;
        ui.WaitForHost.Text = "";
        ui.Leave.Text = text.Get(UiText.ButtonLeaveRoom);
        ui.Leave.Set(UiControlInput.Cancel);
        ui.GameTitle.Text = $"Halvex/{text.Get(UiText.RuleTheme, text.Get(UiText.ThemeHalvexOrigin))}";
        ui.GameRule.Text = GameRule.DefaultOnline(GameTitle.Glimmet).CreateGameRuleText(text);
        // The rule text stays on the lines it brings, without wrapping.
        ui.GameRule.Wrapping = false;
        ui.NpcTitle.Text = "Computer";
        ui.PlayerNum.Text = "8/8";
        ui.PlayerWaiting.Text.Text = text.Get(UiText.WordMatching);
        ui.PlayerWaiting.Root.Active = false;
        ui.GameStartAttention.Root.Active = false;
        PlayerRows.Fill(ui.PlayerList, text, isHost: true);
    }

    /// <summary>
    /// Undoes part of Fill, which switched the attention balloon off, and then adds the balloons of
    /// the player rows.
    /// </summary>
    protected override void ShowBalloons(LobbyUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.GameStartAttention.Root.Active = true;
        var balloon = ui.GameStartAttention;
        Balloons.Prepare(balloon.Base, balloon.Text, text.Get(UiText.BalloonHelpPublicNpc), top: 0, margins: 22);
        var place = balloon.Root.Transform;
        // Moves the balloon level with the start button. This uses Position rather than
        // LocalPosition because the two need not have the same parent; X and Z are kept.
        place.Position = place.Position with { Y = ui.Start.Root.Transform.Position.Y };
        PlayerRows.ShowBalloons(ui.PlayerList, text);
    }
}

internal sealed class InGameMenuContent : WindowContent<InGameMenuUiElements>
{
    protected override void Fill(InGameMenuUiElements ui, ICategoryTranslator<UiText> text)
    {
        // The room code is masked here, while the lobby prints a readable one.
        ui.Code.Text = text.Get(UiText.RoomId, "******");
        ui.CodeInvisible.SetActive(false);
        ui.HowToPlay.Text = text.Get(UiText.MenuHowToPlay);
        ui.Option.Text = text.Get(UiText.MenuConfig);
        ui.Exit.Text = text.Get(UiText.ButtonLeaveRoom);
        ui.Back.Text = text.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Mute.Set(UiControlInput.Start);
        ui.MuteText.Text = text.Get(UiText.WordMute);
        ui.PlayerNum.Text = "8/8";
        PlayerRows.Fill(ui.PlayerList, text, isHost: false);
    }
}

internal sealed class LobbyOptionContent : WindowContent<LobbyOptionUiElements>
{
    protected override void Fill(LobbyOptionUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = text.Get(UiText.MenuGameOptions);
        ui.Back.Text = text.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        using var buttons = ui.Buttons.Edit();
        (UiText Title, string Value)[] rules =
        [
            (UiText.RuleGlimmetTimeLimitMake, "30"), (UiText.RuleCpuLevel, text.Get(UiText.RuleCpuLevelAmazing)),
            (UiText.RuleOmbrelPointsForGameEnd, "50"), (UiText.RulePenaltyChestLimit, "5"),
        ];
        foreach (var (title, value) in rules)
            buttons.Create().Button.Text = $"{text.Get(title)}: {value}";
        // Indexing the first button relies on the loop having created at least one, so the rules
        // array must not be empty.
        ui.Buttons.Elements[0].NewBadge.Active = true;
    }
}

internal static class PlayerRows
{
    /// <summary>
    /// Makes eight rows, one for each sample person from 0 to 7. The host sees a button for the
    /// player state and can kick; others see the same state as fixed text. The count matches the
    /// "8/8" that both callers print, so change them together.
    /// </summary>
    public static void Fill(UiLayout<PlayerUiElements> list, ICategoryTranslator<UiText> text, bool isHost)
    {
        using var rows = list.Edit();
        for (var i = 0; i < 8; i++)
        {
            var (row, player) = (rows.Create(), SamplePeople.Get(i));
            row.Name.Text = player.Name.ToString();
            row.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
            // Row 0 stands for this device's user and is the only one to get the colour.
            if (i == 0)
                row.Base.Color = ColorPalette.Mine;
            // Seat 4 watches while the others play, so both states appear in the list.
            var state = i == 4 ? UiText.ButtonPlayerStateAudience : UiText.ButtonPlayerStatePlay;
            // Both widgets get the text, and the two lines below show just one of them, depending
            // on isHost.
            row.TypeButton.Text = row.FixedTypeText.Text = text.Get(state);
            row.TypeButton.SetActive(isHost);
            row.FixedTypeRoot.Active = !isHost;
            // The host gets no kick button on the own row, which is row 0.
            row.KickButton.SetActive(isHost && i > 0);
            row.ChatBalloon.Root.Active = false;
            using var medals = row.Medals.Edit();
            // The number of medals runs from none to five and starts over: seat 5 has five, seat 6
            // has none and seat 7 has one.
            for (var medal = 0; medal < i % 6; medal++)
                medals.Create().NotOwned.Object.Active = false;
        }
    }

    /// <summary>
    /// Needs a list that Fill has filled, as it reaches for rows 2, 5 and 6 by index. Seat 6 gets
    /// the notice about computer players, seats 2 and 5 a chat message each.
    /// </summary>
    public static void ShowBalloons(UiLayout<PlayerUiElements> list, ICategoryTranslator<UiText> text)
    {
        list.Elements[6].NoGuestRoot.Active = true;
        list.Elements[6].NoGuestText.Text = text.Get(UiText.DisallowNpc);
        foreach (var (seat, said) in new[] { (2, "もう一回やろう！"), (5, "Ready?") })
        {
            var balloon = list.Elements[seat].ChatBalloon;
            balloon.Root.Active = true;
            // The first argument is true for seat 5 and false for seat 2, so the two balloons
            // cover both values. The sender is the person whose row it is.
            balloon.Set(new DisplayChatMessage(seat == 5, SamplePeople.Get(seat), new TextChatBody(said)));
        }
    }
}
