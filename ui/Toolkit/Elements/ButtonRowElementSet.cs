/*
 * Takes the button from the row's own object and clears its click handlers on Deactivate, so none
 * outlasts the entry it was bound for.
 */
namespace Ui.UiElements;

/// <summary>A row that is one button.</summary>
public abstract class ButtonRowElementSet(UiMapper mapper) : RowElementSet(mapper), ISelectableListElement
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>();

    public override void Deactivate()
    {
        base.Deactivate();
        Button.ClearClickEvents();
    }

    public VelkSelectable[] GetSelectables() => [Button];
}
