namespace Game.Zentro;

/// <summary>Why something can't be done now.</summary>
public enum PreconditionCheckErrors
{
    /// <summary>Nobody plays: the round is over, or not yet dealt.</summary>
    NotInPlay,

    /// <summary>It belongs to the other step of the turn.</summary>
    NotExpectedPhase,

    NotMyTurn,

    /// <summary>The card isn't there.</summary>
    MissingTarget,

    /// <summary>The player holds the chip against this company's monopoly.</summary>
    Monopoly,

    /// <summary>A card of the same company was taken from the market in this turn.</summary>
    LastTakenCompany,

    ShortChips,
}
