using Ludaro.Online;

namespace VelkMultiplay.Realtime;

/// <summary>The last notice of a connection; it comes from this side.</summary>
public sealed record ConnectionLost(DisconnectCause Cause) : INotice;
