/*
 * Runs one bid of the player at this device. Choose clears the last choice, connects the stones
 * and the button, points the controller at them and waits until decided is completed, either by
 * Confirm or by Take when the time is over. Toggle and Undo change selecting and history together,
 * and Show redraws the hand from selecting. Whichever way Choose ends, Finish puts the hand and
 * the receiver back to rest.
 */
namespace GameScene.Ombrel.Window;

/// <summary>Lets the player of this device choose stones, by touch or with a controller, until the bid is confirmed.</summary>
/// <param name="advise">Tells the player beside the hand.</param>
public sealed class BidInput(
    ILobbyModel model, MenuEventReceiver receiver, Hand hand, ICategoryTranslator<OmbrelText> text, Action<OmbrelText> advise)
{
    private const float Pulse = 1.13f;

    /// <summary>
    /// The resting places are read once, when this object is made, so a slide that was cut short
    /// can't shift them for the next bid.
    /// </summary>
    private readonly (RectTransform Rect, Vector2 Home)[] below =
        [.. new[] { hand.Ui.Ok.LayoutRect, hand.Ui.TotalRoot.Rect }.Select(rect => (rect, rect.AnchoredPosition))];

    /// <summary>
    /// Changes put in a new array instead of altering the old one, so subscribers are notified and
    /// an array already handed out stays as it was.
    /// </summary>
    private readonly ReactiveProperty<StoneId[]> selecting = new([]);
    /// <summary>
    /// Holds the same stones as selecting, in the order they were chosen; Undo takes them from the
    /// end.
    /// </summary>
    private readonly List<StoneId> history = [];
    /// <summary>
    /// Replaced at the start of each choice, since a completed source can't be waited for again.
    /// </summary>
    private TaskCompletionSource decided = new();

    public ReadOnlyReactiveProperty<StoneId[]> Selecting => selecting;

    private OwnedStonesUiElements Ui => hand.Ui;

    /// <summary>Ends a moment after the button was pressed: until then the choice can still change.</summary>
    public async Task<StoneId[]> Choose(CancellationToken token)
    {
        // Disposed after the finally block, so the handlers last through the short wait and are
        // gone when Choose returns.
        using var handlers = new CompositeDisposable();
        (decided, selecting.Value) = (new(), []);
        // Must be emptied together with selecting, or Undo would go to a stone of an earlier bid.
        history.Clear();
        Ui.Ok.Root.Active = Ui.TotalRoot.Active = true;
        foreach (var id in hand.Order)
        {
            hand[id].Button.OnClickEvent(model, Se.None, () => Toggle(id)).AddTo(handlers);
            hand[id].Barred.OnClickEvent(model, Se.None, TellBarred).AddTo(handlers);
        }
        Ui.Ok.Button.OnClickEvent(model, Se.None, Confirm).AddTo(handlers);
        // Subscribing delivers the present value at once, so the empty choice already draws a
        // total of 0 and the pass label.
        selecting.Subscribe(Show).AddTo(handlers);
        // The button comes after the stones, so its index is hand.Order.Count. Undo relies on
        // this.
        var selector = new VerticalSelector([.. hand.Order.Select(id => hand[id].Button), Ui.Ok.Button], DirectionalSelectorOption.Loop);
        // The selector knows just up and down; with this, left and right step through the stones
        // too, which suits the hand when HandSide turns it by 90 degrees.
        receiver.CustomInputReplace[UiControlInput.Right] = UiControlInput.Down;
        receiver.CustomInputReplace[UiControlInput.Left] = UiControlInput.Up;
        receiver.CustomEvent[UiControlInput.Cancel] = _ => Undo(selector);
        receiver.CustomSe = Se.OmbrelJewelsChoose;
        receiver.Set(selector, null);
        InputManager.Mode.CombineLatest(receiver.Selecting, (mode, focus) => (mode, focus))
            .Subscribe(now => ShowFocus(now.mode, now.focus)).AddTo(handlers);
        try
        {
            // Not awaited, so a press counts while the button is still sliding in.
            SlideIn(token).Detach();
            await decided.Task.WaitAsync(token);
            await Tween.Wait(0.3f, token);
            return selecting.Value;
        }
        finally
        {
            Finish();
        }
    }

    /// <summary>What is chosen when the time is over; the choice ends.</summary>
    public StoneId[] Take()
    {
        // Does nothing if the button was pressed before. Otherwise it releases the waiting Choose,
        // which then tidies up.
        decided.TrySetResult();
        return selecting.Value;
    }

    private void Confirm()
    {
        // False when the choice has already ended, so a second press makes no sound.
        if (decided.TrySetResult())
            SoundHolder.Play(Se.OmbrelChooseOk);
    }

    private void TellBarred()
    {
        SoundHolder.Play(Se.OmbrelJewelsUnset);
        advise(OmbrelText.BarredColor);
    }

    private void Toggle(StoneId id)
    {
        var isChosen = selecting.Value.Contains(id);
        SoundHolder.Play(isChosen ? Se.OmbrelJewelsUnset : Se.OmbrelJewelsSet);
        if (isChosen)
            history.Remove(id);
        else
            history.Add(id);
        advise(OmbrelText.NaviAuctionSelf);
        selecting.Value = isChosen ? [.. selecting.Value.Where(chosen => chosen != id)] : [.. selecting.Value, id];
    }

    /// <summary>Takes the last stone back and goes to it; without one, to the button.</summary>
    private UiEventType Undo(VerticalSelector selector)
    {
        if (history.Count == 0)
        {
            selector.SelectingIndex.Value = hand.Order.Count;
            return UiEventType.Used;
        }
        var last = history.PopLastElement();
        // The place in the hand differs from the order of choosing: after choosing places 4 and 1,
        // Undo goes to 1 first, then to 4.
        selector.SelectingIndex.Value = hand.Order.Index().Last(place => place.Item == last).Index;
        selecting.Value = [.. selecting.Value.Where(chosen => chosen != last)];
        return UiEventType.Used;
    }

    private void Show(StoneId[] selected)
    {
        hand.MarkSelected(selected);
        Ui.TotalCount.Text = $"{selected.Length}";
        Ui.Ok.Text = text.Get(selected.Length > 0 ? OmbrelText.ButtonOk : OmbrelText.ButtonPass);
    }

    /// <summary>For a finger all stones breathe that can be chosen, for a controller only the one it points at.</summary>
    private void ShowFocus(InputMode mode, VelkSelectable? focus)
    {
        var hasCursor = mode == InputMode.Gamepad;
        foreach (var stone in hand.Order.Select(id => hand[id]))
        {
            var isFocused = hasCursor && focus == stone.Button;
            stone.Active.SetActive(isFocused);
            stone.Root.SetActiveAnimationMaxScale(Pulse);
            stone.Root.SetActiveAnimation(isFocused || (!hasCursor && stone.Button.Interactable));
        }
        Ui.Ok.Active = hasCursor && focus == Ui.Ok.Button;
        Ui.Ok.Root.SetActiveAnimation(Ui.Ok.Active);
    }

    private Task SlideIn(CancellationToken token) => Task.WhenAll(below.Select(item =>
    {
        item.Rect.AnchoredPosition = item.Home - new Vector2(0, 75);
        return item.Rect.SlideTo(item.Home, 0.4f, Ease.OutBack, token);
    }));

    private void Finish()
    {
        // When the window was torn down during the choice, its elements can no longer be touched.
        if (Ui.Root.IsDestroyed)
            return;
        receiver.CustomInputReplace.Clear();
        receiver.CustomEvent.Clear();
        receiver.Set(new NullSelector(), null);
        foreach (var stone in hand.Order.Select(id => hand[id]))
        {
            stone.Active.SetActive(false);
            stone.Root.StopActiveAnimation();
        }
        Ui.Ok.Root.StopActiveAnimation();
        Ui.Ok.Active = Ui.Ok.Root.Active = Ui.TotalRoot.Active = false;
        hand.Withdraw();
    }
}
