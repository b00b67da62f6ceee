namespace GameScene.Krandel;

/// <content>A turn: somebody turns up a new Krandel card, or takes a card and keeps one of two.</content>
public sealed partial class View
{
    /// <summary>Between the middles of two cards in the own hand.</summary>
    private const float HandPitch = 0.66f;

    /// <summary>Of the two cards in the own hand, the one that would go.</summary>
    private int? marked;

    public SceneObject PieceOf(Card card) => cards[card.Id].Object;

    /// <summary>Of the two cards in the own hand, the one that would go tilts out of it.</summary>
    /// <param name="discarded">None when the player thinks again.</param>
    public void MarkDiscard(Player player, int? discarded)
    {
        marked = discarded;
        window.ShowMarks(discarded);
        foreach (var (i, card) in player.Hands.Index())
        {
            var (piece, place, leaves, renewed) = (CardOf(card), HandPlaceOf(i), i == discarded, Tween.Renew(CardOf(card)));
            piece.TurnTo(place.Turned(leaves ? 24 * (i - 0.5f) : 0).Rotation, 0.25f, Ease.OutBack, renewed, SkipToken).Detach();
            piece.ScaleTo(leaves ? HeldScale * 0.84f : HeldScale, 0.25f, Ease.OutBack, renewed, SkipToken).Detach();
        }
    }

    private async Task Action(Action action, CancellationToken token)
    {
        await TurnStart(action.Player, token);
        if (!match.IsHere(action.Player))
            await window.ShowThinking(action.Player, KrandelText.ButtonDrawHandShort, KrandelText.ButtonUpdateKrandelShort, token, SkipToken);
    }

    private async Task UpdateKrandel(UpdateKrandel update, CancellationToken token)
    {
        windows.Time.Hide();
        Play(Se.KrandelInfoOtherPlayDone);
        await window.ShowDecision(update.Player, 1, token, SkipToken);
        await TurnUpKrandel(update.Board, token);
        TurnEnd(update.Player);
    }

    private async Task TakeCard(TakeCard take, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        Play(Se.KrandelInfoOtherPlayDone);
        await window.ShowDecision(take.Player, 0, token, SkipToken);
        var hand = take.Board.Players[take.Player].Hands;
        await (IsShown(take.Player) ? TakeCardSelf(hand[0], hand[1], token) : TakeCardOthers(take.Player, hand[0], hand[1], token));
    }

    private async Task DiscardCard(DiscardCard discard, CancellationToken token)
    {
        windows.Time.Hide();
        window.HideMarks();
        var (player, seat) = (discard.Board.Players[discard.Player], seats[discard.Player]);
        var (kept, discarded) = (player.Hands[0], player.DiscardPile.Top);
        cards[discarded.Id].IsOut = true;
        PlayLater(0.2f, Se.KrandelCardPlyConfirmMyCard);
        await Task.WhenAll(
            LayOpen(CardOf(discarded), seat, discarded.Value),
            IsShown(discard.Player) ? Hold(kept, Held(0), HeldScale, 0.6f, token) : LayHidden(CardOf(kept), seat, discard.Player.Value, 0.6f, token));
        TurnEnd(discard.Player);

        async Task LayOpen(Transform card, SeatPlace seat, int number)
        {
            var place = FaceUp(seat.Discard).Askew(number, 4);
            await Task.WhenAll(
                Move(card, place.Raised(0.15f).Position, 0.45f, Ease.OutQuart, token), Turn(card, place.Rotation, 0.45f, Ease.OutQuart, token),
                card.ScaleTo(seat.CardScale, 0.45f, Ease.OutQuart, token, SkipToken));
            await Rise(card, place.Position.Y, 0.2f, Ease.OutQuart, token);
        }
    }

    /// <summary>Whether we look into this player's hand.</summary>
    private bool IsShown(PlayerId player) => player == viewPlayer && match.MaySee(player);

    /// <param name="card">The left one, 0, or the right one, 1.</param>
    private Place HandPlaceOf(int card) => Held(HandPitch * (card - 0.5f));

    /// <summary>Both cards can be read side by side.</summary>
    private Task TakeCardSelf(Card held, Card drawn, CancellationToken token)
    {
        Play(Se.KrandelCardPlyPickTakeMyCard);
        return Task.WhenAll(Hold(held, HandPlaceOf(0), HeldScale, 0.5f, token), Draw());

        async Task Draw()
        {
            await LiftFromPile(drawn, token);
            await Hold(drawn, HandPlaceOf(1), HeldScale, 0.6f, token);
        }
    }

    /// <summary>Both are held over the seat like a fan, and nobody can tell which of the two is which.</summary>
    private Task TakeCardOthers(PlayerId player, Card held, Card drawn, CancellationToken token)
    {
        var (seat, side) = (seats[player], Chance() < 0.5f ? 1 : -1);
        return Task.WhenAll(Fan(held, side), Draw());

        async Task Draw()
        {
            await LiftFromPile(drawn, token);
            await Fan(drawn, -side);
        }

        Task Fan(Card card, int side)
        {
            var place = FaceDown(seat.Card + new Vector3(0.13f * side, 0.25f + 0.01f * side, -0.2f)).Turned(9 * side);
            return Hold(card, place, seat.CardScale, 0.5f, token);
        }
    }

    private async Task LiftFromPile(Card card, CancellationToken token)
    {
        await Wait(0.2f, token);
        ShowPileCount(pileCount - 1);
        await Rise(CardOf(card), CardOf(card).Position.Y + 0.1f, 0.2f, Ease.OutQuart, token);
        Play(Se.KrandelCardPlyPickNewCard);
    }
}
