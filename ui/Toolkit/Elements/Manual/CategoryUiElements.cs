namespace Ui.UiElements;

/// <summary>A part of the manual, with a dot for each of its pages.</summary>
public sealed class CategoryUiElements(UiMapper mapper) : RowElementSet(mapper), ISelectableListElement
{
    public ActiveTextButtonUiElements Button { get; } = mapper.Child<ActiveTextButtonUiElements>("./Button");
    public UiLayout<CategoryPageUiElements> Pages { get; } = mapper.Layout<CategoryPageUiElements>(
        "Pages/Element", new HorizontalLayouter(mapper.Get<LayoutGroup>("Pages")));

    public override void Deactivate()
    {
        base.Deactivate();
        Button.ClearClickEvents();
    }

    public VelkSelectable[] GetSelectables() => [Button.Button];
}
