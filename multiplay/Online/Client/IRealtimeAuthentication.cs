namespace VelkMultiplay.Realtime;

/// <summary>Proves to the service who connects.</summary>
public interface IRealtimeAuthentication
{
    /// <summary>For a connection that is made now.</summary>
    RealtimeAuthenticationValues GetAuthValues();
}

public sealed record RealtimeAuthenticationValues(string UserId, IReadOnlyList<(string Name, string Value)> Parameters);
