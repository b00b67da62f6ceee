/*
 * Makes the templates of stones, medal and cups out of loaded models, and builds the felt in code.
 * Load fetches four models at once and passes them to the private constructor, which creates every
 * template straight away, so that the getters only hand out finished objects. The materials depend
 * on the kind of piece: gems share the Facets shader, gold has Metal, and the medal has neither.
 * The model handles stay with this object until Dispose.
 */
namespace GameScene.Ombrel;

/// <summary>The templates of all pieces, and what they lie on.</summary>
public sealed class ComponentAsset : IDisposable
{
    /// <summary>How fine the facets of a gem are: as many in a large stone as in a small one.</summary>
    public const string Fineness = "fine";

    /// <summary>
    /// Through its surface one sees the facets of a gem's other side, bent by the stone, so that they wander as it moves. Where two of them
    /// meet, it sparkles.
    /// </summary>
    private static readonly Shader Facets = new("Facets", surface: """
        vec3 inward = refract(normalize(world - vec3(0.0, 3.97, -3.05)), normal, 0.58);
        float facet = fract(dot(normal, vec3(3.1, 7.7, 5.3)) * 1.7);
        float one = abs(fract(dot(inward, vec3(2.1, 1.3, -1.7)) + fine * dot(world, vec3(6.0, 2.0, 4.0))) - 0.5) * 2.0;
        float other = abs(fract(dot(inward, vec3(-1.9, 0.7, 2.3)) + fine * dot(world, vec3(-5.0, 2.0, 6.0))) - 0.5) * 2.0;
        float inner = 0.5 * smoothstep(0.42, 0.5, one) + 0.5 * smoothstep(0.42, 0.5, other);
        color.rgb *= 0.7 + 0.35 * facet + 0.3 * inner;
        glow = color.rgb * (0.16 + 0.34 * inner + 0.3 * facet * facet) + vec3(0.85) * smoothstep(1.7, 1.98, one + other);
        """, values: Fineness);

    /// <summary>Metal throws back what is around it: dark below, bright above.</summary>
    private static readonly Shader Metal = new("Metal", surface: """
        float sky = smoothstep(-0.1, 1.0, normal.y + 0.35 * normal.x - 0.2 * normal.z);
        color.rgb *= mix(vec3(0.55, 0.45, 0.3), vec3(1.2, 1.03, 0.8), sky);
        """);

    /// <summary>
    /// Only the five gems have an entry. CreateStone leaves out gold and the medal before it looks
    /// here, as the lookup would throw for gold.
    /// </summary>
    private static readonly Dictionary<StoneColor, Color> Gleams = new()
    {
        [StoneColor.Red] = Color.Hex("FF2A45").WithAlpha(0.8f),
        [StoneColor.Orange] = Color.Hex("FF6A00").WithAlpha(0.8f),
        [StoneColor.Yellow] = Color.Hex("FFC800").WithAlpha(0.8f),
        [StoneColor.Green] = Color.Hex("2BE070").WithAlpha(0.8f),
        [StoneColor.Blue] = Color.Hex("3B8CFF").WithAlpha(0.8f),
    };

    /// <summary>
    /// In the order of the names in Load: Stones, Cup, Medal, Table. Kept so that Dispose can
    /// release them.
    /// </summary>
    private readonly AssetHandle<Model>[] models;
    private readonly Dictionary<StoneColor, StoneObject> stones;

    private ComponentAsset(AssetHandle<Model>[] models)
    {
        this.models = models;
        // Goes by position, so this line and the list of names in Load must change together. For
        // the table only the object tree is needed, as its parts are found by name below.
        var (pieces, cup, medal, table) = (models[0].Value, models[1].Value, models[2].Value, models[3].Value.Template);
        // The name of the colour is also the name of the mesh, so the Stones model needs one
        // called Red for StoneColor.Red, and so on.
        stones = Constant.Colors.ToDictionary(color => color, color => CreateStone(pieces, $"{color}", color));
        GetMedalObject = CreateStone(medal, "Medal", null);
        GetCupSelfObject = CreateCup(cup.Template, Palette.Mine);
        // Has a neutral trim; only the cup of this device's player gets the colour from
        // Palette.Mine.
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

    /// <summary>
    /// WhenAll returns the models in the order of the names, whichever is loaded first, and the
    /// constructor relies on that.
    /// </summary>
    public static async Task<ComponentAsset> Load(AssetStore assets) => new(await Task.WhenAll(
        new[] { "Stones", "Cup", "Medal", "Table" }.Select(name => assets.Load<Model>($"Game/Ombrel/{name}"))));

    /// <summary>
    /// Returns the one template of that colour and not a new piece, so a change to it is a change
    /// to the template.
    /// </summary>
    public StoneObject GetStoneObject(StoneColor color) => stones[color];

    /// <summary>
    /// The templates are built on what these models hold, so dispose only when the table is no
    /// longer shown.
    /// </summary>
    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }

    /// <summary>
    /// A null colour stands for the medal. It gets the same parts as a stone except for the gleam.
    /// </summary>
    private static StoneObject CreateStone(Model model, string name, StoneColor? color)
    {
        var stone = new SceneObject(name);
        var mesh = model.Mesh(name);
        stone.Add(new MeshRenderer { Mesh = mesh, Material = MaterialOf(color) });
        var shapes = new StoneShapes(mesh);
        // Starts with the hull at its natural size. StoneObject.Size later swaps in the hull for
        // the size that is set, out of the same StoneShapes, which builds each size once.
        stone.Add(new PhysicsPiece { Shape = shapes[1], Motion = PieceMotion.Carried });
        // Gold and the medal let no light through, so they get no coloured spot.
        if (color is { } gem and not StoneColor.Gold)
            Gleam.Add(stone, Gleams[gem]);
        return stone.Add(new StoneObject { Color = color, Shapes = shapes });
    }

    /// <summary>
    /// The order of the cases matters only for the last one, which takes whatever is neither null
    /// nor gold: the five gems.
    /// </summary>
    private static Material MaterialOf(StoneColor? color) => color switch
    {
        null => new("Porcelain") { Gloss = 0.7f },
        StoneColor.Gold => new("Gold") { Shader = Metal, Gloss = 0.75f },
        _ => new($"{color}") { Shader = Facets, Gloss = 1 },
    };

    private static SceneObject CreateCup(SceneObject model, Color trim)
    {
        // Both cups come from the same model, so each is an instance of its own; otherwise the
        // second trim colour would replace the first. The cast only picks the overload for an
        // object without a parent.
        var cup = model.Instantiate((SceneObject?)null);
        cup.Name = "Cup";
        cup.Find("Trim").Get<MeshRenderer>()!.Color = trim;
        return cup;
    }

    /// <summary>
    /// Bright below the lamp, deep green towards the edges, woven with lozenges, with a line of gold before its frame of walnut. What
    /// lies beyond is the carpet of the auction room.
    /// </summary>
    private static SceneObject CreateFelt()
    {
        // In the shader, edge is the distance to the border of a rounded rectangle, negative
        // inside: below 0 is felt, from 0 to 0.2 wood, beyond that carpet. Halfway along a side, x
        // = 2.91 gives corner.x = 0.16 and edge = 0.16 - 0.25 = -0.09, the middle of the gold
        // line; x = 3.1 gives 0.1, the middle of the wood. There the normal points straight up,
        // and it tilts inwards before and outwards after, so that the frame looks rounded.
        var felt = new SceneObject("Felt").With(new MeshRenderer
        {
            Mesh = Mesh.Plane,
            Material = new Material("Felt")
            {
                Shader = new Shader("Felt", surface: """
                    vec2 at = world.xz - vec2(0.0, (back - front) / 2.0);
                    float away = smoothstep(0.3, 3.0, length(at * vec2(0.8, 1.0)));
                    vec2 corner = abs(at) - vec2(2.75, (back + front) / 2.0 - 0.25);
                    float edge = length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - 0.25;
                    vec2 cell = abs(fract(vec2(at.x + at.y, at.x - at.y) * 1.9) - 0.5);
                    float weave = smoothstep(0.455, 0.475, max(cell.x, cell.y)) + smoothstep(0.12, 0.1, cell.x + cell.y);
                    vec3 felt = mix(vec3(0.05, 0.53, 0.36), vec3(0.02, 0.33, 0.24), away) * (1.0 + 0.07 * weave);
                    felt = mix(felt, vec3(0.93, 0.72, 0.30), smoothstep(0.012, 0.008, abs(edge + 0.09)));
                    float grain = sin(edge * 160.0 + sin(at.x * 3.0 + at.y * 5.0) * 2.0);
                    vec3 wood = vec3(0.50, 0.29, 0.15) * (1.0 + 0.07 * grain);
                    vec3 carpet = vec3(0.22, 0.09, 0.26) * (1.0 + 0.25 * weave) * (0.45 + 0.55 * smoothstep(0.2, 0.75, edge));
                    color.rgb = edge < 0.0 ? felt * (0.72 + 0.28 * smoothstep(0.0, -0.07, edge)) : edge < 0.2 ? wood : carpet;
                    if (edge >= 0.0 && edge < 0.2)
                    {
                        vec2 out_ = normalize(max(corner, 0.0) * sign(at) + vec2(0.0001));
                        normal = normalize(vec3(out_.x, 0.0, out_.y) * (edge - 0.1) * 9.0 + vec3(0.0, 1.0, 0.0));
                        gloss = 0.55;
                    }
                    """, values: [TallWindow.Back, TallWindow.Front]),
                Gloss = 0.02f,
                Order = 2,
            },
        });
        // The pattern is computed from world positions, so this only sets how far the carpet
        // reaches and doesn't stretch the weave or the frame.
        felt.Transform.LocalScale = new Vector3(60);
        return felt;
    }
}
