using System.Numerics;
using Ludaro.Ui.Pieces;

namespace GameScene.StageComponent;

/// <summary>
/// The usual highlights: a ring on the table around a piece or a frame around a card, white while it can be picked and yellow under the
/// focus.
/// </summary>
public static class Highlight
{
    private static readonly Shader Ring = new("Ring", surface: """
        light = 0.0;
        float away = length(uv * 2.0 - 1.0);
        float line = 1.0 - smoothstep(0.04, 0.09, abs(away - 0.82));
        color.a *= max(line, 0.3 * smoothstep(0.45, 0.82, away) * (1.0 - smoothstep(0.82, 1.0, away)));
        """);

    /// <summary>All lengths are parts of the frame's width, which is 1 from the card's edge to the outside.</summary>
    private static readonly Shader Frame = new(
        "Frame",
        surface: """
            light = 0.0;
            vec2 over = abs(uv - 0.5) * vec2(_Width, _Depth) - vec2(_Width, _Depth) * 0.5 + 1.0 + _Corner;
            float away = length(max(over, 0.0)) + min(max(over.x, over.y), 0.0) - _Corner;
            float outside = max(1.0 - smoothstep(0.5, 0.62, away), 0.3 * (1.0 - smoothstep(0.5, 1.0, away)));
            color.a *= smoothstep(0.0, 0.12, away) * outside;
            """,
        values: ["_Width", "_Depth", "_Corner"]);

    private static readonly (Material CanBePicked, Material HasFocus) Rings = Create(Ring);
    private static readonly (Material CanBePicked, Material HasFocus) Frames = Create(Frame);

    /// <param name="size">The box in which pointers hit the piece; it stands on the table.</param>
    public static SceneObject CreateTemplate(Vector3 size) =>
        Create(size, Rings, new Vector3(size.X * 1.5f, 1, size.Z * 1.5f));

    /// <summary>For a card or tile that lies flat.</summary>
    /// <param name="size">Of the card; its height is that of the box in which pointers hit it.</param>
    /// <param name="corner">The radius of its round corners.</param>
    public static SceneObject CreateCardTemplate(Vector3 size, float corner)
    {
        var width = MathF.Min(size.X, size.Z) * 0.13f;
        var outside = new Vector3(size.X + 2 * width, 1, size.Z + 2 * width);
        return Create(size, Frames, outside, outside.X / width, outside.Z / width, corner / width);
    }

    private static SceneObject Create(
        Vector3 size, (Material CanBePicked, Material HasFocus) look, Vector3 outside, params float[] values)
    {
        var template = new SceneObject("Highlight") { Layer = SceneLayer.Selectable };
        template.Add(new Collider { Size = size, Center = new Vector3(0, size.Y / 2, 0) });
        template.Add(new InGameSelectableEffect
        {
            SelectableLook = Add(template, "Selectable", look.CanBePicked, outside, values),
            SelectingLook = Add(template, "Selecting", look.HasFocus, outside, values),
        });
        return template;
    }

    private static (Material CanBePicked, Material HasFocus) Create(Shader shader)
    {
        return (With(Palette.Paper), With(Palette.Mine));

        Material With(Color color) => new("Highlight") { Shader = shader, Color = color, Transparent = true, CastsShadow = false };
    }

    private static SceneObject Add(SceneObject parent, string name, Material material, Vector3 size, float[] values)
    {
        var shape = new SceneObject(name, parent);
        (shape.Transform.LocalPosition, shape.Transform.LocalScale) = (new Vector3(0, 0.003f, 0), size);
        shape.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = material, Values = values });
        return shape;
    }
}
