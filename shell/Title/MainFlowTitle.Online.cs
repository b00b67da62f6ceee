/*
 * Gets the player to a table at the online service, whichever way was chosen. Each way asks the
 * model for a connection and turns the outcome into a FlowResult: a table ends the menu, Continue
 * lets the same screen wait for input again, and Break makes Flow show the top of the history
 * anew. The ways lead into each other: creating with a code that is taken becomes joining,
 * returning to a table that is gone becomes creating, and a search without success ends in a new
 * table. Beside them, OfferToGiveUp follows the model's IsConnecting and lets the player cancel.
 */
using Master;
using Multiplay;
using Ui.Text;
using Ui.Window.TitleMenu;
using UiModel;
using VelkMultiplay;
using VelkMultiplay.Realtime;

namespace Zabo.Scene;

// Tables with people elsewhere: opened, joined, or found for the player.
public sealed partial class MainFlowTitle
{
    /// <summary>
    /// A silent host can cost about four seconds in the model's JoinSoon, so five tries keep the
    /// search to some twenty seconds of such waiting.
    /// </summary>
    private const int MostTries = 5;

    /// <summary>Seconds until a player is offered to give up; usually a table is found sooner.</summary>
    private const float Patience = 1.5f;

    /// <summary>
    /// Called with the values of model.IsConnecting. The token ends it at each stage: during the
    /// delay no window has been opened yet, and later the finally block takes the window away.
    /// </summary>
    private async Task OfferToGiveUp(bool isConnecting, CancellationToken token)
    {
        if (!isConnecting)
            return;
        await Frame.Delay(Patience, token);
        // A root of its own has its own counts for inputs and processing, apart from those that
        // the running operation has raised on the model.
        var own = new ModelRoot();
        var offer = await own.OpenWhenPossible(new ConnectingWindow(own, model.GiveUp), WindowLayer.Dialog, token);
        try
        {
            // Answer keeps the inputs disabled while an operation runs; without this the player
            // couldn't press the button to give up.
            using (model.ReduceDisableInputs())
                await offer.OnCloseAsync(token);
        }
        finally
        {
            offer.CloseImmediate();
        }
    }

    /// <summary>
    /// Without fixedRoomId the table gets a new code. Only the way back to a lost table passes one,
    /// and only then can the creation turn into joining. That join doesn't create in its turn, so
    /// the two can't call each other endlessly.
    /// </summary>
    private async Task<FlowResult<Connection>> CreateOnlineRoom(
        CreateOnlineRoomOperation create, string? fixedRegion, RoomId? fixedRoomId, CancellationToken token)
    {
        if (create.Config.RoomType != RoomType.WithFriendsAllGames && !model.IsFreeCommunicationAvailable
            && MainMaster.Find(create.GameTitle).FreeCommunication)
        {
            await MessageDialogWindow.Open(model, DialogType.CloseOnly, MessageDialogText.ErrorParentalControlCannotPlay);
            return FlowResult<Connection>.Continue;
        }
        var room = await model.CreateOnlineRoom(create.GameTitle, create.Config, fixedRegion, fixedRoomId);

        // Somebody else who comes back has been faster.
        if (fixedRoomId is { } code && room.Exception is RoomExistsException)
            return await JoinOnlineRoom(new(code, JoinByCode: true, fixedRegion, create.CallbackScreen), token);
        if (!room.IsSuccess)
        {
            await OnlineFailure.Open(model, room, MessageDialogText.ErrorCreateOnlineRoom);
            return FlowResult<Connection>.Continue;
        }
        var entered = await LeaveMenu(room.Value, token);
        // Comes after LeaveMenu, when the cover is closed, so that the change of the game isn't
        // seen.
        background.SelectingGameRaw.Value = (create.GameTitle, GameTitleInfo.Front);
        return entered;
    }

    private async Task<FlowResult<Connection>> JoinOnlineRoom(JoinOnlineRoomOperation join, CancellationToken token)
    {
        // Without a fixed server the model also looks in other regions when the first doesn't know
        // the code.
        var room = await model.JoinOnlineRoom(join.RoomId, join.FixedServer);
        return room.IsSuccess ? await LeaveMenu(room.Value, token) : await SayWhyNotJoined(room, join.JoinByCode);
    }

    /// <summary>The menu listens while the message still leaves: some go back at once.</summary>
    private async Task<FlowResult<Connection>> SayWhyNotJoined(Result<Connection> failed, bool joinByCode)
    {
        await OnlineFailure.Open(model, failed, GetConnectErrorMessage(failed, MessageDialogText.ErrorJoinOnlineRoom, joinByCode));
        return FlowResult<Connection>.Continue;
    }

    /// <summary>
    /// Back to the last table, as often as the player likes to try while the connection is lost. When the table is gone, its code leads to
    /// a new one, where the others may come too.
    /// </summary>
    private async Task<FlowResult<Connection>> JoinOrCreateOnlineRoom(JoinOrCreateOnlineRoomOperation again, CancellationToken token)
    {
        var (join, create) = (again.Join, again.Create);
        while (true)
        {
            var room = await model.JoinOnlineRoom(join.RoomId, join.FixedServer);
            if (room.IsSuccess)
                return await LeaveMenu(room.Value, token);
            // Must be asked before the network check: NotExists counts as a refusal there and
            // would end in a message instead of a new table. Code and region are kept, so that the
            // others find the new table where the old one was.
            if (room.Exception is JoinRoomException { Reason: JoinRoomExceptionReason.NotExists })
                return await CreateOnlineRoom(create, join.FixedServer, join.RoomId, token);
            // Giving up counts as a network error too, so IsTold has to sort it out; otherwise a
            // player who has just cancelled would be asked to reconnect.
            if (!IsNetworkError(room) || IsTold(room))
                return await SayWhyNotJoined(room, join.JoinByCode);
            if (!await WantsToTryAgain(room, token))
                return FlowResult<Connection>.Break;
        }

        // Another try would change nothing.
        static bool IsTold(Result<Connection> failed) =>
            failed.Exception is OperationCanceledException or ZaboRequireUpdateException or CustomAuthenticationFailedException;
    }

    private async Task<bool> WantsToTryAgain(Result<Connection> failed, CancellationToken token)
    {
        var dialog = await MessageDialogWindow.Open(
            model, DialogType.YesNoWithoutBackButton, MessageDialogText.ErrorDisconnectedReconnect, failed);
        using (model.ReduceDisableInputs())
            return await dialog.View.Result.WaitAsync(token) == DialogResult.Ok;
    }

    /// <summary>A table that waits for players; otherwise one that plays, if the player likes; otherwise a new one.</summary>
    private async Task<FlowResult<Connection>> FindPublicRoom(GameTitle[] games, CancellationToken token)
    {
        var fetched = await TableListUtil.FetchRoom(model, PlayMode.Online);
        if (!fetched.IsSuccess)
        {
            await OnlineFailure.Open(model, fetched, TableListUtil.GetFetchErrorMessage(PlayMode.Online));
            return FlowResult<Connection>.Continue;
        }
        var (rooms, region) = fetched.Value;
        // A lookup answers a missing key with an empty sequence, so neither group needs a check
        // for its presence.
        var suitable = rooms.Where(room => games.Contains(room.SessionProperty.GameTitle) && HasSeat(room)).ToLookup(
            room => room.SessionProperty.IsInGame, room => (room.RoomId, room.SessionProperty.GameTitle));
        var waiting = suitable[false].ToArray();
        // Shuffled before the cut: of twelve waiting tables, five random ones are tried, not the
        // first five of the list.
        Core.Host.Random.Shuffle(waiting);
        var joined = await model.JoinAnyOnlineRoom(waiting.Take(MostTries).Select(room => room.RoomId), region);
        if (joined.IsSuccess)
            return await LeaveMenu(joined.Value, token);
        // Only giving up leads back to the menu. Other failures go on below, also the NotExists
        // that the model answers when no table was waiting.
        if (joined.Exception is OperationCanceledException)
            return FlowResult<Connection>.Continue;

        var game = PickOne(games);
        // The chosen table's game replaces the one picked above. A player who declines to wait
        // therefore gets a new table for that same game.
        if (suitable[true].ToArray() is { Length: > 0 } playing)
        {
            (var room, game) = PickOne(playing);
            if (await WantsToWaitFor(game, token))
                return await JoinOnlineRoom(new(room, JoinByCode: false, region, CallbackScreen.OnlineWithAnyone), token);
        }
        return await CreateOnlineRoom(TableListUtil.CreatePublicOnlineRoomOperation(game), region, null, token);
    }

    /// <summary>Not at the table that the player has just left, nor where there are enough people already.</summary>
    private static bool HasSeat(RoomInfo room)
    {
        var table = room.SessionProperty;
        // Both limits count. With 3 of 4 places taken, 2 of them without NPC, and 3 recommended,
        // the table passes; with 3 without NPC it doesn't, though a place is free. If no last room
        // is saved, the last condition holds for every table.
        return table.LobbyPlayerNum < table.LobbyPlayerMaxNum
            && table.LobbyPlayerNumWithoutNpc < MainMaster.Find(table.GameTitle).RecommendPlayer
            && Static.Repository.LoadOrDefault(Tag<LastJoinedRoomForMatching>.Type)?.RoomId != room.RoomId;
    }

    /// <summary>
    /// Needs at least one choice; there is no element to return from an empty array.
    /// </summary>
    private static T PickOne<T>(T[] choices) => choices[Core.Host.Random.Next(choices.Length)];

    private async Task<bool> WantsToWaitFor(GameTitle game, CancellationToken token)
    {
        var name = Texts.Of<GameTitle>().Get(game);
        var dialog = await MessageDialogWindow.Open(
            model, DialogType.JoinPublic, MessageDialogText.ConfirmJoinPublicPlayingTable, [name]);
        using (model.ReduceDisableInputs())
            return await dialog.View.Result.WaitAsync(token) == DialogResult.Ok;
    }
}
