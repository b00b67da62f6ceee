namespace GameScene.Oskary.Text;

/// <summary>What the game says to its detectives.</summary>
public enum OskaryText
{
    RoundStartMessage,
    NaviTurnSelf,
    NaviTurnOther,
    HeaderDescription,
    RoundResultDescription,
    RoundStartDescription,
    TruthExplained,
    Interview,
    GameNumberInformation,
    AlibiListTitle,

    /// <summary>With the suspect's letter.</summary>
    CulpritHighest,
    CulpritLowest,

    /// <summary>What the marks below a name mean.</summary>
    LookSeen,
    LookUnseen,
    LookAccused,
}
