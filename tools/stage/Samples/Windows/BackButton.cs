using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;

namespace Ludaro.Stage.Samples.Windows;

internal static class BackButton
{
    /// <summary>The words and the key of the way out.</summary>
    public static void Lead(this KeymapTextButtonUiElements back, ICategoryTranslator<UiText> text, UiText words = UiText.ButtonBack)
    {
        back.Text = text.Get(words);
        back.Set(UiControlInput.Cancel);
    }
}
