namespace Ui.UiElements;

/// <summary>Characters to choose with a gamepad, and the text that they make.</summary>
public sealed class KeyboardUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Keyboard";

    public const int Columns = 10;
    public const int Rows = 4;

    public string Address => StaticAddress;

    public VelkText Written { get; private set; } = null!;

    /// <summary>Row by row, from the upper left.</summary>
    public KeyUiElements[] Keys { get; private set; } = null!;
    public KeyUiElements Shift { get; private set; } = null!;
    public KeyUiElements Marks { get; private set; } = null!;
    public KeyUiElements Space { get; private set; } = null!;
    public KeyUiElements Erase { get; private set; } = null!;
    public KeyUiElements Ok { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Written = mapper.Get<VelkText>("Written/Text");
        Keys = [.. Enumerable.Range(0, Columns * Rows).Select(key => mapper.Child<KeyUiElements>($"Key {key}"))];
        Shift = mapper.Child<KeyUiElements>("Shift");
        Marks = mapper.Child<KeyUiElements>("Marks");
        Space = mapper.Child<KeyUiElements>("Space");
        Erase = mapper.Child<KeyUiElements>("Erase");
        Ok = mapper.Child<KeyUiElements>("OK");
    }
}

/// <summary>A character, or something that the keyboard does.</summary>
public sealed class KeyUiElements : ButtonUiElements
{
    public VelkText Text { get; private set; } = null!;

    /// <summary>It has the focus.</summary>
    public SceneObject Active { get; private set; } = null!;

    /// <summary>Shows which button of the gamepad does the same.</summary>
    public KeymapUiElements Keymap { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Text = mapper.Get<VelkText>("Text");
        Active = mapper.Get("Active");
        Keymap = mapper.Child<KeymapUiElements>("Keymap");
    }
}
