namespace Game.Tessaly;

/// <summary>What a player has done in a game.</summary>
public sealed record Statistics
{
    public int PlayTurn { get; init; }

    public int GainActionPoints { get; init; }

    public int UseActionPoints { get; init; }

    public int ActivateOgs { get; init; }

    public int DevelopRoute { get; init; }

    public int Share { get; init; }

    public int BeHitByStorm { get; init; }

    /// <summary>Dice, not rolls.</summary>
    public int ThrowDice { get; init; }

    /// <summary>All their faces together.</summary>
    public int DiceRolls { get; init; }

    public int PileShuffle { get; init; }

    /// <summary>The cards that were shuffled.</summary>
    public int RemainsAtPileShuffled { get; init; }
}
