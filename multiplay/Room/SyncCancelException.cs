namespace VelkMultiplay;

/// <summary>The host refused this member, for a reason of its <see cref="IValidator"/>.</summary>
public sealed class SyncCancelException(int reason) : Exception
{
    public int Reason { get; } = reason;
}
