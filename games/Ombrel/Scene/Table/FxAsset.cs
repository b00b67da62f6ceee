namespace GameScene.Ombrel;

/// <summary>The flash out of which a prize appears. It spreads over the mat, as its middle lies below the prize.</summary>
public sealed class FxAsset
{
    public SceneObject GetSpawnFx { get; } = new SceneObject("Spawn Flash").With(new ParticleBurst
    {
        Colors = [Color.Hex("FFF2B0")],
        Level = true,
        Speed = 0,
        Gravity = 0,
        Life = 0.5f,
        Size = 0.3f,
        Growth = 1.6f,
    });
}
