/*
 * Asks the player of this device for one move and turns the answer into an input event. Ask sends
 * a decision to TakeCard or PutCard by the phase of the board, while Standard gives the move that
 * QuickActionNpc picks for the same seat. PutCard goes back and forth between choosing a card of
 * the hand and choosing an area for it. Its local functions share the selected index, and each
 * change of that index is passed on as a view event for the others.
 */
using GameScene.StageComponent;
using GameScene.Zentro.Window;

namespace GameScene.Zentro;

/// <summary>Lets the player of this device take a card from the table, and then play one of the hand. The others see what it points at.</summary>
public sealed class ControllerRunner(
    Match match, GameObjectSelector picking, ZentroWindows windows, IReadOnlyDictionary<CardId, SceneObject> cards)
    : ControllerRunner<IGameInputEvent, IGameViewEvent>(match, windows.Time.CountdownFinished)
{
    private readonly Board board = match.Board;
    private readonly InGameWindow window = windows.InGame;

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        // The result has a window of its own.
        if (decision.Seats is not [var seat])
            return null;
        // Every phase other than TakeCard is answered with a card of the hand.
        return board.Phase == Phase.TakeCard ? await TakeCard(seat, cancellationToken) : await PutCard(seat, cancellationToken);
    }

    protected override IGameInputEvent? Standard(Decision decision) =>
        decision.Seats is [var seat] ? QuickActionNpc.Action(seat, board) : null;

    private async Task<IGameInputEvent> TakeCard(PlayerId seat, CancellationToken cancellationToken)
    {
        // When the pile can be drawn from, its card has to be the first one here, because index 0
        // is read as the pile below. With three cards offered, index 2 is the market card
        // offered[2]; without the pile, index 0 is a market card too.
        var offered = SelectableCards.Of(board);
        var canDraw = board.CanDrawCardFromPile(seat) == null;
        var said = !canDraw ? ZentroText.NaviDrawCardOnlyMarket
            : offered.Count == 1 ? ZentroText.NaviDrawCardOnlyPile
            : ZentroText.NaviDrawCard;
        window.UpdateNavi(said, null);
        var (index, _) = await picking.Choose(
            offered.Select(card => cards[card]), 0, GameObjectSelector.GamepadType.All, Se.ZentroCursorMove, cancellationToken);
        return canDraw && index == 0 ? new InputDrawCardFromPile(seat) : new InputTakeCardFromMarket(seat, offered[index]);
    }

    private async Task<IGameInputEvent> PutCard(PlayerId seat, CancellationToken cancellationToken)
    {
        // From the left, as they are held.
        CardId[] hand = [.. board.PlayerOf(seat).Hands.Reverse().Select(card => card.Id)];
        // Null until a card is pointed at, so the others see no card selected at first.
        using var selecting = new ReactiveProperty<int?>(null);
        using var showing = selecting.Subscribe(index => Pass(new SelectCard(seat, index is { } card ? hand[card] : null)));
        // A gamepad has no pointer, so it starts on the leftmost card, but only if nothing was
        // selected before.
        using var beginning = InputManager.Mode.Where(mode => mode == InputMode.Gamepad && selecting.Value == null)
            .Subscribe(_ => selecting.Value = 0);
        // Done once per question and not in the loop, so that a player who goes back to the hand
        // finds the last focused area again.
        window.ResetSelectArea();
        while (true)
        {
            window.UpdateNavi(null, ZentroText.NaviPutCard);
            // Merely moving to another card ends SelectHand with false; only a decided card leaves
            // this loop.
            while (!await SelectHand(cancellationToken))
            {
            }
            SoundHolder.Play(Se.Submit);
            Pass(new AreaSelecting(seat));
            window.UpdateNavi(null, null);
            // Choosing another card gives (null, false), and the areas are asked again for that
            // card. Cancelling gives (null, true), and the outer loop returns to the hand.
            for (var isBack = false; !isBack;)
            {
                (var chosen, isBack) = await SelectArea(hand[selecting.Value!.Value]);
                if (chosen != null)
                    return chosen;
            }
        }

        async Task<bool> SelectHand(CancellationToken token)
        {
            var (index, isDecided) = await picking.Choose(
                hand.Select(card => cards[card]), selecting.Value ?? 0, GameObjectSelector.GamepadType.LeftRightEachSelect, Se.None, token);
            selecting.Value = index;
            return isDecided;
        }

        // None when another card was chosen before the area, or is to be.
        async Task<(IGameInputEvent? Chosen, bool IsBack)> SelectArea(CardId card)
        {
            // Null means that the card may go to the market, otherwise this is the reason why not.
            Pass(new SelectCardState(board.CanPutCardToMarket(seat, card)));
            // Ends whichever of the two questions is still open, and also follows the token of the
            // whole decision.
            using var either = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
            var area = window.OnSelectArea(board, seat, card, either.Token);
            var other = SelectHand(either.Token);
            try
            {
                // The highlight is looked up as the last child of a card, so a child added after
                // it would keep this loop from finding it.
                foreach (var held in hand)
                {
                    // None when the question has been withdrawn meanwhile.
                    if (cards[held].Children[^1].Get<InGameSelectableEffect>() is { } highlight)
                        ShowChosen(highlight, held == card);
                }
                if (await Task.WhenAny(area, other) == other)
                {
                    // The new index is already in selecting. Awaiting the finished task brings out
                    // its exception, if it was cancelled.
                    await other;
                    return (null, false);
                }
                return await area switch
                {
                    SelectAreaResult.Market => (new InputPutCardToMarket(seat, card), false),
                    SelectAreaResult.Established => (new InputPutCardToEstablished(seat, card), false),
                    _ => (null, true),
                };
            }
            finally
            {
                // The next question begins when this one has put its buttons away.
                either.Cancel();
                // WhenAny waits without throwing when the task was cancelled, so the steps after
                // it still run.
                await Task.WhenAny(area);
                await Task.WhenAny(other);
                Pass(new SelectCardState(null));
            }
        }
    }

    /// <summary>The focus is with the buttons now: the chosen card keeps a white frame, and another has one while a mouse is over it.</summary>
    private static void ShowChosen(InGameSelectableEffect highlight, bool isChosen)
    {
        // Switched off before the reference is replaced; afterwards this would switch off the
        // selectable look instead.
        highlight.SelectingLook.Active = false;
        highlight.SelectingLook = highlight.SelectableLook;
        highlight.IsChosen = isChosen;
        highlight.Apply();
    }

    private void Pass(IGameViewTemporaryEvent passing) => Pass(new InputViewTemporaryEvent(passing));
}
