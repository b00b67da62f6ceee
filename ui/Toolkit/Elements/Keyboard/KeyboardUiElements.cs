namespace Ui.UiElements;

/// <summary>Characters to choose with a gamepad, and the text that they make.</summary>
public sealed class KeyboardUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public const int Columns = 10;
    public const int Rows = 4;

    public static string Address => "Keyboard";

    public VelkText Written { get; } = mapper.Get<VelkText>("Written/Text");

    /// <summary>Row by row, from the upper left.</summary>
    public KeyUiElements[] Keys { get; } =
        [.. Enumerable.Range(0, Columns * Rows).Select(key => mapper.Child<KeyUiElements>($"Key {key}"))];
    public KeyUiElements Shift { get; } = mapper.Child<KeyUiElements>("Shift");
    public KeyUiElements Marks { get; } = mapper.Child<KeyUiElements>("Marks");
    public KeyUiElements Space { get; } = mapper.Child<KeyUiElements>("Space");
    public KeyUiElements Erase { get; } = mapper.Child<KeyUiElements>("Erase");
    public KeyUiElements Ok { get; } = mapper.Child<KeyUiElements>("OK");
}

/// <summary>A character, or something that the keyboard does.</summary>
public sealed class KeyUiElements(UiMapper mapper) : ButtonUiElements(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");

    /// <summary>It has the focus.</summary>
    public SceneObject Active { get; } = mapper.Get("Active");

    /// <summary>Shows which button of the gamepad does the same.</summary>
    public KeymapUiElements Keymap { get; } = mapper.Child<KeymapUiElements>("Keymap");
}
