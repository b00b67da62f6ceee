namespace GameScene.Krandel;

/// <summary>
/// One decision of a computer player. It knows what lies open, and asks what the others must hold to have done what they did.
/// </summary>
internal sealed partial class L3Expert
{
    /// <summary>How likely each player who acts later leaves the Krandel card as it is.</summary>
    private const double Stays = 0.8;

    private readonly Player player;
    private readonly Board board;
    private readonly CpuLevel level;

    /// <summary>What the player can't see.</summary>
    private readonly UnrevealedCards unrevealedCards;

    /// <summary>What lies nowhere open: what others see of the game, without knowing the player's card.</summary>
    private readonly UnrevealedCards otherPlayersUnrevealedCards;

    public L3Expert(PlayerId player, Board board, CpuLevel level)
    {
        (this.player, this.board, this.level) = (board.Players[player], board, level);
        otherPlayersUnrevealedCards = UnrevealedCards.Of(
            board.AllCards.Except(board.Krandel).Except(board.PlayerOrder.SelectMany(other => other.DiscardPile)));
        unrevealedCards = this.player.Hands.Aggregate(otherPlayersUnrevealedCards, (unseen, card) => unseen.Without(card.Value));
    }

    private int Hand => player.Hands[0].Value;

    private int Krandel => board.Krandel.Top.Value;

    private int Index => board.PlayerOrder.Index().Single(place => place.Item == player).Index;

    /// <summary>From one half on it is better to take a card than to turn up a new Krandel card.</summary>
    /// <param name="index">The player's place in the order.</param>
    private double DrawRate(int krandel, int hand, UnrevealedCards unseen, int index)
    {
        var (drawing, turningUp) = (0.0, 0.0);
        foreach (var next in unseen)
        {
            drawing += Math.Max(KeepRate(krandel, next, hand, unseen, index), KeepRate(krandel, hand, next, unseen, index));
            turningUp += unseen.WinRate(next, hand, -1, TieWinRate(index));
        }
        return Compare(drawing / unseen.Count, turningUp / unseen.Count);
    }

    /// <summary>From one half on it is better to discard the right card, which has just been taken.</summary>
    private double DiscardRightRate(int krandel, int left, int right, UnrevealedCards unseen, int index) =>
        Compare(KeepRate(krandel, left, right, unseen, index), KeepRate(krandel, right, left, unseen, index));

    /// <summary>The chance to win with a card, also if somebody still changes the Krandel card.</summary>
    private double KeepRate(int krandel, int kept, int discarded, UnrevealedCards unseen, int index)
    {
        var tie = TieWinRate(index);
        var now = unseen.WinRate(krandel, kept, discarded, tie);
        var stays = level == CpuLevel.Normal ? 1 : Math.Pow(Stays, board.Players.Count - index - 1);
        if (stays >= 1)
            return now;
        var changed = 0.0;
        foreach (var next in unseen)
            changed += unseen.WinRate(next, kept, discarded, tie);
        return stays * now + (1 - stays) * changed / unseen.Count;
    }

    /// <summary>Who acts earlier wins more ties.</summary>
    private double TieWinRate(int index) => 1 - index / (board.Players.Count - 1.0);

    /// <summary>The share of the first of two chances; a clear case is all or nothing.</summary>
    private static double Compare(double first, double second)
    {
        var (better, worse) = (Math.Max(first, second), Math.Min(first, second));
        var isClear = first + second < 0.1 || (better > worse && (better > 0.8 || better > worse + 0.5));
        return isClear ? (first > second ? 1 : 0) : first / (first + second);
    }
}
