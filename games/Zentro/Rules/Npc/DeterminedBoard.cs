using VelkCore.Random;

namespace GameScene.Zentro;

/// <summary>
/// How the table may be, as far as one player knows: whatever that player can't see was drawn by chance from what is left. Moves are done and
/// taken back in place, and are not checked.
/// </summary>
public sealed class DeterminedBoard
{
    private readonly Stack<Step> steps = new();
    private readonly int players;

    /// <param name="viewer">Whose knowledge counts.</param>
    public DeterminedBoard(PlayerId viewer, Board board, ActionRecorder recorder, IRandom random)
    {
        players = board.Players.Count;
        (TurnPlayer, Phase) = (board.TurnPlayer.Value, board.Phase);
        LastTakenCard = Phase == Phase.PutCard ? board.LastTakenCardFromMarket?.Company : null;
        Chips = [.. board.Players.Select(player => player.CapitalChip)];
        Established = [.. board.Players.Select(player => Cards.Of(player.Established))];
        Monopoly = [.. Constant.Companies.Select(company =>
            board.Players.FirstOrDefault(player => player.AntiMonopolyChips.Contains(company))?.Id.Value ?? -1)];
        Market = [.. board.Market.Select(entry => (entry.Card.Company, entry.Coins))];

        var (own, known) = (board.PlayerOf(viewer).Hands, recorder.Estimate());
        PublicHands = [.. known.Hands.Select(Cards.Sum)];
        HiddenHands = new Cards[players];
        HiddenHands[viewer.Value] = Cards.Of(own) - PublicHands[viewer.Value];
        var unknown = new Queue<Company>(ListCards(recorder.Estimate(viewer, own).UnrevealedSet).Shuffle(random));
        foreach (var (seat, hand) in known.Hands.Index())
        {
            for (var left = seat == viewer.Value ? 0 : hand.Count - PublicHands[seat].Count(); left > 0; left--)
                HiddenHands[seat] += Cards.One(unknown.Dequeue());
        }
        Pile = [.. unknown.Skip(Constant.RemovedCards)];
    }

    public int TurnPlayer { get; private set; }

    public Phase Phase { get; private set; }

    /// <summary>Taken from the market in this turn; it can't go back there.</summary>
    public Company? LastTakenCard { get; private set; }

    /// <summary>By seat, the cards that only their holder has seen.</summary>
    public Cards[] HiddenHands { get; }

    /// <summary>By seat, the cards that everybody saw being taken.</summary>
    public Cards[] PublicHands { get; }

    public int[] Chips { get; }

    public Cards[] Established { get; }

    /// <summary>By company, who holds its chip; -1 for nobody.</summary>
    public int[] Monopoly { get; }

    public List<(Company Company, int Coins)> Market { get; }

    public Company[] Pile { get; }

    /// <summary>The next card of the pile.</summary>
    public int PileIndex { get; private set; }

    /// <summary>The round is over.</summary>
    public bool Finish => Phase == Phase.TakeCard && PileIndex == Pile.Length;

    public Cards HandOf(int player) => HiddenHands[player] + PublicHands[player];

    public void Move(Move move) => steps.Push(move switch
    {
        { Kind: MoveKind.TakeCardFromPile } => TakeFromPile(),
        { Kind: MoveKind.TakeCardFromMarket, Company: { } company } => TakeFromMarket(company),
        { Kind: MoveKind.PutCardToEstablished or MoveKind.PutCardToMarket, Company: { } company } => Put(move.Kind, company),
        _ => throw new ArgumentOutOfRangeException(nameof(move), move, null),
    });

    /// <summary>Takes back the latest move. A card that was taken from the market comes back as its last.</summary>
    public void Undo()
    {
        var step = steps.Pop();
        var (card, taken) = (Cards.One(step.Company), step.Kind is MoveKind.TakeCardFromPile or MoveKind.TakeCardFromMarket);
        if (taken)
            (Phase, LastTakenCard) = (Phase.TakeCard, step.LastTaken);
        else
            (Phase, TurnPlayer) = (Phase.PutCard, (TurnPlayer + players - 1) % players);
        var hands = step.IsPublic ? PublicHands : HiddenHands;
        hands[TurnPlayer] = taken ? hands[TurnPlayer] - card : hands[TurnPlayer] + card;
        switch (step.Kind)
        {
            case MoveKind.TakeCardFromPile:
                Chips[TurnPlayer] -= Tax(-1);
                PileIndex--;
                break;
            case MoveKind.TakeCardFromMarket:
                Chips[TurnPlayer] -= step.Coins;
                Market.Add((step.Company, step.Coins));
                break;
            case MoveKind.PutCardToEstablished:
                Established[TurnPlayer] -= card;
                Monopoly[(int)step.Company] = step.Holder;
                break;
            case MoveKind.PutCardToMarket:
                Market.Remove((step.Company, 0));
                break;
        }
    }

    private static IEnumerable<Company> ListCards(Cards cards) =>
        Constant.Companies.SelectMany(company => Enumerable.Repeat(company, cards.Count(company)));

    private Step TakeFromPile()
    {
        var step = new Step(MoveKind.TakeCardFromPile, Pile[PileIndex++], IsPublic: false, LastTakenCard);
        HiddenHands[TurnPlayer] += Cards.One(step.Company);
        Chips[TurnPlayer] -= Tax(1);
        (Phase, LastTakenCard) = (Phase.PutCard, null);
        return step;
    }

    /// <summary>Of equal cards the one with the most coins.</summary>
    private Step TakeFromMarket(Company company)
    {
        var richest = -1;
        for (var i = 0; i < Market.Count; i++)
        {
            if (Market[i].Company == company && (richest < 0 || Market[i].Coins >= Market[richest].Coins))
                richest = i;
        }
        var step = new Step(MoveKind.TakeCardFromMarket, company, IsPublic: true, LastTakenCard, Coins: Market[richest].Coins);
        Market.RemoveAt(richest);
        PublicHands[TurnPlayer] += Cards.One(company);
        Chips[TurnPlayer] += step.Coins;
        (Phase, LastTakenCard) = (Phase.PutCard, company);
        return step;
    }

    /// <summary>Rather a card that everybody knows than one that nobody has seen.</summary>
    private Step Put(MoveKind kind, Company company)
    {
        var (card, holder) = (Cards.One(company), Monopoly[(int)company]);
        var step = new Step(kind, company, PublicHands[TurnPlayer].Count(company) > 0, Holder: holder);
        (step.IsPublic ? PublicHands : HiddenHands)[TurnPlayer] -= card;
        if (kind == MoveKind.PutCardToMarket)
        {
            Market.Add((company, 0));
        }
        else
        {
            Established[TurnPlayer] += card;
            if (holder < 0 || Established[holder].Count(company) < Established[TurnPlayer].Count(company))
                Monopoly[(int)company] = TurnPlayer;
        }
        (Phase, TurnPlayer) = (Phase.TakeCard, (TurnPlayer + 1) % players);
        return step;
    }

    /// <summary>Lays coins onto each card on which the turn player pays, or takes them back; gives their number.</summary>
    private int Tax(int coins)
    {
        var sum = 0;
        for (var i = 0; i < Market.Count; i++)
        {
            var (company, before) = Market[i];
            if (Monopoly[(int)company] == TurnPlayer)
                continue;
            Market[i] = (company, before + coins);
            sum += coins;
        }
        return sum;
    }

    /// <summary>What it takes to undo a move.</summary>
    /// <param name="IsPublic">Whether the card is one that everybody knows.</param>
    private readonly record struct Step(
        MoveKind Kind, Company Company, bool IsPublic, Company? LastTaken = null, int Coins = 0, int Holder = -1);
}
