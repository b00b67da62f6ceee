/*
 * Fills in the medal's title, name and picture before the inherited Show makes the notice visible,
 * and completes once the notice has left.
 */
namespace Ui.Window;

/// <summary>Tells of a medal that was won.</summary>
public sealed class UnlockMedalWindow : UnlockWindow<UnlockMedalUiElements>
{
    public Task Show(UnlockGameAchievementNotifyItem item, CancellationToken cancellationToken)
    {
        Ui.Title.Text = Translator.Get(UiText.TitleUnlockGameAchievement);
        Ui.Description.Text = new GameAchievementTranslator(Translator).GetName(item.Achievement);
        Ui.Icon.Picture = AchievementIcon.Get(item.Achievement);
        return Show(Se.CommonUnlockMedal, cancellationToken);
    }
}
