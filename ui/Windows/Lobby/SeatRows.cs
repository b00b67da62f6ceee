/*
 * Makes the rows of a room and the grid that leads the focus over their buttons. Each call of Make
 * replaces all rows, the list of buttons and the selector, so nobody may keep an old row or grid.
 * In the grid, x is 0 for kicking and 1 for the state, y is the seat, and the line after the last
 * seat holds the two buttons for computers.
 */
using System.Numerics;

namespace Ui.Window;

/// <summary>A row for each seat of a room, with what the host can do there.</summary>
internal sealed class SeatRows(ILobbyModel model, LobbyUiElements ui, ICategoryTranslator<UiText> texts)
{
    /// <summary>Some of the rooms have the button of the chat below their seats.</summary>
    private const float RoomForChat = 15.5f;

    private readonly ReactiveProperty<IActiveButtonUiElements[]> buttons = new([]);
    private readonly ReactiveProperty<GridSelector?> selector = new(null);
    /// <summary>
    /// The place before any shift. Make always adds to this one, so repeated calls do not push the
    /// list further up.
    /// </summary>
    private readonly Vector3 home = ui.PlayerListRoot.LocalPosition;

    public (InRoomUniquePlayerId Id, PlayerUiElements Row)[] Shown { get; private set; } = [];

    public ReadOnlyReactiveProperty<IActiveButtonUiElements[]> Buttons => buttons;

    public ReadOnlyReactiveProperty<GridSelector?> Selector => selector;

    public void Make(SeatList.Room room)
    {
        var isRaised = room.Type != RoomType.WithAnyone && room.Seats.Length < 8 && model.PlayMode is PlayMode.Online or PlayMode.BleMode;
        ui.PlayerListRoot.LocalPosition = home + new Vector3(0, isRaised ? RoomForChat : 0, 0);
        // Kept for FindFocus, which needs the old order to tell whose seat had the focus.
        var before = Shown;
        List<(Vector2Int Place, IActiveButtonUiElements Button)> controls = [];
        using (var edit = ui.PlayerList.Edit())
        {
            Shown = [.. room.Seats.Select((seat, i) =>
            {
                var row = edit.Create();
                SeatRow.Fill(row, model, room, seat, texts);
                if (SeatRow.SetUpKick(row, model, room, seat))
                    controls.Add((new(0, i), row.KickButton));
                if (SeatRow.SetUpState(row, model, room, seat))
                    controls.Add((new(1, i), row.TypeButton));
                return (seat.Player.InRoomUniquePlayerId, row);
            })];
        }
        // This must come before the selector is replaced, because the old one still knows the
        // focused position.
        var start = FindFocus(before);
        // Only the buttons of the rows are published; the two for computers join the grid
        // afterwards, and LobbyFocus adds them on its own.
        buttons.Value = [.. controls.Select(control => control.Button)];
        controls.Add((new(0, Shown.Length), ui.AddNpcButton));
        controls.Add((new(1, Shown.Length), ui.RemoveNpcButton));
        selector.Value = new GridSelector(
            [.. controls.Select(control => (control.Place, (VelkSelectable)control.Button.Button))], start, GridSelectorType.VerticalBaseNear);
    }

    /// <summary>The focus follows its seat, and goes to the one above when that is gone.</summary>
    private Vector2Int FindFocus((InRoomUniquePlayerId Id, PlayerUiElements Row)[] before)
    {
        if (selector.Value?.SelectingPosition.CurrentValue is not { } focus)
            return new(1, 0);
        // The focus was on the buttons for computers, so it stays on them although their line
        // moves with the number of seats.
        if (focus.Y >= before.Length)
            return focus with { Y = Shown.Length };
        var seat = Array.FindIndex(Shown, row => row.Id == before[focus.Y].Id);
        return seat >= 0 ? focus with { Y = seat } : new(1, Math.Max(0, Math.Min(Shown.Length, focus.Y) - 1));
    }
}
