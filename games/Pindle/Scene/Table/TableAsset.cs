/*
 * Builds the table template once, in the constructor, from the felt model and the face and chip
 * templates: the mat, a floor, four coloured faces as decoration and the backdrop. Load fetches
 * both models first, and MainFlow instantiates GetTable at the table's place in the scene. The
 * asset owns both handles and releases them together in Dispose.
 */
namespace GameScene.Pindle;

/// <summary>The felt on which everything lies, the floor around it, and the backdrop for photos.</summary>
public sealed class TableAsset : IDisposable
{
    /// <summary>Rays that spread from the face, and fibres.</summary>
    private static readonly Shader Felt = new("Pindle felt", surface: """
        float far = length(world.xz);
        float ray = sin(atan(world.z, world.x) * 14.0 + 0.8);
        float soft = 0.09 / max(far, 0.3);
        float fibre = fract(sin(dot(floor(world.xz * 260.0), vec2(12.9898, 78.233))) * 43758.5453);
        color.rgb *= 1.0 + 0.12 * smoothstep(-soft, soft, ray) * smoothstep(0.62, 1.1, far) + 0.06 * (fibre - 0.5);
        color.rgb *= mix(1.08, 0.82, smoothstep(0.5, 2.3, far));
        """);

    /// <summary>Painted boards.</summary>
    private static readonly Shader Boards = new("Pindle boards", surface: """
        float across = world.z * 1.9 + 0.35;
        float board = floor(across);
        float beside = abs(fract(across) - 0.5) * 2.0;
        float tone = fract(sin(board * 12.9898) * 43758.5453);
        float bend = world.z * 34.0 + 1.6 * sin(world.x * 1.3 + board * 4.0) + 0.5 * sin(world.x * 4.1 + board);
        color.rgb *= 0.9 + 0.16 * tone + 0.05 * sin(bend) + 0.03 * sin(bend * 2.7 + 1.0);
        color.rgb *= 1.0 - 0.5 * smoothstep(0.965, 0.99, beside);
        """);

    private readonly AssetHandle<Model> felt;
    private readonly ComponentAsset components;

    private TableAsset(AssetHandle<Model> felt, ComponentAsset components)
    {
        (this.felt, this.components) = (felt, components);
        GetTable = new SceneObject("Table");
        // The mat is looked up in the instantiated copy, so the renderer that gets the felt shader
        // is the table's and not the template's.
        var mat = felt.Value.Template.Instantiate(GetTable).Find("Mat").Get<MeshRenderer>()!;
        mat.Material = mat.Material!.With(Felt);
        AddFloor();
        AddFace(Emotions.Anger, Color.Hex("FF6F5E"), new(-0.172f, 0, -0.034f), 14, 0.37f);
        AddFace(Emotions.Sadness, new Color(0.42f, 0.82f, 1.38f), new(0.173f, 0, -0.035f), -12, 0.37f);

        // Where the cards are dealt.
        AddFace(Emotions.Joy, Color.Hex("FFDC4A"), new(-0.166f, -0.003f, 0.2f), 18, 0.62f);
        // A colour given as numbers can go above 1, as blue does here with 1.3, which a hex colour
        // can't.
        AddFace(Emotions.Fear, new Color(0.78f, 0.66f, 1.3f), new(0.17f, -0.003f, 0.196f), -9, 0.62f);
        // Lies above the felt, at 0.035; View switches it off during setup.
        var backdrop = new SceneObject("BG", GetTable);
        (backdrop.Transform.LocalPosition, backdrop.Transform.LocalScale) = (new Vector3(0, 0.035f, 0), new Vector3(1.2f, 1, 0.8f));
        backdrop.Add(new Backdrop());
    }

    public SceneObject GetTable { get; }

    /// <summary>
    /// Loads its own components instead of asking the store for their address, so that Dispose can
    /// release them without touching those that MainFlow loaded.
    /// </summary>
    public static async Task<TableAsset> Load(AssetStore assets) => new(await assets.Load<Model>("Game/Pindle/Felt"), await ComponentAsset.Load(assets));

    public void Dispose()
    {
        felt.Dispose();
        components.Dispose();
    }

    /// <summary>One that somebody has made before, smaller.</summary>
    private void AddFace(Emotions feeling, Color color, Vector3 place, float degrees, float size)
    {
        var face = components.GetFaceBase.Instantiate(GetTable);
        face.Get<MeshRenderer>()!.Color = color;
        (face.Transform.LocalPosition, face.Transform.LocalScale) = (place, new Vector3(size));
        face.Transform.LocalRotation = ChipPlaces.Turned(degrees, false);
        // The chips become children of the face, so its place, turn and size apply to them too. In
        // a face of size 0.37, a chip at X 0.1 ends up 0.037 from the middle.
        foreach (var part in FaceRecipe.Of(feeling))
        {
            var chip = components.GetFaceChip(part.Shape).Instantiate(face).Transform;
            chip.LocalPosition = new Vector3(part.X, ChipPlaces.Lying + ChipPlaces.OnFace, part.Z);
            chip.LocalRotation = ChipPlaces.Turned(part.Degrees, part.IsFlipped);
        }
    }

    private void AddFloor()
    {
        // Slightly below the table's origin, so that the floor doesn't share a plane with what
        // lies at height 0.
        var floor = new SceneObject("Floor", GetTable);
        (floor.Transform.LocalPosition, floor.Transform.LocalScale) = (new Vector3(0, -0.003f, 0), new Vector3(6));
        floor.Add(new MeshRenderer
        {
            Mesh = Mesh.Plane, Material = new Material("Floor") { Shader = Boards, Color = Color.Hex("0D7F7F"), Gloss = 0.15f, Order = 2 },
        });
    }
}
