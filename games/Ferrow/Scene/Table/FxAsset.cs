namespace GameScene.Ferrow;

/// <summary>What happens on the table when somebody has got it right.</summary>
public sealed class FxAsset : IDisposable
{
    private readonly AssetHandle<SpriteAtlas> pictures;

    private FxAsset(AssetHandle<SpriteAtlas> pictures)
    {
        this.pictures = pictures;
        GetFinishFx = new SceneObject("Shine");
        GetFinishFx.Add(new ParticleBurst
        {
            Picture = pictures.Value["Shine"].Texture,
            Level = true,
            Speed = 0,
            Gravity = 0,
            Size = 0.3f,
            Growth = 1.5f,
            Life = 0.9f,
        });
        GetCompleteFx = new SceneObject("Sparkle");
        GetCompleteFx.Add(new ParticleBurst
        {
            Picture = pictures.Value["Star"].Texture,
            Colors = [Color.White, Color.Hex("FFE04A"), Color.Hex("FF8AC2"), Color.Hex("8BE0FF")],
            Speed = 0.9f,
            Lift = 0.6f,
            Gravity = 0,
            Size = 0.12f,
            Spin = 200,
            Life = 1.1f,
        });
        GetCompleteFx.Add(new Sparkle());
    }

    /// <summary>Over one tile: a light in its outline.</summary>
    public SceneObject GetFinishFx { get; }

    /// <summary>Around a square, until it is stopped.</summary>
    public SceneObject GetCompleteFx { get; }

    public static async Task<FxAsset> Load(AssetStore assets) => new(await assets.Load<SpriteAtlas>("Game/Ferrow/Pictures"));

    public void Dispose() => pictures.Dispose();
}

/// <summary>Throws stars from the edge of a square, a few at a time. Those that fly when it is stopped live on.</summary>
public sealed class Sparkle : Component, IUpdate
{
    private const float Interval = 0.12f;
    private const int First = 48;

    /// <summary>From the middle to the edge: the tiles stay in sight.</summary>
    private const float Edge = 1.1f;

    private float left;

    public bool IsPlaying { get; private set; }

    public void Play()
    {
        IsPlaying = true;
        Emit(First);
    }

    public void Stop() => IsPlaying = false;

    public void Update()
    {
        left -= GameTime.DeltaTime;
        if (IsPlaying && left <= 0)
            Emit(2);
    }

    private void Emit(int stars)
    {
        left = Interval;
        var (burst, random, middle) = (Object.Get<ParticleBurst>()!, Core.Host.Random, Transform.LocalPosition);
        for (; stars > 0; stars--)
        {
            var (along, side) = ((random.NextSingle() * 2 - 1) * Edge, random.Next(2) == 0 ? Edge : -Edge);
            Transform.LocalPosition = middle + (random.Next(2) == 0 ? new Vector3(along, 0, side) : new Vector3(side, 0, along));
            burst.Emit(1, random);
        }
        Transform.LocalPosition = middle;
    }
}
