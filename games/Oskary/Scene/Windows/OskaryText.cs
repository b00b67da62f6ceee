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
}
