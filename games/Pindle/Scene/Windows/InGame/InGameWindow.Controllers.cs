using Ui.Text;

namespace GameScene.Pindle.Window;

/// <content>Where several share this device, it says whose controller counts.</content>
public sealed partial class InGameWindow
{
    private const float SecondsToExplain = 2.5f;

    private bool isExplaining;

    /// <summary>Until it is disposed, whoever presses another controller learns that this player's counts.</summary>
    public IDisposable Expect(IPlayer player)
    {
        receiver.Set(((IUserOrGuestPlayer)player).LocalIndex, new NullSelector());
        receiver.Refused = () => ExplainController(player).Detach();
        return Disposable.Create(() => receiver.Set(new NullSelector(), null));
    }

    private async Task ExplainController(IPlayer player)
    {
        if (isExplaining || ui.PhaseTitle.Root.Active)
            return;
        isExplaining = true;
        var (title, gone) = (ui.PhaseTitle, ui.Root.Lifetime);
        var words = common.Get(UiText.InGameOtherController, player.Name);
        title.Text.Text = words;
        await title.Root.PopIn(PopSeconds, Ease.OutBack, gone, default);
        await Tween.Wait(SecondsToExplain, gone);

        // The next phase may have taken its place.
        if (title.Text.Text == words)
            await title.Hide(gone);
        isExplaining = false;
    }
}
