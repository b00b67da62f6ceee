/*
 * Holds the fixed numbers and tables that the flow, the notes and the simulated hand look up.
 * Feelings is written down by feeling and turned round into CardEmotions, which finds the feelings
 * by card. FaceParts gets its chip numbers from the order of FaceChipShapes and the counts in
 * CountOf. Both tables are built once, when the class is initialised, and are handed out as
 * read-only.
 */
namespace Game.Pindle;

/// <summary>The models of the chips; each has two sides.</summary>
public enum FaceChipShapes
{
    /// <summary>
    /// The order from here on counts: chips are numbered along it, so A has 0 and 1, B has 2 and 3,
    /// K has 20 to 23 and L has 24 to 27. ChipPlaces.Waiting walks the same order, so the two agree
    /// on which chip is which.
    /// </summary>
    A,
    B,
    C,
    D,
    E,
    F,
    G,
    H,
    I,
    J,
    K,
    L,
}

public enum GameRounds
{
    Single,

    /// <summary>Everybody makes one face.</summary>
    AllPlayers,
}

/// <summary>What is fixed in every game.</summary>
public static class Constant
{
    public const GameRounds Rounds = GameRounds.AllPlayers;

    public const int MinPlayers = 3;

    public const int MaxPlayers = 8;

    public const int Options = 6;

    /// <summary>
    /// A card may stand in one group only, because ToDictionary throws on a second equal key. The
    /// field must stay above CardEmotions: static initialisers run from top to bottom, and it would
    /// still be null there. A pair is one combined value, so card 54 gives Joy | Trust, which is 1
    /// + 2 = 3.
    /// </summary>
    private static readonly (Emotions Feeling, int[] Cards)[] Feelings =
    [
        (Emotions.Joy, [27, 31, 39]),
        (Emotions.Trust, [71]),
        (Emotions.Fear, [35, 56]),
        (Emotions.Surprise, [20, 28, 65]),
        (Emotions.Sadness, [78]),
        (Emotions.Disgust, [21, 29, 45, 69, 70]),
        (Emotions.Anger, [4, 11, 17, 26]),
        (Emotions.Joy | Emotions.Trust, [54, 63, 73]),
        (Emotions.Joy | Emotions.Fear, [40, 44, 50]),
        (Emotions.Trust | Emotions.Fear, [38, 59]),
        (Emotions.Joy | Emotions.Surprise, [9, 23, 72]),
        (Emotions.Trust | Emotions.Surprise, [61, 64, 79]),
        (Emotions.Fear | Emotions.Surprise, [5, 16]),
        (Emotions.Trust | Emotions.Sadness, [18, 41, 66]),
        (Emotions.Fear | Emotions.Sadness, [6]),
        (Emotions.Surprise | Emotions.Sadness, [24, 48, 51, 74]),
        (Emotions.Fear | Emotions.Disgust, [25, 32]),
        (Emotions.Surprise | Emotions.Disgust, [3, 10, 15, 52, 75]),
        (Emotions.Sadness | Emotions.Disgust, [30, 47, 80]),
        (Emotions.Joy | Emotions.Anger, [55]),
        (Emotions.Trust | Emotions.Anger, [8, 13, 43]),
        (Emotions.Fear | Emotions.Anger, [58]),
        (Emotions.Surprise | Emotions.Anger, [14, 37]),
        (Emotions.Sadness | Emotions.Anger, [12, 19, 76]),
        (Emotions.Disgust | Emotions.Anger, [36, 46]),
        (Emotions.Joy | Emotions.Anticipation, [22, 33, 53]),
        (Emotions.Trust | Emotions.Anticipation, [49, 57]),
        (Emotions.Fear | Emotions.Anticipation, [7, 34, 62, 77]),
        (Emotions.Disgust | Emotions.Anticipation, [60, 67]),
        (Emotions.Anger | Emotions.Anticipation, [1, 2, 42, 68]),
    ];

    /// <summary>What the face of each card shows; by card.</summary>
    public static IReadOnlyDictionary<CardId, Emotions> CardEmotions { get; } = new SortedDictionary<CardId, Emotions>(
        Feelings.SelectMany(group => group.Cards.Select(card => (card, group.Feeling)))
            .ToDictionary(card => new CardId(card.card), card => card.Feeling));

    /// <summary>All chips, by their number: two of each shape, four of the two smallest.</summary>
    public static IReadOnlyDictionary<ChipId, FaceChipShapes> FaceParts { get; } = new SortedDictionary<ChipId, FaceChipShapes>(
        Enum.GetValues<FaceChipShapes>().SelectMany(shape => Enumerable.Repeat(shape, CountOf(shape)))
            .Index().ToDictionary(chip => new ChipId(chip.Index), chip => chip.Item));

    /// <summary>
    /// Compares by the order of declaration: A to J lie below K and give 2, K and L give 4. That
    /// makes 10 × 2 + 2 × 4 = 28 chips.
    /// </summary>
    public static int CountOf(FaceChipShapes shape) => shape < FaceChipShapes.K ? 2 : 4;

    public static class Achievements
    {
        public static IReadOnlyList<GameAchievement> All { get; } =
            [GameAchievement.Pindle1, GameAchievement.Pindle2, GameAchievement.Pindle3];
    }
}
