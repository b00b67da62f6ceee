/*
 * Runs pass after pass: RunPass gets a connection from the title or the debug entrance, wraps it
 * in a LobbyModel, and StayInRoom alternates lobby and game on it. Cancellation is the usual way
 * out, through nested sources: restart ends a pass, a pass ends its room, and a room ends its
 * game. RunPasses swallows it, covers the screen, cleans up and begins again, while other
 * exceptions travel on to Run. The entrance field is shared by these steps and cleared once used.
 */
using Multiplay;
using PlatformEvent;
using Ui.Text;
using UiModel;
using Zabo.Misc;

namespace Zabo.Scene;

// A pass leads from the title into a room and ends with the room.
public sealed partial class MainFlow
{
    private async Task RunPasses()
    {
        while (true)
        {
            // The way out of the loop. It stands outside the try because the catch below swallows
            // cancellation, even when it came from restart.
            restart.Token.ThrowIfCancellationRequested();
            Static.Repository.Save(new ControllerMap(null, null));
            using (var background = new OutGameBackground(scene.TitleCamera, mainFlowOperator))
            using (var pass = CancellationTokenSource.CreateLinkedTokenSource(restart.Token))
            {
                try
                {
                    await RunPass(background, pass);
                }
                catch (OperationCanceledException)
                {
                    // The room has ended, or something leads elsewhere.
                }
                // Still inside the usings, so the cover closes before the background is disposed.
                Cover();
                // The entrance serves one pass, but stays for the next while a GhostClient is
                // stored.
                if (!Static.Repository.Exists(Tag<GhostClient>.Type))
                    entrance = null;
            }

            // Also before another language or the end: a window that is just opening can't be taken away.
            await Frame.Next();
            // No token is passed, so the clean-up finishes even when restart is already cancelled.
            await Frame.Until(() => !WindowManager.Instance.WindowOpening);
            CloseWindows();
            if (!ending.IsCancellationRequested)
                LetGoOfMemory();
        }
    }

    /// <summary>Pages keep what was changed on them.</summary>
    public static void CloseWindows()
    {
        foreach (var (_, window, _) in WindowManager.Instance?.Windows.CurrentValue ?? [])
            window.CloseImmediate();
    }

    private void Cover()
    {
        // A pass can end while loading or with the scene in view, and IsLoading throws when set to
        // the value it has.
        if (!mainFlowOperator.IsLoading)
            mainFlowOperator.IsLoading = true;
        scene.Transition.CloseSoon();
    }

    private async Task RunPass(OutGameBackground background, CancellationTokenSource pass)
    {
        scene.Music.FadeInForMenu(0.5f, pass.Token).Detach();
        using var titleModel = new TitleModel(modelRoot, scene.Loading.Object, restart.Cancel);
        // Declared after titleModel and so disposed before it: a late cancellation can't call
        // GiveUp on a disposed model.
        using var givenUp = pass.Token.Register(titleModel.GiveUp);
        await titleModel.OpenWhenPossible(new CursorWindow(), WindowLayer.Cursor, pass.Token);
        using (Core.LoadBoost())
            await background.Load(titleModel, pass.Token);
        UserPresence.InTitle();
        Connection connection;
        using (var title = new MainFlowTitle(mainFlowOperator, titleModel, background))
        {
            // An entrance alone isn't enough: JoinLobby without a Room has SkipsTitle false and
            // goes through the ordinary title.
            connection = await (entrance is { SkipsTitle: true }
                ? entrance.EnterRoom(titleModel, background)
                : title.Flow(pass, pass.Token));
        }
        // Reached only with a connection; if the title is cancelled, the tag stays.
        Static.Repository.Remove(Tag<EnableDemoMode>.Type);

        // Cancelling the room leaves the pass uncancelled, which the finally below relies on to
        // tell a lost connection from a pass that was called off.
        using var room = CancellationTokenSource.CreateLinkedTokenSource(pass.Token);
        using var model = new LobbyModel(
            modelRoot, connection, () => scene.Transition.Close(modelRoot), titleModel.IsFreeCommunicationAvailable,
            titleModel.OnlineRegion.CurrentValue, TextManager.Language);
        using var ended = model.Disconnected.Where(isOver => isOver).Subscribe(_ => room.Cancel());
        using var awake = model.PlayMode == PlayMode.Offline ? null : new ScreenSleep();
        try
        {
            await StayInRoom(model, background, pass, room.Token);
        }
        finally
        {
            // Only a disconnection that nobody asked for is reported. The message is stored, as
            // RunPasses closes the open windows before the next title.
            if (model.Disconnected.CurrentValue && !model.DisconnectRequested.CurrentValue && !pass.IsCancellationRequested)
            {
                Static.Repository.Save(new AutoOpenDialog(MessageDialogText.ErrorDisconnected));
                if (model.Game.CurrentValue != null)
                    Static.Repository.Save(new LostGame(model.RoomId));
            }
        }
    }

    /// <summary>Lobby and game take turns until the room ends, by cancellation.</summary>
    private async Task StayInRoom(LobbyModel model, OutGameBackground background, CancellationTokenSource pass, CancellationToken room)
    {
        model.SaveLastJoinedLobby();
        using var chat = new Chat();
        await chat.Load(model, background.SelectingInfo, room);
        // Taken once on entering, before FillSeats adds computers, and used again after each
        // offline game.
        IUserOrGuestPlayer[] people =
            [.. model.LobbyPlayerList.CurrentValue.Players.Select(seat => seat.Player).OfType<IUserOrGuestPlayer>()];
        if (model.PlayMode == PlayMode.Offline && LoadControllers().Options is DefaultControllerConnectOptions options)
            options.Players = people;
        // There is no break: only an exception, usually cancellation, leads out.
        while (true)
        {
            scene.Music.FadeInForMenu(0.5f, pass.Token).Detach();
            await background.SetState(new LobbyState(), room);
            Static.Repository.Save(new LastJoinedLobbyTemporary(model.PlayMode, model.RoomType.CurrentValue, model.PartyNum));
            // Happens in the first round only, since the entrance is cleared after the first game.
            if (entrance != null)
                await entrance.FillSeats(model, room);
            using (var lobby = new MainFlowLobby(mainFlowOperator, model, background))
            {
                await (entrance is { SkipsLobby: true }
                    ? entrance.StartGame(model, mainFlowOperator, scene.Music, room)
                    : lobby.Flow(scene.Music, pass, room));
            }

            model.SaveLastJoinedLobby();
            await background.SetState(new InGameState(), room);
            chat.GameStart();
            UserPresence.InGame(model.PlayMode, model.RoomType.CurrentValue, model.GameRule.CurrentValue.Title);
            // The game also stops on its own GameCancellationToken, which leaves the room alive
            // for another round.
            using (var game = new MainFlowInGame(mainFlowOperator, model))
            using (var token = CancellationTokenSource.CreateLinkedTokenSource(room, model.GameCancellationToken))
                await game.Flow(pass, token.Token);

            // Should the game's flow return normally although the room is over, this keeps the
            // next lobby from opening.
            room.ThrowIfCancellationRequested();
            // From the second round on, the lobby is no longer skipped.
            entrance = null;
            Cover();
            if (model.PlayMode == PlayMode.Offline)
                KeepControllers(people);
            await Frame.Next(room);
            await MainFlowLobby.CloseUnrelatedWindowImmediate(room);
            await Frame.Next(room);
            LetGoOfMemory();
        }
    }

    /// <summary>Pictures leave a lot behind, and while the screen is covered nobody sees a pause.</summary>
    internal static void LetGoOfMemory()
    {
        // Without a renderer only this step is left out.
        Core.Host.Renderer?.ForgetUnseen();
        Core.Host.Assets.ForgetPixels();
        SpareMemory.GiveBack();
    }

    private static ControllerMap LoadControllers() => Static.Repository.Load(Tag<ControllerMap>.Type);

    /// <summary>Controllers that were chosen for one game stay with their players when everybody has one.</summary>
    private static void KeepControllers(IUserOrGuestPlayer[] people)
    {
        var map = LoadControllers();
        // Other options weren't chosen for a single game, so the map stays as it is.
        if (map.Options is not RequireControllerGameControllerConnectOptions)
            return;
        // All or nothing: if two people play and one has no controller, the whole map is blanked,
        // the other's choice included.
        if (people.All(player => map.Get(player.LocalIndex) != null))
            map.Options = new DefaultControllerConnectOptions(people.Length) { Players = people };
        else
            Static.Repository.Save(new ControllerMap(null, null));
    }
}
