/*
 * Makes the large plane under the boards and fades its colour. Add creates the plane with its
 * renderer and then attaches this component, which fetches that renderer in OnCreated, so the
 * renderer has to be there first. ChangeColor works on it from then on.
 */
namespace GameScene.Glimmet;

/// <summary>The mat on the desk: each part of a round has its own colour.</summary>
public sealed class TableColor : Component
{
    public static Color DefaultColor { get; } = Color.Hex("B896F8");

    public static Color FirstHalfColor { get; } = Color.Hex("A9C2FF");

    public static Color SecondHalfColor { get; } = Color.Hex("FFC79A");

    public static Color AppreciateColor { get; } = Color.Hex("FFB3DC");

    /// <summary>
    /// Draws a white grid at 32 percent: cells are 1 / 1.2, about 0.83 world units wide, and a line
    /// appears where cell nears 0.5, at their borders.
    /// </summary>
    private static readonly Shader Mat = new("Mat", surface: """
        vec2 cell = abs(fract(world.xz * 1.2) - 0.5);
        color.rgb = mix(color.rgb, vec3(1.0), 0.32 * smoothstep(0.488, 0.496, max(cell.x, cell.y)));
        """);

    private MeshRenderer renderer = null!;

    public static TableColor Add(SceneObject scene)
    {
        var mat = new SceneObject("Table", scene);
        mat.Transform.LocalScale = new Vector3(40, 1, 40);
        mat.Add(new MeshRenderer
        {
            Mesh = Mesh.Plane, Material = new Material("Mat") { Shader = Mat, Gloss = 0, CastsShadow = false, Order = 1 }, Color = DefaultColor,
        });
        return mat.Add(new TableColor());
    }

    public Task ChangeColor(Color color, CancellationToken token, SkipToken skip)
    {
        // Read at the call, so a change that interrupts another goes on from the colour just
        // shown.
        var from = renderer.Color;
        return Tween.Run(0.6f, Ease.OutQuart, way => renderer.Color = Color.Mix(from, color, way), token, skip);
    }

    protected override void OnCreated() => renderer = Object.Get<MeshRenderer>()!;
}
