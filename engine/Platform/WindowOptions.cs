namespace Ludaro.Engine;

public sealed record WindowOptions(string Title, int Width = 1280, int Height = 720)
{
    /// <summary>Shows each frame when the screen is ready for it.</summary>
    public bool VerticalSync { get; init; } = true;

    /// <summary>Frames a second at the most; 0 for as many as the screen shows.</summary>
    public int FrameLimit { get; init; }

    public bool FullScreen { get; init; }
}
