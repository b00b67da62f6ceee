using R3;

namespace GameScene.Ombrel;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

public sealed record RoundStart(Board Board) : IGameViewEvent;

public sealed record AuctionStart(Board Board) : IGameViewEvent;

/// <param name="Player">Who has just bid.</param>
public sealed record Bid(PlayerId Player, Board Board, InputBid Input) : IGameViewEvent;

public sealed record AuctionEnd(Board Board) : IGameViewEvent;

public sealed record RoundResult(Board Board) : IGameViewEvent;

/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record ShowGameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;
