namespace GameScene.Ferrow.Text;

/// <summary>What the game says to those who play.</summary>
public enum FerrowText
{
    GameDescriptionNormal,
    GameScoreDescriptionNormal,
    GameDescriptionTimeAttack,
    GameDescriptionForHeader,
    ControllerControlTypeNormalA,
    ControllerControlTypeNormalB,
    ControllerControlTypeQuickA,
    ControllerControlTypeQuickB,
    ControlTypeTitle,
    RemainingScore1,
    RemainingScore2,
    RemainingTime,
    FirstCorrect,
    RoundWon,
    RoundLost,
    ResultAverageTimeWithNewLine,
    OperationChangeControlType,
    OperationFinish,

    /// <summary>Below it: a press isn't enough.</summary>
    FinishHint,
    CountdownCaption,
    OperationFlip,
    OperationSwap,
    HeaderResultCorrect,
    HeaderResultWrong,
    HeaderResultTimeUp,

    /// <summary>All tiles were right, but the player hasn't said so.</summary>
    HeaderResultNotDone,
    SoloCorrect,
    SoloWrong,
    DescriptionFinishTimer,
    Ready,
    Go,
    TouchFlip,
    TouchSwap,
    OwnCorrect,
    OwnRoundWon,
    ResultWrong,
    ResultWon,
    ResultPoints,
}
