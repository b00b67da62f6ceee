using R3;

namespace GameScene.Ruskle;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

public sealed record ChooseCategory(Board Board) : IGameViewEvent;

public sealed record ChooseCategoryUpdate(InputChooseCategory Input, Board Board) : IGameViewEvent;

/// <summary>Everybody learns what they may know.</summary>
public sealed record ChooseCategoryResult(Board Board) : IGameViewEvent;

public sealed record DrawStart(Board Board) : IGameViewEvent;

/// <summary>The turn player draws a stroke.</summary>
public sealed record Draw(Board Board) : IGameViewEvent;

/// <param name="Stroke">As it counts: empty where the record held none that could be.</param>
public sealed record DrawResult(Board Board, PlayerId Player, LineStroke Stroke) : IGameViewEvent;

public sealed record Vote(Board Board) : IGameViewEvent;

public sealed record VoteUpdate(InputVote Input, Board Board) : IGameViewEvent;

public sealed record VoteResult(Board Board) : IGameViewEvent;

/// <summary>The impostor takes the device.</summary>
public sealed record AnswerTitleReady(Board Board) : IGameViewEvent;

public sealed record AnswerTitle(Board Board) : IGameViewEvent;

public sealed record AnswerTitleResult(Board Board, InputAnswerTitle Input) : IGameViewEvent;

/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record ShowGameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;
