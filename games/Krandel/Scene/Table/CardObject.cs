namespace GameScene.Krandel;

/// <summary>A card on the table. One that is out of play turns gray and has a cross.</summary>
public sealed class CardObject(SceneObject cross) : Component
{
    private const string Grayscale = "_Grayscale";

    /// <summary>What all cards are printed with.</summary>
    public static Shader Print { get; } = new(
        "Krandel card", surface: """
            float tone = dot(color.rgb, vec3(0.3, 0.55, 0.15));
            color.rgb = mix(color.rgb, vec3(tone * 0.62 + 0.1) * vec3(1.0, 0.97, 1.08), _Grayscale);
            """,
        values: [Grayscale]);

    public bool IsOut
    {
        get => cross.Active;
        set
        {
            cross.Active = value;
            Object.GetBelow<MeshRenderer>()![Grayscale] = value ? 1 : 0;
        }
    }

    protected override void OnCreated()
    {
        // At the lower right, where it covers no number.
        cross.Transform.LocalPosition = new Vector3(0.06f, 0.006f, -0.17f);
        IsOut = false;
    }
}
