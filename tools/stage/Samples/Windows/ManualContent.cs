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
        var lines = text.Get(UiText.InfoFindTableDescriptionOnline, "9.0");
        ui.ImageText.Description.Text = text.Get(UiText.InfoFindTableDescriptionLocalSwitch, lines);
        ui.ImageText.Image.Picture = UserIcon.Get(SamplePeople.Get(0).Icon);
        ui.ImageText.PagerValue.Text = "2/4";
        using var rows = ui.CategoryList.Edit();
        for (var i = 0; i < 8; i++)
        {
            var number = i;
            rows.Add(row =>
            {
                row.Button.Text = text.Get(number == 0 ? UiText.ManualIntroduction : UiText.MenuHowToPlay + number);
                row.Button.Active = number == 1;
                using var dots = row.Pages.Edit();
                for (var page = 0; page < number; page++)
                    dots.Create().Active.Active = number == 1 && page == 0;
            });
        }
    }
}
