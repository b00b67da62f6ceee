namespace Game.Pindle;

public enum Role
{
    FaceMaker,
    Guesser,
}

/// <summary>A seat. Only the board changes it.</summary>
public sealed class Player(PlayerId id)
{
    public PlayerId Id => id;

    /// <summary>In this round.</summary>
    public Role Role { get; internal set; }

    public int Point { get; internal set; }

    /// <summary>What the latest scored round has brought.</summary>
    public int LastGainPoint { get; internal set; }

    /// <summary>With an extra point for the fastest right guess.</summary>
    public bool WasFirstAnswererAtLastGainPoint { get; internal set; }

    /// <summary>In how many rounds the guess was right.</summary>
    public int CorrectAnsweredCount { get; internal set; }
}
