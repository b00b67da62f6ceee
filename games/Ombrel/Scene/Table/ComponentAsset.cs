namespace GameScene.Ombrel;

/// <summary>The templates of all pieces, and what they lie on.</summary>
public sealed class ComponentAsset : IDisposable
{
    /// <summary>Each facet of a gem has a light of its own, which changes as the stone turns; some comes from within.</summary>
    private static readonly Shader Facets = new("Facets", surface: """
        float facet = fract(dot(normal, vec3(3.1, 7.7, 5.3)) * 1.7);
        color.rgb *= 0.8 + 0.5 * facet;
        glow = color.rgb * (0.18 + 0.3 * facet * facet);
        """);

    /// <summary>Metal throws back what is around it: dark below, bright above.</summary>
    private static readonly Shader Metal = new("Metal", surface: """
        float sky = smoothstep(-0.1, 1.0, normal.y + 0.35 * normal.x - 0.2 * normal.z);
        color.rgb *= mix(vec3(0.55, 0.45, 0.3), vec3(1.2, 1.03, 0.8), sky);
        """);

    private readonly AssetHandle<Model>[] models;
    private readonly Dictionary<StoneColor, StoneObject> stones;

    private ComponentAsset(AssetHandle<Model>[] models)
    {
        this.models = models;
        var (pieces, cup, medal, table) = (models[0].Value, models[1].Value, models[2].Value, models[3].Value.Template);
        stones = Constant.Colors.ToDictionary(color => color, color => CreateStone(pieces, $"{color}", color));
        GetMedalObject = CreateStone(medal, "Medal", null);
        GetCupSelfObject = CreateCup(cup.Template, Palette.Mine);
        GetCupOtherObject = CreateCup(cup.Template, Color.Hex("FFF6E2"));
        (GetTray, GetHand, GetAuction) = (table.Find("Tray"), table.Find("Hand"), table.Find("Auction"));
        GetFelt = CreateFelt();
    }

    public StoneObject GetMedalObject { get; }

    /// <summary>Of this device's player.</summary>
    public SceneObject GetCupSelfObject { get; }

    public SceneObject GetCupOtherObject { get; }

    /// <summary>For the trash.</summary>
    public SceneObject GetTray { get; }

    /// <summary>What a player's stones lie on.</summary>
    public SceneObject GetHand { get; }

    /// <summary>What the prize lies on.</summary>
    public SceneObject GetAuction { get; }

    public SceneObject GetFelt { get; }

    public static async Task<ComponentAsset> Load(AssetStore assets) => new(await Task.WhenAll(
        new[] { "Stones", "Cup", "Medal", "Table" }.Select(name => assets.Load<Model>($"Game/Ombrel/{name}"))));

    public StoneObject GetStoneObject(StoneColor color) => stones[color];

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }

    private static StoneObject CreateStone(Model model, string name, StoneColor? color)
    {
        var stone = new SceneObject(name);
        var mesh = model.Mesh(name);
        stone.Add(new MeshRenderer { Mesh = mesh, Material = MaterialOf(color) });
        var (shape, large) = (Solid(1), Solid(TableScene.PrizeSize));
        stone.Add(new PhysicsPiece { Shape = shape, Motion = PieceMotion.Carried });
        return stone.Add(new StoneObject { Color = color, Shape = shape, LargeShape = large });

        PhysicsShape Solid(float size) => PhysicsShape.Hull(mesh.Vertices.Select(point => point.Position * size));
    }

    private static Material MaterialOf(StoneColor? color) => color switch
    {
        null => new("Porcelain") { Gloss = 0.7f },
        StoneColor.Gold => new("Gold") { Shader = Metal, Gloss = 0.75f },
        _ => new($"{color}") { Shader = Facets, Gloss = 1 },
    };

    private static SceneObject CreateCup(SceneObject model, Color trim)
    {
        var cup = model.Instantiate((SceneObject?)null);
        cup.Name = "Cup";
        cup.Find("Trim").Get<MeshRenderer>()!.Color = trim;
        return cup;
    }

    /// <summary>Bright below the lamp, deep green towards the edges.</summary>
    private static SceneObject CreateFelt()
    {
        var felt = new SceneObject("Felt").With(new MeshRenderer
        {
            Mesh = Mesh.Plane,
            Material = new Material("Felt")
            {
                Shader = new Shader("Felt", surface: """
                    float away = smoothstep(0.4, 2.6, length((world.xz - vec2(0.0, 0.05)) * vec2(0.85, 1.15)));
                    color.rgb = mix(vec3(0.055, 0.52, 0.35), vec3(0.016, 0.25, 0.185), away);
                    """),
                Gloss = 0.02f,
                Order = 2,
            },
        });
        felt.Transform.LocalScale = new Vector3(60);
        return felt;
    }
}
