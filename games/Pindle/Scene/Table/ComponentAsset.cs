/*
 * Finds the face and chip templates in one loaded model, whose handle it owns until Dispose;
 * callers instantiate what they get.
 */
namespace GameScene.Pindle;

/// <summary>The templates of the face and of its chips.</summary>
public sealed class ComponentAsset : IDisposable
{
    private readonly AssetHandle<Model> model;

    private ComponentAsset(AssetHandle<Model> model) => this.model = model;

    public SceneObject GetFaceBase => model.Value.Template.Find("Face");

    public static async Task<ComponentAsset> Load(AssetStore assets) => new(await assets.Load<Model>("Game/Pindle/Chips"));

    /// <summary>
    /// A chip's node in the model bears the name of its enum member, so renaming either breaks the
    /// lookup.
    /// </summary>
    public SceneObject GetFaceChip(FaceChipShapes shape) => Enum.IsDefined(shape)
        ? model.Value.Template.Find($"{shape}")
        : throw new ArgumentOutOfRangeException(nameof(shape), shape, null);

    public void Dispose() => model.Dispose();
}
