/*
 * Keeps the seats in step with the people in the room and works out from them who would play.
 * Changes go out through the connection, and Seats reads the shared list rather than a copy kept
 * here. SetSeats is the way for changes in who sits, as it also settles the computers' looks and
 * updates the session; a mere change of state is sent directly. KeepSeatsSoon gathers the changes
 * of a frame into one run of KeepSeats, which only the host carries out.
 */
using Master.Definition;
using Multiplay;
using Ui.Text;

namespace UiModel;

// Who sits at the table, and who of them would play.
public sealed partial class LobbyModel
{
    /// <summary>Computers that came for one game.</summary>
    private readonly HashSet<InRoomUniquePlayerId> stopgaps = [];
    private bool keepsSeatsSoon;
    /// <summary>
    /// Null until it was first told, so the first run of KeepSeats sends the visibility whichever
    /// it is.
    /// </summary>
    private bool? isPublicVisible;

    private LobbyPlayer[] Seats => LobbyPlayerList.CurrentValue.Players;

    /// <summary>
    /// The host must have a seat. Where the game knows no computers, they become guests of the host.
    /// </summary>
    public IPlayer[] GetPlayPlayers(GameMaster gameMaster)
    {
        // Only real guests who play count here. Computers turned into guests below don't make a
        // user keep the HasGuest mark.
        var hasGuests = gameMaster.AllowGuest && Seats.Any(seat => seat is { State: LobbyPlayerState.Play, Player: GuestPlayer });
        var host = Seats.Select(seat => seat.Player).OfType<UserPlayer>().FirstOrDefault(player => player.Id == Host.CurrentValue);
        return host == null ? [] :
        [
            .. Seats.Where(seat => seat.State == LobbyPlayerState.Play).Select(seat => seat.Player).Where(player => player switch
            {
                UserPlayer => true,
                GuestPlayer => gameMaster.AllowGuest,
                _ => gameMaster.AllowNpc,
            }).Select(player => player switch
            {
                NpcPlayer npc when gameMaster.NpcToPlayer => new GuestPlayer(host.Id, npc.Name, npc.Icon, npc.Color, host.LocalIndex, npc.NpcIndex),
                UserPlayer user when !hasGuests => user with { HasGuest = false },
                _ => player,
            }),
        ];
    }

    public bool AddNpc(bool forOneGame = false)
    {
        var master = MainMaster.Find(GameRule.CurrentValue.Title);
        // Two separate limits: in a room for 8, a game for 4 that has its 4 players takes no
        // computer, though seats are free.
        if (Seats.Length >= LobbyPlayerMax.CurrentValue || GetPlayPlayers(master).Length >= master.MaxPlayer)
            return false;
        var others = Seats.Count(seat => seat.Player is NpcPlayer);
        var name = Texts.Of<SystemText>().Get(SystemText.NameNpc);
        // With two computers seated the next one gets the letter C and index 3. Its looks are left
        // at default, for SetSeats to settle.
        var player = new NpcPlayer(UserName.Create($"{name} {(char)('A' + others)}"), default, default, InRoomUniquePlayerId.Random(), others + 1);
        if (forOneGame)
            stopgaps.Add(player.InRoomUniquePlayerId);
        SetSeats([.. Seats, new LobbyPlayer(player, LobbyPlayerState.Play)]);
        return true;
    }

    public void RemoveNpc()
    {
        // AddNpc and KeepSeats put computers behind the people, so the last seat is the one to
        // look at. With a person there, or no seat at all, nothing happens.
        if (Seats.LastOrDefault()?.Player is NpcPlayer)
            SetSeats(Seats[..^1]);
    }

    public void SetPlayerState(int index, LobbyPlayerState state)
    {
        // The index must lie within the seats. A state that is already set isn't sent again.
        if (Seats[index].State != state)
            connection.UpdateLobbyPlayerList(new([.. Seats.Select((seat, i) => i == index ? seat with { State = state } : seat)]));
    }

    public void UpdateGameRule(GameRule rule) => connection.UpdateGameRule(rule);

    private void SetSeats(LobbyPlayer[] seats)
    {
        // Writes into the array it is given, so it has to run before the list is sent. The callers
        // pass a new array, which leaves the shared one untouched.
        ComputerLooks.Choose(seats);
        connection.UpdateLobbyPlayerList(new LobbyPlayerList(seats));
        // Seats kept for absent players count as taken: 3 seats and 1 player away from the running
        // game are announced as 4.
        connection.UpdateSessionProperty(SessionProperty.Create(
            GameRule.CurrentValue.Title, [.. Members.CurrentValue.Select(member => member.Profile)], seats, LobbyPlayerMax.CurrentValue,
            connection.EnableTextChat, isInGame.Value) with { LobbyPlayerNum = seats.Length + CountMissed() });
    }

    /// <summary>For whom the running game keeps a seat while they are away.</summary>
    private int CountMissed() =>
        game.Value?.GetOwners().Count(user => Members.CurrentValue.All(member => member.Profile.UserId != user)) ?? 0;

    private void RemoveStopgaps()
    {
        if (stopgaps.Count > 0 && IsHost.CurrentValue)
            SetSeats([.. Seats.Where(seat => !stopgaps.Contains(seat.Player.InRoomUniquePlayerId))]);
        // Cleared on devices that aren't the host too, or old ids would linger into the next game.
        stopgaps.Clear();
    }

    /// <summary>Once for all that changes within a frame.</summary>
    private void KeepSeatsSoon()
    {
        if (keepsSeatsSoon)
            return;
        keepsSeatsSoon = true;
        Run().Detach();

        async Task Run()
        {
            await Frame.Next(this.CreateCancellationToken());
            // Reset before KeepSeats runs, so that a change it sets off itself can ask for another
            // run.
            keepsSeatsSoon = false;
            // Asked only after the wait, as the host may have changed within that frame.
            if (IsHost.CurrentValue)
                KeepSeats();
        }
    }

    /// <summary>
    /// Those who left lose their seats with their guests, those who came get one, and computers make room for them.
    /// </summary>
    private void KeepSeats()
    {
        UserId[] present = [.. Members.CurrentValue.Select(member => member.Profile.UserId)];
        // A guest carries the id of the user who brought it, so one test drops both.
        LobbyPlayer[] people = [.. Seats.Where(seat => seat.Player is IUserOrGuestPlayer player && present.Contains(player.Id))];
        var seated = people.Select(seat => ((IUserOrGuestPlayer)seat.Player).Id).ToHashSet();
        var newcomers = Members.CurrentValue.Where(member => !seated.Contains(member.Profile.UserId))
            .SelectMany(member => MultiplayExtensions.ToLobbyPlayerNoGuest(member.Profile).Players);
        people = [.. people, .. newcomers];
        // With 6 seats at most, 4 people and 3 computers, 2 are free and the last computer goes.
        var free = Math.Max(0, LobbyPlayerMax.CurrentValue - people.Length);
        LobbyPlayer[] seats = [.. people, .. Seats.Where(seat => seat.Player is NpcPlayer).Take(free)];
        SetSeats(seats);

        // Kept seats count here as well, so strangers aren't invited to the place of somebody who
        // may return.
        var isVisible = RoomType.CurrentValue == ZaboCore.RoomType.WithAnyone && seats.Length + CountMissed() < LobbyPlayerMax.CurrentValue;
        if (isPublicVisible == isVisible)
            return;
        isPublicVisible = isVisible;
        connection.UpdatePublicVisibleState(isVisible);
    }
}
