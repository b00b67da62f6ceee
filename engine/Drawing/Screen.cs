using System.Numerics;

namespace Ludaro.Engine;

/// <summary>The size of the picture that players see, in pixels, and the part of it that nothing covers.</summary>
public sealed class Screen
{
    private Vector2 size = new(1280, 720);

    public Vector2 Size
    {
        get => size;
        set
        {
            size = Vector2.Max(value, Vector2.One);
            SafeArea = (Vector2.Zero, size);
        }
    }

    /// <summary>The size of the whole display that the window is on, in its own resolution, whatever a window has made of it.</summary>
    public Vector2 Display { get; set; } = new(1280, 720);

    /// <summary>Pixels to the inch; 0 when nobody knows.</summary>
    public float Dpi { get; set; }

    /// <summary>Whether the display must not go dark while nobody touches anything.</summary>
    public bool StaysAwake { get; set; }

    /// <summary>Its lower left corner and its size.</summary>
    public (Vector2 Corner, Vector2 Size) SafeArea { get; set; } = (Vector2.Zero, new Vector2(1280, 720));
}
