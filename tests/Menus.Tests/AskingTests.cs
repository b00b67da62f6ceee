/*
 * Tries out the answers a game offers and the help sheets it shows, on a small sheet made for the
 * purpose. The constructor adds a layout under the address of SheetUiElements, and Open then shows
 * a Sheet built from it. One test puts Answers on that window and clicks them, the other closes
 * the sheet by touch or button.
 */
using GameScene;
using Ludaro.Stage.Samples.Windows;
using Ludaro.Ui.Pieces;
using Ui.UiElements;
using VelkSound;

namespace Ludaro.Menus.Tests;

/// <summary>What games ask and explain over their tables.</summary>
public sealed class AskingTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly SampleRoom room = new(1, 0);

    /// <summary>
    /// The layout must be known before Open asks for a window with this address.
    /// </summary>
    public AskingTests() => WindowLayouts.Add(SheetUiElements.Address, window =>
    {
        window.Sheet(default, new(776, 420));
        window.AddAnswers();
    });

    public void Dispose() => program.Dispose();

    [Fact]
    public void ABarredAnswerSaysWhyAndChoosesNothing()
    {
        var window = Open();
        var (ui, receiver) = (new SheetUiElements(new UiMapper(window.Root)), new MenuEventReceiver(room, window));
        var answers = new Answers(ui.Answers, room, receiver, () => SkipToken.Always);
        var answer = program.Do(() => answers.Ask(
            room.InGamePlayers![0], "Which way?", [new Answer<int>("Home", 1, "rest", Barred: "the door is shut"), new("On", 2)], default));
        program.Frames(3);
        // Buttons that are not in use are left out, so the indexes follow the order of the
        // answers.
        var buttons = window.Root.FindAll("Buttons/Button").Where(button => button.ActiveInTree).ToArray();
        Assert.Equal("the door is shut", buttons[0].Find<VelkText>("Hint").Text);
        // Takes away the sounds heard so far, so that the single one checked below belongs to the
        // click.
        program.Heard();
        program.Click(buttons[0]);
        program.Frames(3);
        // The question stays open after the barred answer, and the second button can still settle
        // it with 2.
        Assert.Equal((false, Se.SubmitFailed), (answer.IsCompleted, Assert.Single(program.Heard())));
        program.Click(buttons[1]);
        Assert.Equal(2, program.Await(() => answer));
    }

    /// <summary>
    /// Null stands for the touch; the others are pressed on a gamepad.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(UiControlInput.Submit)]
    [InlineData(UiControlInput.Start)]
    public void ATouchOfAHelpSheetOrAnyButtonClosesIt(UiControlInput? button)
    {
        var window = Open();
        if (button is { } pressed)
        {
            // The first press only tells what the player holds.
            program.Press(UiControlInput.Up);
            program.Press(pressed);
        }
        else
        {
            program.Click(window.Root.Find("Sheet"));
        }
        program.Pass(1);
        Assert.True(window.Root.IsDestroyed);
    }

    private Window<Sheet> Open()
    {
        var window = program.Await(() => WindowManager.Instance.OpenAsync(room, new Sheet(room), WindowLayer.Game));
        // The sheet gets a second to finish opening before anything is pressed.
        program.Pass(1);
        return window;
    }

    /// <summary>
    /// Has no text of its own, as the closing under test comes from HelpSheet.
    /// </summary>
    private sealed class Sheet(IModel model) : HelpSheet<SheetUiElements, UiText>(model)
    {
        protected override void Fill(SheetUiElements ui, ICategoryTranslator<UiText> text)
        {
        }
    }

    private sealed class SheetUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
    {
        public static string Address => "Test Sheet";

        public AnswersUiElements Answers { get; } = mapper.Child<AnswersUiElements>("Answers");
    }
}
