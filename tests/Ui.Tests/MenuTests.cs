/*
 * Tests how a MenuEventReceiver turns controller input into focus moves and button presses. The
 * constructor sets up the input, four buttons and a receiver whose selector holds the first three.
 * Tests send input through Press, then look at its answer, the selected button and the shared list
 * of pressed names. A click on an empty box takes the cursor away where a test needs to start
 * without one.
 */
using Ui;
using VelkCore.Repository;
using Zabo.Input;
using ZaboCore;

namespace Ludaro.Ui.Tests;

/// <summary>A menu of three buttons and the way back, driven by a gamepad.</summary>
public sealed class MenuTests : IDisposable
{
    private readonly TestProgram program = new();
    private readonly TestModel model = new();
    private readonly Gamepad pad = new(7, "Pad", GamepadFamily.Other);
    private readonly VelkButton[] buttons;
    private readonly List<string> pressed = [];
    private readonly MenuEventReceiver menu;

    public MenuTests()
    {
        program.Host.Input.Connect(pad);
        program.Host.Loop.Do(() => new SceneObject("InputManager", program.Scene.Root).Add<InputManager>());
        buttons = [.. new[] { "First", "Second", "Third", "Back" }.Select((name, i) => Button(name, i * -40))];
        var root = new SceneObject("Window", program.Canvas, ui: true);
        // The selector gets only the first three buttons. Back is handed over separately, so
        // Cancel reaches it but the directions don't.
        menu = program.Do(() => new MenuEventReceiver(model, new TestWindow(root), new VerticalSelector(buttons[..3]), buttons[3]));
        program.Pass(0.3);
    }

    public void Dispose()
    {
        menu.Dispose();
        program.Dispose();
    }

    [Fact]
    public void TheFirstInputShowsTheCursorAndTheNextMovesIt()
    {
        program.Click(program.Box("Elsewhere", 200, 100, 9, 9));
        Assert.Null(menu.Selecting.CurrentValue);
        // Without a cursor the first Down only shows it on First; the next one moves it to Second.
        Press(UiControlInput.Down);
        Assert.Same(buttons[0], menu.Selecting.CurrentValue);
        Press(UiControlInput.Down);
        Press(UiControlInput.Submit);
        Press(UiControlInput.Cancel);
        Assert.Equal(["Second", "Back"], pressed);
        Assert.Same(buttons[1], menu.Selecting.CurrentValue);
        // This Down reaches Third. The next has nowhere to go, as the selector doesn't loop, and
        // is answered with Ignore.
        Press(UiControlInput.Down);
        Assert.Equal(UiEventType.Ignore, Press(UiControlInput.Down));

        // While inputs are disabled a Submit is still used up, but it presses nothing: the count
        // stays at 2.
        using var busy = model.DisableInputs();
        Assert.Equal(UiEventType.Used, Press(UiControlInput.Submit));
        Assert.Equal(2, pressed.Count);
    }

    /// <summary>Nobody has seen where the focus is, and each direction means the answer that lies there.</summary>
    [Theory]
    [InlineData(UiControlInput.Down, 0, 1)]
    [InlineData(UiControlInput.Up, 0, 0)]
    [InlineData(UiControlInput.Up, 1, 0)]
    [InlineData(UiControlInput.Right, 1, 1)]
    [InlineData(UiControlInput.Submit, 1, 1)]
    public void OfTwoAnswersTheFirstDirectionChooses(UiControlInput input, int before, int chosen)
    {
        // The focus is set to the index in before and then hidden by the click. Down from 0
        // chooses 1 and Up from 1 chooses 0, but Up from 0 stays at 0 in spite of Loop. Submit
        // only reveals the current answer and doesn't press it.
        program.Do(() => menu.Set(new VerticalSelector(buttons[..2], before, DirectionalSelectorOption.Loop), null));
        program.Click(program.Box("Elsewhere", 200, 100, 9, 9));
        Assert.Equal(UiEventType.Used, Press(input));
        Assert.Equal((buttons[chosen], 0), (menu.Selecting.CurrentValue, pressed.Count));
    }

    /// <summary>Whoever chooses at once doesn't confirm what had the focus before.</summary>
    [Fact]
    public void WhileASuddenQuestionHoldsPressesTheFocusMoves()
    {
        menu.Window.Root.Add<Addressee>();
        Press(UiControlInput.Up);
        // From here presses are held back: Down still moves from First to Second, but the Submit
        // after it has no effect.
        program.Host.Presses.NoteQuestion();
        Press(UiControlInput.Down);
        Press(UiControlInput.Submit);
        Assert.Equal((buttons[1], 0), (menu.Selecting.CurrentValue, pressed.Count));
        // Disabled inputs are stricter than the hold, as they stop the focus from moving too.
        using (model.DisableInputs())
            Press(UiControlInput.Up);
        Assert.Same(buttons[1], menu.Selecting.CurrentValue);
        // After 0.3 seconds the hold is over, and the same Submit presses Second.
        program.Pass(0.3);
        Press(UiControlInput.Submit);
        Assert.Equal(["Second"], pressed);
    }

    /// <summary>A friend's key in the middle of a click takes nothing from it.</summary>
    [Fact]
    public void AClickCountsWhateverFriendsPress()
    {
        var answers = 0;
        PressPad();
        program.Do(() => buttons[0].OnClickEvent(model, Se.None, () => answers++));
        program.Pass(0.4);
        program.Point(buttons[0].Object);
        program.Mouse.Set(PointerButton.Main, true);
        program.Frames(2);
        // The pad is pressed and released while the mouse button is down. The answer must come
        // exactly once: the pad neither cancels the click nor adds one.
        PressPad();
        program.Mouse.Set(PointerButton.Main, false);
        program.Frames(2);
        Assert.Equal(1, answers);

        // Frames pass after each change, so that the press is noticed before the release follows.
        void PressPad()
        {
            pad.Set(PadButton.South, true);
            program.Frames(2);
            pad.Set(PadButton.South, false);
            program.Frames(2);
        }
    }

    /// <summary>In a race the press after a touch counts, too: there is no cursor to show.</summary>
    [Fact]
    public void WhereNothingCanBePressedTheFirstInputIsTheGames()
    {
        // In a menu with buttons the first input after such a click is used up to show the cursor.
        // A NullSelector has nothing to show, so Submit is left for others.
        program.Do(() => menu.Set(new NullSelector(), null));
        program.Click(program.Box("Elsewhere", 200, 100, 9, 9));
        Assert.Equal(UiEventType.Ignore, Press(UiControlInput.Submit));
    }

    /// <summary>
    /// Sends one input to the menu and returns its answer. The press is noted before the menu
    /// receives the event, because the note is what a hold on presses goes by. Inputs up to Left
    /// are noted without a key number, and wakesFocus tells whether the cursor is hidden at that
    /// moment.
    /// </summary>
    private UiEventType Press(UiControlInput input, int controller = 1)
    {
        program.Host.Presses.Note(
            controller, input <= UiControlInput.Left ? null : (int)input, isAnswer: input == UiControlInput.Submit,
            wakesFocus: menu.Selecting.CurrentValue == null);
        var answer = program.Do(() => menu.Receive(new ZaboControllerUiEvent(input, false, new ControllerId(controller), false)));
        program.Frames();
        return answer;
    }

    /// <summary>
    /// The handler adds the button's name to the shared list, which so records both which buttons
    /// were pressed and in what order.
    /// </summary>
    private VelkButton Button(string name, float y)
    {
        var item = program.Box(name, 0, y, 100, 30);
        item.Add<HitArea>();
        var button = item.Add<VelkButton>();
        button.OnClickEvent(model, () => pressed.Add(name));
        return button;
    }

    /// <summary>
    /// Gives the receiver a root to work with; closing does nothing and completes at once.
    /// </summary>
    private sealed class TestWindow(SceneObject root) : IWindow
    {
        public SceneObject Root => root;

        public SceneObject? Barrier => null;

        public int Layer => 0;

        public Task Close(IModel model) => Task.CompletedTask;

        public void CloseImmediate()
        {
        }

        public Task OnCloseAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
    }
}
