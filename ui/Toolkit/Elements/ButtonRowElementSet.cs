namespace Ui.UiElements;

/// <summary>A row that is one button.</summary>
public abstract class ButtonRowElementSet : RowElementSet, ISelectableListElement
{
    public VelkButton Button { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Get<VelkButton>();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        Button.ClearClickEvents();
    }

    public VelkSelectable[] GetSelectables() => [Button];
}
