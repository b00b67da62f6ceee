/*
 * Draws the cloth of the table by computing the pattern in a shader from the position in the
 * world, so the mesh can be one plain sheet without a texture. TableAsset takes the mesh and the
 * material from here, and disposes the mesh.
 */
namespace GameScene.Krandel;

/// <summary>The table is upholstered: soft diamonds between folds that run from button to button, brightest around the throne.</summary>
internal static class Velvet
{
    private const float Size = 60;

    /// <summary>
    /// Folds run where a coordinate of place is whole, and buttons sit where both are: there soft
    /// falls to 1 - 0.34 - 0.3 = 0.36, while it is nearly 1 in the middle of a diamond. Darkening
    /// starts 1.2 from the throne and is full at 6.2. Invariant formatting keeps the decimal point
    /// in the inserted numbers, as a comma would break the shader.
    /// </summary>
    private static readonly Shader Look = new("Krandel velvet", surface: FormattableString.Invariant($$"""
        vec2 place = vec2(world.x + world.z * 1.12, world.x - world.z * 1.12) / 1.55;
        vec2 cell = abs(fract(place) - 0.5) * 2.0;
        vec2 fold = 1.0 - cell;
        float near = min(fold.x, fold.y);
        float button = length(fold);

        // Each cushion is lit from the upper left, where the candles are.
        vec2 inside = fract(place) - 0.5;
        float slope = inside.y * 0.9 - inside.x * 0.35;
        float soft = 1.0 - 0.34 * exp(-near * 9.0) - 0.3 * exp(-button * 5.0);
        color.rgb *= soft * (1.0 + 0.16 * slope);
        color.rgb += vec3(0.16, 0.08, 0.24) * smoothstep(0.075, 0.045, button);
        float away = length((world.xz - vec2({{TableScene.Throne.X}}, {{TableScene.Throne.Z}})) * vec2(0.8, 1.0));
        color.rgb = mix(color.rgb, color.rgb * vec3(0.3, 0.16, 0.4), smoothstep(1.2, 6.2, away));
        """));

    public static Material CreateMaterial() => new("Velvet") { Shader = Look, Color = Color.Hex("7A35D6"), Gloss = 0.05f, Order = 2 };

    public static Mesh CreateMesh() => Mesh.Sheet("Velvet", Size, Size, 1);
}
