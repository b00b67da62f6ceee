/*
 * An on-screen keyboard that edits a copy of a field's text and hands it back through a task.
 * Write opens the window and waits for the result; LoadAsync binds the keys, whose presses change
 * only the two reactive properties, page and written, and the subscriptions redraw from these. Ok
 * completes the result with the text, any other end completes it with null through Dispose. The
 * field itself is only asked to validate characters, so the caller has to put the returned text
 * into it.
 */
using System.Text;

namespace Ui.Window;

/// <summary>Lets players write who hold a gamepad and have no keys.</summary>
public sealed class KeyboardWindow(IModel model, VelkInputField field) : DisposableDisposer, IWindowView<KeyboardUiElements, UiText>
{
    /// <summary>
    /// Each page has 40 characters in the order of the keys: index 10 is q, Q or õ's neighbour ê,
    /// depending on the page. The pages must stay equally long and cover all keys, as a press reads
    /// the page by the key's index.
    /// </summary>
    private const string Small = "1234567890qwertyuiopasdfghjkl'zxcvbnm-._";
    private const string Large = "1234567890QWERTYUIOPASDFGHJKL'ZXCVBNM-._";
    private const string Marks = "áàâäãåæçéèêëíìîïñóòôöõøœßúùûüÿ¿¡!?&@#+,:";

    private readonly TaskCompletionSource<string?> result = new();
    private readonly ReactiveProperty<string> page = new(Large);
    /// <summary>
    /// IsOld marks text that came from the field and has not been touched yet; an empty field has
    /// nothing old.
    /// </summary>
    private readonly ReactiveProperty<(string Text, bool IsOld)> written = new((field.Text, field.Text.Length > 0));

    /// <summary>Takes the place of the keyboard while a gamepad is used. No text when the player goes back.</summary>
    public static async Task<(bool Handled, string? Text)> Write(IModel model, VelkInputField field, CancellationToken token)
    {
        if (InputManager.ModeKeymap.CurrentValue != InputModeKeymap.Gamepad)
            return (false, null);
        var keyboard = new KeyboardWindow(model, field);
        await model.OpenWhenPossible(keyboard, WindowLayer.Dialog, token);
        // The token covers the opening only; from here on the wait ends when Ok or Dispose
        // completes the result.
        return (true, await keyboard.result.Task);
    }

    public Task<IEventReceiver?> LoadAsync(IWindow window, KeyboardUiElements ui, ICategoryTranslator<UiText> translator)
    {
        written.Subscribe(now =>
        {
            ui.Written.Text = RichMarkup.Literal(now.Text) + "<color=2E7BE4>|</color>";
            ui.Written.Color = ui.Written.Color.WithAlpha(now.IsOld ? 0.45f : 1);
        }).AddTo(this);
        page.Subscribe(now =>
        {
            foreach (var (key, character) in ui.Keys.Zip(now))
                key.Text.Text = RichMarkup.Literal(character.ToString());
            // Both labels name the page that a press leads to, not the one shown: on the page of
            // marks, Shift reads ABC and opens the large letters.
            ui.Shift.Text.Text = now == Large ? "abc" : "ABC";
            ui.Marks.Text.Text = now == Marks ? "abc" : "é ñ ?";
        }).AddTo(this);
        for (var i = 0; i < ui.Keys.Length; i++)
        {
            // A for loop has one variable for all its rounds, so without this copy each key would
            // later read the index after the last. The page, in contrast, is meant to be read at
            // the time of the press.
            var key = i;
            ui.Keys[i].OnClickEvent(model, Se.Submit, () => Add(page.Value[key]));
        }
        ui.Ok.Text.Text = translator.Get(UiText.ButtonOk);
        var buttons = new Dictionary<UiControlInput, VelkButton>();
        SetUp(ui.Shift, UiControlInput.L1, () => page.Value = page.Value == Large ? Small : Large);
        SetUp(ui.Marks, UiControlInput.R1, () => page.Value = page.Value == Marks ? Small : Marks);
        SetUp(ui.Space, UiControlInput.Triangle, () => Add(' '));
        SetUp(ui.Erase, UiControlInput.Square, Erase);
        SetUp(ui.Ok, UiControlInput.Start, () =>
        {
            // Must come before the closing: Dispose offers null, and the first result wins.
            result.TrySetResult(written.Value.Text);
            window.Close(model).Detach();
        });
        var outside = window.Barrier!.SetupButton();
        outside.OnClickEvent(model, Se.Cancel, () => window.Close(model)).AddTo(this);
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui, outside, buttons));

        void SetUp(KeyUiElements key, UiControlInput input, Action action)
        {
            key.Keymap.Set(input);
            key.OnClickEvent(model, Se.Submit, action);
            // Throws if an input is given twice, so each of these keys needs its own.
            buttons.Add(input, key.Button);
        }
    }

    /// <summary>
    /// Frees a caller who still waits in Write. After Ok this has no effect.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        result.TrySetResult(null);
    }

    /// <summary>The text that was there before goes with the first key. After a first large letter small ones follow.</summary>
    private void Add(char character)
    {
        // With an old "Bob", pressing x gives "x"; with a typed "Bob" it gives "Bobx". If the
        // field refuses the character, written stays as it was, old mark included.
        var text = written.Value.IsOld ? "" : written.Value.Text;
        if (field.OnValidateInput(text, new Rune(character)) is { } accepted)
            written.Value = (text + accepted, false);
        if (text.Length == 0 && page.Value == Large)
            page.Value = Small;
    }

    /// <summary>
    /// Old text goes as a whole, typed text loses its last character, and empty text stays empty.
    /// </summary>
    private void Erase()
    {
        var (text, isOld) = written.Value;
        written.Value = (isOld || text.Length == 0 ? "" : text[..^1], false);
    }

    private MenuEventReceiver CreateReceiver(
        IWindow window, KeyboardUiElements ui, VelkButton outside, Dictionary<UiControlInput, VelkButton> buttons)
    {
        var below = new[] { ui.Shift, ui.Marks, ui.Space, ui.Erase, ui.Ok };
        // Keys fill the grid row by row. The five keys below stand in one more row at every second
        // column, 0 to 8, so Erase with index 3 is at column 6.
        var places = ui.Keys.Select((key, i) => (i % KeyboardUiElements.Columns, i / KeyboardUiElements.Columns, Key: key))
            .Concat(below.Select((key, i) => (i * 2, KeyboardUiElements.Rows, Key: key))).ToArray();
        var grid = new GridSelector(
            [.. places.Select(place => (new Vector2Int(place.Item1, place.Item2), (VelkSelectable)place.Key.Button))], new Vector2Int(0, 1),
            GridSelectorType.DefaultLoop);
        var receiver = new MenuEventReceiver(model, window, grid, outside, buttons);
        // The highlight of the keys themselves, switched below with each change of focus, shows
        // where the player is.
        receiver.ShowCursor.Value = false;
        receiver.Selecting.Subscribe(focused =>
        {
            foreach (var (_, _, key) in places)
                key.Active.Active = key.Button == focused;
        }).AddTo(this);
        return receiver;
    }
}
