namespace Ui.UiElements;

public enum TitleElementType
{
    Button,
}

/// <summary>A choice of a menu.</summary>
public sealed class TitleElementUiElements : RowElementSet, ISelectableListElement
{
    public LockableTextButtonUiElements Button { get; private set; } = null!;

    private TitleElementType Type
    {
        get;
        set
        {
            field = value;
            Button.SetActive(value == TitleElementType.Button);
        }
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Child<LockableTextButtonUiElements>("Button");
        mapper.Get<VelkInputField>("InputField").SetActive(false);
        Type = TitleElementType.Button;
    }

    public override void Deactivate()
    {
        base.Deactivate();
        Button.ClearClickEvents();
    }

    public VelkSelectable[] GetSelectables() => Type == TitleElementType.Button ? [Button.Button] : [];
}
