using Master;

namespace Ui.Window;

public static class UserIconUtil
{
    /// <summary>How many of the avatars that can be won the player has, and how many there are.</summary>
    public static (int Won, int All) Calc(UnlockedItems items)
    {
        var rewards = MainMaster.UserIconGameRewardAll();
        return (rewards.Count(icon => items.IconsChecked.Contains(icon.Id) || items.IconsUnchecked.Contains(icon.Id)), rewards.Length);
    }
}
