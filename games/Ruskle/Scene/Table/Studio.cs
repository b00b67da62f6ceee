namespace GameScene.Ruskle;

/// <summary>The room with its easel, later the gallery, and a crayon for every player.</summary>
public sealed class Studio : IDisposable
{
    private static readonly Color Coral = Color.Hex("EE7465");
    private static readonly Color Plaster = Color.Hex("FFE6D8");
    private static readonly Color GalleryFloor = Color.Hex("8A4B3A");
    private static readonly Color GalleryWall = Color.Hex("7C2230");

    /// <summary>The row in which everybody stands.</summary>
    private const float BeforeEasel = -0.7f;
    private const float BelowPicture = 1.3f;

    private readonly StudioAsset asset;
    private readonly SceneObject table;
    private readonly SharedPicture picture;
    private readonly SceneObject room;
    private readonly SceneObject frame;
    private readonly SceneObject paper;
    private readonly Dictionary<PlayerId, CrayonObject> crayons = [];
    private Texture? shown;

    public Studio(SceneElements scene, StudioAsset asset, SharedPicture picture)
    {
        (this.asset, this.picture, table) = (asset, picture, scene.TablePosition);
        room = asset.Room.Instantiate(table);
        Easel = asset.Easel.Instantiate(table);
        Easel.Transform.LocalPosition = TableScene.Paper with { Y = 0 };
        frame = asset.Frame.Instantiate(table);
        (frame.Transform.LocalPosition, frame.Active) = (TableScene.Wall, false);
        paper = new SceneObject("Paper", Easel);
        paper.Transform.LocalPosition = new Vector3(0, TableScene.Paper.Y, -0.004f);
        paper.Transform.LocalRotation = Rotation.About(Vector3.UnitX, -90);
        paper.Transform.LocalScale = new Vector3(TableScene.PaperHeight * Constant.Paper.X / Constant.Paper.Y, 1, TableScene.PaperHeight);
        paper.Add(new MeshRenderer { Mesh = Mesh.Plane });
        ShowPicture();
        Paint(Coral, Plaster);
    }

    public SceneObject Easel { get; }

    public IReadOnlyDictionary<PlayerId, CrayonObject> Crayons => crayons;

    /// <summary>Puts everybody in a row, in the order of play.</summary>
    public void SetPlayers(IReadOnlyList<Player> order, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, BrushColor> colors)
    {
        var apart = MathF.Min(0.5f, 2.5f / order.Count);
        foreach (var (number, player) in order.Index())
        {
            var crayon = new CrayonObject(asset, table, players[player.Id], colors[player.Id].ToColor());
            crayon.Transform.LocalPosition = new Vector3((number - (order.Count - 1) / 2f) * apart, 0, BeforeEasel);
            crayons.Add(player.Id, crayon);
        }
    }

    /// <summary>They would only look out below the paper while it is in front of them.</summary>
    public void ShowPlayers(bool areShown)
    {
        foreach (var crayon in crayons.Values)
            crayon.Root.Active = areShown;
    }

    /// <summary>The paper on the easel becomes what has been drawn so far.</summary>
    public void ShowPicture()
    {
        var before = shown;
        shown = picture.Copy();
        paper.Get<MeshRenderer>()!.Material = new Material("Paper") { Texture = shown, Gloss = 0 };
        before?.Dispose();
    }

    /// <summary>The picture hangs on a wall of its own.</summary>
    public void OpenGallery()
    {
        ShowPicture();
        Paint(GalleryFloor, GalleryWall);
        room.Find("Things").Active = Easel.Active = false;
        frame.Active = true;
        paper.Parent = frame;
        paper.Transform.LocalPosition = new Vector3(0, 0, -0.012f);
        foreach (var crayon in crayons.Values)
            crayon.Transform.LocalPosition = crayon.Transform.LocalPosition with { Z = BelowPicture };
        var lamp = new SceneObject("Lamp", table);
        lamp.Transform.LocalPosition = TableScene.Wall + new Vector3(0, 1.6f, -2.2f);
        lamp.Transform.LocalRotation = Rotation.Look(new Vector3(0, -1.75f, 2.2f));
        lamp.Add(new SpotLight { Angle = 62, Strength = 0.85f, Softness = 0.5f });
    }

    public void Dispose() => shown?.Dispose();

    private void Paint(Color floor, Color wall)
    {
        room.Find<MeshRenderer>("Floor").Color = floor;
        room.Find<MeshRenderer>("Wall").Color = wall;
    }
}
