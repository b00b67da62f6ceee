namespace Ui;

/// <summary>The pictures of the keys of one kind of controller.</summary>
public sealed record KeymapInput(IReadOnlyList<Sprite> Sprites)
{
    /// <summary>One picture for both shoulder buttons.</summary>
    public const int SpecialKeyIndexRl = 7;

    /// <summary>Cancel, in a game where Escape leads to the menu: the other key for it.</summary>
    public const int SpecialKeyIndexCancelInGame = 9;

    private static readonly UiControlInput?[] Keys =
    [
        UiControlInput.Submit, UiControlInput.Cancel, UiControlInput.Triangle, UiControlInput.Square, UiControlInput.R1,
        UiControlInput.L1, UiControlInput.Start, null, UiControlInput.R3, null,
    ];

    public static int Count => Keys.Length;

    public static int ToIndex(UiControlInput key)
    {
        var index = Array.IndexOf(Keys, key);
        return index >= 0 ? index : throw new ArgumentOutOfRangeException(nameof(key), key, null);
    }
}

/// <summary>The pictures of the keys of all controllers.</summary>
public sealed record KeymapSpriteObject(
    KeymapInput Keyboard, KeymapInput GamepadCommon, KeymapInput GamepadSwitch, KeymapInput GamepadPs, KeymapInput GamepadXbox)
{
    /// <summary>From an atlas with names such as "Keyboard0".</summary>
    public static KeymapSpriteObject From(SpriteAtlas atlas)
    {
        return new(Set("Keyboard"), Set("GamepadCommon"), Set("GamepadSwitch"), Set("GamepadPs"), Set("GamepadXbox"));

        KeymapInput Set(string name) => new([.. Enumerable.Range(0, KeymapInput.Count).Select(key => atlas[$"{name}{key}"])]);
    }

    /// <summary>None while a pointer is in use.</summary>
    public KeymapInput? For(InputModeKeymap mode, InputGamepadType gamepad) => mode switch
    {
        InputModeKeymap.Keyboard => Keyboard,
        InputModeKeymap.Gamepad => gamepad switch
        {
            InputGamepadType.Switch => GamepadSwitch,
            InputGamepadType.Ps => GamepadPs,
            InputGamepadType.Xbox => GamepadXbox,
            _ => GamepadCommon,
        },
        _ => null,
    };
}
