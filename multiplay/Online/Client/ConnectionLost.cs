using Ludaro.Online;

namespace VelkMultiplay.Realtime;

/// <summary>The last notice of a connection; it comes from this side.</summary>
/// <param name="Cause">In short.</param>
/// <param name="Details">What was wrong with the servers that didn't answer, for a log.</param>
public sealed record ConnectionLost(DisconnectCause Cause, string Details = "") : INotice;
