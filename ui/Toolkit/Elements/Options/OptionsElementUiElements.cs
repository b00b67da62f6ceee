/*
 * Binds a row that holds a button, a text field and a text in one place and shows one of them at a
 * time. Setting Type picks which one, and GetSelectables then offers the same one for selection.
 */
namespace Ui.UiElements;

public enum OptionsElementType
{
    Button,
    InputField,
    Text,
}

/// <summary>A row of the options: something to press, to write in or to read.</summary>
public sealed class OptionsElementUiElements : RowElementSet, ISelectableListElement
{
    private OptionsElementType type;

    public OptionsElementUiElements(UiMapper mapper)
        : base(mapper)
    {
        Button = mapper.Child<TextButtonUiElements>("Button");
        InputField = mapper.Get<VelkInputField>("InputField").SetupForZabo();
        // The cover and the words in it are both named "Text", so the path starts at the row
        // itself with "./" to tell them apart.
        TextRoot = mapper.Get("./Text");
        Text = mapper.Get<VelkText>("./Text/Text");
        Current = mapper.Get("Current");
        NewBadge = mapper.Get("New Badge");
        Current.Active = NewBadge.Active = false;
        // Goes through the setter because OptionsLayout leaves all three parts visible; the field
        // alone would be Button anyway, as the first value of the enum.
        Type = OptionsElementType.Button;
    }

    public TextButtonUiElements Button { get; }
    public VelkInputField InputField { get; }
    public SceneObject TextRoot { get; }
    public VelkText Text { get; }
    public SceneObject Current { get; }
    public SceneObject NewBadge { get; }

    public OptionsElementType Type
    {
        set
        {
            type = value;
            Button.SetActive(value == OptionsElementType.Button);
            InputField.SetActive(value == OptionsElementType.InputField);
            TextRoot.Active = value == OptionsElementType.Text;
        }
    }

    public override void Deactivate()
    {
        base.Deactivate();
        Button.ClearClickEvents();
    }

    /// <summary>
    /// A text has nothing to select, so such a row gives an empty array and not null.
    /// </summary>
    public VelkSelectable[] GetSelectables() => type switch
    {
        OptionsElementType.Button => [Button.Button],
        OptionsElementType.InputField => [InputField],
        _ => [],
    };
}
