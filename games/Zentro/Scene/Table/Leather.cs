namespace GameScene.Zentro;

/// <summary>The top of the table: dark leather with the market let into its middle, and seams between the players' parts.</summary>
internal static class Leather
{
    /// <summary>How often the grain repeats in one unit of the table.</summary>
    private const float Grain = 1.4f;

    private static readonly Shader Look = new("Zentro leather", surface: FormattableString.Invariant($$"""
        vec2 half_ = vec2({{TableScene.MarketHalf.X}}, {{TableScene.MarketHalf.Y}});
        vec2 place = abs(world.xz);
        vec2 over = place - half_ + 0.16;
        float market = length(max(over, 0.0)) + min(max(over.x, over.y), 0.0) - 0.16;
        color.rgb *= mix(vec3(1.0), vec3(1.2, 1.75, 2.3), smoothstep(0.006, -0.006, market));
        color.rgb *= 1.0 - 0.45 * smoothstep(0.05, 0.0, abs(market));
        float side = abs(place.x - half_.x - 0.045);
        float seam = place.y > half_.y ? side : 1.0;
        color.rgb *= 1.0 - 0.4 * smoothstep(0.02, 0.0, seam);
        float along = market < 0.3 && place.y < half_.y + 0.06 ? (place.x > half_.x ? world.z : world.x) : world.z;
        float thread = min(abs(market + 0.07), place.y > half_.y + 0.05 ? min(abs(place.x - half_.x - 0.1), abs(place.x - half_.x + 0.01)) : 1.0);
        float stitch = smoothstep(0.013, 0.007, thread) * smoothstep(0.1, 0.2, abs(fract(along * 7.0) - 0.5) * 2.0 - 0.1);
        color.rgb = mix(color.rgb, vec3(0.95, 0.68, 0.26), stitch * 0.8);
        """));

    public static Material CreateMaterial(Texture grain)
    {
        grain.Repeat = true;
        return new Material("Leather") { Shader = Look, Texture = grain, Color = Color.Hex("7A2A0C"), Gloss = 0.3f, Order = 1 };
    }

    public static Mesh CreateMesh(float corner)
    {
        var (sheet, size) = (Mesh.Sheet("Leather", TableScene.Half.X * 2, TableScene.Half.Y * 2, corner), TableScene.Half * 2 * Grain);
        return new Mesh("Leather", [.. sheet.Vertices.Select(vertex => vertex with { Uv = vertex.Uv * size })], sheet.Indices);
    }
}
