namespace Zabo.Scene;

/// <summary>The chance, in percent, that draws without a prize have left for the next one.</summary>
public sealed class LotUserIconMemo : IStorable<LotUserIconMemo, VolatileStorage>
{
    public double Memo { get; set; }
}
