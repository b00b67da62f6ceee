namespace Ludaro.Online.Service;

/// <summary>Holds back who sends more than a game ever does: its next message is read later.</summary>
internal sealed class Pace
{
    private const double CostsPerSecond = 300;
    private const double Saved = 3000;
    private const double BytesPerCost = 256;

    private long last = Environment.TickCount64;

    /// <summary>Whoever has just come has saved little: nobody gets more by connecting again and again.</summary>
    private double left = Saved / 10;

    public ValueTask Spend(int bytes, double cost = 1)
    {
        var now = Environment.TickCount64;
        left = Math.Min(Saved, left + (now - last) * CostsPerSecond / 1000) - cost - bytes / BytesPerCost;
        last = now;
        return left >= 0 ? ValueTask.CompletedTask : new ValueTask(Task.Delay((int)Math.Ceiling(-left * 1000 / CostsPerSecond)));
    }
}
