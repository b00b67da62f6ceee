/*
 * Fills the manual window as if its second chapter were open. The right-hand content is made of
 * texts borrowed from other windows and a user icon as the picture, with the video hidden. The
 * chapter list is built from an array of existing menu texts, and a chapter's index decides both
 * its highlight and its number of page dots.
 */
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class ManualContent : WindowContent<ManualUiElements>
{
    protected override void Fill(ManualUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = "Morvane";
        ui.Back.Text = text.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Video.Root.Active = false;
        ui.ImageText.Description.RichBestFit = true;
        // One text is the argument of the other, which gives a long description for the best-fit
        // setting above to cope with.
        var lines = text.Get(UiText.InfoFindTableDescriptionOnline, "9.0");
        ui.ImageText.Description.Text = text.Get(UiText.InfoFindTableDescriptionLocalSwitch, lines);
        ui.ImageText.Image.Picture = UserIcon.Get(SamplePeople.Get(0).Icon);
        ui.ImageText.PagerValue.Text = "2/4";
        UiText[] chapters =
        [
            UiText.ManualIntroduction, UiText.MenuPlayerSelect, UiText.MenuFindTable, UiText.MenuCreateTable,
            UiText.MenuLobby, UiText.MenuOptions, UiText.MenuEditName, UiText.MenuEditIcon,
        ];
        using var rows = ui.CategoryList.Edit();
        foreach (var (number, chapter) in chapters.Index())
        {
            rows.Add(row =>
            {
                row.Button.Text = text.Get(chapter);
                row.Button.Active = number == 1;
                using var dots = row.Pages.Edit();
                // A chapter has as many dots as its index: the first has none, the second one and
                // the last seven. Just the single dot of chapter 1 is lit, in line with the active
                // button.
                for (var page = 0; page < number; page++)
                    dots.Create().Active.Active = number == 1 && page == 0;
            });
        }
    }
}
