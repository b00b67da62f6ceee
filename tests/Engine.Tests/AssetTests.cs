/*
 * Checks loading in two ways: against a store that reads from a dictionary in memory, for sharing,
 * release, failures and the choice of format, and against the store of the test host, for the
 * pictures, atlases and models of the games. Loading is asynchronous, so each load goes through
 * host.Await, which drives it to its end and gives back a handle. The handle carries the asset as
 * its Value and gives up its hold when disposed. The dictionary starts empty in each case, because
 * xunit makes a new instance of the class for it.
 */
namespace Ludaro.Engine.Tests;

public sealed class AssetTests : IDisposable
{
    private readonly TestHost host = new();
    private readonly Files files = new();
    private readonly AssetStore store;

    public AssetTests()
    {
        store = new AssetStore(files);
        // Formats are told apart by ending and by the type they yield. Addresses have no ending,
        // so Texture "A" is looked for as "A.png", and "Broken" can be asked for as three kinds.
        store.AddFormat<Texture>(".png", (name, file) => Texture.Decode(name, file));
        store.AddFormat(".glb", Model.Decode);
        store.AddFormat(".ogg", (name, file) => SoundClip.Decode(name, file, streamed: false));
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void AnAssetLivesAsLongAsSomebodyHoldsIt()
    {
        files.Content["A.png"] = new Texture("A", 2, 2).ToPng();
        // The second load finds the first one's texture still held, so both handles share one
        // object and the file is read once.
        var (first, second) = (host.Await(() => store.Load<Texture>("A")), host.Await(() => store.Load<Texture>("A")));
        Assert.Same(first.Value, second.Value);
        Assert.Equal(1, files.Reads);
        first.Dispose();
        // Disposing a handle again must not count again. Two holders less one leaves one; a second
        // deduction would dispose the texture under the other holder.
        first.Dispose();
        Assert.False(second.Value.IsDisposed);
        // Kept apart from its handle, to look at the texture after the last handle is gone.
        var texture = second.Value;
        second.Dispose();
        Assert.True(texture.IsDisposed);
        Assert.Equal(0, store.LoadedCount);

        using var cancelled = new CancellationTokenSource();
        Assert.ThrowsAny<OperationCanceledException>(() => host.Await(() =>
        {
            // The load starts before it is cancelled, so this covers one that was already asked
            // for. It must leave no entry behind in the store.
            var load = store.Load<Texture>("A", cancelled.Token);
            cancelled.Cancel();
            return load;
        }));
        Assert.Equal(0, store.LoadedCount);
    }

    [Fact]
    public void AMissingOrDamagedAssetNamesItself()
    {
        // None of the three decoders can make sense of these twelve bytes, while "Missing/Thing"
        // has no file at all. Both ways of failing must lead to the same kind of exception.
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
            // Assert.Throws takes no derived or other type, so whatever a decoder or a provider
            // throws has to arrive wrapped in an AssetException.
            var failure = Assert.Throws<AssetException>(() => host.Await(() => store.Load<T>(address)));
            Assert.Contains($"'{address}'", failure.Message);
        }
    }

    [Fact]
    public void AKindOfAssetMayHaveSeveralFormats()
    {
        files.Content["A.jpg"] = [1];
        files.Content["B.png"] = new Texture("B", 2, 2).ToPng();
        // The decoder ignores the bytes and makes a texture 7 wide, so the width tells which
        // format was used: 7 for the .jpg, 2 for the .png.
        store.AddFormat(".jpg", (name, _) => new Texture(name, 7, 1));
        Assert.True(store.Exists<Texture>("A") && store.Exists<Texture>("B") && !store.Exists<Texture>("C"));
        Assert.Equal(7, host.Await(() => store.Load<Texture>("A")).Value.Width);
        Assert.Equal(2, host.Await(() => store.Load<Texture>("B")).Value.Width);
    }

    /// <summary>The front of the box shows the middle of the lid's picture, its back the left of the tray's.</summary>
    [Fact]
    public void TheBoxOfAGameFitsItsPictures()
    {
        using var model = host.Await(() => host.Host.Assets.Load<Model>("GameBox/Box"));
        using var lid = host.Await(() => host.Host.Assets.Load<Texture>("GameBox/MrvEnOuter"));
        // The fractions below rest on this width: 224 / 1216 is about 0.18 and 992 / 1216 about
        // 0.82, equally far from both edges.
        Assert.Equal((1216, 1184), (lid.Value.Width, lid.Value.Height));
        Check("Outer", 1, 224 / 1216f, 992 / 1216f);
        Check("Inner", -1, 0, 960 / 1440f);

        void Check(string part, float side, float left, float right)
        {
            // Multiplying by side lets one condition serve front and back. The limit on Z leaves
            // out faces that look the same way but lie further in.
            var face = model.Value.Mesh(part).Vertices.Where(vertex => vertex.Normal.Z * side > 0.999f && vertex.Position.Z * side > 0.018f).ToList();
            Assert.Equal(left, face.Min(vertex => vertex.Uv.X), 0.02f);
            Assert.Equal(right, face.Max(vertex => vertex.Uv.X), 0.02f);
            // For the front this picks the vertex with the greatest X, for the back the one with
            // the smallest. It has to show the left half of the picture.
            Assert.True(face.MinBy(vertex => vertex.Position.X * -side).Uv.X < 0.5f, $"{part} is mirrored.");
        }
    }

    [Theory]
    [InlineData("GameIcon", 12, "morvane", "tumbrix")]
    [InlineData("AchievementIcon", 44, "Morvane1", "Tumbrix5")]
    public void EachGameHasItsEmblemAndMedals(string address, int count, string first, string last)
    {
        using var atlas = host.Await(() => host.Host.Assets.Load<SpriteAtlas>(address));
        Assert.Equal(count, atlas.Value.Sprites.Count);
        Assert.True(atlas.Value.Sprites.ContainsKey(first) && atlas.Value.Sprites.ContainsKey(last));
        Assert.All(atlas.Value.Sprites.Values, sprite => Assert.True(sprite.Area.Y + sprite.Area.W <= sprite.Texture.Height));
    }

    [Fact]
    public void AModelKeepsItsTreeColoursAndMovement()
    {
        using var die = host.Await(() => host.Host.Assets.Load<Model>("Game/Morvane/Die"));
        var mesh = die.Value.Mesh();
        Assert.InRange(mesh.Extent.X, 0.074f, 0.078f);
        Assert.Contains(mesh.Vertices, vertex => (vertex.Color & 0xff) > 200 && (vertex.Color >> 8 & 0xff) < 60);

        using var fall = host.Await(() => host.Host.Assets.Load<Model>("Game/Common/Dice2Roll0"));
        var copy = fall.Value.Template.Instantiate(host.Scene.Root);
        var clip = fall.Value.Animations.Values.Single();
        var animator = copy.Add(new Animator { Clip = clip });
        var start = copy.Find("Anchor0").Transform.Position.Y;
        // A little more than the clip's length, so that the last frame surely lies behind its end.
        host.Pass(clip.Seconds + 0.1);
        Assert.True(animator.IsFinished && start > 0.4f);
        foreach (var anchor in new[] { "Anchor0", "Anchor1" })
        {
            var rest = copy.Find(anchor).Transform;
            Assert.Equal(0.075f, rest.Position.Y, 0.003f);
            // An Up.Y of 0.999 allows a lean of about 2.5 degrees.
            Assert.True(rest.Up.Y > 0.999f, $"{anchor} leans.");
        }
    }

    private sealed class Files : IFiles
    {
        public Dictionary<string, byte[]> Content { get; } = [];

        public int Reads { get; private set; }

        public bool Exists(string path) => Content.ContainsKey(path);

        /// <summary>
        /// Counts before it looks, so a failed read counts too.
        /// </summary>
        public byte[] Read(string path)
        {
            Reads++;
            return Content[path];
        }
    }
}
