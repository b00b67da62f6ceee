/*
 * Leads from the entry of the players to the first turn. RoundStart clears away the last round,
 * shuffles and deals; the handlers after it show how hands are held, each by building a Tableau
 * and passing it to Arrange. Shuffle and Deal both take their sequence from DealOrder, so the pile
 * is stacked as it is dealt. While cards fly about, shown is null, and Deal sets it again through
 * its last Arrange.
 */
namespace GameScene.Halvex;

/// <content>A round begins: cards are shuffled and dealt, and everybody decides which way up to hold them.</content>
public sealed partial class View
{
    private const float SecondsToDeal = 0.45f;
    private const float BetweenCards = 0.045f;

    private Task GameStart(GameStart start, CancellationToken token) => ShowUntilPressed(() =>
    {
        Play(Se.HalvexPlayerEntry);
        return window.ShowPlayers(token, SkipToken);
    });

    private Task RoundStart(RoundStart round, CancellationToken token) => ShowUntilPressed(async () =>
    {
        var (board, look) = (round.Board, Tableau.Of(round.Board));
        sounds.Stop(0.5f);
        windows.Common.Round.Current = board.CurrentRound;
        foreach (var player in match.OrderedPlayers)
            window.Mark(player, null);
        window.MarkStart(null);
        // The window begins with empty hands and Deal counts them up. This is a copy, so look
        // keeps the cards that are to be dealt.
        window.Show(look with { Hands = [.. look.Hands.Select(hand => hand with { Cards = [] })] });
        await window.ShowTotals(board, token, SkipToken);
        // Null before anything was laid out: the cards then still lie where Setup put them, far
        // below the ring.
        if (shown != null)
            await Task.WhenAll(CleanUp(token), chips.Arrange(look, match.OrderedPlayers));
        Play(Se.HalvexRoundStart);
        // Must happen before Deal asks the layout for poses, or hands opened at the last round's
        // end would be dealt as open ones.
        layout.Open.Clear();
        // Keeps PutAllInPlace from pulling cards out of the shuffle when the window changes.
        shown = null;
        await Task.WhenAll(BeginMusic(), Shuffle(look, token), window.ShowRound(board, token, SkipToken));
        window.HideTitle(token, SkipToken).Detach();
        await Deal(look, token);
        window.MarkStart(board.StartPlayer.Id);

        async Task BeginMusic()
        {
            await Wait(1.2f, token);
            Play(Music.Preparation);
        }
    });

    /// <summary>Everything flies out of the ring.</summary>
    private Task CleanUp(CancellationToken token)
    {
        Play(Se.HalvexCleanupField);
        return Task.WhenAll(cards.Values.Select(card => card.Transform).Select(card =>
        {
            // Stops a movement still under way, which would otherwise work against the flight.
            Tween.Renew(card);
            // Z is our left and right: a card at Z 0.5 leaves to the right, one at 0 or below to
            // the left.
            return Move(card, card.Position + TableScene.At(card.Position.Z > 0 ? 8 : -8, 1, 0), 0.5f, Ease.InQuart, token);
        }).ToArray());
    }

    /// <summary>On the pedestal, where everybody sees it.</summary>
    private async Task Shuffle(Tableau look, CancellationToken token)
    {
        var pile = new Place(TableScene.Pedestal, Rotation.Look(TableScene.At(0, 0, 1)) * Rotation.About(Vector3.UnitZ, 180));
        // Poses may have left cards at another scale; beaten ones, for instance, are enlarged to
        // 1.2.
        foreach (var card in cards.Values)
            card.Transform.LocalScale = Vector3.One;
        await new Shuffle(pile, Aside: TableScene.At(0.62f, 0.4f, 0), CutAway: TableScene.At(-0.6f, 0.3f, 0))
            .Run([.. DealOrder(look).Select(deal => cards[deal.Card])], PlayShuffle, token, SkipToken);
    }

    private void PlayShuffle(ShuffleSound moment)
    {
        if (moment == ShuffleSound.Fall)
            Play(Se.HalvexNewCards1);
        else if (moment == ShuffleSound.Riffle)
            Play(Se.HalvexNewCards2);
    }

    /// <summary>Card by card, to one player after the other.</summary>
    private async Task Deal(Tableau look, CancellationToken token)
    {
        Play(Se.HalvexNewCards3);
        // Worked out once for the full hands, so a card flies straight to its final place though
        // its neighbours are still missing.
        var poses = layout.Cards(look).ToDictionary(card => card.Card, card => card.Pose);
        await Task.WhenAll(DealOrder(look).Select(async (deal, i) =>
        {
            // Starts are staggered by 0.045 seconds and a flight takes 0.45, so card 10 leaves as
            // card 0 arrives.
            await Go(cards[deal.Card].Transform, poses[deal.Card], SecondsToDeal, Ease.InOutQuart, after: BetweenCards * i);
            // DealOrder gives everybody one card before anybody gets the next. With four hands,
            // cards 0 to 3 count as 1 and cards 4 to 7 as 2. This relies on all hands being as
            // large as the first.
            window.CountCards(deal.Player, i / look.Hands.Count + 1);
        }).ToArray());
        // The cards are in place already; this sets shown, brings window and chips up to date, and
        // lets PutAllInPlace work again.
        await Arrange(look, 0);
    }

    /// <summary>Everybody's last card first, so that each next one lies in front of it.</summary>
    private IEnumerable<(PlayerId Player, CardId Card)> DealOrder(Tableau look) =>
        Enumerable.Range(0, look.Hands[0].Cards.Count).Reverse()
            .SelectMany(i => match.OrderedPlayers.Select(player => (player, look.HandOf(player).Cards[i].Id)));

    private void ChangeCardsOrientationStart(ChangeCardsOrientationStart start)
    {
        foreach (var player in match.OrderedPlayers)
            window.Mark(player, HalvexText.WordSelecting);
        windows.Time.Start(match.TimeLimit, match.MyPlayerIds.Count > 0, SkipToken);
    }

    /// <summary>Our hand as it would be.</summary>
    private void PreviewOrientation(PreviewOrientation preview)
    {
        Play(Se.HalvexChangeDeckDirection);
        // Starts from the match's board each time, not from what is shown, so a preview that isn't
        // turned brings the hand back as it was.
        Arrange(Tableau.Of(match.Board).With(preview.Player, hand => hand with
        {
            Cards = preview.IsTurned ? [.. hand.Cards.Select(card => card with { Orientation = card.Orientation.Reverse() })] : hand.Cards,
        }), 0.5f, Ease.InOutQuart).Detach();
    }

    private Task ChangeCardsOrientation(ChangeCardsOrientation choice, CancellationToken token)
    {
        window.Mark(choice.Player, null);
        // Of somebody else's choice just the mark disappears; the cards follow in
        // ChangeCardsOrientationResult, when the board is arranged for everybody.
        if (!match.IsHere(choice.Player))
            return Task.CompletedTask;
        Play(Se.HalvexCommonExecute);
        return Arrange(Tableau.Of(choice.Board), 0.3f);
    }

    private async Task ChangeCardsOrientationResult(ChangeCardsOrientationResult result, CancellationToken token)
    {
        windows.Time.Hide();
        Play(Music.Turns, fadeTime: 0.5f);
        await Arrange(Tableau.Of(result.Board), 0.3f);

        // Computers decide at once, and whoever watches them would never read who starts.
        if (match.MyPlayerIds.Count == 0)
            await Wait(1.2f, token);
    }
}
