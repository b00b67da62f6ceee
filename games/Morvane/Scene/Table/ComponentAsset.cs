/*
 * Prepares the templates from which the table's pieces are copied. Load waits for the models in
 * TablePieces, then the constructor derives what needs more than the bare model: the board with
 * its air points, an explorer for each colour, a shadow and a score text. The other templates are
 * passed through from TablePieces as they are. Dispose goes to TablePieces too, which releases the
 * model handles.
 */
using Master;

namespace GameScene.Morvane;

/// <summary>The templates of all pieces.</summary>
public sealed class ComponentAsset : IDisposable
{
    /// <summary>Of the model, so that portraits can be told apart.</summary>
    private const float ExplorerSize = 1.1f;

    private readonly TablePieces pieces;

    private ComponentAsset(TablePieces pieces)
    {
        this.pieces = pieces;
        GetBoard = CreateBoard(pieces.Submarine);
        // Keeps the order of the rows in UserColorAll, so an index here is the index of the colour
        // there.
        GetExplorers = [.. MainMaster.UserColorAll.Select(row => CreateExplorer(pieces.Explorer, row.Color))];
        GetCircleShadow = CircleShadow.CreateTemplate(0.24f);
        GetScore = new SceneObject("Score");
        var text = new SceneObject("Text", GetScore);
        text.Add(new TextSign { Height = 0.27f, Color = Color.White, Outline = 0.14f, OutlineColor = Color.Hex("262A45") });
    }

    /// <summary>The submarine, with a point for every amount of air.</summary>
    public SceneObject GetBoard { get; }

    public SceneObject GetAir => pieces.Air;

    public SceneObject GetDice => pieces.Die;

    /// <summary>Its faces do more than count.</summary>
    public SceneObject GetExpansionDie => pieces.ExpansionDie;

    public SceneObject GetBlankChip => pieces.BlankChip;

    /// <summary>One in each colour that a player can choose.</summary>
    public IReadOnlyList<SceneObject> GetExplorers { get; }

    public SceneObject GetCircleShadow { get; }

    /// <summary>A number that lies on the table.</summary>
    public SceneObject GetScore { get; }

    public static async Task<ComponentAsset> Load(AssetStore assets) => new(await TablePieces.Load(assets, CancellationToken.None));

    /// <summary>
    /// Reads the colour back from the renderer that CreateExplorer painted.
    /// </summary>
    public static Color ColorOf(SceneObject explorer) => explorer.Find<MeshRenderer>("Explorer").Color;

    /// <summary>
    /// The points are the index, from 0 to 15, one for each numbered chip model; other numbers
    /// throw.
    /// </summary>
    public SceneObject GetChip(int point) => pieces.Chips[point];

    public void Dispose() => pieces.Dispose();

    private static SceneObject CreateExplorer(SceneObject model, Color color)
    {
        var explorer = model.Instantiate((SceneObject?)null);
        explorer.Find<MeshRenderer>("Explorer").Color = color;
        // The parts are scaled and not the root, because View sets the root's scale itself: it is
        // 0.74 before the camera and 1 on the table, which would wipe out a size kept there.
        foreach (var part in explorer.Children)
            part.Transform.LocalScale *= ExplorerSize;
        return explorer;
    }

    private static SceneObject CreateBoard(SceneObject submarine)
    {
        var board = new SceneObject("Board");
        // The board itself is turned by 180 degrees, so these 184 leave the hull slanted by 4.
        var hull = submarine.Instantiate(board).Transform;
        (hull.LocalPosition, hull.LocalRotation) = (new Vector3(0, 0, -0.17f), Rotation.Euler(0, 184, 0));
        // BoardElements finds the points by these names, from Point0 to Point25.
        for (var air = 0; air < TableScene.AirPoints; air++)
        {
            var point = new SceneObject($"Point{air}", board);
            // Turns a place on the table into one relative to the board, so the points fit the mat
            // only while the board stands at BoardPosition with BoardRotation. For 25 air: (-0.38,
            // 0, 0.825) less the board's place is (0.36, 0, -0.055), and turned back by 180
            // degrees (-0.36, 0, 0.055).
            point.Transform.LocalPosition = Vector3.Transform(
                TableScene.AirPosition(air) - TableScene.BoardPosition, Quaternion.Inverse(TableScene.BoardRotation));
        }
        return board;
    }
}
