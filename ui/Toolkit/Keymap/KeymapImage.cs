using R3;

namespace Ui;

/// <summary>Shows which key does something, in the look of the controller in use, and hides while a pointer is used.</summary>
public sealed class KeymapImage : Component
{
    private static KeymapSpriteObject? sprites;
    private static InputModeKeymap? lastControllerOrKeyboard;

    private readonly ReactiveProperty<bool> shown = new(false);
    private IDisposable? following;

    [NotCopied]
    public ReadOnlyReactiveProperty<bool> Shown => shown;

    public static async Task Preload()
    {
        lastControllerOrKeyboard = null;
        sprites = KeymapSpriteObject.From((await Core.LoadAddressable<SpriteAtlas>("Keymap")).AddTo(Lifespan.Application).Value);
    }

    /// <param name="root">What is hidden without a key to show.</param>
    /// <param name="active">Whether the key does anything now.</param>
    /// <param name="fixedMode">Shows always the keys of this device.</param>
    /// <param name="alwaysShow">While a pointer is used, keeps the keys that were used last.</param>
    public void Initialize(
        UiControlInput key, RectTransform root, VelkImage image, ReadOnlyReactiveProperty<bool> active, InputModeKeymap? fixedMode = null,
        bool alwaysShow = false) => Initialize(KeymapInput.ToIndex(key), root, image, active, fixedMode, alwaysShow);

    public void Initialize(
        int keyIndex, RectTransform root, VelkImage image, ReadOnlyReactiveProperty<bool> active, InputModeKeymap? fixedMode = null,
        bool alwaysShow = false)
    {
        root.Object.Active = false;
        following?.Dispose();
        following = InputManager.ModeKeymap.CombineLatest(active, InputManager.GamepadType, ValueTuple.Create).Subscribe(now =>
        {
            var (mode, isActive, gamepad) = now;
            if (!Exists || root.Object.IsDestroyed)
                return;
            if (mode != InputModeKeymap.Pointer)
                lastControllerOrKeyboard = mode;
            else if (alwaysShow)
                mode = lastControllerOrKeyboard ?? mode;
            var keys = isActive ? sprites?.For(fixedMode ?? mode, gamepad) : null;
            root.Object.Active = keys != null;
            if (keys != null)
                (image.Color, image.Picture) = (Color.White, keys.Sprites[keyIndex]);
            shown.Value = keys != null;
        });
    }

    protected override void OnDestroyed() => following?.Dispose();
}
