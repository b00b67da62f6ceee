/*
 * Keys for the game's texts, turned into words by a translator such as the one ResultWindow holds.
 * ToInfoText maps a refused move's error to one of the Info keys.
 */
namespace GameScene.Zentro.Text;

/// <summary>What the game says to its investors.</summary>
public enum ZentroText
{
    InfoMonopoly,
    InfoLogicError,
    InfoLastTakenCompany,
    InfoShortChips,

    NaviDrawCardOnlyPile,
    NaviDrawCardOnlyMarket,
    NaviDrawCard,
    NaviPutCard,

    ChoiceAreaSelecting,
    ChoiceCardSelecting,
    ChoiceHandSelecting,

    Goal,
    ScoringRule,

    PaydayQuestion,
    PaydayGets,
    PaydayMost,
    PaydayPays,
    PaydayTie,
    PaydayAlone,
    PaydayNone,
    /// <summary>
    /// Takes the highest card count, while ResultAlone takes the winner's name.
    /// </summary>
    ResultTie,
    ResultAlone,

    MoveDraw,
    MoveTake,
    MoveKeep,
    MoveSell,
    MoveChip,

    /// <summary>
    /// ResultWindow.GetReason picks among these; coins and points take a number, payday and turn
    /// order a player's name, the others nothing.
    /// </summary>
    ReasonRound,
    ReasonCoins,
    ReasonPayday,
    ReasonTurnOrder,
    ReasonPoints,
    ReasonFirsts,
    ReasonSeconds,
    ReasonLastRound,
}

/// <summary>
/// Four errors share InfoLogicError. A value without an arm throws, so a new error needs one here.
/// </summary>
public static class ZentroTextExtensions
{
    /// <summary>Why something can't be done.</summary>
    public static ZentroText ToInfoText(this PreconditionCheckErrors checkErrors) => checkErrors switch
    {
        PreconditionCheckErrors.Monopoly => ZentroText.InfoMonopoly,
        PreconditionCheckErrors.LastTakenCompany => ZentroText.InfoLastTakenCompany,
        PreconditionCheckErrors.ShortChips => ZentroText.InfoShortChips,
        PreconditionCheckErrors.NotInPlay or PreconditionCheckErrors.NotExpectedPhase or PreconditionCheckErrors.NotMyTurn
            or PreconditionCheckErrors.MissingTarget => ZentroText.InfoLogicError,
        _ => throw new ArgumentOutOfRangeException(nameof(checkErrors), checkErrors, null),
    };
}
