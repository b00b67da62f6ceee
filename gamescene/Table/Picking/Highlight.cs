using System.Numerics;
using Ludaro.Ui.Pieces;

namespace GameScene.StageComponent;

/// <summary>The usual highlight: a ring on the table around a piece, white while it can be picked and yellow under the focus.</summary>
public static class Highlight
{
    private static readonly Shader Ring = new("Ring", surface: """
        light = 0.0;
        float away = length(uv * 2.0 - 1.0);
        float line = 1.0 - smoothstep(0.04, 0.09, abs(away - 0.82));
        color.a *= max(line, 0.3 * smoothstep(0.45, 0.82, away) * (1.0 - smoothstep(0.82, 1.0, away)));
        """);

    private static readonly Material CanBePicked = Create(Palette.Paper);
    private static readonly Material HasFocus = Create(Palette.Mine);

    /// <param name="size">The box in which pointers hit the piece; it stands on the table.</param>
    public static SceneObject CreateTemplate(Vector3 size)
    {
        var template = new SceneObject("Highlight") { Layer = SceneLayer.Selectable };
        template.Add(new Collider { Size = size, Center = new Vector3(0, size.Y / 2, 0) });
        template.Add(new InGameSelectableEffect
        {
            SelectableLook = AddRing(template, "Selectable", CanBePicked, size),
            SelectingLook = AddRing(template, "Selecting", HasFocus, size),
        });
        return template;
    }

    private static Material Create(Color color) =>
        new("Highlight") { Shader = Ring, Color = color, Transparent = true, CastsShadow = false };

    private static SceneObject AddRing(SceneObject parent, string name, Material material, Vector3 size)
    {
        var ring = new SceneObject(name, parent);
        ring.Transform.LocalPosition = new Vector3(0, 0.003f, 0);
        ring.Transform.LocalScale = new Vector3(size.X * 1.5f, 1, size.Z * 1.5f);
        ring.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = material });
        return ring;
    }
}
