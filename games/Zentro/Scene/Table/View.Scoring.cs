/*
 * Plays the point count of a finished round on the table. CalculatePoint goes through the
 * companies one after the other: LayOpen brings down held cards and lifts the company's cards,
 * Count lowers them again one by one, and PayWinner sends the coins. The passes are tied together
 * by the lying lists, which LayOpen extends, and by laidCards, which tells cards on the table from
 * those still in a hand. LayOpen must come before Count, which takes off the height that LayOpen
 * has added. ShowRoundResult answers a separate event and opens the result window while the clock
 * is held.
 */
namespace GameScene.Zentro;

/// <content>
/// The end of a round, company by company: hands join what lies on the table, the cards of one company rise and are counted for everybody at once,
/// and who has the most is paid by the others.
/// </content>
public sealed partial class View
{
    /// <summary>
    /// Lift adds this to a card's height and Count takes it off again, so both must use the same
    /// value for the cards to land where they lay.
    /// </summary>
    private const float Lifted = 0.4f;

    private async Task CalculatePoint(PointCalculation scored, CancellationToken token)
    {
        var board = scored.Board;
        windows.Time.Hide();
        window.Line.Hide();
        window.ForgetMoves();
        HideStacks();
        // The board already counts held cards as Established, so laidCards decides what really
        // lies there. ToList gives each player a list that LayOpen can extend company by company.
        var lying = board.Players.ToDictionary(player => player.Id, player => player.Established.Where(card => laidCards.Contains(card.Id)).ToList());
        var trades = board.GetTradeDetail();
        await Task.WhenAll(Wait(1.8f, token), window.ShowRule(ZentroText.ScoringRule, token, SkipToken));
        Play(Se.ZentroResultStart);
        foreach (var company in Constant.Companies)
        {
            await Wait(1, token);
            // Started here but awaited only after LayOpen, so the announcement runs while the
            // cards come down, yet is over before the counting begins.
            var announcing = Task.WhenAll(window.ShowPayday(company, token, SkipToken), Hop(table.Bosses[(int)company], token));
            var counted = await LayOpen(board, company, lying, token);
            await announcing;
            await Count(company, counted, token);
            var trade = trades.GetValueOrDefault(company);
            window.TellPayment(trade);
            // Without a winner, or with nobody who has to pay, no coin moves and only the draw is
            // sounded. A company that has no entry in the trades goes that way too.
            if (trade is { Winner: { } winner, Losers.Count: > 0 })
            {
                await PayWinner(winner, trade.Losers, token);
            }
            else
            {
                Play(Se.ZentroResultDraw);
                await Wait(0.3f, token);
            }
            await window.HideCounts(token, SkipToken);
        }
        await Wait(1, token);
        await Task.WhenAll(window.HideRule(token, SkipToken), window.HidePayday(token, SkipToken));
    }

    /// <summary>Look, it's about me!</summary>
    private async Task Hop(Transform boss, CancellationToken token)
    {
        // Rise takes the height to reach, not a distance, so the boss ends at 0 wherever it began.
        await Rise(boss, 0.45f, 0.2f, Ease.OutQuart, token);
        await Rise(boss, 0, 0.4f, Ease.OutBounce, token);
    }

    /// <summary>Cards of the company that are still in hands come down; all that belong to it rise.</summary>
    /// <returns>By player, in the order in which they will be counted.</returns>
    private async Task<Dictionary<PlayerId, Transform[]>> LayOpen(
        Board board, Company company, Dictionary<PlayerId, List<Card>> lying, CancellationToken token)
    {
        var layouts = new List<(CardId Card, Place Place)>();
        var moving = new List<Task>();
        foreach (var player in board.Players)
        {
            var cards = lying[player.Id];
            // An array, because PutDown adds to laidCards while the cards move: a query read again
            // later would no longer find them.
            Card[] held = [.. player.Established.Where(card => card.Company == company && !laidCards.Contains(card.Id))];
            // Added before the layout is made, so that the places reckon with the new cards and
            // the passes of later companies find them lying.
            cards.AddRange(held);
            var positions = PositionsOf(player.Id);
            var layout = positions.CalcEstablishedPosition(cards);
            layouts.AddRange(layout);
            moving.Add(Slide(layout.Where(entry => laidCards.Contains(entry.Card)), AskewOnTable, token));
            // Held cards follow each other by 0.2 s, the third starting after 0.4 s. The count
            // begins anew for each player, so the hands empty side by side.
            moving.AddRange(held.Select((card, i) => PutDown(card.Id, layout.Single(entry => entry.Card == card.Id).Place, positions, 0.2f * i)));
            moving.Add(SlideChips(player, cards, token));
        }
        await Task.WhenAll(moving);
        laidCards.UnionWith(layouts.Select(entry => entry.Card));

        // Players without such a card keep an empty array, which Count filters out.
        var counted = lying.ToDictionary(
            player => player.Key, player => player.Value.Where(card => card.Company == company).Select(card => cards[card.Id].Transform).ToArray());
        Play(Se.ZentroResultCardLift);
        // Reversed over all players, so the last player's last card rises first. With ten cards
        // the last one starts after 0.27 s.
        await Task.WhenAll(counted.Values.SelectMany(pieces => pieces).Reverse().Select((piece, i) => Lift(piece, 0.03f * i)).ToArray());
        return counted;

        async Task PutDown(CardId card, Place place, PlayerPositions positions, float after)
        {
            await Wait(after, token);
            // Entered as the flight starts: from then on MoveOwnHand no longer shifts this card
            // along with the hand.
            laidCards.Add(card);
            await PutCardFromHandAnimation(card, place, positions, token);
        }

        async Task Lift(Transform piece, float after)
        {
            await Wait(after, token);
            await Rise(piece, piece.Position.Y + Lifted, 0.3f, Ease.InOutExpo, token);
        }
    }

    /// <summary>Step by step for all players at once; whoever has no more stops.</summary>
    private async Task Count(Company company, Dictionary<PlayerId, Transform[]> counted, CancellationToken token)
    {
        PlayerId[] owners = [.. counted.Where(player => player.Value.Length > 0).Select(player => player.Key)];
        await window.ShowCounts(owners, company, token, SkipToken);
        await Wait(0.5f, token);
        // The longest row sets the number of steps. With 3, 1 and 2 cards the first step moves
        // three players, the second two and the third one. If nobody has a card, Max is 0 and no
        // step is made.
        for (var step = 0; step < counted.Values.Max(pieces => pieces.Length); step++)
        {
            Play(Se.ZentroResultCardCount);
            await Task.WhenAll(owners.Where(player => counted[player].Length > step).Select(player => Task.WhenAll(
                Rise(counted[player][step], counted[player][step].Position.Y - Lifted, 0.3f, Ease.OutExpo, token),
                window.CountUp(player, step + 1, token, SkipToken))).ToArray());
        }
    }

    /// <summary>Everybody else pays a coin for each card. Who has none left owes it.</summary>
    private async Task PayWinner(PlayerId winner, IReadOnlyDictionary<PlayerId, int> losers, CancellationToken token)
    {
        Play(Se.ZentroResultWin);
        await window.HighlightWinner(winner, token, SkipToken);
        await Wait(0.2f, token);
        // One entry for each coin: losers who pay 2 and 1 give three coins that fly at the same
        // time.
        await Task.WhenAll(losers.SelectMany(loser => Enumerable.Repeat(loser.Key, loser.Value)).Select(loser =>
        {
            var purse = purses[loser];
            // Checked for each coin, so a purse that runs empty halfway goes into debt only for
            // the rest. The new coin appears just above the loser's coin place, which gives
            // TakeCoin something to take and the flight a start.
            if (purse.Regular.Count == 0)
            {
                purse.Debt++;
                CreateNewRegularCoin(purse).Transform.Position = PositionsOf(loser).Coin.Position + new Vector3(0, 0.1f, 0);
            }
            return TransferCoinToPlayer(TakeCoin(loser), winner, flipped: true, token);
        }).ToArray());
        await Wait(0.5f, token);
        await window.ReturnWinner(winner, token, SkipToken);
    }

    private async Task ShowRoundResult(ShowRoundResult result, CancellationToken token)
    {
        window.HidePoints();
        windows.Time.StartRoundResult(match.Model.PlayMode);
        // The clock has been started just before and is held until the method ends, even if
        // showing the window fails.
        using var pause = windows.Time.Pause(token);
        await windows.ShowRoundResult(result, token, SkipToken);
    }
}
