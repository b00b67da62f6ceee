/*
 * Lets a simulated member act as host whenever it holds that role. Run starts Act for each new
 * combination of player list and host role, and Act greets, adds computers up to the game's
 * minimum and presses the start button, with random pauses between. LeaveWithoutGame watches
 * whether a game really begins.
 */
using Master;
using VelkCore.Random;

namespace Ui.Window;

/// <summary>A simulated member that has become host: it greets, fills the table with computers and starts.</summary>
internal static class GhostHost
{
    private const int Greeting = 58;
    private const float SecondsForGame = 10;

    private static readonly ThreadLocalRandom Random = new();

    public static void Run(ILobbyModel model, TextButtonUiElements start, IDisposer disposer) =>
        model.LobbyPlayerList.CombineLatest(model.IsHost, (list, isHost) => (list, isHost))
            .Where(now => now.isHost)
            .DistinctUntilChanged()
            .SubscribeToTask(start.Root.Lifetime, (now, token) => Act(model, now.list, start, token))
            .AddTo(disposer);

    private static async Task Act(ILobbyModel model, LobbyPlayerList list, TextButtonUiElements start, CancellationToken token)
    {
        var people = list.Players.Count(seat => seat.Player is IUserOrGuestPlayer);
        if (people < 2)
            return;
        await Frame.Delay(Random.NextRange(3f, 8f), token);
        var needed = MainMaster.Find(model.GameRule.CurrentValue.Title).MinPlayer;
        // With a minimum of 4, five people make it leave the room, while two to four let it go on.
        if (people > needed)
        {
            model.LeaveRoom().Detach();
            return;
        }
        model.SendChat(new EmoteChatBody(Greeting));
        await Frame.Delay(Random.NextRange(10f, 30f), token);
        // The seats are counted again after the pause, as they may have changed: 2 of 4 seats
        // taken means two computers.
        for (var missing = needed - model.LobbyPlayerList.CurrentValue.Players.Length; missing > 0; missing--)
            await GameStartCheck.AddComputer(model);
        // Not awaited, so its ten seconds run while the button is pressed; if no game exists by
        // then, the member leaves.
        LeaveWithoutGame(model).Detach();
        Core.Host.Presses.NoteNobody();
        start.Select();
    }

    private static async Task LeaveWithoutGame(ILobbyModel model)
    {
        await Frame.Delay(SecondsForGame);
        if (model.InGamePlayers == null)
            await model.LeaveRoom();
    }
}
