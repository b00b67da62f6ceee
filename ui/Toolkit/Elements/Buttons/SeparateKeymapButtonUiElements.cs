namespace Ui.UiElements;

/// <summary>A button without a label, and the key that presses it beside it.</summary>
public sealed class SeparateKeymapButtonUiElements : KeymapButtonUiElements
{
    protected override VelkButton FindButton(UiMapper mapper) => mapper.Get<VelkButton>("Button");
}
