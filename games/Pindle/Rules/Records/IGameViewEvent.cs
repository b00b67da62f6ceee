using R3;

namespace GameScene.Pindle;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

/// <summary>A round begins.</summary>
public sealed record TurnStart(Board Board) : IGameViewEvent;

public sealed record MakeFace(Board Board) : IGameViewEvent;

public sealed record MakeFaceParts(Board Board, ChipLayout ChipLayout) : IGameViewEvent;

/// <summary>A chip was taken off the face.</summary>
public sealed record MakeFacePartsRelease(Board Board, ChipId Chip) : IGameViewEvent;

/// <param name="Skip">There is no chip on the face, and nothing to guess.</param>
public sealed record MakeFaceResult(Board Board, bool Skip) : IGameViewEvent;

/// <summary>The others may guess from now on.</summary>
public sealed record Guess(Board Board) : IGameViewEvent;

/// <param name="Skip">The face is done and empty: the guess counts for nothing.</param>
public sealed record GuessUpdate(Board Board, InputGuess Input, bool Skip) : IGameViewEvent;

public sealed record GuessResult(Board Board) : IGameViewEvent;

public sealed record GainPoints(Board Board) : IGameViewEvent;

public sealed record SkipRound : IGameViewEvent;

public sealed record TurnEnd(Board Board) : IGameViewEvent;

/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record ShowGameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;
