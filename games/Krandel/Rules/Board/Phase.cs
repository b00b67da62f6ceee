namespace Game.Krandel;

public enum Phase
{
    /// <summary>Between two rounds.</summary>
    SetUpRound,

    /// <summary>The turn player turns up a new Krandel card or takes a card.</summary>
    Action,

    /// <summary>The turn player has two cards and keeps one.</summary>
    Discard,
    Bet,

    /// <summary>Everybody who has passed stakes medals on somebody who hasn't, all at the same time.</summary>
    BetOnPlayer,
    RoundResult,
    GameResult,
}
