namespace GameScene.Halvex.Text;

/// <summary>What the game says in its ring.</summary>
public enum HalvexText
{
    WordHalvex,
    WordShow,
    WordHalvexAndShow,
    ButtonChangeCardsOrientation,
    NaviStartPlayer,
    ButtonFixCardsOrientation,
    NaviChangeCardsOrientation,
    NaviHalvexDrawCard,
    NaviHalvexInsertCard,
    NaviShowCards,
    WordNoMinusPoint,
    WordSelecting,
    MemoCannotSelectHalvex,
    MemoCannotSelectShow,
    HelpDescription1,
    HelpDescription2,
    HelpDescription3,
    HelpPoints,

    // What the signs at a player's plate mean.
    HelpSignBoth,
    HelpSignStart,

    HelpTitle1,
    HelpTitle2,
    HelpTitle3,
    HelpWordCount2,
    HelpWordCount3,
    HelpWordSetSame,
    HelpWordSetSerial,
    HelpWordStrengthStrong,
    HelpWordStrengthWeak,
    WarningHalvex,

    /// <summary>To the others, with the name of whoever has to beat it.</summary>
    WarningHalvexOther,

    /// <summary>To whoever can only take a card then.</summary>
    WarningTakingEnds,

    // What has to be beaten.
    BeatNothing,
    BeatSingle,
    BeatMatching,
    BeatConsecutive,
    BeatHighestRun,
    BeatHighest,

    // Below the answers.
    HintHalvex,
    HintShow,
    HintHalvexAndShow,

    ButtonTurnCard,
    ButtonInsertCard,
    ButtonShowCards,
    ButtonBack,
    MemoMarkCards,
    MemoTooWeak,

    DidHalvex,
    DidShow,
    DidHalvexAndShow,

    /// <summary>Points, and cards left in hand.</summary>
    ResultReason,
}

public static class HalvexTextExtensions
{
    public static HalvexText ToText(this NaviSelect select) => select switch
    {
        NaviSelect.Halvex => HalvexText.WordHalvex,
        NaviSelect.Show => HalvexText.WordShow,
        _ => HalvexText.WordHalvexAndShow,
    };
}
