using R3;

namespace GameScene.Zentro;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

/// <summary>Everything has been dealt.</summary>
public sealed record RoundStart(Board Board) : IGameViewEvent;

public sealed record TurnStart(Board Board) : IGameViewEvent;

public sealed record TurnFinish : IGameViewEvent;

public sealed record DrawCardFromPile(Board Board, InputDrawCardFromPile Input) : IGameViewEvent;

public sealed record TakeCardFromMarket(Board Board, InputTakeCardFromMarket Input) : IGameViewEvent;

public sealed record PutCardToMarket(Board Board, InputPutCardToMarket Input) : IGameViewEvent;

public sealed record PutCardToEstablished(Board Board, InputPutCardToEstablished Input) : IGameViewEvent;

/// <summary>The round has been scored.</summary>
public sealed record PointCalculation(Board Board) : IGameViewEvent;

/// <param name="Closed">Who has seen enough.</param>
/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record ShowRoundResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;

public sealed record HideRoundResult : IGameViewEvent;

/// <inheritdoc cref="ShowRoundResult"/>
public sealed record ShowGameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;
