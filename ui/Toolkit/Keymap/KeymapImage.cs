using System.Numerics;
using R3;

namespace Ui;

/// <summary>Shows which key does something, in the look of the controller in use, and hides while a pointer is used.</summary>
public sealed class KeymapImage : Component
{
    private static KeymapSpriteObject? sprites;
    private static InputModeKeymap? lastControllerOrKeyboard;

    private static readonly List<KeymapImage> all = [];

    private readonly ReactiveProperty<bool> shown = new(false);
    private IDisposable? following;
    private int key;

    /// <summary>While a pointer is used, too.</summary>
    private bool isLasting;

    /// <summary>The keyboard's key, where gamepads and a keyboard are used at the same time.</summary>
    private VelkImage? second;

    [NotCopied]
    public ReadOnlyReactiveProperty<bool> Shown => shown;

    /// <summary>Whether a button shows this key while a pointer is used, too: then the first press counts.</summary>
    public static bool IsShownAlways(UiControlInput key) =>
        all.Exists(image => image.isLasting && image.Stands(key) && image.shown.Value && image.Object.ActiveInTree);

    /// <summary>What does something with this key for those who aren't asked, too, also while the sign itself is hidden.</summary>
    public static SceneObject? FindForEverybody(UiControlInput key) => all.Find(image => image.Stands(key)
        && image.Object.Parent is { ActiveInTree: true } place && place.GetAbove<Addressee>() is { IsEverybody: true })?.Object;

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

    /// <param name="fixedMake">Of a gamepad whose player is known.</param>
    public void Initialize(
        int keyIndex, RectTransform root, VelkImage image, ReadOnlyReactiveProperty<bool> active, InputModeKeymap? fixedMode = null,
        bool alwaysShow = false, InputGamepadType? fixedMake = null)
    {
        root.Object.Active = false;
        following?.Dispose();
        (key, isLasting) = (keyIndex, alwaysShow);
        if (!all.Contains(this))
            all.Add(this);
        following = InputManager.ModeKeymap.CombineLatest(active, InputManager.GamepadType, InputManager.Asked, ValueTuple.Create).Subscribe(now =>
        {
            var (mode, isActive, gamepad, asked) = now;
            if (!Exists || root.Object.IsDestroyed)
                return;
            if (mode != InputModeKeymap.Pointer)
                lastControllerOrKeyboard = mode;
            else if (alwaysShow)
                mode = lastControllerOrKeyboard ?? mode;

            // Menus belong to whoever uses them.
            var isShared = fixedMode == null && mode != InputModeKeymap.Pointer && asked.Length > 0
                && WindowManager.Instance?.FindLayer(root.Object) is null or <= WindowLayer.Game;
            if (isShared)
                (mode, gamepad) = Choose(asked);
            var keys = isActive ? sprites?.For(fixedMode ?? mode, fixedMake ?? gamepad) : null;
            root.Object.Active = keys != null;
            if (keys != null)
                (image.Color, image.Picture) = (Color.White, keys.Sprites[keyIndex]);
            ShowSecond(image, isShared && asked.Length > 1 && asked.Contains(InputGamepadType.Keyboard) ? sprites?.Keyboard.Sprites[keyIndex] : null);
            shown.Value = keys != null;
        });
    }

    private bool Stands(UiControlInput input) => input > UiControlInput.Left && key == KeymapInput.ToIndex(input);

    /// <summary>Of one player's controller, or such as all gamepads have.</summary>
    private static (InputModeKeymap Mode, InputGamepadType Make) Choose(InputGamepadType[] asked) => asked switch
    {
        [InputGamepadType.Keyboard] => (InputModeKeymap.Keyboard, default),
        [var only] => (InputModeKeymap.Gamepad, only),
        _ => (InputModeKeymap.Gamepad, InputGamepadType.Common),
    };

    private void ShowSecond(VelkImage image, Sprite? key)
    {
        if (key == null)
        {
            second?.Object.Active = false;
            return;
        }
        if (second == null)
        {
            second = image.Object.Instantiate(image.Object.Parent!).Get<VelkImage>()!;
            second.Object.Name = "Keyboard";

            // Side by side they would cover a small round button, which lies between them.
            var (size, button) = (image.LayoutRect.Size.X, image.Object.Parent!.Parent!.Rect.Size.X);
            second.LayoutRect.AnchoredPosition -= new Vector2(button < 2 * size ? button : size + 1, 0);
        }
        (second.Object.Active, second.Color, second.Picture) = (true, Color.White, key);
    }

    protected override void OnDestroyed()
    {
        following?.Dispose();
        all.Remove(this);
    }
}
