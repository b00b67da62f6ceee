/*
 * Shows the seats of a room and animates the way from one state of it to the next. The constructor
 * joins seats, rule, room type and host into a Room, and each change of these runs Update. Update
 * lets leavers slide out, notes where the rows are, has SeatRows make all rows anew, and then
 * moves each row from its old place or from outside. The slides of leavers are shared between
 * runs, so a run that is cut short does not lose them.
 */
using System.Numerics;
using Master;
using Master.Definition;

namespace Ui.Window;

/// <summary>The seats of a room. Those who come slide in, those who leave slide out, and all others glide to their new places.</summary>
internal sealed class SeatList : DisposableDisposer
{
    private const float Away = 270;
    private const float BelowSeats = 15;

    private readonly ILobbyModel model;
    private readonly LobbyUiElements ui;
    private readonly SeatRows rows;
    /// <summary>
    /// Slides of leavers that no run has yet waited for to the end. An entry keeps a later run from
    /// starting the same slide twice.
    /// </summary>
    private readonly Dictionary<InRoomUniquePlayerId, Task> leaving = [];
    private readonly CancellationToken lifetime;
    /// <summary>
    /// Stays true until one run has reached its end, so the people found on entering make no sound,
    /// even if the first run is cut short.
    /// </summary>
    private bool isFirst = true;

    public SeatList(ILobbyModel model, LobbyUiElements ui, ICategoryTranslator<UiText> texts)
    {
        (this.model, this.ui, lifetime) = (model, ui, ui.Root.Lifetime);
        rows = new SeatRows(model, ui, texts);
        ui.NpcTitle.Text = texts.GetTranslator<SystemText>().Get(SystemText.NameNpc);
        SetUp(ui.AddNpcButton, () =>
        {
            // AddNpc answers false when it could not add one, and the host is told that the seats
            // are taken.
            if (!model.AddNpc())
                AlertWindow.Open(model, AlertText.SeatsTaken);
        });
        SetUp(ui.RemoveNpcButton, model.RemoveNpc);
        model.IsHost.Subscribe(isHost => ui.NpcRoot.Active = isHost).AddTo(this);
        model.LobbyPlayerList.CombineLatest(model.LobbyPlayerMax, (list, max) => $"{list.Players.Length}/{max}")
            .Subscribe(count => ui.PlayerNum.Text = count).AddTo(this);
        model.LobbyPlayerList
            .CombineLatest(model.GameRule, model.RoomType, model.IsHost, (list, rule, type, isHost) => new Room(list.Players, rule, type, isHost))
            .SubscribeToTask(lifetime, Update).AddTo(this);

        void SetUp(ActiveButtonUiElements button, Action press)
        {
            button.Button.RaycastPadding = new Vector4(-5);
            button.OnClickEvent(model, Se.Submit, press);
        }
    }

    /// <summary>The buttons of all rows.</summary>
    public ReadOnlyReactiveProperty<IActiveButtonUiElements[]> Buttons => rows.Buttons;

    /// <summary>Moves the focus between the buttons; there is a new one whenever the rows are made anew.</summary>
    public ReadOnlyReactiveProperty<GridSelector?> Selector => rows.Selector;

    /// <summary>A newer change ends an older one, but nobody is taken away before having left.</summary>
    private async Task Update(Room room, CancellationToken token)
    {
        // The rows still show the previous room here, so whoever is in them but not in the new
        // room has left. Those already sliding are passed over.
        var left = rows.Shown.Where(row => !room.Has(row.Id) && !leaving.ContainsKey(row.Id)).ToArray();
        // These slides run on the lifetime of the lobby and not on the token of this run, so a
        // newer change does not stop them halfway.
        foreach (var (id, row) in left)
            leaving.Add(id, Slide(row, -Away, Ease.InBack, lifetime));
        if (left.Length > 0 && !isFirst)
            SoundHolder.Play(Se.CommonMemberLeave);
        await Task.WhenAll(leaving.Values);
        // A run that was overtaken while waiting stops here, before it clears the slides or makes
        // rows for an outdated room. The newer run waits for the same slides.
        token.ThrowIfCancellationRequested();
        leaving.Clear();

        // World positions are taken before Make replaces the rows. A row caught in the middle of a
        // glide gives its present place, so the next glide goes on from there without a jump.
        var places = rows.Shown.ToDictionary(row => row.Id, row => row.Row.Root.Transform.Position);
        rows.Make(room);
        // This has to come before the rows are moved to their starting points, as it measures from
        // the resting place of the last one.
        PlaceWaitingSign();
        if (rows.Shown.Any(row => !places.ContainsKey(row.Id)) && !isFirst)
            SoundHolder.Play(Se.CommonMemberJoin);
        await Task.WhenAll([.. rows.Shown.Select(shown =>
        {
            var (id, row) = shown;
            if (places.TryGetValue(id, out var place))
                return Glide(row, place, token);
            // A newcomer is put 270 to the left of its seat and slides the same 270 back, which
            // ends exactly at the seat.
            row.LayoutRect.AnchoredPosition -= new Vector2(Away, 0);
            return Slide(row, Away, Ease.OutBack, token);
        })]);
        isFirst = false;
    }

    private static Task Slide(PlayerUiElements row, float way, Ease ease, CancellationToken token) =>
        row.LayoutRect.SlideTo(row.LayoutRect.AnchoredPosition + new Vector2(way, 0), 0.4f, ease, token);

    private static Task Glide(PlayerUiElements row, Vector3 from, CancellationToken token)
    {
        // The resting place must be read before the row is put back to where its forerunner stood,
        // for setting the position moves the row away from it.
        var home = row.LayoutRect.AnchoredPosition;
        row.Root.Transform.Position = from;
        return row.LayoutRect.SlideTo(home, 0.3f, Ease.OutQuart, token);
    }

    /// <summary>Below the last seat.</summary>
    private void PlaceWaitingSign()
    {
        if (rows.Shown is not [.., var last])
            return;
        var sign = ui.PlayerWaiting.Root.Transform;
        // The sign first gets the height of the last row in world space, then goes down by that
        // row's height and 15 more in layout units.
        sign.Position = sign.Position with { Y = last.Row.Root.Transform.Position.Y };
        ui.PlayerWaiting.LayoutRect.AnchoredPosition -= new Vector2(0, last.Row.LayoutRect.Size.Y + BelowSeats);
    }

    /// <summary>All that the rows depend on.</summary>
    internal sealed record Room(LobbyPlayer[] Seats, GameRule Rule, RoomType Type, bool IsHost)
    {
        public GameMaster Game { get; } = MainMaster.Find(Rule.Title);

        public bool Has(InRoomUniquePlayerId id) => Array.Exists(Seats, seat => seat.Player.InRoomUniquePlayerId == id);
    }
}
