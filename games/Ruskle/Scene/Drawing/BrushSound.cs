using VelkSound;

namespace GameScene.Ruskle;

/// <summary>Wax on paper: the faster it is drawn, the louder.</summary>
internal sealed class BrushSound : IDisposable
{
    /// <summary>Over which the speed is taken.</summary>
    private const float Seconds = 0.1f;
    private const float Slowest = 10;
    private const float Fastest = 300;

    private readonly Queue<(Vector2 Place, float Time)> way = new();
    private readonly IPlayLoopsDisposer? loop = SoundHolder.Get(Se.RuskleDrawLoop)?.PlayLoops();

    public BrushSound() => loop?.Source?.Volume = 0;

    /// <param name="time">None while the crayon is off the paper.</param>
    public void Play(Vector2 place, float? time)
    {
        if (time is not { } now)
        {
            way.Clear();
            loop?.Source?.Volume = 0;
            return;
        }
        way.Enqueue((place, now));
        while (way.Count > 2 && way.Peek().Time < now - Seconds)
            way.Dequeue();
        var (from, since) = way.Peek();
        var speed = now > since ? Vector2.Distance(from, place) / (now - since) : 0;
        loop?.Source?.Volume = Math.Clamp((speed - Slowest) / (Fastest - Slowest), 0, 1);
    }

    public void Dispose() => loop?.Dispose();
}
