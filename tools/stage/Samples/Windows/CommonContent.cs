/*
 * Fills two common windows, an alert with one translated line and the box view with its buttons
 * and a list of medals. Both work straight from the translators they are given and keep nothing.
 */
using Ludaro.Engine;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class AlertContent : WindowContent<AlertUiElements>
{
    protected override void Fill(IWindow window, AlertUiElements ui, ITranslator texts) =>
        ui.Text.Text = texts.GetTranslator<AlertText>().Get(AlertText.ChatLimit);
}

internal sealed class BoxViewContent : WindowContent<BoxViewUiElements>
{
    protected override void Fill(IWindow window, BoxViewUiElements ui, ITranslator texts)
    {
        var text = texts.GetTranslator<UiText>();
        ui.Back.Text = text.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.OpenWeb.Text = text.Get(UiText.ButtonOfficialWebsite);
        ui.OpenWebKeymap.Set(UiControlInput.Square);
        ui.ZoomInKeymap.Set(UiControlInput.R1);
        ui.ZoomOutKeymap.Set(UiControlInput.L1);
        // Half transparent, so that zooming out looks unavailable while zooming in looks normal.
        ui.ZoomOutRoot.Alpha = 0.5f;
        var medals = new GameAchievementTranslator(texts);
        using var edit = ui.Medals.Edit();
        // One row is made per achievement of the game, in the order of the map, so the list grows
        // with it.
        foreach (var achievement in GameAchievementExtensions.GameAchievementsMap[GameTitle.Krandel])
        {
            var medal = edit.Create();
            medal.Title.Text = medals.GetName(achievement);
            medal.Description.Text = medals.GetDescription(achievement, allowNewLine: true);
            // Title and description share one faded colour, and the owned mark is off, so every
            // medal appears as not yet won.
            medal.Title.Color = medal.Description.Color = Color.White.WithAlpha(0.7f);
            medal.Owned.Active = false;
        }
    }
}
