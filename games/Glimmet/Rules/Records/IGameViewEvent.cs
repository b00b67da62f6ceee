using R3;

namespace GameScene.Glimmet;

/// <summary>What the flow tells the table; it goes on when the table has shown it. The board in it is the live one.</summary>
public interface IGameViewEvent;

public sealed record Setup(Board Board) : IGameViewEvent;

public sealed record GameStart(Board Board) : IGameViewEvent;

/// <summary>At a shared device somebody is called to draw, and the others to look away.</summary>
public sealed record SetupMakeDifferences(Board Board, PlayerId Player) : IGameViewEvent;

/// <param name="Players">Who draws now.</param>
public sealed record StartMakeDifferences(Board Board, IReadOnlyList<PlayerId> Players) : IGameViewEvent;

public sealed record FinishMakeDifferences(Board Board, PlayerId Player) : IGameViewEvent;

/// <summary>All have drawn; at a shared device everybody may look again.</summary>
public sealed record SetupFinishMakeDifferencesAll(Board Board) : IGameViewEvent;

public sealed record StartFinishMakeDifferencesAll(Board Board) : IGameViewEvent;

/// <summary>It is said whose lines are searched next.</summary>
public sealed record SpotDifferences(Board Board, Player MainPlayer) : IGameViewEvent;

/// <summary>The search begins for everybody at once.</summary>
public sealed record SpotDifferencesSynced(Board Board, Player MainPlayer) : IGameViewEvent;

/// <summary>Somebody may answer, and the clock stands still.</summary>
public sealed record SpotDifferenceAccept(Board Board, InputSpotDifferenceChallenge Challenge) : IGameViewEvent;

/// <param name="MainPlayer">Whose lines are searched.</param>
public sealed record Answer(Board Board, Player MainPlayer, InputSpot Input, InputSpotDifferenceChallenge Challenge, bool Bonus, bool Correct)
    : IGameViewEvent;

/// <summary>A seat searches no longer.</summary>
public sealed record SpotDifferenceFinishedReceive(Board Board, PlayerId Player) : IGameViewEvent;

/// <summary>What nobody found is revealed.</summary>
public sealed record SpotDifferencesResult(Board Board, Player MainPlayer) : IGameViewEvent;

/// <param name="Duration">The seconds for which everybody looks at the finished picture.</param>
public sealed record AppreciateStart(Board Board, Player MainPlayer, int Duration) : IGameViewEvent;

public sealed record AppreciateFinish(Board Board, Player MainPlayer) : IGameViewEvent;

/// <summary>Somebody who draws alone is done, and the picture is framed.</summary>
public sealed record MakeOnlySetup(Board Board, Player MainPlayer) : IGameViewEvent;

/// <summary>From then on they look at it for as long as they like.</summary>
public sealed record MakeOnlyStart(Board Board, Player MainPlayer) : IGameViewEvent;

/// <param name="NeedClose">This device's user is one of those who must close the result.</param>
public sealed record ShowGameResult(Board Board, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGameViewEvent;
