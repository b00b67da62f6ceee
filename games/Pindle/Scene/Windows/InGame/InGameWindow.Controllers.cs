using Ui.Text;

namespace GameScene.Pindle.Window;

/// <content>Where several share this device, it says whose controller counts.</content>
public sealed partial class InGameWindow
{
    /// <summary>Until it is disposed, whoever presses another controller learns that this player's counts.</summary>
    public IDisposable Expect(IPlayer player)
    {
        receiver.Set(((IUserOrGuestPlayer)player).LocalIndex, new NullSelector());
        receiver.Refused = () => ExplainController(player).Detach();
        return Disposable.Create(() => receiver.Set(new NullSelector(), null));
    }

    private async Task ExplainController(IPlayer player)
    {
        if (ui.OtherController.Root.Active)
            return;
        await ui.OtherController.Show(common.Get(UiText.InGameOtherController, player.Name), ui.Root.Lifetime);
    }
}
