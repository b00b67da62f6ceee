using Ui.Text;

namespace GameScene.Pindle.Window;

/// <content>Where several share this device, it says for whom the clock has decided.</content>
public sealed partial class InGameWindow
{
    /// <summary>The player's time was over before there was a guess.</summary>
    public async Task TellGuessByChance(PlayerId player)
    {
        await Frame.Until(() => !ui.Notice.Root.Active, ui.Root.Lifetime);
        await ui.Notice.Show(text.Get(PindleText.DescTimeOver, match.Seats[player].Name), ui.Root.Lifetime);
    }
}
