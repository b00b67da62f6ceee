/*
 * Extends the test program with an InputManager, a WindowManager and helpers for pressing buttons
 * and keys. OpenWindow opens a window whose view is its own event receiver: it stores every event
 * in Events and replies with Answer, which decides whether the game hears the input too. The
 * helpers step frames themselves, so tests can assert right after them.
 */
using Ludaro.Engine;
using R3;
using VelkCore;
using VelkTextMaster;
using VelkUi;
using Zabo.Input;

namespace Ludaro.Devices.Tests;

/// <summary>The program with its input, and with a window that answers as the test wishes.</summary>
public sealed class InputProgram : TestProgram
{
    public InputProgram(params InputDevice[] devices)
    {
        // Connected before InputManager exists, so it has to pick up devices that were there at
        // its start.
        foreach (var device in devices)
            Host.Input.Connect(device);
        Canvas.Add<WindowManager>();
        Host.Loop.Do(() => new SceneObject("InputManager", Scene.Root).Add<InputManager>());
        Frames();
    }

    /// <summary>What the window was offered.</summary>
    public List<ZaboControllerUiEvent> Events { get; } = [];

    public UiEventType Answer { get; set; } = UiEventType.Ignore;

    public static Gamepad Pad(int number, GamepadFamily family = GamepadFamily.Other) => new(100 + number, $"Pad {number}", family);

    public void OpenWindow()
    {
        // The layout is registered under the address that ListeningView returns, and a language is
        // loaded, both before the window opens.
        WindowLayouts.Add("Listening", _ => { });
        Await(() => TextMasterLoader.Load("TextMaster_Release_en"));
        Await(() => WindowManager.Instance.OpenAsync(new Model(), new ListeningView(this), 0));
    }

    /// <summary>What reaches the game from a controller.</summary>
    public List<InGameInput> Listen(Controller controller)
    {
        var heard = new List<InGameInput>();
        controller.InGame.Input.Subscribe(heard.Add);
        return heard;
    }

    /// <summary>
    /// Press and release get a frame each, so that neither is merged with the other.
    /// </summary>
    public void Press(Gamepad pad, PadButton button)
    {
        pad.Set(button, true);
        Frames();
        pad.Set(button, false);
        Frames();
    }

    public void Press(Key key)
    {
        Keyboard.Set(key, true);
        Frames();
        Keyboard.Set(key, false);
        Frames();
    }

    /// <summary>
    /// Both counts stay at 0 unless a test changes them, so the window counts as idle and takes
    /// inputs.
    /// </summary>
    private sealed class Model : IModel
    {
        public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

        public ReadOnlyReactiveProperty<int> ProcessingCount { get; } = new ReactiveProperty<int>(0);
    }

    private sealed class Elements(UiMapper mapper) : IWindowUiElements
    {
        public static string Address => "Listening";

        public UiMapper Mapper { get; } = mapper;
    }

    private sealed class ListeningView(InputProgram program) : IWindowView, IEventReceiver
    {
        public string Address => Elements.Address;

        public IWindowUiElements CreateElements(SceneObject root) => UiMapper.Map<Elements>(root);

        public Task<IEventReceiver?> LoadAsync(IWindow window, IWindowUiElements ui, ITranslatorBase translator) =>
            Task.FromResult<IEventReceiver?>(this);

        public UiEventType Receive(IUiEvent uiEvent)
        {
            // The cast makes any other kind of event fail loudly. Answer is read anew for each
            // event, so a test can change it while the window is open.
            program.Events.Add((ZaboControllerUiEvent)uiEvent);
            return program.Answer;
        }

        public void Dispose()
        {
        }
    }
}
