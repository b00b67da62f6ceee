/*
 * Shows the avatars in lines of six and holds the marked one in selecting, to which each button is
 * subscribed. A press only marks; the back button completes Result with the mark, while Marked can
 * be read even after a cancel. Marking also takes an icon out of unseen, and SaveSeen stores that
 * difference, called both by Leave and when the window is disposed.
 */
using Master;

namespace Ui.Window;

/// <summary>All avatars that the player has. The one that is marked when they leave is the chosen one.</summary>
public sealed class UserIconSelectWindow(ITitleModel model, IconId defaultIconId, Color32 iconColor)
    : DisposableDisposer, IWindowView<UserIconSelectUiElements, UiText>
{
    private const int IconsInLine = 6;
    private const float Above = 10;
    private const float Below = 55;
    private const float WheelStep = 80;

    private readonly TaskCompletionSource<IconId> result = new();
    private readonly ReactiveProperty<IconId> selecting = new(defaultIconId);
    private HashSet<IconId> unseen = [];
    /// <summary>
    /// The number of distinct new icons at the last save. Icons are only removed from unseen after
    /// loading, so an equal count means nothing to store.
    /// </summary>
    private int unseenBefore;

    /// <summary>Cancelled when the window goes without the player.</summary>
    public Task<IconId> Result => result.Task;

    public IconId Marked => selecting.Value;

    public Task<IEventReceiver?> LoadAsync(IWindow window, UserIconSelectUiElements ui, ICategoryTranslator<UiText> translator)
    {
        var items = UnlockedItems.Load();
        (unseen, unseenBefore) = ([.. items.IconsUnchecked], items.IconsUnchecked.Distinct().Count());
        Disposable.Create(() => SaveSeen(items).Detach()).AddTo(this);
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(model, Se.Cancel, () => Leave(window, items)).AddTo(this);
        var (won, all) = UserIconUtil.Calc(items);
        (ui.Description.RichBestFit, ui.Description.VerticalAlignment) = (true, VerticalAlignment.Middle);
        ui.Description.Text = $"{translator.Get(UiText.UserIconSelectDescription)}\n{won}/{all}";

        // Made before the rows, because Fill subscribes each button to its Selecting; the selector
        // is set once the list is filled.
        var receiver = new MenuEventReceiver(model, window);
        receiver.ShowCursor.Value = false;
        var lines = MainMaster.UserIconForPlayer(items).Select(icon => icon.Id).Chunk(IconsInLine).ToArray();
        (ui.IconList.Padding, ui.IconList.Spares, ui.IconList.View.WheelStep) = (new(0, Below, 0, Above), 1, WheelStep);
        using (var rows = ui.IconList.Edit())
        {
            foreach (var line in lines)
                rows.Add(row => Fill(row, line, receiver));
        }
        var start = Math.Max(Array.FindIndex(lines, line => line.Contains(defaultIconId)), 0);
        ui.IconList.ScrollTo(start, ListPlace.Middle);
        var column = lines.Length == 0 ? 0 : Math.Max(Array.IndexOf(lines[start], defaultIconId), 0);
        receiver.Set(new VerticalListSelector<UserIconSelectLineUiElements>(ui.IconList, (start, column), Below), ui.Back.Button);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    public override void Dispose()
    {
        base.Dispose();
        result.TrySetCanceled();
    }

    private void Fill(UserIconSelectLineUiElements line, IconId[] icons, MenuEventReceiver receiver)
    {
        using var buttons = line.Buttons.Edit();
        foreach (var icon in icons)
        {
            var button = buttons.Create();
            button.Icon.Icon = UserIcon.Get(icon, iconColor);
            button.Button.OnClickEvent(model, Se.Submit, () => selecting.Value = icon);
            receiver.Selecting.Subscribe(focused => button.Active.Active = focused == button.Button).AddTo(button);
            // Subscribing delivers the current value at once, so the default icon counts as seen
            // when its button is built. The removal comes before the badge is set, which reads
            // unseen.
            selecting.Subscribe(selected =>
            {
                if (selected == icon)
                    unseen.Remove(icon);
                button.Current.Active = selected == icon;
                button.NewBadge.Active = unseen.Contains(icon);
            }).AddTo(button);
        }
    }

    private async Task Leave(IWindow window, UnlockedItems items)
    {
        await SaveSeen(items);
        result.TrySetResult(selecting.Value);
        await window.Close(model);
    }

    /// <summary>Avatars that were marked once are no longer new.</summary>
    private async Task SaveSeen(UnlockedItems items)
    {
        if (unseen.Count == unseenBefore)
            return;
        // Set before the await, so that a later call from Dispose finds equal counts and doesn't
        // commit again.
        unseenBefore = unseen.Count;
        // With A, B and C new and only B marked, B joins the checked icons while A and C stay
        // unchecked.
        var seen = items.IconsUnchecked.Where(icon => !unseen.Contains(icon));
        await Static.Repository.Commit(Command.Save(items with
        {
            IconsChecked = [.. items.IconsChecked.Union(seen)],
            IconsUnchecked = [.. items.IconsUnchecked.Where(unseen.Contains).Distinct()],
        }));
    }
}
