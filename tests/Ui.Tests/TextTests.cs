/*
 * Runs ShippedTexts.Cover for three key types, one call for each.
 */
using Ui.Text;

namespace Ludaro.Ui.Tests;

public sealed class TextTests
{
    [Fact]
    public void EveryKeyHasItsText()
    {
        ShippedTexts.Cover<UiText>();
        ShippedTexts.Cover<MessageDialogText>();
        ShippedTexts.Cover<AlertText>();
    }
}
