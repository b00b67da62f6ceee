namespace GameScene.Tumbrix;

/// <summary>What is drawn around pieces: a ring below somebody who can be lifted, a frame where a piece will land, and the dotted way down.</summary>
internal static class Marks
{
    private static readonly Shader Ring = new("Tumbrix ring", surface: """
        light = 0.0;
        float away = length(uv * 2.0 - 1.0);
        color.a *= smoothstep(0.11, 0.07, abs(away - 0.84)) + 0.35 * smoothstep(0.5, 0.84, away) * step(away, 0.84);
        """);

    /// <summary>Lengths are those of the pile.</summary>
    private static readonly Shader Frame = new(
        "Tumbrix frame",
        surface: """
            light = 0.0;
            vec2 size = vec2(_Width, _Depth);
            vec2 inside = size * 0.5 - abs(uv - 0.5) * size;
            float edge = min(inside.x, inside.y);
            color.a *= max(smoothstep(0.34, 0.28, edge), 0.22);
            """,
        values: ["_Width", "_Depth"]);

    private static readonly Shader Dots = new("Tumbrix dots", surface: """
        light = 0.0;
        vec2 spot = vec2(uv.x - 0.5, fract(world.y * 30.0) - 0.5);
        color.a *= smoothstep(0.42, 0.3, length(spot));
        """);

    private static readonly Material RingMaterial = Unlit(Ring);
    private static readonly Material FrameMaterial = Unlit(Frame);
    private static readonly Material DotsMaterial = Unlit(Dots);

    /// <summary>Lies flat below the feet.</summary>
    public static MeshRenderer AddRing(SceneObject parent, float width) => Add(parent, "Ring", RingMaterial, width, width);

    /// <summary>A little larger than the piece for which it is made.</summary>
    public static MeshRenderer AddFrame(SceneObject parent, Vector3 size)
    {
        var (width, depth) = (size.X + 0.5f, size.Z + 0.5f);
        var frame = Add(parent, "Frame", FrameMaterial, width, depth);
        (frame["_Width"], frame["_Depth"]) = (width, depth);
        return frame;
    }

    /// <summary>An upright line of dots that looks at the camera; its height is set by its scale.</summary>
    public static MeshRenderer AddDots(SceneObject parent)
    {
        var line = new SceneObject("Dots", parent);
        var sheet = new SceneObject("Sheet", line);
        (sheet.Transform.LocalPosition, sheet.Transform.LocalRotation) = (new Vector3(0, 0.5f, 0), Rotation.Euler(-90, 0, 0));
        sheet.Transform.LocalScale = new Vector3(0.3f, 1, 1);
        return sheet.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = DotsMaterial });
    }

    private static MeshRenderer Add(SceneObject parent, string name, Material material, float width, float depth)
    {
        var mark = new SceneObject(name, parent);
        mark.Transform.LocalScale = new Vector3(width, 1, depth);
        return mark.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = material });
    }

    private static Material Unlit(Shader shader) =>
        new("Mark") { Shader = shader, Color = Palette.Paper, Transparent = true, CastsShadow = false, Order = 2 };
}
