namespace Ui.UiElements;

/// <summary>A button without a label, and the key that presses it beside it.</summary>
public sealed class SeparateKeymapButtonUiElements(UiMapper mapper) : KeymapButtonUiElements(mapper, "Button");
