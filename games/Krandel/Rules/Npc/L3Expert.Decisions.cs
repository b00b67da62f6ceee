using VelkCore.Random;

namespace GameScene.Krandel;

/// <content>What the player does.</content>
internal sealed partial class L3Expert
{
    public async Task<IGameInputEvent> Decide(CancellationToken cancellationToken) => board.Phase switch
    {
        Phase.Action => DecideAction(),
        Phase.Discard => DecideDiscard(),
        Phase.Bet when level == CpuLevel.Normal => DecideBetNormal(),
        Phase.Bet => await DecideBet(cancellationToken),
        Phase.BetOnPlayer when level == CpuLevel.Normal => DecideBetOnPlayerNormal(),
        Phase.BetOnPlayer => await DecideBetOnPlayer(cancellationToken),
        _ => throw new InvalidOperationException($"Nobody moves in {board.Phase}"),
    };

    private IGameInputEvent DecideAction() => DrawRate(Krandel, Hand, unrevealedCards, Index) >= 0.5
        ? new InputActionTakeCard(player.Id) : new InputActionUpdateKrandel(player.Id);

    private InputDiscardCard DecideDiscard()
    {
        var (left, right) = (player.Hands[0], player.Hands[1]);
        var discardsRight = DiscardRightRate(Krandel, left.Value, right.Value, unrevealedCards, Index) >= 0.5;
        return new InputDiscardCard(player.Id, (discardsRight ? right : left).Id);
    }

    /// <summary>Takes the others' cards for any that can't be seen.</summary>
    private IGameInputEvent DecideBetNormal()
    {
        var discard = player.DiscardPile.Count > 0 ? player.DiscardPile.Top.Value : -1;
        var rate = unrevealedCards.WinRate(Krandel, Hand, discard, TieWinRate(Index));
        return FindBestBet(Math.Pow(rate, board.Participants.Count() - 1));
    }

    /// <summary>Also for the strongest: to count only those who would go along with each bet was tried, and lost more games.</summary>
    private async Task<IGameInputEvent> DecideBet(CancellationToken cancellationToken)
    {
        var counts = (await CountWins(await CardPossibilities(cancellationToken), cancellationToken))[player.Id];
        if (counts.Count == 0)
            return new InputBetPass(player.Id);
        return FindBestBet(counts.TryGetValue(Hand, out var count) ? count.Rate : 1.0 / (board.Participants.Count() + 1));
    }

    /// <summary>The lowest of equally good ones. Whoever would rather bet less than the others passes.</summary>
    private IGameInputEvent FindBestBet(double winRate)
    {
        var gains = new GainCalculator(board, player);
        var best = Enumerable.Range(player.Bet, Math.Min(Constant.RaiseMax, player.Stake) - player.Bet + 1)
            .MaxBy(bet => gains.Calculate(bet, allIn: bet == player.Stake, winRate, raised: 0));
        return best > board.CallMedals ? new InputBetRaise(player.Id, best)
            : best == board.CallMedals || IsWorthAShowdown ? new InputBetCall(player.Id)
            : new InputBetPass(player.Id);
    }

    /// <summary>Nobody gives the whole pot away for a single medal.</summary>
    private bool IsWorthAShowdown => board.Participants.Count() == 2 && board.CallMedals - player.Bet == 1;

    /// <summary>Anybody will do.</summary>
    private InputBetOnPlayer DecideBetOnPlayerNormal()
    {
        var target = board.Participants.ToArray().Sample();
        var most = Math.Min(target.Bet, player.Medals);
        return new InputBetOnPlayer(player.Id, target.Id, 1 + LinqExtensions.DefaultRandom.NextRange(most));
    }

    /// <summary>The likelier somebody wins, the likelier and the higher the player's support.</summary>
    private async Task<IGameInputEvent> DecideBetOnPlayer(CancellationToken cancellationToken)
    {
        var counts = await CountWins(await CardPossibilities(cancellationToken), cancellationToken);
        if (level == CpuLevel.Amazing)
            counts = await CountWins(CardPossibilitiesPerBet(counts), cancellationToken);
        (PlayerId Id, double Rate)[] targets = [.. board.Participants.Select(participant =>
        {
            var all = counts[participant.Id].Values;
            return (participant.Id, new WinCount(all.Sum(count => count.Wins), all.Sum(count => count.Losses)).Rate);
        })];
        var sum = targets.Sum(target => target.Rate);
        if (sum <= 0.1)
            return new InputBetOnPlayer(player.Id, targets.MaxBy(target => target.Rate).Id, 1);
        var (id, rate) = targets[LinqExtensions.DefaultRandom.LotIndex(targets.Select(target => target.Rate * target.Rate))];
        var bet = (rate / sum) switch { < 0.6 => 1, < 0.9 => 2, _ => 3 };
        return new InputBetOnPlayer(player.Id, id, Math.Min(bet, player.Medals));
    }

    /// <summary>Of the cards that a participant may hold, those with which this player would have bet as much; at least the best three.</summary>
    private Dictionary<PlayerId, UnrevealedCards> CardPossibilitiesPerBet(Dictionary<PlayerId, Dictionary<int, WinCount>> counts)
    {
        // One of them may only be in for the showdown.
        var isOpen = board.Participants.Count() == 2 && board.CallMedals == 1;
        return board.Participants.ToDictionary(participant => participant.Id, participant =>
        {
            var (gains, cards) = (new GainCalculator(board, participant), counts[participant.Id]);
            int[] justified = [.. cards.Keys.Where(card => isOpen || BestBet(card) >= participant.Bet)];
            return (justified.Length > 0 ? justified : cards.Keys.OrderByDescending(card => Gain(card, participant.Bet)).Take(3))
                .Aggregate(default(UnrevealedCards), (set, card) => set.With(card));

            int BestBet(int card) => Enumerable.Range(0, Constant.RaiseMax + 1).MaxBy(bet => Gain(card, bet));

            double Gain(int card, int bet)
            {
                var reached = Math.Min(bet, Math.Min(Constant.RaiseMax, participant.Stake));
                return gains.Calculate(
                    bet, reached >= participant.Stake, cards[card].Rate, Math.Max(0, reached - board.CallMedals));
            }
        });
    }
}
