/*
 * Fills the screen on which controllers are taken: texts, seats with names and colors, and key
 * pictures. ControllerConnectWindow calls Show once and pairs the returned items with its seats by
 * position, so their order matters. It calls Describe again whenever a seat or the connected
 * controllers change. Nothing is kept here between calls.
 */
using System.Numerics;
using Master;

namespace Ui.Window;

/// <summary>What players see before anybody has joined.</summary>
internal static class ControllerConnectLook
{
    /// <summary>
    /// LineUp reads exactly two lines by index, so this can't be changed alone. Together with
    /// LineLength it gives room for eight seats.
    /// </summary>
    private const int Lines = 2;
    private const int LineLength = 4;

    /// <summary>Gives the items of the seats.</summary>
    public static ControllerConnectUiElements.ItemUiElements[] Show(
        ControllerConnectUiElements ui, ICategoryTranslator<UiText> texts, IControllerConnectOptions options)
    {
        ui.Title.Text = texts.Get(UiText.ControllerConnectTitle);
        (ui.Description.RichBestFit, ui.Description.VerticalAlignment) = (true, VerticalAlignment.Bottom);
        ui.OkButton.Text = texts.Get(UiText.ControllerConnectButtonSubmit);
        ui.OkButton.Set(UiControlInput.Submit);
        ui.Back.Text = texts.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        // Creates the items, so it comes before all that fills them.
        var items = LineUp(ui, options.PlayerNum);
        var profile = UserProfile.Get();
        var guestColors = GuestColorSelectorFactory.Create(profile.Color);
        for (var seat = 0; seat < items.Length; seat++)
        {
            // Null for a seat beyond the known players. Such a seat gets a guest name counted from
            // one: the seat with index 2 is guest 3.
            var player = options.Players.ElementAtOrDefault(seat);
            items[seat].Name.Text = player?.Name.ToString() ?? texts.GetTranslator<SystemText>().Get(SystemText.NameGuest, seat + 1);
            // A known player keeps their color. Otherwise the first seat takes the color of the
            // profile, and the others take guest colors chosen with that color in view.
            items[seat].Connected.PlayerColor.Color =
                player?.Color ?? (seat == 0 ? UserColor.Get(profile.Color) : guestColors.Get(seat + 1));
            ShowKeys(items[seat], texts);
        }
        return items;
    }

    /// <param name="losers">Whose controller is gone.</param>
    public static string Describe(
        ICategoryTranslator<UiText> texts, IControllerConnectOptions options, IReadOnlyCollection<IUserOrGuestPlayer> losers)
    {
        // With nobody lost the general text is enough; otherwise the names are joined into one
        // list.
        var common = losers.Count == 0 ? texts.Get(UiText.ControllerConnectDescCommon)
            : texts.Get(UiText.ControllerConnectDescLost, texts.List(losers.Select(player => $"{player.Name}")));
        // Where a controller is required, the line about playing without one is left out.
        if (options is RequireControllerGameControllerConnectOptions)
            return common;
        var platform = PlatformUtil.GetPlatform();
        // Touch is asked first, so a platform with both touch and mouse gets the touch text.
        var without = PlatformUtil.SupportTouch(platform) ? UiText.ControllerConnectDescTouch
            : PlatformUtil.SupportMouseAndKeyboard(platform) ? UiText.ControllerConnectDescMouseKeyboard
            : UiText.ControllerConnectDescDefault;
        return $"{common}\n{texts.Get(without)}";
    }

    private static void ShowKeys(ControllerConnectUiElements.ItemUiElements item, ICategoryTranslator<UiText> texts)
    {
        var (free, taken) = (item.Disconnected, item.Connected);
        (free.Text.Text, free.Text.VerticalAlignment) = (texts.Get(UiText.ControllerConnectButtonJoin), VerticalAlignment.Middle);
        (taken.Text.Text, taken.Text.VerticalAlignment) = (texts.Get(UiText.ControllerConnectButtonCancel), VerticalAlignment.Middle);
        // With a keyboard two pictures stand side by side, one for the gamepad and one for the
        // keyboard; without, just the one for the gamepad. All are set, and only the fitting group
        // is shown.
        var hasKeyboard = PlatformUtil.SupportMouseAndKeyboard(PlatformUtil.GetPlatform());
        (free.KeymapSingleRoot.Active, free.KeymapDoubleRoot.Active) = (!hasKeyboard, hasKeyboard);
        free.KeymapSingle.Set(UiControlInput.Submit, InputModeKeymap.Gamepad);
        free.KeymapDouble[0].Set(UiControlInput.Submit, InputModeKeymap.Gamepad);
        free.KeymapDouble[1].Set(UiControlInput.Submit, InputModeKeymap.Keyboard);
    }

    /// <summary>Few players stand in one line in the middle.</summary>
    private static ControllerConnectUiElements.ItemUiElements[] LineUp(ControllerConnectUiElements ui, int seats)
    {
        using (var lines = ui.ItemLines.Edit())
        {
            // Both lines are always created in full, and the places beyond the seats are hidden.
            // With six seats the second line shows its first two: 4 + 1 is below 6, 4 + 2 isn't.
            for (var line = 0; line < Lines; line++)
            {
                using var items = lines.Create().Items.Edit();
                for (var i = 0; i < LineLength; i++)
                    items.Create().Root.Active = line * LineLength + i < seats;
            }
        }
        var (first, second) = (ui.ItemLines.Elements[0], ui.ItemLines.Elements[1]);
        if (seats <= LineLength)
        {
            var wide = PlaceOf(first.Items.Elements[1]).X - PlaceOf(first.Items.Elements[0]).X;
            var high = PlaceOf(first).Y - PlaceOf(second).Y;
            ui.ItemRoot.AnchoredPosition += new Vector2(wide * (LineLength - seats), -high) / 2;
        }
        // First line, then second, cut to the visible ones: the index in the result is the seat.
        return [.. first.Items.Elements.Concat(second.Items.Elements).Take(seats)];
    }

    private static Vector2 PlaceOf(ElementSet set) => set.LayoutRect.AnchoredPosition;
}
