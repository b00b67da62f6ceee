namespace VelkMultiplay.Realtime;

/// <summary>Proves to the service who connects.</summary>
public interface IRealtimeAuthentication
{
    /// <summary>For a connection that is made now.</summary>
    RealtimeAuthenticationValues GetAuthValues();
}

/// <param name="UserId">Who plays.</param>
/// <param name="Secret">Nobody else can say it: who does takes the place of a lost connection.</param>
/// <param name="Parameters">What the service asks for.</param>
public sealed record RealtimeAuthenticationValues(string UserId, Guid Secret, IReadOnlyList<(string Name, string Value)> Parameters);
