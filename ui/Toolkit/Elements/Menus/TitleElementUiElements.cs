/*
 * Wraps a menu row around one lockable button.
 */
namespace Ui.UiElements;

/// <summary>A choice of a menu.</summary>
public sealed class TitleElementUiElements(UiMapper mapper) : RowElementSet(mapper), ISelectableListElement
{
    public LockableTextButtonUiElements Button { get; } = mapper.Child<LockableTextButtonUiElements>("Button");

    public override void Deactivate()
    {
        base.Deactivate();
        // Handlers left on the button would still answer if the row were used for another choice.
        Button.ClearClickEvents();
    }

    public VelkSelectable[] GetSelectables() => [Button.Button];
}
