namespace Ui.UiElements;

/// <summary>Friends are invited by code; only the address is known.</summary>
public static class FriendInviteUiElements
{
    public const string Address = "Friend Invite";
}
