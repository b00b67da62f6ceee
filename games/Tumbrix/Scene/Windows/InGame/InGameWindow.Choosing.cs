/*
 * Runs the choice of the person to lift. AddSymbols must come first, as it fills the symbols and
 * lettersApart that the other methods use; ShowHumanSymbols and HideHumanSymbols then switch the
 * letters on and off. ChooseHuman opens the selector and waits for the Ok button, while items,
 * letters, the table and keys all go through Selecting. Its subscribers colour the letters, move
 * the cursor and, in ControllerRunner, tell the others. EndChoice takes the handlers off again,
 * after a decision as after a cancellation.
 */
using GameScene.Tumbrix.Text;

namespace GameScene.Tumbrix.Window;

/// <content>Who is lifted: everybody sees whom the turn player thinks of, and a player of this device decides.</content>
public sealed partial class InGameWindow
{
    private static readonly Vector3 OverHead = new(0, 0.15f, 0);

    private readonly Dictionary<HumanId, HumanSymbolUiElements> symbols = [];
    private LettersApart lettersApart = null!;

    /// <summary>Whoever is thought of now.</summary>
    public ReactiveProperty<HumanId?> Selecting { get; } = new(null);

    /// <summary>
    /// Value has to lie from 0 to 4: 3 leaves "DE" and then "D", while 5 leaves nothing to cut from
    /// and throws.
    /// </summary>
    public static string HumanIdToSymbol(HumanId human) => "ABCDE"[human.Value..][..1];

    /// <summary>Puts their letters over all who can be lifted.</summary>
    public void ShowHumanSymbols(IReadOnlyDictionary<HumanId, SceneObject> liftable)
    {
        lettersApart.Enabled = true;
        foreach (var (id, symbol) in symbols)
        {
            symbol.Root.Active = liftable.ContainsKey(id);
            if (liftable.TryGetValue(id, out var human))
                symbol.LayoutRect.Follow3dObject(human, offset3d: OverHead);
        }
    }

    public void HideHumanSymbols()
    {
        lettersApart.Enabled = false;
        foreach (var symbol in symbols.Values)
            symbol.Root.Active = false;
    }

    /// <summary>Asks a player of this device whom to lift. A press on a person or their letter chooses, and only the button decides.</summary>
    /// <param name="pointed">Somebody on the table was pressed.</param>
    public async Task<HumanId> ChooseHuman(PlayerId player, Observable<HumanId> pointed, CancellationToken cancellationToken)
    {
        var liftable = match.Board.LiftableHumans;
        // Completed by the Ok button. TrySetResult lets a second press pass without an exception.
        var decided = new TaskCompletionSource<HumanId>();
        var items = FillSelector(liftable);
        // An earlier thought is kept if it can still be lifted. No human has the value -1, so no
        // thought at all falls back to the first, which needs a list that isn't empty. From here
        // on Selecting has a value, on which the Ok button and the keys rely.
        Select(liftable.Contains(Selecting.Value ?? new(-1)) ? Selecting.Value!.Value : liftable[0]);
        Ui.HumanSelector.Root.Active = Ui.Ok.Root.Active = true;
        Explain(liftable);
        SoundHolder.Play(Se.TumbrixHumanListOn);
        Ui.Ok.Button.OnClickEvent(Model, Se.None, () => decided.TrySetResult(Selecting.Value!.Value));

        // Who is chosen can be seen whatever is used.
        Receiver.Set(new NullSelector(), null, new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Submit] = Ui.Ok.Button });
        using var calling = AskedPlayers.Call(match.Seats[player]);
        foreach (var human in liftable)
        {
            symbols[human].Button.Interactable = true;
            symbols[human].Button.OnClickEvent(Model, Se.None, () => Select(human));
        }
        Receiver.CustomEvent[UiControlInput.Left] = pressed => Step(-1, pressed.Continuous);
        Receiver.CustomEvent[UiControlInput.Right] = pressed => Step(1, pressed.Continuous);
        using var pointing = pointed.Where(liftable.Contains).Subscribe(Select);
        // Subscribing reports the current value at once, so the cursor goes to the first choice
        // without waiting for a press.
        using var following = Selecting.Subscribe(human => ShowChosen(items, human));
        try
        {
            return await decided.Task.WaitAsync(cancellationToken);
        }
        finally
        {
            EndChoice();
        }

        void Select(HumanId human)
        {
            // Silent for the first choice and when the same person is pressed again.
            if (Selecting.Value != null && Selecting.Value != human)
                SoundHolder.Play(Se.TumbrixHumanListCursor);
            Selecting.Value = human;
        }

        // A held key stops at the end, a new press goes round.
        UiEventType Step(int way, bool isContinuous)
        {
            var (at, count) = (liftable.ToList().IndexOf(Selecting.Value!.Value), liftable.Count);
            // With five to choose from, a new press to the right at 4 gives (4 + 1 + 5) % 5 = 0,
            // and one to the left at 0 gives 4. Adding the count keeps the remainder from being
            // negative.
            Select(liftable[isContinuous ? Math.Clamp(at + way, 0, count - 1) : (at + way + count) % count]);
            return UiEventType.Used;
        }

        HumanSelectorItemUiElements[] FillSelector(IReadOnlyList<HumanId> offered)
        {
            using var edit = Ui.HumanSelector.Humans.Edit();
            // Everybody gets an item, even those who can't be lifted, because ShowChosen finds an
            // item by the value of the human. The keys must therefore come in the order of their
            // values.
            return [.. match.Board.Humans.Keys.Select(human =>
            {
                var (item, canBeLifted) = (edit.Create(), offered.Contains(human));
                (item.Text.Text, item.Icon.Picture) = (HumanIdToSymbol(human), components.PictureOf(human));
                (item.Icon.Color, item.Base.Color) = (Color.White.WithAlpha(canBeLifted ? 1 : 0.25f), Color.White.WithAlpha(canBeLifted ? 1 : 0.5f));
                item.Button.Interactable = canBeLifted;
                item.Button.OnClickEvent(Model, Se.None, () => Select(human));
                return item;
            })];
        }
    }

    private void EndChoice()
    {
        // A cancellation can come after the window is gone, and then there is nothing left to
        // reset.
        if (Window.Root.IsDestroyed)
            return;
        Receiver.Set(new NullSelector(), null, null);
        Receiver.CustomEvent.Clear();
        Ui.Ok.Button.ClearClickEvents();
        foreach (var symbol in symbols.Values)
        {
            symbol.Button.Interactable = false;
            symbol.Button.ClearClickEvents();
        }
        Ui.HumanSelector.Root.Active = Ui.Ok.Root.Active = false;
    }

    /// <summary>Why some can't be lifted, and who can.</summary>
    private void Explain(IReadOnlyList<HumanId> liftable)
    {
        var (note, board) = (Ui.HumanSelector.Note, match.Board);
        note.Root.Active = liftable.Count < board.Humans.Count;
        note.Text.Text = board.IsSolo
            ? Text.Get(TumbrixText.WarningSinglePlaySelect, string.Join(", ", liftable.Select(HumanIdToSymbol)))
            : Text.Get(TumbrixText.WarningRemoveHumanSink);
    }

    private void ShowChosen(HumanSelectorItemUiElements[] items, HumanId? human)
    {
        if (human is not { } chosen)
            return;
        // Only X is taken over, so the cursor slides along the row at its own height.
        var place = items[chosen.Value].LayoutRect.AnchoredPosition;
        Ui.HumanSelector.Cursor.SlideTo(
            Ui.HumanSelector.Cursor.AnchoredPosition with { X = place.X }, 0.2f, Ease.OutQuart, Tween.Renew(Ui.HumanSelector.Cursor)).Detach();
    }

    private void AddSymbols()
    {
        foreach (var human in match.Board.Humans.Keys)
        {
            var symbol = symbols[human] = Ui.HumanSymbol.Duplicate();
            symbol.Text.Text = HumanIdToSymbol(human);
            // A letter can be pressed only during ChooseHuman, which enables those of the
            // liftable; for everybody else it just shows who is thought of.
            symbol.Button.Interactable = false;
            symbol.Root.Transform.MoveToBack();
        }
        lettersApart = Ui.Root.Add<LettersApart>();
        (lettersApart.Letters, lettersApart.Enabled) = ([.. symbols.Values.Select(symbol => symbol.LayoutRect)], false);
        // Runs at once as well, so the letters have their colour from the start; with nobody
        // chosen all get that of paper.
        Selecting.Subscribe(chosen =>
        {
            foreach (var (human, symbol) in symbols)
                symbol.Base.Color = human == chosen ? Palette.Mine : Palette.Paper;
        }).AddTo(this);
    }
}
