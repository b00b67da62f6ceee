namespace Ui.Window;

/// <summary>Tells of an avatar that was won, and how many there are still to win.</summary>
public sealed class UnlockIconWindow : UnlockWindow<UnlockIconUiElements>
{
    public Task Show(UnlockIconNotifyItem item, CancellationToken cancellationToken)
    {
        var (won, all) = UserIconUtil.Calc(UnlockedItems.Load());
        Ui.Title.Text = $"{Translator.Get(UiText.UnlockIconTitle)} {won}/{all}";
        Ui.Description.Text = Translator.Get(UiText.UnlockIconDescription);
        Ui.Icon.Icon = UserIcon.Get(item.Icon, UserColor.Random());
        return Show(Se.CommonUnlockIcon, cancellationToken);
    }
}
