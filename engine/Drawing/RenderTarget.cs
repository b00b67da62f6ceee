namespace Ludaro.Engine;

public enum PixelFormat
{
    Bytes,
    HalfFloats,
}

/// <summary>A picture that cameras and <see cref="IRenderer"/> draw into.</summary>
public sealed class RenderTarget(string name, int width, int height, PixelFormat format = PixelFormat.Bytes) : GraphicsResource
{
    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    public PixelFormat Format { get; } = format;

    /// <summary>For smooth edges: 1 for none, 4 at the most.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>Smaller copies for a picture that is shown far away.</summary>
    public bool Mipmaps { get; init; }
}
