namespace Ludaro.Engine.Tests;

public sealed class AssetTests : IDisposable
{
    private readonly TestHost host = new();
    private readonly Files files = new();
    private readonly AssetStore store;

    public AssetTests()
    {
        store = new AssetStore(files);
        store.AddFormat<Texture>(".png", (name, file) => Texture.Decode(name, file));
        store.AddFormat(".glb", Model.Decode);
        store.AddFormat(".ogg", (name, file) => SoundClip.Decode(name, file, streamed: false));
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void AnAssetLivesAsLongAsSomebodyHoldsIt()
    {
        files.Content["A.png"] = new Texture("A", 2, 2).ToPng();
        var (first, second) = (host.Await(() => store.Load<Texture>("A")), host.Await(() => store.Load<Texture>("A")));
        Assert.Same(first.Value, second.Value);
        Assert.Equal(1, files.Reads);
        first.Dispose();
        first.Dispose();
        Assert.False(second.Value.IsDisposed);
        var texture = second.Value;
        second.Dispose();
        Assert.True(texture.IsDisposed);
        Assert.Equal(0, store.LoadedCount);

        using var cancelled = new CancellationTokenSource();
        Assert.ThrowsAny<OperationCanceledException>(() => host.Await(() =>
        {
            var load = store.Load<Texture>("A", cancelled.Token);
            cancelled.Cancel();
            return load;
        }));
        Assert.Equal(0, store.LoadedCount);
    }

    [Fact]
    public void AMissingOrDamagedAssetNamesItself()
    {
        files.Content["Broken.png"] = files.Content["Broken.glb"] = files.Content["Broken.ogg"] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
        Check<Texture>("Missing/Thing");
        Check<Texture>("Broken");
        Check<Model>("Broken");
        Check<SoundClip>("Broken");
        store.Provide<SceneObject>("Built", () => throw new InvalidOperationException("no plan"));
        Check<SceneObject>("Built");

        void Check<T>(string address)
            where T : class
        {
            var failure = Assert.Throws<AssetException>(() => host.Await(() => store.Load<T>(address)));
            Assert.Contains($"'{address}'", failure.Message);
        }
    }

    [Fact]
    public void AModelKeepsItsTreeColoursAndMovement()
    {
        using var die = host.Await(() => host.Host.Assets.Load<Model>("Game/Morvane/Die"));
        var mesh = die.Value.Mesh();
        Assert.InRange(mesh.Extent.X, 0.074f, 0.078f);
        Assert.Contains(mesh.Vertices, vertex => (vertex.Color & 0xff) > 200 && (vertex.Color >> 8 & 0xff) < 60);

        using var fall = host.Await(() => host.Host.Assets.Load<Model>("Game/Common/DiceRoll0"));
        var copy = fall.Value.Template.Instantiate(host.Scene.Root);
        var clip = fall.Value.Animations.Values.Single();
        var animator = copy.Add(new Animator { Clip = clip });
        var start = copy.Find("Anchor0").Transform.Position.Y;
        host.Pass(clip.Seconds + 0.1);
        Assert.True(animator.IsFinished && start > 0.4f);
        foreach (var anchor in new[] { "Anchor0", "Anchor1" })
        {
            var rest = copy.Find(anchor).Transform;
            Assert.Equal(0.075f, rest.Position.Y, 0.003f);
            Assert.True(rest.Up.Y > 0.999f, $"{anchor} leans.");
        }
    }

    private sealed class Files : IFiles
    {
        public Dictionary<string, byte[]> Content { get; } = [];

        public int Reads { get; private set; }

        public bool Exists(string path) => Content.ContainsKey(path);

        public byte[] Read(string path)
        {
            Reads++;
            return Content[path];
        }
    }
}
