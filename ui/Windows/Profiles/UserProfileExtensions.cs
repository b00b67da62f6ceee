/*
 * Saves a changed profile through the repository, and throws instead of saving while a mock
 * profile is set.
 */
namespace Ui.Window;

internal static class UserProfileExtensions
{
    /// <summary>Makes this the player's profile.</summary>
    public static Task Save(this UserProfile changed) => UserProfile.Mock == null
        ? Static.Repository.Commit(Command.Save(changed))
        : throw new InvalidOperationException("UserProfile.Mock != null");
}
