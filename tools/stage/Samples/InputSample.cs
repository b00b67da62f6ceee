/*
 * Shows a card for each controller, with its last input, its held buttons and its stick. Show
 * starts the core and the sounds, adds the InputManager and subscribes to its streams. Each new
 * list of controllers removes, keeps or adds cards, which are matched by name. AddCard subscribes
 * to the inputs of its controller and attaches Lights, which reads the held state at each update.
 */
using System.Numerics;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;
using R3;
using VelkCore;
using VelkCore.Repository;
using VelkSound;
using Zabo.Input;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>A card for every controller, with what is done on it, and with its sounds.</summary>
internal static class InputSample
{
    public static void Show(GameHost host)
    {
        Core.Start(host);
        Static.Repository.Save(new SoundHolder());
        Sounds.Create();
        // Not awaited, so the cards can appear while the sounds are still loading.
        SoundHolder.Load(AddressableAssets.SeList).Detach();
        var window = Sample.Window(host, "Input");
        var mode = window.Text("Mode", 20, Palette.Paper, new(0.5f, 1), new(0, -16), new(700, 30)).Get<Label>()!;
        var cards = window.Cover("Cards");

        new SceneObject("InputManager", host.Scene.Root).Add<InputManager>();
        // Gives a text once both streams have a value, and again when either changes.
        InputManager.ModeKeymap.CombineLatest(InputManager.GamepadType, (keymap, type) => $"Keys of: {keymap}, gamepads: {type}")
            .Subscribe(text => mode.Text = text);
        InputManager.Controllers.Subscribe(controllers =>
        {
            // Goes by name, so a card leaves when no controller in the new list has its number.
            foreach (var card in cards.Children.Where(card => !controllers.Any(controller => NameOf(controller) == card.Name)))
                card.Destroy();
            for (var i = 0; i < controllers.Count; i++)
            {
                // A card that is already there is used again. It keeps its last input, and its
                // controller isn't subscribed to twice.
                var card = cards.Children.FirstOrDefault(card => card.Name == NameOf(controllers[i])) ?? cards.AddCard(controllers[i]);
                // Four cards to a row, with gaps of 12: i = 5 is column 1, row 1, so x = 20 + 193
                // = 213 and y = -56 - 188 = -244. All are placed anew, so the rest close up when
                // one goes.
                card.Rect.AnchoredPosition = new(20 + i % 4 * 193, -56 - i / 4 * 188);
            }
        });
    }

    /// <summary>
    /// Both the lookup and AddCard use this name, so it has to be unique for each controller.
    /// </summary>
    private static string NameOf(Controller controller) => $"Controller {controller.ControllerId}";

    private static SceneObject AddCard(this SceneObject cards, Controller controller)
    {
        var card = cards.Box(NameOf(controller), new(0, 1), default, new(181, 176)).With(Build.Paper(16));
        card.Text("Number", $"{controller.ControllerId}", 30, Palette.Number, new(0, 1), new(14, -8), new(40, 38));
        card.Text("Name", controller.Device.Name, 14, Palette.Ink, new(1, 1), new(-12, -10), new(112, 18));
        card.Text("Type", $"{controller.Type}", 12, Palette.Quiet, new(1, 1), new(-12, -28), new(112, 16));
        var last = card.Text("Last", "-", 18, Palette.Ink, new(0.5f, 0), new(0, 12), new(160, 24)).Get<Label>()!;
        controller.InGame.Input.Subscribe(input =>
        {
            last.Text = $"{input}";
            // Submit and Cancel have their own sounds; any other input sounds like a cursor move.
            SoundHolder.Play(input switch { InGameInput.Submit => Se.Submit, InGameInput.Cancel => Se.Cancel, _ => Se.Cursor });
            controller.Vibration();
        });
        return card.With(new Lights(controller));
    }

    /// <summary>The buttons by their places; those that are held are lit. The dot follows the stick.</summary>
    private sealed class Lights(Controller controller) : Component, IUpdate
    {
        private readonly List<(Panel Light, Func<bool> IsHeld)> lights = [];
        /// <summary>
        /// Null until OnCreated has run, and Update relies on it.
        /// </summary>
        private SceneObject dot = null!;

        public void Update()
        {
            foreach (var (light, isHeld) in lights)
                light.Color = isHeld() ? Palette.Orange.Upper : Palette.Mist;
            // (48, 88) is the middle of the stick's box: 22 + 26 and 62 + 26. A vector of (1, 0)
            // puts the dot at (66, 88).
            dot.Rect.AnchoredPosition = new Vector2(48, 88) + controller.InGame.Vector * 18;
        }

        protected override void OnCreated()
        {
            var input = controller.InGame;
            Object.Box("Stick", default, new(22, 62), new(52, 52)).With(Build.Flat(Palette.Mist));
            dot = Object.Box("Dot", default, default, new(20, 20)).With(Build.Flat(Palette.Blue.Upper));
            // The position in Update is meant for the dot's centre, not for a corner.
            dot.Rect.Pivot = Build.Middle;
            Add("Submit", 128, 58, () => input.SubmitPressing);
            Add("Cancel", 148, 78, () => input.CancelPressing);
            Add("Square", 108, 78, () => input.SquarePressing);
            Add("Triangle", 128, 98, () => input.TrianglePressing);
            Add("L1", 40, 118, () => input.L1Pressing);
            Add("R1", 128, 118, () => input.R1Pressing);
        }

        private void Add(string name, float x, float y, Func<bool> isHeld)
        {
            var panel = Build.Flat(Palette.Mist);
            // Names of two letters, L1 and R1, get a flat light of height 10; the others are
            // square.
            Object.Box(name, default, new(x, y), new(18, name.Length == 2 ? 10 : 18)).With(panel);
            lights.Add((panel, isHeld));
        }
    }
}
