using R3;

namespace GameScene.Ferrow;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

/// <summary>There is a new pattern, which nobody has seen yet.</summary>
public sealed record RoundStart(Board Board) : IGameViewEvent;

/// <summary>Everybody sees the pattern, and then all begin at once.</summary>
/// <param name="Clock">Of this round. The table may start it below 0; it reads 0 when the players begin.</param>
public sealed record ReadyGo(Board Board, GameStopWatch Clock) : IGameViewEvent;

/// <param name="Player">Who is done with this round.</param>
/// <param name="Time">In milliseconds, as it was sent.</param>
/// <param name="Type">As the board has judged it.</param>
public sealed record Finish(Board Board, int Round, PlayerId Player, long Time, FinishType Type) : IGameViewEvent;

public sealed record RoundResult(Board Board) : IGameViewEvent;

/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
/// <param name="PlayDate">When the game ended, in seconds since 1970.</param>
public sealed record GameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose, long PlayDate) : IGameViewEvent;
