namespace Game.Tessaly;

/// <summary>What an explorer is good at.</summary>
public enum Role
{
    /// <summary>May end a move on a bare route piece, and lays the first one of a turn for less.</summary>
    Inventor,

    /// <summary>Gathers for less.</summary>
    Veteran,

    /// <summary>Has room for one more thing.</summary>
    Carrier,

    /// <summary>Moves the robot at the beginning of a turn.</summary>
    Engineer,

    /// <summary>Gets more out of equal dice.</summary>
    MoodMaker,

    /// <summary>May roll again.</summary>
    Rookie,

    /// <summary>Sees whether a supply is damaged.</summary>
    Inspector,

    /// <summary>Shares for nothing, once a turn.</summary>
    FlightSurgeon,

    /// <summary>Sets up the first generator of a turn for less.</summary>
    Mechanic,

    /// <summary>Gets more points beside a working generator.</summary>
    Athlete,

    /// <summary>Can do nothing special; several can be it.</summary>
    Trainee,

    /// <summary>Nobody's role.</summary>
    Unknown,
}
