namespace Game.Ferrow;

public enum PlayerState
{
    SetUp,
    InPlay,
    TimeUp,
    FinishCorrect,
    FinishWrong,
}

/// <summary>Somebody with a square of tiles. Only the board changes what is counted; the tiles belong to whoever lays them.</summary>
public sealed class Player(PlayerId id, TileSetSyncData tiles)
{
    public PlayerId Id { get; } = id;

    /// <summary>The rounds that this player won, each with its time in milliseconds.</summary>
    public List<(Theme Theme, long Time)> WonThemes { get; } = [];

    /// <summary>Correct as well, but later.</summary>
    public List<(Theme Theme, long Time)> LoseThemes { get; } = [];

    public List<(Theme Theme, long Time)> WrongThemes { get; } = [];

    /// <summary>Stays as it lies from round to round.</summary>
    public TileSet TileSet { get; } = new(tiles);

    /// <summary>When the player was done with this round, in milliseconds; 0 before.</summary>
    public long Timestamp { get; internal set; }

    public PlayerState State { get; internal set; }

    /// <summary>None for people.</summary>
    public CpuLevel? CpuLevel { get; set; }

    public bool IsInPlay => State == PlayerState.InPlay;

    public int Score => 3 * WonThemes.Count + LoseThemes.Count;

    /// <summary>Of all correct rounds, in milliseconds.</summary>
    public long AverageTime =>
        WonThemes.Concat(LoseThemes).Sum(round => round.Time) / Math.Max(WonThemes.Count + LoseThemes.Count, 1);
}
