using GameScene.Halvex.Window;

namespace GameScene.Halvex;

/// <summary>
/// Lets the player mark the cards of the own hand that are to be shown: by touch, with a finger that goes over them, or with keys, which also
/// lead down to the button that shows them.
/// </summary>
/// <param name="table">As it lies when the question begins.</param>
/// <param name="attempt">Does a step of the turn, which everybody sees.</param>
/// <param name="touched">A card with which the player has begun already.</param>
internal sealed class CardMarking(
    Match match, Tableau table, CardPicking picking, InGameWindow window, Action<ITurnAction> attempt, int? touched)
{
    private readonly IReadOnlyList<CardWithOrientation> hand = table.HandOf(match.Turn!.Player).Cards;
    private readonly int[] values = [.. table.HandOf(match.Turn!.Player).Cards.Select(card => card.Value)];
    private Offer offer = null!;
    private MarkedRun run = new(match.Turn!.Shown.Index, match.Turn.Shown.Length);
    private int focus = touched ?? (match.Turn!.IsInserted ? match.Turn.InsertIndex : 0);
    private bool isOnButton;

    /// <summary>What the finger has been on since it went down, and whether its first card left nothing marked.</summary>
    private (HashSet<int> Cards, bool IsEmpty) stroke = ([touched ?? -1], false);

    private TurnState Turn => match.Turn!;

    private string Question => table.ActiveSet.Count > 0 ? window.Tell(table) : window.Text.Get(HalvexText.NaviShowCards);

    /// <summary>True when the player shows what is marked, which wins; false when the player goes back.</summary>
    public async Task<bool> Ask(CancellationToken cancellationToken)
    {
        using var steps = window.Steps.Show(
            Question, turn: null, window.Text.Get(HalvexText.ButtonShowCards), window.Text.Get(HalvexText.ButtonBack), allowsSubmit: false);
        using var offering = offer = picking.Offer(hand.Select(card => card.Id));
        using var lighting = InputManager.Mode.Subscribe(_ => Light());
        using var touching = CardPicking.Follow(offer, Touch, Cross);
        using var keys = offer.Keys.Subscribe(Press);
        using var lit = Disposable.Create(() => LightUp(isOver: true));
        Mark(touched is { } first ? new(first, 1) : run);
        while (true)
        {
            var isConfirmed = await window.Steps.Pressed.FirstAsync(cancellationToken) == StepInput.Ok;
            if (isConfirmed && Turn.IsWinning())
            {
                SoundHolder.Play(Se.Submit);
                return true;
            }
            if (isConfirmed)
                SoundHolder.Play(Se.SubmitFailed);
            else if (run.Length > 0)
                Mark(default);
            else
                return false;
        }
    }

    private void Mark(MarkedRun next)
    {
        if (next != run)
        {
            run = next;
            window.Steps.Ask(Question);
            attempt(Turn.IsInserted
                ? new HalvexAndShowThinkingSelectAction(Turn.InsertIndex, Turn.Taken, run.Index, run.Length)
                : new ShowThinkingSelectAction(run.Index, run.Length));
        }

        // Keys go only to what fits the marked cards, and would lead nowhere from any other.
        if (run.Length > 0 && !run.Accepts(values, focus))
            focus = run.Index;
        Light();
    }

    /// <summary>Whoever goes on with keys begins there, unless it was refused: from there they would lead nowhere.</summary>
    private void Touch(int card)
    {
        if (run.Length < 2 || run.Accepts(values, card))
            focus = card;
        Choose(card);
        stroke = ([card], run.Length == 0);
    }

    /// <summary>A finger that goes on over other cards changes each of them once, and stops where it took the last one away.</summary>
    private void Cross(int card)
    {
        if (stroke.Cards.Add(card) && run.Length == 0 == stroke.IsEmpty)
            Mark(run.Contains(card) ? run.Choose(values, card) : run.Extend(values, card));
    }

    /// <summary>What would leave no set changes nothing.</summary>
    private void Choose(int card)
    {
        var next = run.Choose(values, card);
        if (next == run)
            window.Steps.Refuse(window.Text.Get(HalvexText.NaviShowCards));
        else
            Mark(next);
    }

    /// <summary>Below the cards lies the button that shows them, once they win.</summary>
    private void Press(InGameInput key)
    {
        if (key is InGameInput.Down or InGameInput.Up && isOnButton != (key == InGameInput.Down) && Turn.IsWinning())
        {
            SoundHolder.Play(Se.HalvexSelectingFieldCards);
            Aim(!isOnButton);
            Light();
        }
        else if (key is InGameInput.Left or InGameInput.Right && !isOnButton)
        {
            var next = (focus + (key == InGameInput.Right ? 1 : hand.Count - 1)) % hand.Count;
            focus = run.Length == 0 || run.Accepts(values, next) ? next : focus;
            SoundHolder.Play(Se.HalvexSelectingFieldCards);
            Light();
        }
        else if (key == InGameInput.Submit && !isOnButton)
        {
            Choose(focus);
        }
    }

    private void Aim(bool atButton)
    {
        if (atButton != isOnButton)
            window.Steps.Focus(isOnButton = atButton);
    }

    /// <summary>The chosen ones have a frame, and the focus of a controller a ring.</summary>
    private void Light()
    {
        Aim(isOnButton && Turn.IsWinning());
        LightUp(isOver: false);
        TellStrength();
        foreach (var (card, highlight) in offer.Highlights.Index())
        {
            if (InputManager.Mode.CurrentValue == InputMode.Gamepad && card == focus && !isOnButton)
                highlight.Selecting();
            else if (run.Contains(card))
                highlight.Selectable();
            else
                highlight.None();
        }
    }

    private void TellStrength() => window.Steps.Bar(
        run.Length == 0 ? window.Text.Get(HalvexText.MemoMarkCards) : Turn.IsWinning() ? null : window.Text.Get(HalvexText.MemoTooWeak),
        table.ActiveSet is { Count: > 0 and var points } ? window.Text.Get(HalvexText.HintShow, points) : "",
        isBelow: InputManager.Mode.CurrentValue == InputMode.Gamepad && !isOnButton && Turn.IsWinning());

    private void LightUp(bool isOver)
    {
        foreach (var (i, card) in hand.Index())
            picking.Light(card.Id, isOver || run.Accepts(values, i), run.Choose(values, i) != run);
    }
}
