namespace PlatformEvent;

/// <summary>What the platform offers beside the game. The desktop has none of it: nobody is signed in.</summary>
public static class PlatformServices
{
    public static IAchievementService? Achievements { get; set; }

    public static IReviewService? Review { get; set; }

    /// <summary>Gives an invitation that is waiting at the platform.</summary>
    public static Func<Invitation?>? FetchInvitation { get; set; }

    /// <summary>Tells friends what the player is doing.</summary>
    public static Action<string>? ShowPresence { get; set; }
}

public interface IAchievementService
{
    bool IsSignedIn { get; }

    void Show();

    /// <summary>From 0 to 100 percent.</summary>
    void Report(AchievementId achievement, double progress);
}

public interface IReviewService
{
    /// <summary>False when the player can't be asked now.</summary>
    Task<bool> Request();

    Task Launch();
}
