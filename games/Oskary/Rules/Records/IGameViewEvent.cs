using R3;

namespace GameScene.Oskary;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

public sealed record RoundStart(Board Board) : IGameViewEvent;

public sealed record TurnStart(Board Board) : IGameViewEvent;

/// <param name="Player">Who has just accused a suspect.</param>
public sealed record DeclareCriminal(PlayerId Player, Board Board, InputDeclareCriminal Input) : IGameViewEvent;

public sealed record TurnEnd(Board Board) : IGameViewEvent;

public sealed record RoundResult(Board Board) : IGameViewEvent;

/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record ShowGameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;
