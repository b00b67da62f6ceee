/*
 * Assembles the table as one template, GetTable, from generated meshes, a leather texture and the
 * models of the bosses. Load waits for both assets and the constructor then adds the visible
 * layers, the signs, the bosses and an unseen body for physics. MainFlow instantiates the
 * template, and TableElements finds the parts in it by name. The asset owns its handles and meshes
 * until Dispose.
 */
namespace GameScene.Zentro;

/// <summary>A table of dark leather, with a rim in which the light of the turn runs.</summary>
public sealed class TableAsset : IDisposable
{
    private const float Rim = 0.12f;
    private const float Corner = 0.9f;
    private const float FloorSize = 60;

    /// <summary>Coins lie on the cards, not in them.</summary>
    private const float CardHeight = 0.004f;

    /// <summary>Sunshine, as on the box. Only the table throws a soft shadow there, not what is held above it.</summary>
    private static readonly Shader Rays = new("Zentro rays", surface: FormattableString.Invariant($$"""
        vec2 away = max(abs(world.xz) - vec2({{TableScene.Half.X}}, {{TableScene.Half.Y}}), 0.0);
        light = 0.0;
        float ray = abs(fract(atan(world.z + 1.0, world.x) * 3.5) - 0.5);
        color.rgb *= 1.0 + 0.3 * smoothstep(0.23, 0.27, ray) * smoothstep(28.0, 8.0, length(world.xz)) * vec3(0.1, 0.55, 1.5);
        color.rgb *= 1.0 - 0.4 * smoothstep(1.1, 0.0, length(away));
        """));

    private readonly AssetHandle<Texture> grain;
    private readonly AssetHandle<Model> bosses;
    /// <summary>
    /// Filled by Add, so that Dispose can free each generated mesh.
    /// </summary>
    private readonly List<Mesh> meshes = [];

    private TableAsset(AssetHandle<Texture> grain, AssetHandle<Model> bosses)
    {
        (this.grain, this.bosses) = (grain, bosses);
        GetTable = new SceneObject("Table");
        // The heights set the layers apart: floor at -0.3, leather at 0, rim at 0.002 and turn
        // marker at 0.006. The marker has the rim's outline, so at the same height the two would
        // compete for the same pixels.
        Add("Floor", Mesh.Sheet("Floor", FloorSize, FloorSize, 1),
            new Material("Floor") { Shader = Rays, Color = Color.Hex("F7A823"), Gloss = 0.1f, Order = 2 }, -0.3f);
        Add("Leather", Leather.CreateMesh(Corner), Leather.CreateMaterial(grain.Value), 0);
        Add("Rim", TableRim.Make("Rim", TableScene.Half, Corner, Rim), new Material("Rim") { Color = Color.Hex("B4661A"), Gloss = 0.6f }, 0.002f);
        Add("TurnMarker", TableRim.Make("Turn Marker", TableScene.Half, Corner, Rim), TurnMarker.CreateMaterial(), 0.006f).Add(new TurnMarker());
        // TableElements looks up "PileNum", "Free Seat", "TurnMarker" and the boss names; renaming
        // one here means renaming it there.
        var number = new SceneObject("PileNum", GetTable);
        number.Transform.LocalPosition = TableScene.PileNumber;
        number.Add(new TextSign { Height = 0.3f, Color = Color.Hex("FFE9B0") });
        var sign = new SceneObject("Free Seat", GetTable);
        sign.Transform.LocalPosition = TableScene.FreeSeat;
        sign.Add(new TextSign { Text = "ZENTRO", Height = 0.75f, Color = Color.Hex("F2A93B") });
        foreach (var company in Constant.Companies)
            bosses.Value.Template.Find($"Boss{ComponentAsset.NameOf(company)}").Instantiate(GetTable).Transform.LocalPosition = TableScene.BossOf(company);
        AddGround();
    }

    public SceneObject GetTable { get; }

    public static async Task<TableAsset> Load(AssetStore assets) =>
        new(await assets.Load<Texture>("Game/Zentro/Leather"), await assets.Load<Model>("Game/Zentro/Bosses"));

    public void Dispose()
    {
        // The parts of GetTable draw with these assets, so the table must be out of use by now.
        grain.Dispose();
        bosses.Dispose();
        foreach (var mesh in meshes)
            mesh.Dispose();
    }

    private SceneObject Add(string name, Mesh mesh, Material material, float height)
    {
        // A mesh that bypasses this method would not be freed by Dispose.
        meshes.Add(mesh);
        var part = new SceneObject(name, GetTable);
        part.Transform.LocalPosition = new Vector3(0, height, 0);
        part.Add(new MeshRenderer { Mesh = mesh, Material = material });
        return part;
    }

    private void AddGround()
    {
        var ground = new SceneObject("Ground", GetTable);
        // The box is 1 high and placed by its middle, so 0.004 - 0.5 = -0.496 brings its top to
        // 0.004, the height of a card. If the box's height changes, the 0.5 must stay half of it.
        ground.Transform.LocalPosition = new Vector3(0, CardHeight - 0.5f, 0);
        // Fixed, so that falling pieces come to rest on it without pushing it away.
        ground.Add(new PhysicsPiece { Shape = PhysicsShape.Box(new Vector3(20, 1, 20)), Motion = PieceMotion.Fixed });
    }
}
