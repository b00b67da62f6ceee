/*
 * Shows a turn in two phases, driven by view events. TurnStart offers the cards on the player's
 * own device and stores in resetTurnStart how to undo that; DrawCardFromPile or TakeCardFromMarket
 * runs it through EndOffer and brings the card to the hand. OfferHand then opens the second phase
 * by filling handHomes, from which SelectCard moves cards forward and back, until
 * PutCardToEstablished or PutCardToMarket closes it through EndHandOffer. The boards in the events
 * of a move already hold the state after it, so the card just moved is often read from the end of
 * a list.
 */
namespace GameScene.Zentro;

/// <content>A turn: somebody takes a card, and then puts one before them or sells it.</content>
public sealed partial class View
{
    /// <summary>In its own turn a device looks closer, and the hand comes along.</summary>
    private const float Closer = 0.8f;

    /// <summary>So far a card of the hand comes forward when its player points at it.</summary>
    private const float Raised = 0.1f;

    /// <summary>
    /// Where each card of the hand rests while it can be pointed at. Filled by OfferHand and
    /// emptied by EndHandOffer; MoveOwnHand shifts the places when the window changes its shape.
    /// </summary>
    private readonly Dictionary<Transform, Vector3> handHomes = [];
    private Transform? pointed;

    /// <summary>Undoes what the beginning of the turn has changed.</summary>
    private Func<CancellationToken, Task> resetTurnStart = _ => Task.CompletedTask;

    private async Task TurnStart(TurnStart start, CancellationToken token)
    {
        var (board, turn) = (start.Board, start.Board.TurnPlayer);
        var isOwn = match.IsHere(turn);

        // The window may have got another shape since the last turn.
        HoldOwnHand();
        // Own hands are laid out again even in somebody else's turn, because HoldOwnHand may just
        // have moved their place.
        await Task.WhenAll([
            table.TurnMarker.Set(IndexOfPlayer(turn), token, SkipToken),
            .. match.MyPlayerIds.Select(own => HandsAnimation(board.PlayerOf(own), null, bend: false, token))]);
        window.TurnStart(turn);
        window.Line.Hide();
        if (!isOwn)
            window.ShowTurnLine(turn);
        windows.Time.Start(match.TimeLimit, isOwn, SkipToken);
        // Holds the clock until the method returns, so in an own turn no time runs while
        // OfferCards still brings the camera closer.
        using var pause = windows.Time.Pause(token);
        await windows.Common.TurnStart(match.Seats[turn], windows.Time, token, SkipToken);
        if (isOwn)
        {
            resetTurnStart = await OfferCards(board, board.PlayerOf(turn), token);

            // Not before it is true: until now nothing could be taken.
            window.ShowTurnLine(turn);
            return;
        }
        window.ShowChoice(turn, ZentroText.ChoiceCardSelecting);
        await Wait(1, token);
        // Nothing was changed for somebody else's turn, so there is nothing to undo: EndOffer just
        // waits half a second before it shows the move.
        resetTurnStart = cancellationToken => Wait(0.5f, cancellationToken);
    }

    /// <summary>Shows the player of this device what can be taken, what the pile costs, and why something can't be taken.</summary>
    private async Task<Func<CancellationToken, Task>> OfferCards(Board board, Player player, CancellationToken token)
    {
        // Hung on the camera before the zoom, so the hand keeps its place in the picture.
        // MoveOwnHand allows for this parent when it compares positions.
        SceneObject[] hand = [.. player.Hands.Select(card => cards[card.Id])];
        foreach (var card in hand)
            card.Transform.SetParent(scene.Camera, keepPlace: true);
        var closer = await CameraAnimation.Zoom(
            new ZoomParameters { TargetPosition = scene.Camera.Position + scene.Camera.Forward * Closer }, token, SkipToken);

        // When the pile can be drawn from, the first of these is marked from the start, so
        // SelectableCards.Of must then give at least one card, and its order matters.
        CardHover[] offered = [.. SelectableCards.Of(board).Select(card => cards[card].Add(new CardHover()))];
        var pile = cards[board.Pile[0].Id];
        // Null means that drawing is allowed; otherwise it is the reason, which also makes the
        // cost show as one that can't be paid.
        var refusal = board.CanDrawCardFromPile(player.Id);
        if (refusal == null)
        {
            offered[0].Offset += new Vector3(0, 0, -0.05f);
            await offered[0].EnterSelecting(SkipToken);
        }
        window.ShowCost(player.CalcMarketTaxFromPile(board.Market), canPay: refusal == null, pile);
        // Sorted from left to right, because the loop below alternates by number: the first reason
        // is set off by -32, the second by 42, the third by -32 again. In board order two
        // neighbours could get the same height.
        var barred = board.Market.Select(entry => (Card: cards[entry.Card.Id], Reason: board.CanTakeCardFromMarket(player.Id, entry.Card.Id)))
            .Where(entry => entry.Reason != null).OrderBy(entry => entry.Card.Transform.Position.X);

        // Neighbours have them at different heights.
        foreach (var (number, (card, reason)) in barred.Index())
            window.AddReason(reason!.Value, card, new Vector2(0, number % 2 == 0 ? -32 : 42));
        if (refusal is { } shortage)
            window.AddReason(shortage, pile, new Vector2(0, -36));
        // The cards leave the camera only after it has returned, so the hand travels back with it.
        // These are the cards held before the move; the one just taken is not among them.
        return async cancellationToken =>
        {
            await Task.WhenAll([closer.Return(cancellationToken, SkipToken), .. offered.Select(card => card.Settle(SkipToken))]);
            foreach (var card in hand)
                card.Transform.SetParent(scene.Cards.Transform, keepPlace: true);
        };
    }

    private async Task DrawCardFromPile(DrawCardFromPile draw, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var (board, player) = (draw.Board, draw.Board.PlayerOf(draw.Input.Player));
        await EndOffer(board, player, token);
        ShowPileCount(board.Pile.Count);
        window.TellMove(ZentroText.MoveDraw, player.Id);
        Play(Se.ZentroCardPick);
        TellHandChoice(player.Id);
        // The drawn card is the last of the hand on this board. OfferHand has to wait for the
        // animation, since it records the positions as they are at that moment.
        await HandsAnimation(player, player.Hands[^1].Id, bend: true, token);
        OfferHand(player);
    }

    private async Task TakeCardFromMarket(TakeCardFromMarket take, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var (board, player, card) = (take.Board, take.Board.PlayerOf(take.Input.Player), take.Input.Card);
        await EndOffer(board, player, token);
        // A card for sale lies before exactly one player, and Single throws if that doesn't hold.
        // The list found is the one in marketCards, so removing the card there lets
        // MarketAnimation lay out the seller's row without it.
        var (seller, sold) = marketCards.Single(row => row.Value.Contains(card));
        sold.Remove(card);
        window.TellMove(ZentroText.MoveTake, player.Id, board.LastTakenCardFromMarket!.Value.Company);
        Play(Se.ZentroCardPick);
        TellHandChoice(player.Id);
        await Task.WhenAll(HandsAnimation(player, card, bend: false, token), MarketAnimation(seller, null, token));
        OfferHand(player);
    }

    /// <summary>The choice has been made: its marks go, and coins change their places.</summary>
    private async Task EndOffer(Board board, Player player, CancellationToken token)
    {
        window.UpdateNavi(null, null);
        window.HideCost();
        window.ClearReasons();
        window.HideChoice(player.Id);
        // Awaited before the coins move, so that they fly when the camera is back.
        await resetTurnStart(token);
        await CoinAnimation(board, token);
    }

    /// <summary>While the card still comes: computers choose as soon as it is there, and nobody could read it.</summary>
    private void TellHandChoice(PlayerId player)
    {
        // Players of this device choose for themselves and need no notice.
        if (!match.IsHere(player))
            window.ShowChoice(player, ZentroText.ChoiceHandSelecting);
    }

    /// <summary>From now on the card that the player points at comes forward.</summary>
    private void OfferHand(Player player)
    {
        // Add throws if a card is still entered, so EndHandOffer must have run since the last
        // offer.
        foreach (var card in player.Hands.Select(card => cards[card.Id].Transform))
            handHomes.Add(card, card.Position);
    }

    private void SelectCard(SelectCard selected)
    {
        // Null when the player points at no card; then the loop sends the whole hand home.
        pointed = selected.Card is { } id ? cards[id].Transform : null;
        // Every card is moved, not only the one pointed at, so the one that was forward before
        // goes back. The moves are detached: quick pointing doesn't have to wait for them.
        foreach (var card in handHomes.Keys)
            card.MoveTo(OfferedPlace(card), 0.2f, Ease.OutExpo, Tween.Renew(card), SkipToken).Detach();
        if (selected.Card != null)
            Play(Se.ZentroCardSelect);
    }

    /// <summary>
    /// Reckoned from the resting place, not from where the card is now, so pointing at it again
    /// doesn't push it further. The card must be in handHomes.
    /// </summary>
    private Vector3 OfferedPlace(Transform card) => handHomes[card] + (card == pointed ? card.Forward * Raised : Vector3.Zero);

    private void AreaSelecting(AreaSelecting selecting)
    {
        window.ChangeChoice(selecting.Player, ZentroText.ChoiceHandSelecting, ZentroText.ChoiceAreaSelecting);
    }

    private void SelectCardState(SelectCardState state)
    {
        // Old reasons go first, so a state without a market reason leaves none standing. A new one
        // appears at the near side, which has index 0.
        window.ClearReasons();
        if (state.Market is { } reason)
            window.ShowMarketRefusal(reason, scene.Players[0].Market.Object);
    }

    private async Task PutCardToEstablished(PutCardToEstablished put, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var (board, player, card) = (put.Board, put.Board.PlayerOf(put.Input.Player), put.Input.Card);
        EndHandOffer(player.Id);
        // Entered before the animations: cards that are Established but missing here count as
        // held, both for MoveOwnHand and when the round is counted.
        laidCards.Add(card);
        window.TellMove(ZentroText.MoveKeep, player.Id, player.Established[^1].Company);
        await Task.WhenAll(HandsAnimation(player, null, bend: false, token), EstablishedAnimation(player, card, token));
        // Only after the card has come to rest do the chips follow.
        await AntiMonopolyChipAnimation(board, token);
    }

    private async Task PutCardToMarket(PutCardToMarket put, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var (board, player, card) = (put.Board, put.Board.PlayerOf(put.Input.Player), put.Input.Card);
        EndHandOffer(player.Id);
        // MarketAnimation needs the card in this list, and TakeCardFromMarket later looks there
        // for its seller.
        marketCards[player.Id].Add(card);
        window.TellMove(ZentroText.MoveSell, player.Id, board.Market[^1].Card.Company);
        Play(Se.ZentroCardPut);
        await Task.WhenAll(HandsAnimation(player, null, bend: false, token), MarketAnimation(player.Id, card, token));
        await AntiMonopolyChipAnimation(board, token);
    }

    private void EndHandOffer(PlayerId player)
    {
        window.UpdateNavi(null, null);
        window.ClearReasons();
        window.HideChoice(player);
        // Has to come before Clear, which forgets the cards. It gives up the moves that SelectCard
        // started, so that they don't pull against the animations that follow.
        foreach (var card in handHomes.Keys)
            Tween.Renew(card);
        handHomes.Clear();
        pointed = null;
    }

    /// <summary>Seen from close by, the card joins the others of its company.</summary>
    private async Task EstablishedAnimation(Player player, CardId card, CancellationToken token)
    {
        var positions = PositionsOf(player.Id);
        // Established already contains the new card, so the layout holds its place and the new
        // places of the others.
        var layout = positions.CalcEstablishedPosition(player.Established);
        var place = layout.Single(entry => entry.Card == card).Place;
        // Runs along with the camera's approach and is awaited after it, so the view is clear
        // before the card is put down.
        var clearing = window.ClearView(true, token, SkipToken);
        using var closeUp = await CloseUp(place.Position, distance: 3.5f, token);
        await clearing;
        // The numbers stand at places of the old layout. They stay hidden while the cards slide,
        // and ShowStacks sets them anew with the new counts.
        HideStacks(player.Id);
        Play(Se.ZentroCardPut);
        await Task.WhenAll(
            PutCardFromHandAnimation(card, place, positions, token),
            Slide(layout.Where(entry => entry.Card != card), AskewOnTable, token),
            SlideChips(player, player.Established, token));
        ShowStacks(player.Id, player.Established);
        await Task.WhenAll(closeUp.Return(token, SkipToken), window.ClearView(false, token, SkipToken));
    }

    private void TurnFinish(TurnFinish finish)
    {
        window.TurnFinish();
        windows.Common.TurnFinish();
    }
}
