/*
 * Checks the notices for a new medal and a new icon, which UnlockAnimation shows one after the
 * other in two windows. The constructor keeps the won icon, opens both windows and starts the
 * animation without waiting for it, so the tests only let time pass and look at which root is
 * active.
 */
using Master;

namespace Ludaro.Menus.Tests;

public sealed class UnlockTests : OptionsHand
{
    private static readonly IconId Won = MainMaster.UserIconGameRewardAll()[3].Id;

    private readonly Window<UnlockIconWindow> icons;
    private readonly Window<UnlockMedalWindow> medals;

    public UnlockTests()
    {
        Keep(Command.Save(new UnlockedItems([Won], [], null)));
        icons = Program.Await(() => WindowManager.Instance.OpenAsync(Model, new UnlockIconWindow(), WindowLayer.Notice));
        medals = Program.Await(() => WindowManager.Instance.OpenAsync(Model, new UnlockMedalWindow(), WindowLayer.Notice));
        var medal = GameAchievementExtensions.GameAchievementsMap[GameTitle.Morvane][0];
        var notify = new UnlockNotify([new UnlockGameAchievementNotifyItem(medal), new UnlockIconNotifyItem(Won)]);
        // Empties the list of sounds, so that the later check hears only the notice.
        Program.Heard();
        Program.Do(() => UnlockAnimation.Show(icons, medals, notify));
    }

    [Fact]
    public void OneNoticeFollowsTheOther()
    {
        // Nothing shows at the start, the medal at 1.1 s, the icon at 6.3 s, and nothing at 11.5
        // s.
        AssertShown(false, false);
        Program.Pass(1.1);
        AssertShown(true, false);
        Assert.Equal([Se.CommonUnlockMedal], Program.Heard());
        Program.Pass(5.2);
        AssertShown(false, true);
        Assert.EndsWith($" 1/{MainMaster.UserIconGameRewardAll().Length}", icons.Root.Find<VelkText>("Text").Text);
        Program.Pass(5.2);
        AssertShown(false, false);
    }

    [Fact]
    public void NothingIsToldAfterTheLobby()
    {
        Program.Pass(2);
        // Closed while the medal shows. At 7 s the icon would normally be visible, so its absence
        // shows that the sequence has stopped.
        medals.CloseImmediate();
        Program.Pass(5);
        Assert.False(icons.Root.Active);
    }

    private void AssertShown(bool medal, bool icon) => Assert.Equal((medal, icon), (medals.Root.Active, icons.Root.Active));
}
