using Ui.Text;

namespace Ludaro.Ui.Tests;

public sealed class TextTests
{
    [Fact]
    public void Every_key_has_its_text()
    {
        ShippedTexts.Cover<UiText>();
        ShippedTexts.Cover<MessageDialogText>();
        ShippedTexts.Cover<AlertText>();
    }
}
