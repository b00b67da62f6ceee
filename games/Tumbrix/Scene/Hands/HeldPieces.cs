using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>
/// The three pieces of a turn until they belong to the pile. The one in the hand floats over the place where it would land, which a frame and a dotted line
/// show; a plank is then like glass, so that it hides nothing.
/// </summary>
internal sealed class HeldPieces : IDisposable
{
    /// <summary>So much higher than it would land.</summary>
    private const float Hover = 1.1f;

    private static readonly Color Allowed = Palette.Paper;
    private static readonly Color Forbidden = Color.Hex("FF4A3D");

    private readonly Dictionary<PutObjectState, SceneObject> pieces;
    private readonly SceneObject glassPlank;
    private readonly Dictionary<PutObjectState, MeshRenderer> landings;
    private readonly SceneObject marks;
    private readonly MeshRenderer dots;
    private readonly GazePoint gaze;

    public HeldPieces(SceneElements scene, ViewPhysicsObjectManager manager, StartPutObjects start)
    {
        gaze = scene.GazePoint;
        pieces = new()
        {
            [PutObjectState.PutLumber] = manager.CreateLumber(start.LumberId),
            [PutObjectState.PutHuman] = manager.CreateHuman(start.HumanId),
            [PutObjectState.PutChest] = manager.CreateChest(start.TurnPlayer),
        };
        glassPlank = manager.CreateLumber(start.LumberId);
        var wood = glassPlank.Get<MeshRenderer>()!;
        wood.Material = Glass(wood.Material!);
        wood.Color = wood.Color.WithAlpha(0.6f);
        marks = new SceneObject("Landing", scene.World);
        landings = new()
        {
            [PutObjectState.PutLumber] = Marks.AddFrame(marks, PieceShape.Lumber.Size),
            [PutObjectState.PutHuman] = Marks.AddRing(marks, 2.1f),
            [PutObjectState.PutChest] = Marks.AddFrame(marks, PieceShape.Chest.Size),
        };
        dots = Marks.AddDots(marks);
        foreach (var piece in pieces.Values.Append(glassPlank).Append(marks))
            piece.Active = false;
    }

    /// <summary>Puts a piece down for now.</summary>
    public void Put(PutObjectState step, Posture posture)
    {
        pieces[step].Active = true;
        ViewPhysicsObjectManager.Put(pieces[step], posture);
    }

    public void Hide(PutObjectState step) => pieces[step].Active = false;

    /// <summary>Nothing is in the hand.</summary>
    public void LetGo() => glassPlank.Active = marks.Active = false;

    /// <param name="landing">Where the piece would stand that is in the hand.</param>
    public void Hold(PutObjectState step, Posture landing, bool isAllowed)
    {
        var piece = step == PutObjectState.PutLumber ? glassPlank : pieces[step];
        pieces[step].Active = glassPlank.Active = false;
        piece.Active = marks.Active = true;
        ViewPhysicsObjectManager.Put(piece, landing with { Position = landing.Position + new Vector3(0, Hover, 0) });
        var lift = step == PutObjectState.PutLumber ? SimulatorWrapper.LiftLumber : 0;
        var ground = landing.Position - new Vector3(0, PlacementTest.ShapeOf(step).Half + lift - 0.05f, 0);
        ViewPhysicsObjectManager.Put(marks, new Posture(ground, landing.Rotation));
        foreach (var (kind, mark) in landings)
            (mark.Object.Active, mark.Color) = (kind == step, isAllowed ? Allowed : Forbidden);
        dots.Color = isAllowed ? Allowed : Forbidden;
        var line = dots.Object.Parent!.Transform;
        line.LocalScale = new Vector3(1, Hover + lift, 1);
        line.Rotation = Rotation.Euler(0, gaze.Turn, 0);
    }

    public void Dispose()
    {
        foreach (var item in pieces.Values.Append(glassPlank).Append(marks))
            item.Destroy();
    }

    private static Material Glass(Material solid) => new("Glass plank")
    {
        Shader = solid.Shader, Texture = solid.Texture, Gloss = solid.Gloss, Transparent = true, Order = 1,
    };
}
