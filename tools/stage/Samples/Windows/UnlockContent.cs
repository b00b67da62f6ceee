/*
 * Fills the two windows that announce an unlocked icon and an unlocked medal, with a sample
 * person's icon and with the first achievement of one game.
 */
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class UnlockIconContent : WindowContent<UnlockIconUiElements>
{
    protected override void Fill(UnlockIconUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = $"{text.Get(UiText.UnlockIconTitle)} 12/128";
        ui.Description.Text = text.Get(UiText.UnlockIconDescription);
        ui.Icon.Icon = UserIcon.Get(SamplePeople.Get(2).Icon, SamplePeople.Get(2).Color);
    }
}

internal sealed class UnlockMedalContent : WindowContent<UnlockMedalUiElements>
{
    /// <summary>
    /// Takes the longer Fill because the achievement's name needs the whole translator; the short
    /// one is handed only the UiText part. Overriding this one means the short Fill isn't called.
    /// </summary>
    protected override void Fill(IWindow window, UnlockMedalUiElements ui, ITranslator texts)
    {
        ui.Title.Text = texts.GetTranslator<UiText>().Get(UiText.TitleUnlockGameAchievement);
        var achievement = GameAchievementExtensions.GameAchievementsMap[GameTitle.Krandel][0];
        ui.Description.Text = new GameAchievementTranslator(texts).GetName(achievement);
        ui.Icon.Picture = AchievementIcon.Get(achievement);
    }
}
