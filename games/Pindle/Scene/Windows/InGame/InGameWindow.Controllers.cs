using Ui.Text;

namespace GameScene.Pindle.Window;

/// <content>Where several share this device, it says whose controller counts, and for whom the clock has decided.</content>
public sealed partial class InGameWindow
{
    /// <summary>Until it is disposed, whoever presses another controller learns that this player's counts.</summary>
    public IDisposable Expect(IPlayer player)
    {
        receiver.Set(((IUserOrGuestPlayer)player).LocalIndex, new NullSelector());
        receiver.Refused = () => ExplainController(player).Detach();
        return Disposable.Create(() => receiver.Set(new NullSelector(), null));
    }

    /// <summary>The player's time was over before there was a guess.</summary>
    public async Task TellGuessByChance(PlayerId player)
    {
        await Frame.Until(() => !ui.Notice.Root.Active, ui.Root.Lifetime);
        await ui.Notice.Show(text.Get(PindleText.DescTimeOver, match.Seats[player].Name), ui.Root.Lifetime);
    }

    /// <summary>It goes with the player's turn.</summary>
    private async Task ExplainController(IPlayer player)
    {
        if (ui.Notice.Root.Active)
            return;
        using var turn = CancellationTokenSource.CreateLinkedTokenSource(ui.Root.Lifetime);
        using var ending = match.Awaited.Skip(1).Subscribe(_ => turn.Cancel());
        try
        {
            await ui.Notice.Show(common.Get(UiText.InGameOtherController, player.Name), turn.Token);
        }
        finally
        {
            if (!ui.Root.IsDestroyed)
                ui.Notice.Root.Active = false;
        }
    }
}
