namespace Ui.UiElements;

/// <summary>A part of the manual, with a dot for each of its pages.</summary>
public sealed class CategoryUiElements : RowElementSet, ISelectableListElement
{
    public ActiveTextButtonUiElements Button { get; private set; } = null!;
    public UiLayout<CategoryPageUiElements> Pages { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Child<ActiveTextButtonUiElements>("./Button");
        Pages = mapper.Layout<CategoryPageUiElements>("Pages/Element", new HorizontalLayouter(mapper.Get<LayoutGroup>("Pages")));
    }

    public override void Deactivate()
    {
        base.Deactivate();
        Button.ClearClickEvents();
    }

    public VelkSelectable[] GetSelectables() => [Button.Button];
}
