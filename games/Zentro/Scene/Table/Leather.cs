/*
 * Makes the material and the mesh that TableAsset joins into the table top. The leather parts,
 * their stitching, the market's planks and the awning are all computed in the shader from world
 * positions, so only the grain comes from a texture. The mesh scales its texture coordinates to
 * keep the grain equally dense whatever the table's size.
 */
namespace GameScene.Zentro;

/// <summary>
/// The top of the table: dark leather with a part for each player, and across its middle the market, under a striped awning as at a stall.
/// </summary>
internal static class Leather
{
    /// <summary>How often the grain repeats in one unit of the table.</summary>
    private const float Grain = 1.4f;

    /// <summary>
    /// Invariant formatting keeps a decimal comma out of the shader's numbers. Distances are
    /// negative inside a shape: for a market strip from 0 to 1, a place at 0.5 gives -0.5 and one
    /// at 1.2 gives 0.2. The cloth covers distances from 0 to the scallop, which reaches 0.15 at
    /// the middle of a stripe and 0.1 at its borders. Changing MarketStrip moves the market, but
    /// the offsets of the leather parts are fixed numbers and must be adjusted by hand.
    /// </summary>
    private static readonly Shader Look = new("Zentro leather", surface: FormattableString.Invariant($$"""
        vec2 place = world.xz;
        float grain = clamp(color.r / 0.195, 0.0, 1.2);
        float middle = {{(TableScene.MarketStrip.X + TableScene.MarketStrip.Y) / 2}};
        float market = abs(place.y - middle) - {{(TableScene.MarketStrip.Y - TableScene.MarketStrip.X) / 2}};

        // Three parts beyond the market, one before it.
        vec2 part = place.y > middle ? vec2(mod(place.x + 1.6, 3.2) - 1.6, place.y - 1.55) : vec2(place.x, place.y + 1.85);
        vec2 over = abs(part) - (place.y > middle ? vec2(1.54, 1.24) : vec2(1.7, 1.02)) + 0.2;
        float edge = length(max(over, 0.0)) + min(max(over.x, over.y), 0.0) - 0.2;
        color.rgb *= mix(vec3(1.0), vec3(1.12, 1.12, 1.15), smoothstep(0.006, -0.006, edge));
        float along = abs(over.x) < abs(over.y) ? place.y : place.x;
        float stitch = smoothstep(0.013, 0.007, abs(edge + 0.06)) * smoothstep(0.1, 0.2, abs(fract(along * 7.0) - 0.5) * 2.0 - 0.1);
        color.rgb = mix(color.rgb, vec3(0.95, 0.68, 0.26), stitch * 0.8);

        // The awning hangs over both edges of the market in scallops.
        float stripe = place.x / 0.32;
        float scallop = 0.1 + 0.05 * sqrt(max(0.0, 1.0 - pow(abs(fract(stripe) * 2.0 - 1.0), 2.0)));
        vec3 cloth = mod(floor(stripe), 2.0) < 1.0 ? vec3(0.78, 0.05, 0.04) : vec3(0.95, 0.86, 0.68);
        float plank = (place.y - middle) / 0.23 + 0.5;
        float tone = 0.84 + 0.16 * fract(sin(floor(plank) * 7.3) * 43.7);
        float vein = 0.93 + 0.07 * sin(place.y * 90.0 + 4.0 * sin(place.x * 1.7 + floor(plank) * 2.0));
        vec3 wood = vec3(0.78, 0.45, 0.17) * tone * vein * (0.7 + 0.3 * grain) * (1.0 - 0.5 * smoothstep(0.46, 0.49, abs(fract(plank) - 0.5)));
        color.rgb = mix(color.rgb, wood, smoothstep(0.006, -0.006, market));
        color.rgb *= 1.0 - 0.5 * smoothstep(0.1, 0.0, abs(market - scallop)) * step(scallop, market);
        color.rgb = mix(color.rgb, cloth, smoothstep(0.006, -0.006, market - scallop) * step(0.0, market));
        """));

    public static Material CreateMaterial(Texture grain)
    {
        // The mesh's coordinates run past 1, so without repeating the grain would not tile.
        grain.Repeat = true;
        return new Material("Leather") { Shader = Look, Texture = grain, Color = Color.Hex("5E2210"), Gloss = 0.3f, Order = 1 };
    }

    public static Mesh CreateMesh(float corner)
    {
        // A side 2 units long gets its coordinates multiplied by 2 * 1.4 = 2.8.
        var (sheet, size) = (Mesh.Sheet("Leather", TableScene.Half.X * 2, TableScene.Half.Y * 2, corner), TableScene.Half * 2 * Grain);
        return new Mesh("Leather", [.. sheet.Vertices.Select(vertex => vertex with { Uv = vertex.Uv * size })], sheet.Indices);
    }
}
