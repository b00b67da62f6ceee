using R3;

namespace GameScene.Tessaly;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

/// <summary>Roles are given out.</summary>
public sealed record AssignRoleStart(Board Board) : IGameViewEvent;

/// <summary>The turn player chooses one.</summary>
public sealed record AssignRole(Board Board) : IGameViewEvent;

public sealed record AssignRoleSelect(Board Board, InputAssignRole Input) : IGameViewEvent;

public sealed record DecideOrderStart(Board Board) : IGameViewEvent;

/// <summary>The turn player chooses a place in the order of play.</summary>
public sealed record DecideOrder(Board Board) : IGameViewEvent;

public sealed record DecideOrderSelect(Board Board, InputDecidePlayerOrder Input) : IGameViewEvent;

public sealed record DecideOrderEnd(Board Board) : IGameViewEvent;

/// <param name="Selected">Who has landed so far.</param>
public sealed record PutMyPlayerObject(Board Board, ReadOnlyReactiveProperty<UserId[]> Selected) : IGameViewEvent;

public sealed record PutMyPlayerObjectAll(Board Board) : IGameViewEvent;

public sealed record TurnStart(Board Board) : IGameViewEvent;

/// <summary>The engineer moves the robot.</summary>
public sealed record MoveRobot(Board Board) : IGameViewEvent;

public sealed record MoveRobotResult(Board Board, InputMoveRobot Input) : IGameViewEvent;

/// <summary>The turn player chooses a card.</summary>
public sealed record RollDice(Board Board) : IGameViewEvent;

public sealed record RollDiceResult(Board Board, InputRollDice Input) : IGameViewEvent;

/// <summary>The rookie may roll again.</summary>
public sealed record ReRollDice(Board Board) : IGameViewEvent;

public sealed record ReRollDiceResult(Board Board, InputReRollDice Input) : IGameViewEvent;

/// <summary>The turn player chooses an action.</summary>
public sealed record TakeAction(Board Board) : IGameViewEvent;

public sealed record TakeActionResult(Board Board, PlayerId Player, ActionCommand Command) : IGameViewEvent;

public sealed record TakeActionRevert(Board Board) : IGameViewEvent;

/// <param name="Player">Whose actions are over; the board may be in the next turn already.</param>
public sealed record TakeActionEnd(Board Board, PlayerId Player) : IGameViewEvent;

/// <summary>The turn player can draw oxygen.</summary>
public sealed record ReplenishOxygen(Board Board) : IGameViewEvent;

public sealed record ReplenishOxygenResult(Board Board, InputReplenishOxygen Input) : IGameViewEvent;

public sealed record TurnEnd(Board Board) : IGameViewEvent;

/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record ShowGameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;
