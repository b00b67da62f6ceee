/*
 * Holds the loaded models and atlas of the game and hands out templates from them. Load awaits the
 * four assets before the constructor makes tinted planks and chests, so the getters never wait.
 * What they return is the template itself: callers instantiate it, as FloatingHumans does with the
 * buoy, and must not change or destroy it. Dispose gives back the four handles.
 */
using Master;

namespace GameScene.Tumbrix;

/// <summary>The templates of all pieces, and their pictures.</summary>
public sealed class ComponentAsset : IDisposable
{
    /// <summary>Planks take these by turns, so that one can be told from the next.</summary>
    private static readonly Color[] Woods = [Color.Hex("EBB26B"), Color.Hex("E0A35C"), Color.Hex("F2C283"), Color.Hex("D6964E")];

    private readonly AssetHandle<Model> pieces;
    private readonly AssetHandle<Model> raft;
    private readonly AssetHandle<Model> soloRaft;
    private readonly AssetHandle<SpriteAtlas> pictures;
    private readonly SceneObject[] lumbers;
    private readonly SceneObject[] chests;

    private ComponentAsset(AssetHandle<Model> pieces, AssetHandle<Model> raft, AssetHandle<Model> soloRaft, AssetHandle<SpriteAtlas> pictures)
    {
        (this.pieces, this.raft, this.soloRaft, this.pictures) = (pieces, raft, soloRaft, pictures);
        // Tinted reads the field of the pieces, so the handles have to be stored before this.
        lumbers = [.. Woods.Select(wood => Tinted("Lumber", wood))];
        chests = [.. ChestColors.Select(color =>
        {
            var chest = Tinted("Chest", color);
            // Added after the tinting, so the trim keeps its own colour on every chest.
            pieces.Value.Template.Find("Trim").Instantiate(chest);
            return chest;
        })];
        GetWaterSplash = new SceneObject("Water Splash");
        GetWaterSplash.Add(new WaterSplashObject());
    }

    /// <summary>One for each colour that a player can choose.</summary>
    public static IReadOnlyList<Color> ChestColors { get; } = [.. MainMaster.UserColorAll.Select(row => (Color)row.Color)];

    public SceneObject GetWaterSplash { get; }

    /// <summary>Around somebody who swims.</summary>
    public SceneObject GetBuoy => pieces.Value.Template.Find("Buoy");

    public SceneObject GetShark => pieces.Value.Template.Find("Shark");

    public static async Task<ComponentAsset> Load(AssetStore assets) => new(
        await assets.Load<Model>("Game/Tumbrix/Pieces"), await assets.Load<Model>("Game/Tumbrix/Raft"),
        await assets.Load<Model>("Game/Tumbrix/SoloRaft"), await assets.Load<SpriteAtlas>("Game/Tumbrix/Pictures"));

    /// <summary>
    /// Any raft other than ForOne gets the common model.
    /// </summary>
    public SceneObject GetGround(Raft ground) => (ground == Raft.ForOne ? soloRaft : raft).Value.Template.Find("Raft");

    public SceneObject GetHuman(HumanId human) => pieces.Value.Template.Find($"Human{human}");

    /// <summary>
    /// The woods repeat: with four of them, lumber 5 takes index 1, the same as lumber 1.
    /// </summary>
    public SceneObject GetLumber(LumberId lumber) => lumbers[lumber.Value % lumbers.Length];

    /// <summary>
    /// An index into ChestColors, without wrapping: a number outside that list throws.
    /// </summary>
    public SceneObject GetChest(int color) => chests[color];

    public Sprite PictureOf(HumanId human) => pictures.Value[$"Human{human}"];

    public void Dispose()
    {
        pieces.Dispose();
        raft.Dispose();
        soloRaft.Dispose();
        pictures.Dispose();
    }

    private SceneObject Tinted(string name, Color color)
    {
        // Colours a copy without a parent, so that the model's own piece stays as it was loaded
        // for the next colour.
        var piece = pieces.Value.Template.Find(name).Instantiate((SceneObject?)null);
        piece.Get<MeshRenderer>()!.Color = color;
        return piece;
    }
}
