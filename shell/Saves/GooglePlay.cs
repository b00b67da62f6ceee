namespace Zabo.Misc;

/// <summary>Who is signed in to the platform's game services. On the desktop nobody is.</summary>
public static class GooglePlay
{
    public static IPlatformAccount? Account { get; set; }

    /// <summary>Whether somebody is signed in afterwards.</summary>
    public static async Task<bool> Authenticate()
    {
        if (Account is not { IsSignedIn: false } account)
            return Account != null;
        using var log = Core.LogWithStopwatch("GooglePlay Login", "Authenticate");
        return await account.SignIn();
    }

    public static Result<string> GetName() => Account is { IsSignedIn: true } account
        ? VelkCore.Result.Success(account.DisplayName)
        : VelkCore.Result.Failure<string>(new InvalidOperationException("The user is not signed in."));
}

public interface IPlatformAccount
{
    bool IsSignedIn { get; }

    string DisplayName { get; }

    Task<bool> SignIn();
}
