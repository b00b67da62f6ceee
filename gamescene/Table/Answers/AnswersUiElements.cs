/*
 * Looks up the objects that AnswersLayout.AddAnswers makes, by the same names, so a name changed
 * there must change here too.
 */
namespace GameScene;

/// <summary>What is asked, a button for each answer, and the way back.</summary>
public sealed class AnswersUiElements : ElementSet
{
    public AnswersUiElements(UiMapper mapper)
        : base(mapper)
    {
        Question = mapper.Get<VelkText>("Question");
        Buttons = mapper.Layout<TextButtonUiElements>(
            "Buttons/Button", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Buttons"), AnswersLayout.MostButtons));
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        // Back button and question stay hidden until Answers.Ask shows them, and it hides them
        // again when the question ends.
        Back.SetActive(false);
        Back.Set(UiControlInput.Cancel);
        Question.Object.Active = false;
    }

    public VelkText Question { get; }
    public UiLayout<TextButtonUiElements> Buttons { get; }
    public KeymapTextButtonUiElements Back { get; }
}
