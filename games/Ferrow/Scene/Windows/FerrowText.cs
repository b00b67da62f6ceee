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
    ResultAverageTimeWithNewLine,
    OperationChangeControlType,
    OperationFinish,
    OperationFlip,
    OperationSwap,
    HeaderResultCorrect,
    HeaderResultWrong,
    HeaderResultTimeUp,
    SoloCorrect,
    SoloWrong,
    DescriptionFinishTimer,
    Ready,
    Go,
    TouchFlip,
    TouchSwap,
}
