/*
 * Keeps the player's icon and name in the header up to date and opens the options from there.
 * LoadAsync wires two buttons to the same OpenOptions: one that the Start key presses, and a touch
 * area for the pointer. The profile comes from a subscription to the repository, which ends with
 * the window, as do the other subscriptions made here.
 */
using System.Numerics;

namespace Ui.Window;

/// <summary>Who is playing, above all menus, and the way to the options.</summary>
public sealed class TitleHeaderWindow(ITitleModel model, ReadOnlyReactiveProperty<GameTitleInfo> boxInfo)
    : DisposableDisposer, IWindowView<TitleHeaderUiElements, UiText>, INoBarrier
{
    public Task<IEventReceiver?> LoadAsync(IWindow window, TitleHeaderUiElements ui, ICategoryTranslator<UiText> translator)
    {
        boxInfo.SubscribeToTask(window.Root.GetOrAdd<UiGroup>().OpenBoxDetailUiAnimation).AddTo(this);
        var profile = ui.Profile;
        profile.Edit.OnClickEvent(model, Se.Submit, OpenOptions).AddTo(this);
        // Negative padding lets the touch area reach beyond the button, on one side by 300 and on
        // the others by 20.
        profile.TouchButton.RaycastPadding = new(-20, -20, -300, -20);
        profile.TouchButton.OnClickEvent(model, Se.Submit, OpenOptions).AddTo(this);
        SetupProfileUiElements(profile).AddTo(this);
        // The touch area is active in pointer mode only; the Start key goes to the edit button
        // through the receiver below.
        InputManager.ModeKeymap.Subscribe(mode => profile.TouchButton.SetActive(mode == InputModeKeymap.Pointer)).AddTo(this);
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(
            model, window, new NullSelector(), null, new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Start] = profile.Edit }));
    }

    /// <summary>Shows the player's profile, now and after every change; the key stands beside the name.</summary>
    private static IDisposable SetupProfileUiElements(ProfileUiElements profile)
    {
        profile.Keymap.Set(UiControlInput.Start);
        var (name, key, touch) = (profile.Name.Object.Rect, profile.Keymap.LayoutRect, profile.TouchButton.LayoutRect);
        // Measured once, before the subscription moves anything. A name centred at 100 and 200
        // wide ends at 200. If its text needs 120 and the key is 40 wide, the key's centre goes to
        // 200 - 120 - 20 = 60, so it ends at 80, where the text begins.
        var (right, keyWidth) = (name.LocalPosition.X + name.Size.X / 2, key.Size.X);
        var (keyY, touchY) = (key.LocalPosition.Y, touch.LocalPosition.Y);
        return Static.Repository.GetObservable(Tag<UserProfile>.Type).Subscribe(stored =>
        {
            // Without a stored profile the icon is the unknown one and the name is empty, while
            // key and touch area stay where they were.
            if (stored.Value is not { } user)
            {
                (profile.Icon.Icon, profile.Name.Text) = (UserIcon.GetUnknown(), "");
                return;
            }
            profile.Icon.Icon = UserIcon.Get(user.Icon, user.Color);
            profile.Name.Text = $"{user.Name}";
            var x = right - profile.Name.PreferredWidth - keyWidth / 2;
            (key.LocalPosition, touch.LocalPosition) = (new Vector3(x, keyY, 0), new Vector3(x, touchY, 0));
        });
    }

    private async Task OpenOptions() =>
        await model.OpenWhenPossible(new OptionsTopWindow(model), WindowLayer.Options);
}
