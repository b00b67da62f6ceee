namespace GameScene.Zentro;

/// <summary>
/// How many cards there are of each company, in one number, so that a search can add and take them at once: ten bits for each company, which
/// count hundredths of a card. There are never more than ten cards of a company.
/// </summary>
public readonly record struct Cards(ulong Packed)
{
    private const int Bits = 10;
    private const int Unit = 100;
    private const ulong Field = (1 << Bits) - 1;

    /// <summary>All cards of a game.</summary>
    public static Cards Deck { get; } =
        Sum(Constant.Companies.SelectMany(company => Enumerable.Repeat(company, (int)company + 5)).Select(One));

    public static Cards operator +(Cards a, Cards b) => new(a.Packed + b.Packed);

    public static Cards operator -(Cards a, Cards b) => new(a.Packed - b.Packed);

    public static Cards One(Company company) => new((ulong)Unit << Shift(company));

    /// <summary>A card that is of this company only with a certain chance.</summary>
    public static Cards Part(Company company, float rate) => new((ulong)(rate * Unit) << Shift(company));

    public static Cards Sum(IEnumerable<Cards> cards) => cards.Aggregate(default(Cards), (sum, more) => sum + more);

    public static Cards Of(IEnumerable<Card> cards) => Sum(cards.Select(card => One(card.Company)));

    /// <summary>Whole cards of a company.</summary>
    public int Count(Company company) => Hundredths(company) / Unit;

    public int Count() => Constant.Companies.Sum(Count);

    /// <summary>What one of these cards is likely to be.</summary>
    public Cards Average()
    {
        var (cards, count) = (this, Constant.Companies.Sum(Hundredths) / (float)Unit);
        return Sum(Constant.Companies.Select(company => Part(company, cards.Hundredths(company) / (float)Unit / count)));
    }

    private static int Shift(Company company) => Bits * (int)company;

    private int Hundredths(Company company) => (int)((Packed >> Shift(company)) & Field);
}
