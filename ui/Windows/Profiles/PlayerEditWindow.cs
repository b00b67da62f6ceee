/*
 * Shows a card for each guest in two columns and returns the finished players through Result.
 * LoadAsync creates the GuestProfiles, which hold the guests' state; each card subscribes to its
 * guest and is redrawn when the detail window delivers a changed one. Confirm and Back both store
 * names and icons for the next set-up, but only Confirm writes the history, and it leaves the
 * window open.
 */
namespace Ui.Window;

/// <summary>All guests of this device before they play together. A press on one of them changes who it is.</summary>
public sealed class PlayerEditWindow(ITitleModel model, int guestCount)
    : DisposableDisposer, IWindowView<PlayerEditUiElements, UiText>
{
    private const int Columns = 2;

    /// <summary>Below the right column when that is full.</summary>
    private static readonly Vector2Int OkPosition = new(1, 4);

    private readonly TaskCompletionSource<GuestPlayer[]?> result = new();
    private GuestProfiles profiles = null!;

    /// <summary>None when the players went back, who close the window with it; cancelled when it goes without them.</summary>
    public Task<GuestPlayer[]?> Result => result.Task;

    public Task<IEventReceiver?> LoadAsync(IWindow window, PlayerEditUiElements ui, ICategoryTranslator<UiText> translator)
    {
        profiles = new GuestProfiles(guestCount);
        ui.Ok.Text = translator.Get(UiText.ButtonOk);
        ui.Ok.OnClickEvent(model, Se.Submit, Confirm).AddTo(this);
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(model, Se.Cancel, () => Back(window)).AddTo(this);
        // Rounds up, so that an odd guest gets a row: 3 guests give (3 + 2 - 1) / 2 = 2 rows, and
        // 4 guests also give 2.
        ui.Fit(rows: (guestCount + Columns - 1) / Columns);
        var cards = ShowGuests(ui, translator.GetTranslator<SystemText>());
        var selector = new GridSelector([.. cards, (OkPosition, ui.Ok.Button)], OkPosition, GridSelectorType.Default);
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(model, window, selector, ui.Back.Button));
    }

    public override void Dispose()
    {
        base.Dispose();
        result.TrySetCanceled();
    }

    private List<(Vector2Int Position, VelkSelectable Card)> ShowGuests(PlayerEditUiElements ui, ICategoryTranslator<SystemText> names)
    {
        var cards = new List<(Vector2Int, VelkSelectable)>();
        using var columns = ui.Players.Edit();
        for (var column = 0; column < Columns; column++)
        {
            using var list = columns.Create().List.Edit();
            // Seats run across the columns: with 5 guests the left one takes seats 0, 2 and 4, the
            // right one 1 and 3. Seat 3 thus stands at (1, 1).
            for (var seat = column; seat < guestCount; seat += Columns)
            {
                var card = list.Create();
                Fill(card, seat, names.Get(SystemText.NameGuest, seat + 2));
                cards.Add((new(column, seat / Columns), card.Button));
            }
        }
        return cards;
    }

    private void Fill(PlayerEditItemUiElements card, int seat, string title)
    {
        var guest = profiles.Guests[seat];
        card.Title.Text = title;
        guest.Subscribe(profile =>
        {
            card.Name.Text = profile.Name.ToString();
            card.Icon.Icon = UserIcon.Get(profile.Icon, profile.Color);
        }).AddTo(this);
        Static.Repository.GetObservable(Tag<ControllerMap>.Type).Subscribe(_ => card.Indicator.SetLocalIndex(seat + 1)).AddTo(this);
        card.Button.OnClickEvent(model, Se.Submit, async () =>
        {
            // Guest and history are read at the press, so a second visit starts from the result of
            // the first. When the detail window is cancelled, the await throws and the guest stays
            // unchanged.
            var detail = new PlayerEditDetailWindow(model, seat + 1, title, guest.Value, profiles.History);
            await model.OpenWhenPossible(detail, WindowLayer.Options);
            using (model.ReduceDisableInputs())
                guest.Value = await detail.Result;
        }).AddTo(this);
    }

    private async Task Confirm()
    {
        // The history is committed first, so the caller gets the players only once it is stored.
        await profiles.SaveGuestHistory();
        result.TrySetResult(profiles.SaveStoredGuestDefaultName());
    }

    private async Task Back(IWindow window)
    {
        profiles.SaveStoredGuestDefaultName();
        // Completed before closing, so that the cancel in Dispose finds the result set and the
        // caller gets null instead of an exception.
        result.TrySetResult(null);
        await window.Close(model);
    }
}
