namespace GameScene.Glimmet;

/// <summary>
/// A picture on wood, or in a golden frame. It lies where a window keeps room for it, as large as that is, and can leave the screen from there.
/// </summary>
public sealed class PictureBoard : Component, ILastUpdate
{
    /// <summary>Of the models.</summary>
    private const float PaperHeight = 0.03f;
    private const float ClipHeight = 0.026f;
    private const float AboveEdge = 0.058f;

    private (SceneObject Landscape, SceneObject Portrait) wood;
    private (Vector3, Vector2, float) placed;

    /// <summary>The rectangle of the picture itself, in a window.</summary>
    private RectTransform? room;

    public PictureSheet Sheet { get; private set; } = null!;

    public Owl Owl { get; private set; } = null!;

    /// <summary>From there, in heights of the screen.</summary>
    public Vector2 Away { get; set; }

    public float Turn { get; set; }

    public int Order => 0;

    public static PictureBoard Add(string name, SceneObject desk, (SceneObject Landscape, SceneObject Portrait) wood, SceneObject owl)
    {
        var root = new SceneObject(name, desk) { Active = false };
        var board = root.Add(new PictureBoard());
        board.wood = (wood.Landscape.Instantiate(root), wood.Portrait.Instantiate(root));
        board.Sheet = new PictureSheet(root, PaperHeight);
        board.Owl = Owl.Add(owl, root);
        return board;
    }

    public void Lay(PicturePlace place, Texture texture, IllustOrientation orientation)
    {
        place.Orientation = orientation;
        place.Update();
        (room, Away, Object.Active) = (place.Object.Rect, Vector2.Zero, true);
        (wood.Landscape.Active, wood.Portrait.Active) = (orientation == IllustOrientation.Landscape, orientation == IllustOrientation.Portrait);
        Sheet.Show(texture, orientation);
        var high = orientation == IllustOrientation.Landscape ? Constant.ShortSide : 1;
        Owl.Transform.LocalPosition = new Vector3(0, ClipHeight, high / 2 + AboveEdge);
        LastUpdate();
    }

    /// <summary>Comes from outside the screen. It has just been laid, and must not be seen there before.</summary>
    public Task Come(Vector2 from, float seconds, Ease ease, CancellationToken token, SkipToken skip)
    {
        var coming = Tween.Run(1, 0, seconds, ease, way => Away = from * way, token, skip);
        LastUpdate();
        return coming;
    }

    /// <summary>Leaves the screen.</summary>
    public async Task Go(Vector2 away, float seconds, Ease ease, CancellationToken token, SkipToken skip)
    {
        await Tween.Run(seconds, ease, way => Away = away * way, token, skip);
        Object.Active = false;
    }

    public void LastUpdate()
    {
        if (room is not { Object.IsDestroyed: false } place || Tree.MainCamera is not { } camera)
            return;
        var (screen, height) = (Tree.Screen.Size, place.Size.Y * place.Scale.Y);
        var middle = place.ToWorld(new Vector3(place.Corner + place.Size / 2, 0));
        var now = (middle + new Vector3(Away * screen.Y, 0), new Vector2(MathF.Max(place.Size.X * place.Scale.X, height), screen.Y), Turn);
        if (now == placed)
            return;
        placed = now;
        var (spot, longer) = (new Vector2(now.Item1.X, now.Item1.Y), now.Item2.X);

        // What lies higher is seen larger, so the wood is as much smaller.
        var (eye, size) = (camera.Transform.Position, 0f);
        for (var i = 0; i < 3; i++)
            size = longer / screen.Y * camera.HeightAt(eye.Y - PaperHeight * size);
        var from = (spot - screen / 2) / screen.Y * camera.HeightAt(eye.Y - PaperHeight * size);
        Transform.Position = new Vector3(eye.X + from.X, 0, eye.Z + from.Y);
        Transform.LocalScale = new Vector3(size);
        Transform.LocalRotation = Rotation.About(Vector3.UnitY, Turn);
    }

    protected override void OnEnabled()
    {
        placed = default;
        LastUpdate();
    }
}
