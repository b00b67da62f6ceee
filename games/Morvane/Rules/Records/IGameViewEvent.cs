using R3;

namespace GameScene.Morvane;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(IReadOnlyBoard Board) : IGameViewEvent;

public sealed record GameStart(IReadOnlyBoard Board) : IGameViewEvent;

public sealed record RoundStart(IReadOnlyBoard Board, bool FirstTurn) : IGameViewEvent;

/// <param name="Selected">Who has placed an explorer so far.</param>
public sealed record PutMyExplorer(IReadOnlyBoard Board, ReadOnlyReactiveProperty<UserId[]> Selected) : IGameViewEvent;

public sealed record PutMyExplorerAll(IReadOnlyBoard Board) : IGameViewEvent;

public sealed record TurnStart(IReadOnlyBoard Board) : IGameViewEvent;

public sealed record ReduceAir(PlayerId Player, IReadOnlyBoard Board, int PrevAir) : IGameViewEvent;

public sealed record ChangeDirection(PlayerId Player, IReadOnlyBoard Board, InputChangeDirection Input) : IGameViewEvent;

/// <param name="DiceNumber">What was rolled, before the carried stacks slow the diver down.</param>
public sealed record RollDiceAndMove(
    PlayerId Player, IReadOnlyBoard Board, InputRollDiceAndMove Input, int PrevPosition, uint Random, int DiceNumber) : IGameViewEvent;

public sealed record Search(PlayerId Player, IReadOnlyBoard Board, InputSearch Input) : IGameViewEvent;

public sealed record TurnFinish : IGameViewEvent;

/// <param name="TakenChips">Who got back, and what each diver carried.</param>
public sealed record PointCalculation(
    IReadOnlyBoard Board, IReadOnlyDictionary<PlayerId, (bool Returned, Chip[][] Chips)> TakenChips) : IGameViewEvent;

/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record ShowGameResult(IReadOnlyBoard Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;

public sealed record HideGameResult : IGameViewEvent;
