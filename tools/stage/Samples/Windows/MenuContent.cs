/*
 * Fills the menus that lead to a table: mode choice, creating a table, entering a code,
 * connecting, matching and the list of public tables. Most set a few texts and hand their back or
 * cancel button to Lead. The table list is the involved one: a first row offers to create a table,
 * then eight rows go through Show, which must set whatever another use of the row may have
 * changed.
 */
using Ludaro.Engine;
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class TitleMenuContent : WindowContent<TitleCommonUiElements>
{
    protected override void Fill(TitleCommonUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = text.Get(UiText.MenuModeSelect);
        // Backing out of the first menu means quitting, so the button gets that text in place of
        // the one Lead uses when none is given.
        ui.Back.Lead(text, UiText.ButtonGameQuit);
        using var rows = ui.Buttons.Edit();
        foreach (var mode in new[] { UiText.ModeOnline, UiText.ModeOffline, UiText.ModeLocal })
            rows.Add(row => row.Button.Text = text.Get(mode));
    }
}

internal sealed class CreateTableContent : WindowContent<CreateTableUiElements>
{
    protected override void Fill(CreateTableUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = text.Get(UiText.MenuCreateTable);
        ui.Back.Lead(text);
        // The label and its value are separate texts joined here, and the 8 is put into the
        // value's text.
        ui.MaxPlayers.Text = $"{text.Get(UiText.ConfigRoomMaxPlayers)}: {text.Get(UiText.ConfigRoomMaxPlayersValue, 8)}";
        ui.TextChat.Text = $"{text.Get(UiText.ConfigRoomChat)}: {text.Get(UiText.ConfigEnable)}";
        ui.Create.Text = text.Get(UiText.ButtonCreate);
    }
}

internal sealed class EnterCodeContent : WindowContent<EnterCodeUiElements>
{
    protected override void Fill(EnterCodeUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.TitleCreate.Text = text.Get(UiText.MenuCreateTable);
        ui.Create.Text = text.Get(UiText.ButtonCreate);
        ui.TitleFind.Text = text.Get(UiText.MenuFindTable);
        ui.Enter.Text = text.Get(UiText.ButtonJoinRoom);
        ui.Back.Lead(text);
        ui.Note.Text = PlatformMessage.GetInfoFindTableDescription(text, PlayMode.BleMode);
    }
}

internal sealed class ConnectingContent : WindowContent<ConnectingUiElements>
{
    protected override void Fill(ConnectingUiElements ui, ICategoryTranslator<UiText> text) => ui.Cancel.Lead(text, UiText.ButtonCancel);
}

internal sealed class MatchingContent : WindowContent<PublicMatchingUiElements>
{
    protected override void Fill(PublicMatchingUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = "Tumbrix";
        ui.Join.Text = text.Get(UiText.ButtonLudaro);
        ui.Join.BaseColor = ColorPalette.ActiveButton;
        ui.HowToPlay.Text = text.Get(UiText.MenuHowToPlay);
        ui.AdvancedMenuKeymap.Set(UiControlInput.Triangle);
        ui.MultipleSelect.Text = text.Get(UiText.ButtonMultipleGameSelect);
        ui.Back.Lead(text);
    }
}

internal sealed class PublicMenuContent : WindowContent<OnlinePublicMenuUiElements>
{
    protected override void Fill(OnlinePublicMenuUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.TableList.Text = text.Get(UiText.ButtonTableList);
        ui.TableListDescription.Text = text.Get(UiText.DescriptionTableList);
        ui.Back.Lead(text);
    }
}

internal sealed class TableListContent : WindowContent<TableListUiElements>
{
    protected override void Fill(TableListUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = text.Get(UiText.ButtonTableList);
        ui.Back.Lead(text);
        ui.Reload.Set(UiControlInput.Square);
        ui.TableListMask.Insets = new(-200, 0, 0, 0);
        // Both messages are hidden since the list has rows to show.
        ui.NotFound.SetActive(false);
        ui.Note.SetActive(false);
        using var rows = ui.TableList.Edit();
        // The first row creates a table rather than joining one, so it hides the player count and
        // the icons. Show switches both back on for the rows that use them.
        rows.Add(row =>
        {
            (row.Name.Text, row.Name.MultipleColor) = (text.Get(UiText.MenuCreateTable), Color.Black);
            row.NumPlayers.SetActive(false);
            row.IconsRoot.Active = false;
        });
        for (var i = 0; i < 8; i++)
        {
            // A for loop has one variable for all its passes, so the lambda captures a copy. With
            // i itself, a callback that runs after the loop would see 8.
            var number = i;
            rows.Add(row => Show(row, number, text));
        }
    }

    /// <summary>
    /// Fills one table row from its number, which also gives the player count: row 2 shows "3/8"
    /// and three icons. It sets colours, visibility and texts on each call because a row may be
    /// used again and still hold earlier values.
    /// </summary>
    private static void Show(TableUiElements row, int number, ICategoryTranslator<UiText> text)
    {
        // Rows 1, 4 and 7 are games in progress. They swap the base and text colours and show the
        // state in place of a person's name.
        var isPlaying = number % 3 == 1;
        row.Base.MultipleColor = isPlaying ? Color.White : ColorPalette.ActiveButton;
        row.Name.MultipleColor = row.NumPlayers.MultipleColor = isPlaying ? ColorPalette.ActiveButton : Color.White;
        row.Name.Text = isPlaying ? text.Get(UiText.RoomStatePlaying) : SamplePeople.Get(number).Name.ToString();
        row.NumPlayers.Text = $"{number + 1}/8";
        // The row may have been the one for creating a table, which switched these two off.
        row.NumPlayers.SetActive(true);
        row.IconsRoot.Active = true;
        // The bound is inclusive, so row 0 has one icon and row 7 has eight.
        for (var i = 0; i <= number; i++)
        {
            // A row that is used again has its places already.
            var icon = i < row.IconsRoot.Children.Count
                ? UiMapper.Map<TableIconUiElements>(row.IconsRoot.Children[i])
                : row.Icons.Duplicate();
            // Each icon goes 11 further left than the one before, measured from the template: icon
            // 0 lies on it and icon 3 is 33 to the left. Measuring from the template keeps the
            // result the same when a row is filled again.
            icon.LayoutRect.AnchoredPosition = row.Icons.LayoutRect.AnchoredPosition - new System.Numerics.Vector2(11 * i, 0);
            icon.Icon.Icon = UserIcon.Get(SamplePeople.Get(i).Icon, SamplePeople.Get(i).Color);
        }
    }
}
