using Master;
using Master.Definition;

namespace Ui.Window;

/// <summary>All that is asked and told before a game begins: who plays the computers' seats, who holds which controller, who is missing.</summary>
internal static class GameStartCheck
{
    private const int MostControllers = 4;
    private const double SecondsForSeat = 3;

    /// <summary>True when the host wants the game and everything is ready.</summary>
    public static async Task<bool> Pass(ILobbyModel model)
    {
        var game = MainMaster.Find(model.GameRule.CurrentValue.Title);
        if (!model.IsHost.CurrentValue || !await AgreeToPlayComputers(model, game) || !await HaveControllers(model, game)
            || !await HavePlayers(model, game) || !model.IsHost.CurrentValue)
            return false;
        if (IsDemoWanted(model, game))
            Static.Repository.Save(new EnableDemoMode());
        return true;
    }

    /// <summary>For the next game only. The room has the last word on its seats, so each is waited for before the next is asked for.</summary>
    public static async Task AddComputer(ILobbyModel model)
    {
        var (before, latest) = (model.LobbyPlayerList.CurrentValue, ChatTime.Time + SecondsForSeat);
        model.AddNpc(forOneGame: true);
        await Frame.Until(() => model.LobbyPlayerList.CurrentValue != before || ChatTime.Time > latest);
    }

    private static async Task<bool> AgreeToPlayComputers(ILobbyModel model, GameMaster game) =>
        !game.NpcToPlayer
        || !Array.Exists(model.LobbyPlayerList.CurrentValue.Players, seat => seat.Player is NpcPlayer)
        || await MenuDialog.Ask(model, DialogType.OkCancel, MessageDialogText.ConfirmConvertNpcToPlayer);

    /// <summary>Some games need a controller for each player of this device. Those chosen for the table will do when there are enough.</summary>
    private static async Task<bool> HaveControllers(ILobbyModel model, GameMaster game)
    {
        if (model.PlayMode != PlayMode.Offline || !game.RequiredControllers)
            return true;
        IUserOrGuestPlayer[] players = [.. model.GetPlayPlayers(game).OfType<IUserOrGuestPlayer>()];
        var options = new RequireControllerGameControllerConnectOptions(players);
        var map = Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type);
        if (map is { Options: DefaultControllerConnectOptions } && (players.Length < 2 || IsComplete(map)))
        {
            map.Options = options;
            return true;
        }
        if (players.Length < 2)
            return true;
        var (next, isBack) = await ControllerManageUi.ConnectControllers(model, allowBack: true, options);
        if (!isBack && IsComplete(next))
        {
            Static.Repository.Save(next);
            return true;
        }
        await (players.Length <= MostControllers
            ? MenuDialog.Tell(model, MessageDialogText.ErrorRequireControllers)
            : MenuDialog.Tell(model, MessageDialogText.ErrorRequireControllersLimit, MostControllers));
        return false;

        bool IsComplete(ControllerMap map) => Array.TrueForAll(players, player => map.Get(player.LocalIndex) != null);
    }

    /// <summary>Offers to fill free seats with computers, or with others for whom the host plays.</summary>
    private static async Task<bool> HavePlayers(ILobbyModel model, GameMaster game)
    {
        while (model.GameStartValidation is var (text, args, _))
        {
            var (words, names) = LacksDevices(model, game, text)
                ?? (text == MessageDialogText.ConfirmNotEnoughPlayers2 && game.HasComputers ? MessageDialogText.ValidationTooFewSeats : text, args);
            if (text is not (MessageDialogText.ConfirmNotEnoughPlayers or MessageDialogText.ConfirmPlayForMissing))
            {
                await MenuDialog.Tell(model, words, names);
                return false;
            }
            if (!await MenuDialog.Ask(model, DialogType.YesNo, words, names))
                return false;
            if (model.GameStartValidation is var (still, _, count) && still == text)
            {
                for (; count < game.MinPlayer; count++)
                    await AddComputer(model);
            }
        }
        return true;
    }

    /// <summary>What to say instead where there are people enough, but some without the device that each of them needs.</summary>
    private static (MessageDialogText Text, object[]? Args)? LacksDevices(ILobbyModel model, GameMaster game, MessageDialogText text)
    {
        var seats = model.LobbyPlayerList.CurrentValue.Players;
        var hasGuests = Array.Exists(seats, seat => seat is { State: LobbyPlayerState.Play, Player: GuestPlayer });
        var player = model.GetPlayPlayers(game).OfType<UserPlayer>().FirstOrDefault();
        return text switch
        {
            _ when game.AllowGuest || !hasGuests || player == null => null,
            MessageDialogText.ConfirmNotEnoughPlayers => (MessageDialogText.ConfirmOwnDevices, [player.Name]),
            MessageDialogText.ConfirmNotEnoughPlayers2 => (MessageDialogText.ValidationOwnDevices, null),
            _ => null,
        };
    }

    /// <summary>Three keys held together let computers play on by themselves.</summary>
    private static bool IsDemoWanted(ILobbyModel model, GameMaster game) =>
        InputManager.ActiveController?.InGame is { TrianglePressing: true, L1Pressing: true, R1Pressing: true }
        && Array.TrueForAll(model.GetPlayPlayers(game), player => player is NpcPlayer)
        && (model.PlayMode == PlayMode.Offline || Core.IsEditorOrDevelopmentBuild);
}
