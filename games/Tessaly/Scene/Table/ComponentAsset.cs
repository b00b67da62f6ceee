/*
 * Loads the two models of the game and hands out templates from them, found by the names of their
 * parts. Most are taken from the model as they are; the base and the explorers are put together
 * once in the constructor. The templates are shared, so users clone them, as BoardPieces.Add does,
 * and dispose of this only when they are done with them.
 */
using Master;

namespace GameScene.Tessaly;

/// <summary>The templates of all pieces.</summary>
public sealed class ComponentAsset : IDisposable
{
    private static readonly Shader Glow = new("Lit window", surface: "light = 0.0;");

    private readonly AssetHandle<Model>[] models;
    private readonly SceneObject pieces;

    /// <summary>
    /// Expects the pieces first and the ground second, as Load passes them. The field pieces must
    /// be set before CreateBase and CreateExplorer run, because both search it.
    /// </summary>
    private ComponentAsset(AssetHandle<Model>[] models)
    {
        (this.models, pieces) = (models, models[0].Value.Template);
        GetGround = models[1].Value.Template;
        GetBoard = CreateBase();
        GetExplorers = [.. MainMaster.UserColorAll.Select(row => CreateExplorer(row.Color))];
    }

    /// <summary>One in each colour that a player can choose.</summary>
    public IReadOnlyList<SceneObject> GetExplorers { get; }

    public SceneObject GetGround { get; }

    public SceneObject GetBoard { get; }

    public SceneObject GetRobot => pieces.Find("Robot");

    public SceneObject GetRover => pieces.Find("Rover");

    public SceneObject GetBlankChip => pieces.Find("Gathered");

    public SceneObject GetOgsChip => pieces.Find("Generator");

    public SceneObject GetRoute => pieces.Find("Route");

    public SceneObject GetMagneticStormCard => pieces.Find("Storm");

    public SceneObject GetDice => pieces.Find("Die");

    /// <summary>
    /// WhenAll loads both at once but keeps the results in the order of its arguments, which the
    /// constructor relies on.
    /// </summary>
    public static async Task<ComponentAsset> Load(AssetStore assets) => new(
        await Task.WhenAll(assets.Load<Model>("Game/Tessaly/Pieces"), assets.Load<Model>("Game/Tessaly/Ground")));

    /// <summary>
    /// Reads back what CreateExplorer set, so it needs an object with a part named Suit.
    /// </summary>
    public static Color ColorOf(SceneObject explorer) => explorer.Find<MeshRenderer>("Suit").Color;

    /// <summary>
    /// Area 3 gives "Supply3" if undamaged and "Damaged3" otherwise.
    /// </summary>
    public SceneObject GetSupplyChip(int area, bool undamaged) => pieces.Find($"{(undamaged ? "Supply" : "Damaged")}{area}");

    public SceneObject GetOxygenCard(int oxygen) => pieces.Find($"Card{oxygen}");

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }

    /// <summary>Its door and its windows are bright at any time.</summary>
    private SceneObject CreateBase()
    {
        var made = new SceneObject("Base");
        pieces.Find("Dome").Instantiate(made);
        var lights = pieces.Find("Lights").Instantiate(made).Get<MeshRenderer>()!;
        lights.Material = lights.Material!.With(Glow);
        return made;
    }

    private SceneObject CreateExplorer(Color color)
    {
        var explorer = new SceneObject("Explorer");
        pieces.Find("White").Instantiate(explorer);
        // The colour is set on the clone's renderer, so that each explorer can have its own.
        pieces.Find("Suit").Instantiate(explorer).Get<MeshRenderer>()!.Color = color;
        return explorer;
    }
}
