/*
 * Fills the shared overlay of a running game and the intro that presents a player. Both use sample
 * person 3, so the name and icon agree between the two windows. The values are fixed: round 12 of
 * 15 and a timer started at 120 with its enableSe option off.
 */
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class InGameContent : WindowContent<CommonInGameUiElements>
{
    protected override void Fill(CommonInGameUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Pause.Set(UiControlInput.Start);
        ui.Round.Title.Text = text.Get(UiText.RoundTitle);
        (ui.Round.Current, ui.Round.Total) = (12, 15);
        ui.Time.Start(120, enableSe: false, myTurn: true);
        var player = SamplePeople.Get(3);
        ui.YourTurn.Text.Text = text.Get(UiText.InGameYourTurnGuest, player.Name);
        ui.YourTurn.Text.Transform.LocalPosition = new(15, 0, 0);
        ui.YourTurn.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
        // The balloon is prepared in Fill here, whereas the lobby leaves its balloons to
        // ShowBalloons.
        Balloons.Prepare(ui.Attention.Base, ui.Attention.Text, text.Get(UiText.BalloonHelpPublicInterruption), top: 1, margins: 30);
    }
}

internal sealed class IntroContent : WindowContent<IntroUiElements>
{
    protected override void Fill(IntroUiElements ui, ICategoryTranslator<UiText> text)
    {
        var player = SamplePeople.Get(3);
        ui.Text.Text = player.Name.ToString();
        // Only Y is reset; X and Z stay as the layout has them.
        ui.Text.Transform.LocalPosition = ui.Text.Transform.LocalPosition with { Y = 0 };
        ui.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
    }
}
