namespace GameScene;

/// <summary>The round light that wanders over a darkened window until it finds what it reveals.</summary>
public sealed class SpotLightAsset
{
    public const string Address = "Game/Ruskle/Ui";

    private readonly SceneObject spotLight = Create();

    /// <summary>To be copied; it carries a <see cref="SpotLightImage"/> and covers what it is put into.</summary>
    public SceneObject GetSpotLight => spotLight;

    /// <summary>Makes it loadable by its address.</summary>
    public static void Provide(AssetStore assets) => assets.Provide(Address, () => Task.FromResult(new SpotLightAsset()));

    private static SceneObject Create()
    {
        var light = new SceneObject("Spot Light", ui: true);
        light.Add(new SpotLightImage());
        light.Rect.Fill();
        return light;
    }
}
