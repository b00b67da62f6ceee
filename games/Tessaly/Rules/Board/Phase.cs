/*
 * Tells the flow which step comes next and the people which input fits.
 */
namespace Game.Tessaly;

/// <summary>What happens next.</summary>
public enum Phase
{
    AssignRole,
    DecidePlayerOrder,
    MoveRobot,
    ConsumeOxygen,
    RollDice,
    ReRollDice,
    TakeAction,
    ReplenishOxygen,
    EndGameBecauseOxygenIsShort,
    EndGameBecauseEveryoneReturned,
}
