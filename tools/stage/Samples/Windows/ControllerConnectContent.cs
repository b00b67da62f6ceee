/*
 * Fills the window for connecting controllers with eight sample players in two lines of four. Fill
 * sets the common texts and keys, then Show fills one place from its number alone, which decides
 * the player, the device and whether the place is taken.
 */
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;
using Zabo.Input;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class ControllerConnectContent : WindowContent<ControllerConnectUiElements>
{
    protected override void Fill(ControllerConnectUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = text.Get(UiText.ControllerConnectTitle);
        ui.Description.Text = $"{text.Get(UiText.ControllerConnectDescCommon)}\n{text.Get(UiText.ControllerConnectDescMouseKeyboard)}";
        ui.OkButton.Text = text.Get(UiText.ControllerConnectButtonSubmit);
        ui.Back.Text = text.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.OkButton.Set(UiControlInput.Submit);
        ui.FinishTimer.Root.Active = false;
        using var lines = ui.ItemLines.Edit();
        for (var line = 0; line < 2; line++)
        {
            // This scope belongs to one line and ends with each turn of the loop, before the next
            // line is created.
            using var items = lines.Create().Items.Edit();
            for (var i = 0; i < 4; i++)
                Show(items.Create(), line * 4 + i, text);
        }
    }

    /// <summary>
    /// The number is line * 4 + i: the third place of the second line is 1 * 4 + 2 = 6.
    /// </summary>
    private static void Show(ControllerConnectUiElements.ItemUiElements item, int number, ICategoryTranslator<UiText> text)
    {
        var player = SamplePeople.Get(number);
        item.Name.Text = player.Name.ToString();
        item.Disconnected.Text.Text = text.Get(UiText.ControllerConnectButtonJoin);
        item.Disconnected.KeymapSingleRoot.Active = false;
        // A free place can be joined from either device, so it shows two keys and the single one
        // is hidden.
        item.Disconnected.KeymapDouble[0].Set(UiControlInput.Submit, InputModeKeymap.Gamepad);
        item.Disconnected.KeymapDouble[1].Set(UiControlInput.Submit, InputModeKeymap.Keyboard);
        item.Connected.Keymap.Set(UiControlInput.Cancel, number == 0 ? InputModeKeymap.Keyboard : InputModeKeymap.Gamepad);
        item.Connected.Text.Text = text.Get(UiText.ControllerConnectButtonCancel);
        item.Connected.PlayerColor.Color = UserColor.Get(player.Color);
        item.Connected.IconKeyboard.Active = number == 0;
        // Number 0 plays with the keyboard, the others with a gamepad. Both halves of the place
        // are filled in any case, and the last step shows one of them: connected for 0 to 2,
        // disconnected for 3 to 7.
        item.Connected.IconGamepad.Active = number != 0;
        (item.Connected.Root.Active, item.Disconnected.Root.Active) = (number < 3, number >= 3);
    }
}
