/*
 * Builds the panels once in the constructor; after that the Show methods find their labels by name
 * and write into them. Choose is the part that waits: it opens the two buttons and the key map,
 * lets a click, Submit, Cancel or the token end one task, and takes its handlers away again. The
 * buttons stay visible until the caller uses HideChoice. In the button array, index 0 means
 * forward and index 1 back, and the methods that use it rely on that order.
 */
using System.Globalization;
using System.Numerics;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;

namespace Ludaro.App;

/// <summary>The panels over the first table: whose turn it is, the round, the air, the players, and the two ways to go.</summary>
public sealed class FirstTableLayout
{
    private readonly SceneObject window;
    private readonly SceneObject[] buttons;
    private readonly ActionMap keys;

    public FirstTableLayout(GameHost host, int players)
    {
        var canvas = new SceneObject("Canvas", host.Scene.Root, ui: true).With(new Canvas());
        window = canvas.Cover("Table");
        var banner = window.Box("Turn", new(0.5f, 1), new(0, -14), new(212, 37))
            .With(new Panel { Color = Palette.Orange.Upper, LowerColor = Palette.Orange.Lower, ShadowDrop = 2.5f });
        banner.Text("Text", "", 17.5f, Palette.Paper, Build.Middle, default, new(188, 28));
        var round = window.Box("Round", new(1, 1), new(-11, -11), new(145, 35)).With(Build.Paper());
        round.Text("Text", "", 12.5f, Palette.Quiet, new(0, 0.5f), new(12, 0), new(96, 24));
        // The text for ShowRound carries colour and size tags, which a label without markup would
        // not be told to read.
        round.Find<Label>("Text").Markup = true;
        AddMenuSign(round.Box("Menu", new(1, 0.5f), new(-4, 0), new(26, 26)).With(new Panel { Color = Palette.Ink }));
        var air = window.Box("Air", new(1, 1), new(-11, -57), new(54, 54)).With(Build.Paper(13));
        air.Text("Title", "", 8.5f, Palette.Quiet, new(0.5f, 1), new(0, -6), new(46, 13));
        air.Text("Number", "", 26, Palette.Number, new(0.5f, 0), new(0, 5), new(50, 32));
        // One plate for each player, each 41.2 below the last: the first at -94, the second at
        // -135.2.
        Plates = [.. Enumerable.Range(0, players).Select(i => PlayerPlate.Make(window, $"Player{i}", new(0, 1), new(11, -94 - i * 41.2f)))];
        window.Box("Question", new(0.5f, 0), new(0, 85), new(420, 24)).With(new Label
        {
            Size = 16,
            BestFit = true,
            Outline = 2,
            OutlineColor = Color.Hex("1B2350"),
        });
        buttons =
        [
            ChoiceButton.Make(window, "Dive Button", Palette.Blue, new(0.5f, 0), new(-93.5f, 24), new(173, 52)),
            ChoiceButton.Make(window, "Back Button", Palette.Orange, new(0.5f, 0), new(93.5f, 24), new(173, 52)),
        ];
        var arrows = InputBinding.Keys(Key.Up, Key.Down, Key.Left, Key.Right);
        keys = new ActionMap(
            host.Input, null,
            new InputAction("Navigate", ActionKind.Value, InputBinding.Pad, InputBinding.LeftStick, arrows),
            new InputAction("Submit", ActionKind.Button, PadButton.South, Key.Z, Key.Enter),
            new InputAction("Cancel", ActionKind.Button, PadButton.East, Key.X, Key.Escape));
        // Comes last because it looks for the question and the buttons made above.
        HideChoice();
    }

    public SceneObject[] Plates { get; }

    public void ShowPlayer(int number, string name, Color color, Sprite icon)
    {
        var plate = Plates[number];
        plate.Find<Label>("./Name").Text = name;
        plate.Find<Panel>("./Icon").Color = color;
        plate.Find<Image>("Icon/Image").Sprite = icon;
    }

    public void ShowTexts(Func<string, string> text)
    {
        window.Find<Label>("Air/Title").Text = text("Air");
        // Zip pairs by position, so the keys must stand in the order of the buttons. The
        // subtitle's key is the same with Hint behind it, such as TurnBackHint.
        foreach (var (button, key) in buttons.Zip(["DiveDeeper", "TurnBack"]))
        {
            button.Find<Label>("Title").Text = text(key);
            button.Find<Label>("Subtitle").Text = text(key + "Hint");
        }
    }

    public void ShowRound(string text) => window.Find<Label>("Round/Text").Text = text;

    public void ShowAir(int air) => window.Find<Label>("Air/Number").Text = air.ToString(CultureInfo.InvariantCulture);

    public void ShowTurn(int player, string banner, string question)
    {
        // Each plate is told yes or no, so the mark of the last turn goes without anyone
        // remembering whose it was.
        for (var i = 0; i < Plates.Length; i++)
            PlayerPlate.SetTurn(Plates[i], i == player);
        window.Find<Label>("Turn/Text").Text = banner;
        window.Find<Label>("Question").Text = question;
        var pop = window.Find("./Turn").Transform;
        // Made small first, so that the banner grows from 0.8 to 1 at each turn; the caller
        // doesn't wait for it.
        pop.LocalScale = new Vector3(0.8f);
        pop.ScaleTo(1, 0.45f, Ease.OutBack, Tween.Renew(pop)).Detach();
    }

    /// <summary>Waits for one of the two buttons; the first one means forward.</summary>
    public async Task<bool> Choose(CancellationToken token)
    {
        var chosen = new TaskCompletionSource<bool>();
        var focus = 0;
        // Cancelling ends the task, so the await below throws and the finally block still runs.
        // The registration is disposed with the method, or each turn would leave one behind on a
        // token that lasts longer.
        using var cancelled = token.Register(() => chosen.TrySetCanceled(token));
        for (var i = 0; i < buttons.Length; i++)
        {
            // A variable of its own for each button; the handler runs after the loop, when i no
            // longer tells which one it was.
            var forward = i == 0;
            // The first press wins: with TrySetResult a second one changes nothing, where
            // SetResult would throw.
            buttons[i].Get<Button>()!.Clicked += () => chosen.TrySetResult(forward);
            buttons[i].Active = true;
        }
        window.Find("./Question").Active = true;
        Focus(0);
        keys["Submit"].Changed += Submit;
        keys["Cancel"].Changed += Cancel;
        keys["Navigate"].Changed += Navigate;
        keys.Enabled = true;
        try
        {
            return await chosen.Task;
        }
        finally
        {
            keys.Enabled = false;
            keys["Submit"].Changed -= Submit;
            keys["Cancel"].Changed -= Cancel;
            keys["Navigate"].Changed -= Navigate;
            // The click handlers are lambdas that nothing here keeps, so they can't be removed one
            // by one. Left in place, they would pile up turn by turn.
            foreach (var button in buttons)
                button.Get<Button>()!.ClearClicked();
        }

        void Focus(int next)
        {
            focus = next;
            for (var i = 0; i < buttons.Length; i++)
                buttons[i].Find("./Frame").Active = i == focus;
            // The key hints are chosen anew only when the focus is set, not at the moment another
            // device is picked up.
            ShowKeys(keys["Submit"].ActiveDevice is Gamepad || keys["Navigate"].ActiveDevice is Gamepad);
        }

        void Navigate(InputAction action)
        {
            // Only the sideways part counts, and only beyond 0.5: -0.3 leaves the focus alone,
            // -0.8 moves it to the forward button.
            if (action.Phase == ActionPhase.Performed && MathF.Abs(action.Vector.X) > 0.5f)
                Focus(action.Vector.X < 0 ? 0 : 1);
        }

        void Submit(InputAction action) => Press(action, focus);

        // Doesn't look at the focus: Cancel answers the question with back instead of leaving it
        // open.
        void Cancel(InputAction action) => Press(action, 1);
    }

    public void HideChoice()
    {
        window.Find("./Question").Active = false;
        foreach (var button in buttons)
            button.Active = false;
    }

    private static void AddMenuSign(SceneObject sign)
    {
        for (var line = -1; line <= 1; line++)
            sign.Box($"Line{line + 1}", Build.Middle, new(0, line * 4.5f), new(12, 2)).With(new Panel());
    }

    private void Press(InputAction action, int button)
    {
        if (action.Phase != ActionPhase.Performed)
            return;
        buttons[button].Get<PressReaction>()!.Tap();
        // Keys go through the button's own click, and so reach the handler that Choose has
        // attached: Submit with the focus on 1 makes Choose return false.
        buttons[button].Get<Button>()!.Click();
    }

    private void ShowKeys(bool gamepad)
    {
        // The keyboard letters repeat the bindings of Submit and Cancel in the constructor, so
        // they must change together.
        buttons[0].Find<Label>("Key").Text = gamepad ? "A" : "Z";
        buttons[1].Find<Label>("Key").Text = gamepad ? "B" : "X";
    }
}
