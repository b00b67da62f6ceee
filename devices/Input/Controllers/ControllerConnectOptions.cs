namespace Zabo.Input;

/// <summary>Controllers for that many players, whoever they are.</summary>
public sealed class DefaultControllerConnectOptions(int playerNum) : IControllerConnectOptions
{
    public int PlayerNum { get; } = playerNum;

    public IUserOrGuestPlayer[] Players { get; set; } = [];
}

/// <summary>A controller for each of these players.</summary>
public sealed class RequireControllerGameControllerConnectOptions(IUserOrGuestPlayer[] players) : IControllerConnectOptions
{
    public int PlayerNum => Players.Length;

    public IUserOrGuestPlayer[] Players { get; } = players;
}
