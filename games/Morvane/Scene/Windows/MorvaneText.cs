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
    ButtonKeep,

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
    HintKeep,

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
}

public static class MorvaneTextExtensions
{
    /// <summary>The small line below a button's label; hints stand in the order of their buttons.</summary>
    public static MorvaneText ToHint(this MorvaneText button) => button - MorvaneText.ButtonForward + MorvaneText.HintForward;
}
