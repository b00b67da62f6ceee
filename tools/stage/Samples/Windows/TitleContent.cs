/*
 * Fills the title screen, its header and the base of its menus with fixed versions, a sample
 * player and the logo. Each class overrides the short Fill of WindowContent, which calls it once
 * the elements are mapped.
 */
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;
using Zabo.Input;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class TitleContent : WindowContent<TitleUiElements>
{
    protected override void Fill(TitleUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Version.Text = text.Get(UiText.Version, "9.0.1.2");
        ui.TypeJa.Active = LanguageMemo.Language == Language.Japanese;
        ui.TypeZhCn.Active = LanguageMemo.Language == Language.SimplifiedChinese;
        ui.TypeZhTw.Active = LanguageMemo.Language == Language.TraditionalChinese;
        // Shown for every language but the two Chinese ones, so in Japanese both TypeJa and TypeEn
        // are active.
        ui.TypeEn.Active = !ui.TypeZhCn.Active && !ui.TypeZhTw.Active;
    }
}

internal sealed class HeaderContent : WindowContent<TitleHeaderUiElements>
{
    protected override void Fill(TitleHeaderUiElements ui, ICategoryTranslator<UiText> text)
    {
        var (profile, player) = (ui.Profile, SamplePeople.Get(3));
        profile.Name.Text = player.Name.ToString();
        profile.Icon.Icon = UserIcon.Get(player.Icon, player.Color);

        // The way to the options stands beside the name, however long it is.
        var name = profile.Name.LayoutRect;
        // From the right edge of the name's box back by the width of its text, then by half the
        // sign's width, since positions are taken as middles. With the box at 100, 200 wide, a
        // text of 80 and a sign of 40 it is 100 + 100 - 80 - 20 = 100.
        var left = name.LocalPosition.X + name.Size.X / 2 - profile.Name.PreferredWidth - profile.Keymap.LayoutRect.Size.X / 2;
        foreach (var way in new[] { profile.TouchButton.Transform, profile.Keymap.LayoutRect })
            way.LocalPosition = way.LocalPosition with { X = left };
        profile.Keymap.Set(UiControlInput.Start);
        // The button is there only while a pointer is in use.
        profile.TouchButton.Object.Active = InputManager.ModeKeymap.CurrentValue == InputModeKeymap.Pointer;
    }
}

internal sealed class MenuBaseContent : WindowContent<MenuBaseUiElements>
{
    protected override void Fill(MenuBaseUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Version.Text = $"{text.Get(UiText.Version, "9.0")} ({text.Get(UiText.RegionEu)})";
        ui.Logo.Setup();
    }
}
