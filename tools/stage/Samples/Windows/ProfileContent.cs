/*
 * Fills the windows for editing players: the overview of seats, the details of one player with and
 * without a history, the choice of an icon and the on-screen keyboard. People come from
 * SamplePeople and the numbered guest titles from PlayerTitle. Windows that need more than the
 * UiText category override the Fill that receives the whole translator and fetch UiText from it
 * themselves.
 */
using Master;
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class PlayerEditContent : WindowContent<PlayerEditUiElements>
{
    protected override void Fill(IWindow window, PlayerEditUiElements ui, ITranslator texts)
    {
        var text = texts.GetTranslator<UiText>();
        ui.Ok.Text = text.Get(UiText.ButtonOk);
        ui.Back.Lead(text);
        using var columns = ui.Players.Edit();
        for (var column = 0; column < 2; column++)
        {
            using var cards = columns.Create().List.Edit();
            // Deals seven people out in turn: the left column gets 0, 2, 4 and 6, the right one 1,
            // 3 and 5.
            for (var i = column; i < 7; i += 2)
            {
                var (card, player) = (cards.Create(), SamplePeople.Get(i));
                // Titles are numbered from 2, so person 0 is guest 2 and person 6 is guest 8.
                card.Title.Text = PlayerTitle.Get(texts, i + 2);
                card.Name.Text = player.Name.ToString();
                card.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
            }
        }
    }
}

internal class PlayerEditDetailContent : WindowContent<PlayerEditDetailUiElements>
{
    /// <summary>
    /// The number of history rows. A subclass returns 0 to get the empty state, where the text
    /// about having no history appears instead.
    /// </summary>
    protected virtual int GuestCount => 16;

    protected override void Fill(IWindow window, PlayerEditDetailUiElements ui, ITranslator texts)
    {
        var (text, player) = (texts.GetTranslator<UiText>(), SamplePeople.Get(3));
        ui.Back.Lead(text);
        ui.ChangeIconButton.Text = text.Get(UiText.PlayerEditChangeIcon);
        ui.ChangeNameButton.Text = text.Get(UiText.PlayerEditChangeName);
        ui.ChangeIconButton.Active = true;
        ui.Title.Text = PlayerTitle.Get(texts, 2);
        ui.Name.Text = player.Name.ToString();
        ui.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
        ui.NoHistoryText.Text = text.Get(UiText.PlayerEditNoHistory);
        ui.NoHistoryText.SetActive(GuestCount == 0);
        using var rows = ui.History.Edit();
        for (var i = 0; i < GuestCount; i++)
        {
            var guest = SamplePeople.Get(i);
            rows.Add(row =>
            {
                row.Name.Text = guest.Name.ToString();
                // The guest's icon is drawn in the colour of the edited player, not in the guest's
                // own.
                row.Icon.Icon = UserIcon.Get(guest.Icon, player.Color);
            });
        }
    }
}

internal sealed class FirstPlayerEditContent : PlayerEditDetailContent
{
    protected override string Page => "First";

    protected override int GuestCount => 0;
}

internal sealed class UserIconSelectContent : WindowContent<UserIconSelectUiElements>
{
    /// <summary>
    /// Icons per line. With the 12 lines below it makes 72 icons, numbered 0 to 71, and UserIconAll
    /// must have that many.
    /// </summary>
    private const int LineLength = 6;

    protected override void Fill(UserIconSelectUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Back.Lead(text);
        ui.Description.Text = $"{text.Get(UiText.UserIconSelectDescription)}\n12/128";
        ui.IconList.Padding = new(0, 55, 0, 10);
        using var lines = ui.IconList.Edit();
        for (var line = 0; line < 12; line++)
        {
            var first = line * LineLength;
            lines.Add(row =>
            {
                using var icons = row.Buttons.Edit();
                for (var i = first; i < first + LineLength; i++)
                    Show(icons.Create(), i);
            });
        }
    }

    private static void Show(UserIconSelectButtonUiElements icon, int number)
    {
        icon.Icon.Icon = UserIcon.Get(MainMaster.UserIconAll[number].Id, SamplePeople.Get(0).Color);
        // The active and the current icon are different ones, 8 and 2, so the marks can be told
        // apart. The new badge falls on 4, 15, 26 and so on.
        icon.Active.Active = number == 8;
        icon.Current.Active = number == 2;
        icon.NewBadge.Active = number % 11 == 4;
    }
}

internal static class PlayerTitle
{
    private enum SystemText
    {
        NameGuest,
    }

    public static string Get(ITranslator texts, int number) => texts.GetTranslator<SystemText>().Get(SystemText.NameGuest, number);
}

internal sealed class KeyboardContent : WindowContent<KeyboardUiElements>
{
    protected override void Fill(IWindow window, KeyboardUiElements ui, ITranslator texts)
    {
        ui.Written.Text = "Mira";
        // Zip pairs keys with characters by position and stops at the shorter side. The string has
        // 40 characters in four groups of ten, so the order of the keys must follow it.
        foreach (var (key, character) in ui.Keys.Zip("1234567890qwertyuiopasdfghjkl'zxcvbnm-._"))
            key.Text.Text = character.ToString();
        (ui.Shift.Text.Text, ui.Marks.Text.Text) = ("ABC", "é ñ ?");
        ui.Ok.Text.Text = texts.GetTranslator<UiText>().Get(UiText.ButtonOk);
        // Ten digits come first, so index 10 is the "q" key.
        ui.Keys[10].Active.Active = true;
    }
}
