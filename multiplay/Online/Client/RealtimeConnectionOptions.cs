namespace VelkMultiplay.Realtime;

/// <param name="ApplicationId">The program that the service serves.</param>
/// <param name="ApplicationVersion">Members meet only with the same one.</param>
/// <param name="Region">The name under which the servers are known.</param>
/// <param name="Servers">Any of them will do.</param>
public sealed record RealtimeConnectionSettings(
    string ApplicationId, string ApplicationVersion, string Region, IReadOnlyList<Uri> Servers);

public sealed class RealtimeConnectionOptions
{
    /// <summary>Milliseconds without a word from the service until the connection counts as lost.</summary>
    public int DisconnectTimeout { get; set; } = 10000;
}
