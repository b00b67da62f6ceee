/*
 * Lists the blocked or the recently met people, the last entry first, and lets a press block or
 * unblock one after a question. Change alters the loaded PlayedTogether and then hands its array
 * to the reactive value, which refreshes the marks and, in the blocked list, the count in the
 * title. Save writes to the repository on the way back and on disposal.
 */
using System.Globalization;

namespace Ui.Window;

/// <summary>People who can be blocked and unblocked. The changes are kept when the page goes.</summary>
public sealed class OptionsBlockListWindow(IModel model, OptionsBlockListWindow.List list, UiText title, UiText description)
    : OptionsWindowBase(model)
{
    public enum List
    {
        Blocked,
        PlayedTogether,
    }

    public override ListType OptionListType => ListType.Player;

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        var people = Static.Repository.LoadOrDefault(Tag<PlayedTogether>.Type, () => PlayedTogether.Default);
        // Save compares this array by reference, so a change is noticed when people.Blocked has
        // become another array, not when its contents differ.
        var before = people.Blocked;
        var blocked = new ReactiveProperty<UserProfile[]>(before);
        SetFrame(window, translator, translator.Get(title), Save);
        // Covers a page that goes without the back button. If the first save has finished by then,
        // this one finds nothing new and returns.
        Disposable.Create(() => Save().Detach()).AddTo(this);
        if (list == List.Blocked)
        {
            blocked.Subscribe(now => ui.Title.Text = string.Create(
                CultureInfo.InvariantCulture, $"{translator.Get(title)} {now.Length}/{PlayedTogether.Limit}")).AddTo(this);
        }
        ui.BottomNote.SetActive(true);
        ui.BottomNote.Text = translator.Get(description);
        using (var rows = ui.PlayerList.Edit())
        {
            // The rows are built once. Somebody who is unblocked stays in the list and can be
            // blocked again until the page goes.
            foreach (var profile in Enumerable.Reverse(list == List.Blocked ? people.Blocked : people.Recently))
            {
                rows.Add(row =>
                {
                    row.Name.Text = profile.Name.ToString();
                    row.Icon.Icon = UserIcon.Get(profile.Icon, profile.Color);
                    blocked.Subscribe(_ => row.Blocked.Active = IsBlocked(profile)).AddTo(row);
                    row.Button.OnClickEvent(Model, Se.Submit, () => Change(profile));
                });
            }
        }
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui.PlayerList));

        // Goes by the id alone, since the recent and the blocked entry of one person may differ in
        // name or icon.
        bool IsBlocked(UserProfile profile) => people.Blocked.Any(one => one.UserId == profile.UserId);

        async Task Change(UserProfile profile)
        {
            // Settled before the question, so that the answer applies to what was asked.
            var unblock = IsBlocked(profile);
            var question = unblock ? MessageDialogText.ConfirmRemoveBlock : MessageDialogText.ConfirmAddBlock;
            if (!await Ask(question, profile.Name.ToString()))
                return;
            if (unblock)
                people.RemoveBlocked(profile.UserId);
            else if (people.AddBlocked(profile) == PlayedTogether.AddBlockedResult.Max)
                await IStandardWindows.Current.OpenMessage(Model, DialogType.CloseOnly, MessageDialogText.ErrorAddBlockMax);
            // The marks and the title are refreshed by this assignment; changing people alone
            // doesn't reach them.
            blocked.Value = people.Blocked;
        }

        async Task Save()
        {
            if (people.Blocked == before)
                return;
            await Static.Repository.Commit(Command.Save(people));
            before = people.Blocked;
        }
    }
}
