namespace Ludaro.Engine;

public sealed record WindowOptions(string Title, int Width = 1280, int Height = 720)
{
    /// <summary>Waits for the screen between frames; without a screen to wait for, <see cref="FrameLimit"/> holds.</summary>
    public bool VerticalSync { get; init; } = true;

    /// <summary>Frames a second at the most; 0 for as many as there can be.</summary>
    public int FrameLimit { get; init; } = 60;

    public bool FullScreen { get; init; }
}
