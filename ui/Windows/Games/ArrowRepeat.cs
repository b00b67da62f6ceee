namespace Ui.Window;

/// <summary>Steps at once when one of two ways is held, and again and again while it stays held.</summary>
internal sealed class ArrowRepeat(Func<int> heldWay, Action<int> step)
{
    private const float FirstDelay = 0.4f;
    private const float Period = 0.2f;

    private int way;
    private float due;

    public async Task Run(CancellationToken token)
    {
        while (true)
        {
            await Frame.Next(token);
            Check(heldWay());
        }
    }

    private void Check(int held)
    {
        if (held != way)
        {
            way = held;
            due = Core.Time + FirstDelay;
            if (way != 0)
                step(way);
        }
        else if (way != 0 && Core.Time >= due)
        {
            due += Period;
            step(way);
        }
    }
}
