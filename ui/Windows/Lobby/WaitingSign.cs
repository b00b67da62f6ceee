/*
 * Shows a pulsing sign while a public online room still lacks people. Follow decides once, on
 * entering, whether the sign is there at all, and then lets IsWaiting switch the glow.
 */
using Master;

namespace Ui.Window;

/// <summary>Glows in public rooms as long as more people would be good for the game.</summary>
internal static class WaitingSign
{
    public static void Follow(WaitingPlayerUiElements ui, ILobbyModel model, ICategoryTranslator<UiText> texts, IDisposer disposer)
    {
        ui.Root.Active = model.PlayMode == PlayMode.Online && model.RoomType.CurrentValue == RoomType.WithAnyone;
        if (!ui.Root.Active)
            return;
        ui.Text.Text = texts.Get(UiText.WordMatching);
        ui.AlphaGroup.Alpha = 0;
        // Seats may change without changing the answer; the glow then goes on without starting
        // afresh.
        model.LobbyPlayerList.CombineLatest(model.GameRule, model.LobbyPlayerMax, IsWaiting)
            .DistinctUntilChanged()
            .SubscribeToTask(ui.Root.Lifetime, async (isWaiting, token) =>
            {
                await ui.AlphaGroup.FadeTo(isWaiting ? 1 : 0, 0.1f, Ease.OutQuart, token);
                // Has no end of its own: only the token stops it, when the answer changes or the
                // sign's lifetime is over.
                while (isWaiting)
                {
                    await ui.Text.ToColorA(1, 0.8f, Ease.OutSine, token);
                    await ui.Text.ToColorA(0.33f, 0.8f, Ease.OutSine, token);
                }
            })
            .AddTo(disposer);
    }

    /// <summary>
    /// Computers fill seats but do not count as people. With a recommended number of 3 and a limit
    /// of 4, two people and one computer still wait; a second computer fills the room and ends it.
    /// </summary>
    private static bool IsWaiting(LobbyPlayerList list, GameRule rule, int max) => list.Players.Length < max
        && list.Players.Count(seat => seat.Player is IUserOrGuestPlayer) < MainMaster.Find(rule.Title).RecommendPlayer;
}
