using PhysicsSimulator;
using R3;

namespace GameScene.Tumbrix;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board, IReadOnlyList<SimulatorHuman> PlacedHumans) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

public sealed record TurnStart(Board Board, PlayerId TurnPlayer) : IGameViewEvent;

public sealed record TurnEnd(Board Board, PlayerId TurnPlayer) : IGameViewEvent;

public sealed record StartRemoveHuman(Board Board, PlayerId TurnPlayer) : IGameViewEvent;

/// <summary>Who is lifted is known, but not yet what falls.</summary>
/// <param name="Placed">The person stood on the pile, and not in the water.</param>
public sealed record RemoveHumanNotice(Board Board, PlayerId TurnPlayer, HumanId RemoveHumanId, bool Placed, bool NeedsDrumRoll)
    : IGameViewEvent;

/// <param name="SceneAnimation">None for somebody who was in the water.</param>
/// <param name="Result">What fell with it, without the lifted person.</param>
public sealed record RemoveHuman(
    Board Board, PlayerId TurnPlayer, HumanId RemoveHumanId, SceneAnimation? SceneAnimation, SimulationResult Result, bool NeedsDrumRoll)
    : IGameViewEvent;

public sealed record StartPutObjects(Board Board, PlayerId TurnPlayer, HumanId HumanId, LumberId LumberId, ChestId ChestId) : IGameViewEvent;

/// <summary>A piece was put somewhere, and may still be put elsewhere.</summary>
public sealed record PutObjectsTemp(IPlacement Input) : IGameViewEvent;

/// <summary>All three pieces are placed, but it isn't known yet what falls.</summary>
public sealed record PutObjectsNotice(Board Board, PlayerId TurnPlayer, PutPieces New) : IGameViewEvent;

public sealed record PutObjects(Board Board, PlayerId TurnPlayer, PutPieces New, SceneAnimation SceneAnimation, SimulationResult Result)
    : IGameViewEvent;

/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
/// <param name="Record">Of this game.</param>
public sealed record ShowGameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose, GameRecord Record) : IGameViewEvent;

/// <summary>What a game has reached, whoever won.</summary>
/// <param name="PlayDate">When it ended, in seconds since 1970.</param>
/// <param name="PlayTime">How long it took, in milliseconds.</param>
/// <param name="MaxChestCount">The most chests that stood at once.</param>
/// <param name="MaxAreaSize">The largest area that the pile covered.</param>
public sealed record GameRecord(long PlayDate, long PlayTime, int MaxChestCount, double MaxAreaSize);
