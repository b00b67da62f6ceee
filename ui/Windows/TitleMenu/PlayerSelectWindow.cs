/*
 * Asks how many play on this device, then for their controllers and who the guests are, and
 * finally for an offline room. Choose walks through these steps, and leaving at any of them
 * returns to this menu. The window with the guests stays open after they are confirmed; the
 * confirmed field keeps it until this menu is disposed or Operation is subscribed to again.
 */
namespace Ui.Window.TitleMenu;

/// <summary>How many play together on this device, and then who they are.</summary>
public sealed class PlayerSelectWindow(ITitleModel model, PlayerSelectState state) : ChoiceMenuWindow(model)
{
    private const int Fewest = 2;
    private const int Most = 8;

    private Window<PlayerEditWindow>? confirmed;

    /// <summary>When the menu listens again, there was no room for the guests: they can be chosen anew.</summary>
    public override Observable<IOutGameMenuOperation> Operation => Observable.Defer(() =>
    {
        // Runs at each subscription, not when the property is read. The first time confirmed is
        // null and the controllers are left alone.
        if (confirmed != null)
            Static.Repository.Save(new ControllerMap(null, null));
        CloseGuests();
        return base.Operation;
    });

    protected override UiText Title => UiText.MenuPlayerSelect;

    /// <summary>
    /// A count of 5 gives row 3. Null, 1 or 9 don't match the pattern and give row 0.
    /// </summary>
    protected override int Start => state.DefaultPartyNum is >= Fewest and <= Most and { } count ? count - Fewest : 0;

    protected override bool Scrolls => true;

    public override void Dispose()
    {
        base.Dispose();
        CloseGuests();
    }

    /// <summary>
    /// Only offline play has rows here, for 2 to 8 players. The other known modes get an empty
    /// list, and an unknown one throws.
    /// </summary>
    protected override IEnumerable<(string Label, Func<Task> Press)> Choices(ICategoryTranslator<UiText> translator) =>
        state.PlayMode switch
        {
            PlayMode.Offline => Enumerable.Range(Fewest, Most - Fewest + 1).Select(count =>
                (translator.Get(UiText.SelectPlayerNumPlural, count), (Func<Task>)(() => Choose(count)))),
            PlayMode.Online or PlayMode.Local or PlayMode.BleMode => [],
            var unknown => throw new ArgumentException($"Unknown {unknown}"),
        };

    private async Task Choose(int count)
    {
        // Going back here leaves the stored controllers untouched, as the map is saved only
        // afterwards.
        var (map, isBack) = await ControllerManageUi.ConnectControllers(Model, true, new DefaultControllerConnectOptions(count));
        if (isBack)
            return;
        Static.Repository.Save(map);
        // One of the players is no guest: a count of 4 asks for 3 guests.
        var edit = await Model.OpenWhenPossible(new PlayerEditWindow(Model, count - 1), WindowLayer.Options);
        GuestPlayer[]? guests;
        using (Model.ReduceDisableInputs())
            guests = await edit.View.Result;
        // Null means that the guests weren't confirmed, so the map saved above is taken back.
        if (guests == null)
        {
            Static.Repository.Save(new ControllerMap(null, null));
            return;
        }
        // Set before the answer, so that the window can be found and closed if the menu listens
        // again.
        confirmed = edit;
        await Answer(new CreateOfflineRoomOperation(guests));
    }

    private void CloseGuests()
    {
        confirmed?.CloseImmediate();
        confirmed = null;
    }
}
