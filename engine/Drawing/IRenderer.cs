using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Shows the scene, and draws into pictures for those who ask.</summary>
public interface IRenderer : IDisposable
{
    RenderQuality Quality { get; set; }

    /// <summary>Calls to the driver that drew something in the last frame.</summary>
    int DrawCalls { get; }

    /// <summary>Draws all cameras and canvases.</summary>
    void DrawFrame();

    /// <summary>What the screen shows now.</summary>
    Texture Capture();

    void Clear(RenderTarget target, Color color);

    /// <summary>Draws a mesh with the material's colour, picture and values only: no light. Clip space runs from -1 to 1.</summary>
    void DrawMesh(
        RenderTarget target, Mesh mesh, Material material, Matrix4x4 toClip, Color color, ReadOnlySpan<float> values = default);

    /// <summary>Copies a whole texture or target, stretched, through a shader's surface piece if there is one.</summary>
    void Copy(GraphicsResource source, RenderTarget target, Shader? shader = null, ReadOnlySpan<float> values = default);

    /// <summary>Frees the pictures and texts that the last frame hasn't drawn. Those that are drawn again come back by themselves.</summary>
    void ForgetUnseen();

    /// <summary>Reads a target back, four floats a pixel, rows from the top.</summary>
    void Read(RenderTarget target, Span<float> pixels);
}
