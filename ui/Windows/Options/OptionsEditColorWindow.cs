/*
 * Shows the player's own icon in the colours of the master data and holds the pick in
 * selectingColor, which moves the mark from row to row. A press stores nothing; Save does it on
 * the way back or on disposal, if the colour differs from the profile's.
 */
using Master;

namespace Ui.Window;

/// <summary>The player's colour, shown on their avatar. It is kept when the page goes.</summary>
public sealed class OptionsEditColorWindow(IModel model) : OptionsWindowBase(model)
{
    public override ListType OptionListType => ListType.Icon;

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        var profile = UserProfile.Get();
        var selectingColor = new ReactiveProperty<ColorId>(profile.Color);
        SetFrame(window, translator, translator.Get(UiText.MenuEditColor), Save);
        Disposable.Create(() => Save().Detach()).AddTo(this);
        using (var rows = ui.IconList.Edit())
        {
            foreach (var color in MainMaster.UserColorAll)
            {
                rows.Add(row =>
                {
                    row.Icon.Icon = UserIcon.Get(profile.Icon, color.Color);
                    row.Button.OnClickEvent(Model, Se.Submit, () => selectingColor.Value = color.Id);
                    selectingColor.Subscribe(selected => row.Active.Active = selected == color.Id).AddTo(row);
                });
            }
        }
        // A colour that is no longer in the master data gives -1, which becomes 0, so scrolling
        // and focus start at the first row.
        var start = Math.Max(Array.FindLastIndex([.. MainMaster.UserColorAll], color => color.Id == profile.Color), 0);
        ui.IconList.ScrollTo(start, ListPlace.Middle);
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui.IconList, start));

        async Task Save()
        {
            if (selectingColor.Value == profile.Color)
                return;
            // The profile is replaced before the wait, so the save on disposal sees no change
            // while this one is still writing.
            profile = profile with { Color = selectingColor.Value };
            await profile.Save();
        }
    }
}
