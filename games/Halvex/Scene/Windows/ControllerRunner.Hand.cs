using GameScene.Halvex.Window;

namespace GameScene.Halvex;

/// <content>
/// What the player does with the own hand: puts a card into it, and marks those to be shown. By touch, with a finger that goes over them,
/// or with keys.
/// </content>
public sealed partial class ControllerRunner
{
    private IReadOnlyList<CardWithOrientation> Hand => Turn.Look().HandOf(Turn.Player).Cards;

    /// <summary>
    /// The card takes the place of whichever is touched, and that makes room towards where it came from: touched again, it goes to the other side.
    /// </summary>
    private async Task<ITurnAction?> AskPlace(CancellationToken cancellationToken)
    {
        var text = window.Text;
        using var steps = window.Steps.Show(
            text.Get(HalvexText.NaviHalvexInsertCard), text.Get(HalvexText.ButtonTurnCard), text.Get(HalvexText.ButtonInsertCard),
            text.Get(HalvexText.ButtonBack));
        using var cursor = window.SelectionCursor.Show(picking.Find(Turn.Taken!.Id));
        CardId[] offered = [.. Hand.Select(card => card.Id)];
        using var offer = picking.Offer(offered);
        using var touching = CardPicking.Follow(offer, PutAtCard, PutAtCard);
        using var keys = offer.Keys.Subscribe(key =>
        {
            if (key is InGameInput.Left or InGameInput.Right)
                PutAt((Turn.InsertIndex + (key == InGameInput.Right ? 1 : offered.Length - 1)) % offered.Length);
        });
        while (true)
        {
            switch (await window.Steps.Pressed.FirstAsync(cancellationToken))
            {
                case StepInput.Turn:
                    TurnOver();
                    break;
                case StepInput.Back:
                    return new RevertHalvexDrawCardAction();
                default:
                    return Turn.Select == NaviSelect.Halvex
                        ? null
                        : new HalvexSubmitAction(Turn.InsertIndex, Turn.Taken, HalvexAndShow: true);
            }
        }

        void PutAtCard(int card) => PutAt(Hand.Select(held => held.Id).ToList().IndexOf(offered[card]));

        void PutAt(int place)
        {
            if (place == Turn.InsertIndex)
                return;
            SoundHolder.Play(Se.HalvexSelectingMyCard);
            Try(new HalvexThinkingInsertAction(place, Turn.Taken));
        }

        void TurnOver() =>
            Try(new HalvexThinkingInsertAction(Turn.InsertIndex, Turn.Taken! with { Orientation = Turn.Taken.Orientation.Reverse() }));
    }

    private async Task<ITurnAction?> AskShow(CancellationToken cancellationToken)
    {
        var (text, table) = (window.Text, Turn.Look());
        var question = table.ActiveSet.Count > 0 ? window.Tell(table) : text.Get(HalvexText.NaviShowCards);
        using var steps = window.Steps.Show(
            question, turn: null, text.Get(HalvexText.ButtonShowCards), text.Get(HalvexText.ButtonBack), allowsSubmit: false);
        CardId[] offered = [.. Hand.Select(card => card.Id)];
        int[] values = [.. Hand.Select(card => card.Value)];
        var (run, isOnButton) = (new MarkedRun(Turn.Shown.Index, Turn.Shown.Length), false);
        var focus = touched ?? (Turn.IsInserted ? Turn.InsertIndex : 0);
        using var offer = picking.Offer(offered);
        using var lighting = InputManager.Mode.Subscribe(_ => Light());
        var (crossed, beganEmpty) = (new HashSet<int> { touched ?? -1 }, false);
        using var touching = CardPicking.Follow(offer, Touch, Cross);
        using var keys = offer.Keys.Subscribe(Press);
        using var lit = Disposable.Create(() => LightUp(isOver: true));
        Mark(touched is { } first ? new(first, 1) : run);
        touched = null;
        while (true)
        {
            var isConfirmed = await window.Steps.Pressed.FirstAsync(cancellationToken) == StepInput.Ok;
            if (isConfirmed && Turn.IsWinning())
            {
                SoundHolder.Play(Se.Submit);
                return null;
            }
            if (isConfirmed)
                SoundHolder.Play(Se.SubmitFailed);
            else if (run.Length > 0)
                Mark(default);
            else
                return Turn.IsInserted ? new RevertHalvexSubmitAction() : new RevertSelectAction();
        }

        void Mark(MarkedRun next)
        {
            if (next != run)
            {
                run = next;
                window.Steps.Ask(question);
                Try(Turn.IsInserted
                    ? new HalvexAndShowThinkingSelectAction(Turn.InsertIndex, Turn.Taken, run.Index, run.Length)
                    : new ShowThinkingSelectAction(run.Index, run.Length));
            }

            // Keys go only to what fits the marked cards, and would lead nowhere from any other.
            if (run.Length > 0 && !run.Accepts(values, focus))
                focus = run.Index;
            Light();
        }

        // Whoever goes on with keys begins there, unless it was refused: from there they would lead nowhere.
        void Touch(int card)
        {
            if (run.Length < 2 || run.Accepts(values, card))
                focus = card;
            Choose(card);
            (crossed, beganEmpty) = ([card], run.Length == 0);
        }

        // A finger that goes on over other cards changes each of them once, and stops where it took the last one away.
        void Cross(int card)
        {
            if (crossed.Add(card) && run.Length == 0 == beganEmpty)
                Mark(run.Contains(card) ? run.Choose(values, card) : run.Extend(values, card));
        }

        // What would leave no set changes nothing.
        void Choose(int card)
        {
            var next = run.Choose(values, card);
            if (next == run)
                window.Steps.Refuse(text.Get(HalvexText.NaviShowCards));
            else
                Mark(next);
        }

        // Below the cards lies the button that shows them, once they win.
        void Press(InGameInput key)
        {
            if (key is InGameInput.Down or InGameInput.Up && isOnButton != (key == InGameInput.Down) && Turn.IsWinning())
            {
                SoundHolder.Play(Se.HalvexSelectingFieldCards);
                Aim(!isOnButton);
                Light();
            }
            else if (key is InGameInput.Left or InGameInput.Right && !isOnButton)
            {
                var next = (focus + (key == InGameInput.Right ? 1 : offered.Length - 1)) % offered.Length;
                focus = run.Length == 0 || run.Accepts(values, next) ? next : focus;
                SoundHolder.Play(Se.HalvexSelectingFieldCards);
                Light();
            }
            else if (key == InGameInput.Submit && !isOnButton)
            {
                Choose(focus);
            }
        }

        void Aim(bool atButton)
        {
            if (atButton != isOnButton)
                window.Steps.Focus(isOnButton = atButton);
        }

        // The chosen ones have a frame, and the focus of a controller a ring.
        void Light()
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

        void TellStrength() => window.Steps.Bar(
            run.Length == 0 ? text.Get(HalvexText.MemoMarkCards) : Turn.IsWinning() ? null : text.Get(HalvexText.MemoTooWeak),
            table.ActiveSet is { Count: > 0 and var points } ? text.Get(HalvexText.HintShow, points) : "",
            isBelow: InputManager.Mode.CurrentValue == InputMode.Gamepad && !isOnButton && Turn.IsWinning());

        void LightUp(bool isOver)
        {
            foreach (var (i, card) in offered.Index())
                picking.Light(card, isOver || run.Accepts(values, i), run.Choose(values, i) != run);
        }
    }
}
