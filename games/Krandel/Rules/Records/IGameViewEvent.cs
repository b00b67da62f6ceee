using R3;

namespace GameScene.Krandel;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

/// <summary>Everybody has a card and one more medal.</summary>
public sealed record RoundStart(Board Board) : IGameViewEvent;

/// <summary>The player turns up a new Krandel card or takes a card.</summary>
public sealed record Action(Board Board, PlayerId Player) : IGameViewEvent;

public sealed record UpdateKrandel(Board Board, PlayerId Player) : IGameViewEvent;

/// <summary>The player has two cards now, and discards one of them.</summary>
public sealed record TakeCard(Board Board, PlayerId Player) : IGameViewEvent;

public sealed record DiscardCard(Board Board, PlayerId Player, CardId Card) : IGameViewEvent;

public sealed record BetStart(Board Board) : IGameViewEvent;

/// <summary>The player calls, raises or passes.</summary>
public sealed record Bet(Board Board, PlayerId Player) : IGameViewEvent;

public sealed record BetCall(Board Board, PlayerId Player) : IGameViewEvent;

public sealed record BetRaise(Board Board, PlayerId Player, int RaiseTo) : IGameViewEvent;

public sealed record BetPass(Board Board, PlayerId Player) : IGameViewEvent;

public sealed record BetFinish(Board Board) : IGameViewEvent;

/// <param name="Players">Everybody who now supports another player; nobody where there is nobody to choose between.</param>
public sealed record BetOnPlayer(Board Board, PlayerId[] Players) : IGameViewEvent;

/// <param name="IsLast">Nobody else is missing.</param>
public sealed record UpdateBetOnPlayer(Board Board, PlayerId Player, PlayerId Target, int Bet, bool IsLast) : IGameViewEvent;

public sealed record BetOnPlayerFinish(Board Board) : IGameViewEvent;

/// <summary>The round has been settled.</summary>
public sealed record RoundResult(Board Board) : IGameViewEvent;

/// <param name="Closed">Who has seen enough.</param>
/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record GameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;
