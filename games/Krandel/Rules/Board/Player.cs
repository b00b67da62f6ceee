namespace Game.Krandel;

/// <summary>Somebody who bets on a hidden card. Only the board changes it.</summary>
public sealed class Player(PlayerId id)
{
    private readonly List<Card> hands = [];
    private readonly Pile<Card> discardPile = new();

    public PlayerId Id { get; } = id;

    /// <summary>What the player holds; bets lie on the table.</summary>
    public int Medals { get; internal set; } = Constant.InitialMedals;

    /// <summary>One card, or two while the player chooses between them; the new one is the last.</summary>
    public IReadOnlyList<Card> Hands => hands;

    public IReadOnlyPile<Card> DiscardPile => discardPile;

    /// <summary>On the own card in this round. Whoever passes leaves it there.</summary>
    public int Bet { get; private set; }

    public bool Passed { get; private set; }

    /// <summary>Whom this player supports in this round after passing, and with how much.</summary>
    public (Player Target, int Bet)? BetOnPlayer { get; private set; }

    /// <summary>How often in this game the player supported the winner of a round.</summary>
    public int BetOnPlayerWinCount { get; private set; }

    /// <summary>What this round has brought so far, without the own bet.</summary>
    public int WinMedals { get; private set; }

    /// <summary>What this round has cost, as a number below zero.</summary>
    public int LoseMedals { get; private set; }

    /// <summary>Both, and the medal that everybody gets when a round begins.</summary>
    public int RoundGainMedals => WinMedals + LoseMedals + 1;

    /// <summary>Everything that the player had lies on the table.</summary>
    public bool AllIn => Bet > 0 && Medals == 0;

    /// <summary>The largest bet that the player can reach.</summary>
    public int Stake => Medals + Bet;

    internal void BeginRound(Card dealt)
    {
        hands.Clear();
        discardPile.Clear();
        hands.Add(dealt);
        (Bet, Passed, BetOnPlayer, WinMedals, LoseMedals) = (0, false, null, 0, 0);
        Medals++;
    }

    internal void Take(Card card) => hands.Add(card);

    internal void Discard(Card card)
    {
        hands.Remove(card);
        discardPile.Put(card);
    }

    internal void RaiseTo(int bet) => (Medals, Bet) = (Stake - bet, bet);

    internal void Pass() => Passed = true;

    internal void Support(Player target, int bet)
    {
        BetOnPlayer = (target, bet);
        Medals -= bet;
    }

    internal void LoseBet() => LoseMedals -= Bet;

    internal void WinRound(int gain)
    {
        WinMedals += gain;
        Medals += gain + Bet;
    }

    /// <summary>A supporter gets twice the medals back, or nothing.</summary>
    internal void SettleSupport(Player winner)
    {
        var (target, bet) = BetOnPlayer!.Value;
        if (target != winner)
        {
            LoseMedals -= bet;
            return;
        }
        Medals += 2 * bet;
        WinMedals += bet;
        BetOnPlayerWinCount++;
    }
}
