namespace Ludaro.Engine;

/// <summary>How much work goes into a picture.</summary>
/// <param name="Scale">The resolution of the scene, as a part of the screen's; the user interface is always sharp.</param>
/// <param name="Samples">For smooth edges; 1 for none.</param>
/// <param name="ShadowTaps">How often a shadow is looked up for its soft edge: 1, 4 or 12.</param>
/// <param name="Anisotropy">How often a surface seen at a low angle is looked up, so that its picture stays sharp.</param>
/// <param name="Reflections">Polished surfaces show the light around them.</param>
public sealed record RenderQuality(
    float Scale, int Samples, int ShadowSize, int ShadowTaps, int Anisotropy, bool Reflections, bool PostProcessing)
{
    public static RenderQuality Low { get; } = new(1, 1, 1024, 1, 1, false, false);

    public static RenderQuality Medium { get; } = new(1, 2, 2048, 12, 4, true, true);

    public static RenderQuality High { get; } = new(1, 4, 2048, 12, 4, true, true);
}
