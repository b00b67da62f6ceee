using VelkMultiplay.Realtime;

namespace Multiplay;

/// <summary>Why the online service can't be used: a few words for the player, and all that is known for the log.</summary>
internal static class OnlineTrouble
{
    private const string AuthenticationFailed = "Authentication failed";

    /// <param name="where">A region, a file or an address.</param>
    /// <param name="failure">What went wrong there.</param>
    public static void Note(string where, Exception failure) => MainLoop.Current.Noted($"Online service, {where}: " + failure switch
    {
        OperationCanceledException => "no answer",
        RealtimeDisconnectException { Cause: DisconnectCause.ClientLogic } => "no answer yet when the player gave up",
        RealtimeDisconnectException lost => $"{lost.Cause}. {lost.Details}",
        RealtimeCustomAuthenticationFailedException { Message: AuthenticationFailed } =>
            $"{AuthenticationFailed}. Either the key in online.json isn't the one of the service, or the clock of this computer is wrong.",
        _ => failure.GetBaseException().Message,
    });

    public static void NoteRegions(string? wanted) => MainLoop.Current.Noted(
        $"Online service: online.json names no servers for {(string.IsNullOrWhiteSpace(wanted) ? "any region" : $"the region {wanted}")}. "
        + "The regions are \"eu\", \"us\" and \"jp\"; \"\" stands for all others.");

    public static void NoteNoRoom(string region, RoomId code) => MainLoop.Current.Noted(
        $"Online service, {region}: there is no table {code.Value}. All servers are asked only if the options leave the server open.");

    /// <summary>Whether the service doesn't trust the program or the program not the service, a player can do the same.</summary>
    public static Exception Explain(Exception failure) => failure switch
    {
        RealtimeCustomAuthenticationFailedException refused => new CustomAuthenticationFailedException(refused.Message),
        RealtimeDisconnectException { Cause: DisconnectCause.Untrusted } => new CustomAuthenticationFailedException(AuthenticationFailed),
        _ => failure,
    };
}
