namespace GameScene;

/// <summary>What is asked, a button for each answer, and the way back.</summary>
public sealed class AnswersUiElements : ElementSet
{
    public VelkText Question { get; private set; } = null!;
    public UiLayout<TextButtonUiElements> Buttons { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Question = mapper.Get<VelkText>("Question");
        Buttons = mapper.Layout<TextButtonUiElements>(
            "Buttons/Button", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Buttons"), AnswersLayout.MostButtons));
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        Back.SetActive(false);
        Back.Set(UiControlInput.Cancel);
        Question.Object.Active = false;
    }
}
