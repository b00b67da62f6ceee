using R3;

namespace GameScene.Halvex;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

/// <summary>Everything has been dealt.</summary>
public sealed record RoundStart(Board Board) : IGameViewEvent;

/// <summary>Everybody decides about their hand now.</summary>
public sealed record ChangeCardsOrientationStart(Board Board) : IGameViewEvent;

public sealed record ChangeCardsOrientation(PlayerId Player, Board Board, bool ChangeOrientation) : IGameViewEvent;

/// <summary>Everybody has decided.</summary>
public sealed record ChangeCardsOrientationResult(Board Board) : IGameViewEvent;

public sealed record TurnStart(PlayerId Player, Board Board) : IGameViewEvent;

/// <summary>A move has been made. The table still shows what the player has tried out so far.</summary>
public sealed record TurnAction(PlayerId Player, Board Board, Move Move) : IGameViewEvent;

public sealed record TurnEnd(PlayerId Player, Board Board) : IGameViewEvent;

/// <summary>The round has been scored.</summary>
public sealed record RoundResult(Board Board) : IGameViewEvent;

/// <param name="Closed">Who has seen enough.</param>
/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record ShowGameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;
