/*
 * Holds six floats, one per stone colour, which serve as counts of stones and as weights alike.
 * The Of overloads fill it from a function, a dictionary or stones, and Judge fills it with a
 * fixed value for gold. EvalValue multiplies such vectors colour by colour and takes the Sum.
 */
namespace GameScene.Ombrel;

/// <summary>A number for each colour.</summary>
public readonly record struct StoneVector(float Gold, float Red, float Orange, float Yellow, float Green, float Blue)
{
    /// <summary>
    /// Judge gives this to gold without asking its function, so neither Ending nor RevealedFactor
    /// in EvalValue scales what gold is worth.
    /// </summary>
    private const float GoldWorth = 0.333f;

    public float Sum => Gold + SumWithoutGold;

    public float SumWithoutGold => Red + Orange + Yellow + Green + Blue;

    public float this[StoneColor color] => color switch
    {
        StoneColor.Gold => Gold,
        StoneColor.Red => Red,
        StoneColor.Orange => Orange,
        StoneColor.Yellow => Yellow,
        StoneColor.Green => Green,
        StoneColor.Blue => Blue,
        _ => throw new ArgumentOutOfRangeException(nameof(color), color, null),
    };

    public static StoneVector operator +(StoneVector a, StoneVector b) =>
        new(a.Gold + b.Gold, a.Red + b.Red, a.Orange + b.Orange, a.Yellow + b.Yellow, a.Green + b.Green, a.Blue + b.Blue);

    public static StoneVector operator -(StoneVector a, StoneVector b) =>
        new(a.Gold - b.Gold, a.Red - b.Red, a.Orange - b.Orange, a.Yellow - b.Yellow, a.Green - b.Green, a.Blue - b.Blue);

    public static StoneVector Of(Func<StoneColor, float> value) => new(
        value(StoneColor.Gold), value(StoneColor.Red), value(StoneColor.Orange), value(StoneColor.Yellow), value(StoneColor.Green),
        value(StoneColor.Blue));

    /// <summary>
    /// The lookup has no fallback, so the dictionary needs an entry for all six colours, zeros
    /// included.
    /// </summary>
    public static StoneVector Of(IReadOnlyDictionary<StoneColor, int> counts) => Of(color => counts[color]);

    public static StoneVector Of(IEnumerable<Stone> stones)
    {
        var counts = stones.CountBy(stone => stone.Color).ToDictionary();
        // CountBy leaves out colours that no stone has; they become 0 here, and no stones at all
        // give six zeros.
        return Of(color => counts.GetValueOrDefault(color));
    }

    /// <summary>As <see cref="Of(Func{StoneColor, float})"/>, with the same value for gold wherever a computer judges.</summary>
    public static StoneVector Judge(Func<StoneColor, float> valueWithoutGold) =>
        Of(color => color == StoneColor.Gold ? GoldWorth : valueWithoutGold(color));
}
