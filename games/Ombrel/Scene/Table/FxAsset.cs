namespace GameScene.Ombrel;

/// <summary>The flash out of which a prize appears.</summary>
public sealed class FxAsset
{
    public SceneObject GetSpawnFx { get; } = new SceneObject("Spawn Flash").With(new ParticleBurst
    {
        Colors = [Color.Hex("FFF2B0")],
        Speed = 0,
        Gravity = 0,
        Life = 0.5f,
        Size = 0.2f,
        Growth = 0.3f,
    });
}
