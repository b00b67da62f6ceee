namespace GameScene.Glimmet;

/// <summary>
/// A sheet with a picture: without light, shadow or shine, and equally sharp at any size, so that two of them only differ in their lines.
/// </summary>
public sealed class PictureSheet
{
    private const int Folds = 24;

    private static readonly Shader Shader = new(
        "Picture",
        surface: """
            light = 0.0;
            vec2 size = _Stands > 0.5 ? vec2(0.833984375, 1.0) : vec2(1.0, 0.833984375);
            vec2 pivot = vec2(_PivotX, _PivotY);
            vec2 at = pivot + (uv - pivot) / max(_Zoom, 1.0);
            vec2 right = dFdx(at);
            vec2 down = dFdy(at);
            color.rgb = 0.25 * (texture(uTexture, at + right * 0.125 + down * 0.375, -1.0).rgb + texture(uTexture, at - right * 0.125 - down * 0.375, -1.0).rgb
                + texture(uTexture, at + right * 0.375 - down * 0.125, -1.0).rgb + texture(uTexture, at - right * 0.375 + down * 0.125, -1.0).rgb);
            color.a = 1.0;
            color.rgb *= 1.0 - 0.3 * _Bend * uv.y;
            if (_SpotSize > 0.0)
                color.rgb *= mix(1.0, 0.2, smoothstep(_SpotSize * 0.96, _SpotSize, length(at * size - vec2(_SpotX, _SpotY))));
            """,
        vertex: """
            float curve = _Bend * 2.4;
            if (curve > 0.001)
            {
                float along = 0.5 - position.z;
                position.z = 0.5 - sin(along * curve) / curve;
                position.y += (1.0 - cos(along * curve)) / curve;
            }
            """,
        "_Zoom", "_PivotX", "_PivotY", "_SpotX", "_SpotY", "_SpotSize", "_Bend", "_Stands");

    private static readonly Mesh Sheet = CreateSheet();

    private readonly Material material = new("Picture") { Shader = Shader, CastsShadow = false, Gloss = 0 };
    private readonly MeshRenderer renderer;

    public PictureSheet(SceneObject parent, float height)
    {
        var sheet = new SceneObject("Picture", parent);
        sheet.Transform.LocalPosition = new Vector3(0, height, 0);
        renderer = sheet.Add(new MeshRenderer { Mesh = Sheet, Material = material });
    }

    /// <summary>From 0, flat, to 1, rolled up from below.</summary>
    public float Bend
    {
        get => renderer["_Bend"];
        set => renderer["_Bend"] = value;
    }

    /// <summary>The radius of the only part that is lit, as a part of the longer side; 0 for the whole picture.</summary>
    public float SpotSize
    {
        set => renderer["_SpotSize"] = value;
    }

    /// <summary>The middle of that part, as the rules know places.</summary>
    public Vector2 Spot
    {
        get => new(renderer["_SpotX"], renderer["_SpotY"]);
        set => (renderer["_SpotX"], renderer["_SpotY"]) = (value.X, value.Y);
    }

    public void Show(Texture texture, IllustOrientation orientation)
    {
        material.Texture = texture;
        renderer["_Stands"] = orientation == IllustOrientation.Portrait ? 1 : 0;
        renderer.Transform.LocalScale =
            orientation == IllustOrientation.Landscape ? new Vector3(1, 1, Constant.ShortSide) : new Vector3(Constant.ShortSide, 1, 1);
    }

    /// <param name="pivot">What stays in its place, from the upper left corner (0, 0) to (1, 1).</param>
    public void Zoom(float scale, Vector2 pivot) => (renderer["_Zoom"], renderer["_PivotX"], renderer["_PivotY"]) = (scale, pivot.X, pivot.Y);

    /// <summary>One unit wide and deep, in strips that let it bend.</summary>
    private static Mesh CreateSheet()
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<uint>();
        for (var fold = 0u; fold <= Folds; fold++)
        {
            var down = (float)fold / Folds;
            foreach (var right in new[] { 0f, 1f })
                vertices.Add(new MeshVertex(new Vector3(right - 0.5f, 0, 0.5f - down), Vector3.UnitY, new Vector2(right, down), uint.MaxValue));
            var at = fold * 2;
            if (fold < Folds)
                indices.AddRange([at, at + 1, at + 3, at, at + 3, at + 2]);
        }
        return new Mesh("Picture", [.. vertices], [.. indices]);
    }
}
