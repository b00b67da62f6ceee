namespace GameScene.Morvane.Text;

/// <summary>What the players of Morvane can do, and what comes of it.</summary>
public enum MorvaneText
{
    ButtonForward,
    ButtonForwardFirst,
    ButtonBack,
    ButtonPickup,
    ButtonNoop,
    ButtonDrop,
    ButtonRollDice,
    ButtonPutMyExplorer,

    /// <summary>Stands for the button that leads back to the question before.</summary>
    ButtonUiBack,

    HintForward,
    HintForwardFirst,
    HintBack,
    HintPickup,
    HintNoop,
    HintDrop,
    HintRollDice,
    HintPutMyExplorer,

    AskPutMyExplorer,
    AskFirst,
    AskEmptyHanded,
    AskWayWithOne,
    AskWay,
    AskOnWayHome,
    AskRoll,
    AskTreasure,
    AskDrop,
    AskNothingHere,

    EndAirGone,
    EndEveryoneHome,
    EndHome,
    EndNotHome,
    EndLosesOne,
    EndLoses,
    ReasonDeeper,

    TimeOverWay,
    TimeOverSearch,
}

public static class MorvaneTextExtensions
{
    /// <summary>The small line below a button's label.</summary>
    public static MorvaneText ToHint(this MorvaneText button) => button switch
    {
        MorvaneText.ButtonForward => MorvaneText.HintForward,
        MorvaneText.ButtonForwardFirst => MorvaneText.HintForwardFirst,
        MorvaneText.ButtonBack => MorvaneText.HintBack,
        MorvaneText.ButtonPickup => MorvaneText.HintPickup,
        MorvaneText.ButtonNoop => MorvaneText.HintNoop,
        MorvaneText.ButtonDrop => MorvaneText.HintDrop,
        MorvaneText.ButtonRollDice => MorvaneText.HintRollDice,
        MorvaneText.ButtonPutMyExplorer => MorvaneText.HintPutMyExplorer,
        _ => throw new ArgumentOutOfRangeException(nameof(button), button, null),
    };
}
