/*
 * Tests scene objects, components and transforms against the scene of a TestHost. A test builds a
 * small tree, acts on it, lets the host run frames where time matters, and compares what came of
 * it. xUnit makes a new instance of the class for each test case, so each has a fresh host, which
 * Dispose gives back. The nested components are probes: they log their callbacks, switch
 * themselves off or carry references whose fate a copy shows.
 */
using System.Numerics;

namespace Ludaro.Engine.Tests;

public sealed class SceneTests : IDisposable
{
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void AComponentLivesThroughItsStepsInOrder()
    {
        // Objects built outside the scene get no callbacks yet, which is why the log is still
        // empty after Add.
        var parent = new SceneObject("Parent");
        var life = new SceneObject("Item", parent).Add<Life>();
        Assert.Empty(life.Log);

        // Joining the scene while inactive brings "created" alone. "enabled" follows as soon as
        // the parent is switched on, without a frame in between.
        parent.Active = false;
        parent.Parent = host.Scene.Root;
        host.Frames();
        Assert.Equal(["created"], life.Log);
        parent.Active = true;
        Assert.Equal(["created", "enabled"], life.Log);
        host.Frames(2);
        life.Enabled = false;
        host.Frames();
        life.Enabled = true;
        host.Frames();
        // Destroy takes effect at the end of the frame. The last two updates in the log come from
        // the frame after the re-enabling and from this one, in which the item still updates
        // before it is disabled and destroyed. The second frame shows that nothing follows.
        parent.Destroy();
        Assert.False(life.Object.IsDestroyed);
        host.Frames();
        host.Frames();
        Assert.Equal(
            ["created", "enabled", "start", "update", "update", "disabled", "enabled", "update", "update", "disabled", "destroyed"],
            life.Log);
        Assert.False(life.Exists);
    }

    [Fact]
    public void TheLastUpdatesRunInTheirOrder()
    {
        var log = new List<int>();
        // Added as 2, 0, 1, so that neither the order of adding nor its reverse could pass for the
        // sorted one.
        foreach (var order in new[] { 2, 0, 1 })
            host.Scene.Root.Add(new Last(order, log));
        host.Frames();
        Assert.Equal([0, 1, 2], log);
    }

    [Fact]
    public void DestroyingTellsAndCancelsAtTheEndOfTheFrame()
    {
        var item = new SceneObject("Item", host.Scene.Root);
        var child = new SceneObject("Child", item);
        var told = new List<string>();
        item.Destroyed += () => told.Add("item");
        child.Destroyed += () => told.Add("child");
        var token = child.Lifetime;
        item.Destroy();
        // A second call must not tell anyone twice: the list below holds each name once, the child
        // before its parent.
        item.Destroy();
        Assert.False(token.IsCancellationRequested);
        host.Frames();
        Assert.Equal(["child", "item"], told);
        Assert.True(token.IsCancellationRequested);
        Assert.Empty(host.Scene.Root.FindAll("Item"));
    }

    [Fact]
    public void ACopyPointsAtItsOwnParts()
    {
        var template = new SceneObject("Row");
        var target = new SceneObject("Target", template);
        var other = new SceneObject("Outside");
        // Near, All[0] and Mark lie inside the template and must become the copy's own parts. Far
        // and All[1] lie outside and stay the same objects.
        var link = template.Add(new Link { Near = target, Far = other, All = [target, other], Number = 7, Mark = target.Add<Life>() });
        link.Secret = 3;
        target.Transform.LocalPosition = new Vector3(1, 2, 3);

        var copy = template.Instantiate(host.Scene.Root).Get<Link>()!;
        Assert.Same(copy.Object.Children[0], copy.Near);
        Assert.Same(other, copy.Far);
        Assert.Equal([copy.Near!, other], copy.All);
        Assert.Same(copy.Near, copy.Mark!.Object);
        // Number is carried over, while Secret, 3 in the template, is back at its default because
        // of NotCopied.
        Assert.Equal((7, 0), (copy.Number, copy.Secret));
        Assert.Equal(new Vector3(1, 2, 3), copy.Near!.Transform.Position);
        Assert.Null(template.Tree);
    }

    [Fact]
    public void ReparentingKeepsThePlaceOnlyWhenAsked()
    {
        var parent = new SceneObject("Parent", host.Scene.Root).Transform;
        (parent.LocalPosition, parent.LocalRotation, parent.LocalScale) = (new(1, 2, 3), Rotation.Euler(10, 80, 30), new(2));
        var item = new SceneObject("Item", host.Scene.Root).Transform;
        (item.Position, item.Rotation) = (new(4, 5, 6), Rotation.Euler(0, 45, 0));

        // To keep a world scale of 1 under a parent scaled by 2, the item needs a local scale of
        // 0.5. Position and rotation have to be converted likewise.
        item.SetParent(parent, keepPlace: true);
        Near(new(4, 5, 6), item.Position);
        Near(Vector3.Transform(Vector3.UnitZ, Rotation.Euler(0, 45, 0)), item.Forward);
        Near(Vector3.One, item.Scale);
        item.SetParent(host.Scene.Root.Transform, keepPlace: false);
        Near(item.LocalPosition, item.Position);
        // The item hangs beneath the root, so this would close a circle.
        Assert.Throws<InvalidOperationException>(() => host.Scene.Root.Transform.SetParent(item, false));
    }

    /// <summary>The die has 2 above and below, 1 in front and behind, 3 at its sides. Each turn must bring the number up.</summary>
    [Theory]
    [InlineData(0, 0, 0, 2)]
    [InlineData(-90, 0, 90, 1)]
    [InlineData(180, 90, 0, 2)]
    [InlineData(0, 0, 90, 3)]
    [InlineData(90, 0, 90, 1)]
    [InlineData(0, 0, -90, 3)]
    public void EulerAnglesTurnADieToTheRightFace(float x, float y, float z, int number)
    {
        var rotation = Rotation.Euler(x, y, z);
        // Turning world up back by the inverse tells which of the die's own axes points up. For
        // (0, 0, 90) that is X, hence 3. (-90, 0, 90) also settles the order of turns: Z first
        // leaves the local Z axis alone, then the turn about X lifts it, hence 1. The other order
        // would give 3.
        var up = Vector3.Transform(Vector3.UnitY, Quaternion.Inverse(rotation));
        var axis = MathF.Abs(up.X) > 0.9f ? 3 : MathF.Abs(up.Y) > 0.9f ? 2 : 1;
        Assert.Equal(number, axis);
        // Different angles can describe one rotation, so rotations are compared and not angles. q
        // and -q turn alike, which is why the sign of the dot product is dropped.
        var back = Rotation.Euler(Rotation.ToEuler(rotation));
        Assert.InRange(MathF.Abs(Quaternion.Dot(rotation, back)), 0.9999f, 1.0001f);
    }

    [Fact]
    public void SpaceIsLeftHanded()
    {
        Near(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, Rotation.Euler(0, 90, 0)));
        Near(-Vector3.UnitY, Vector3.Transform(Vector3.UnitZ, Rotation.Euler(90, 0, 0)));
        Near(Vector3.UnitY, Vector3.Transform(Vector3.UnitX, Rotation.Euler(0, 0, 90)));
        Near(Vector3.Normalize(new(1, 2, 3)), Vector3.Transform(Vector3.UnitZ, Rotation.Look(new(1, 2, 3))));

        var camera = new SceneObject("Camera", host.Scene.Root).Add(new Camera { FieldOfView = 60 });
        camera.Transform.Position = new Vector3(0, 1, -5);
        var point = new Vector3(1, 2, 0);
        var screen = camera.WorldToScreen(point);
        // The point lies to the right of and above the camera's axis, and the middle of the screen
        // is (640, 360), so screen Y grows upwards.
        Assert.True(screen.X > 640 && screen.Y > 360);
        var ray = camera.ScreenToRay(screen);
        Near(Vector3.Normalize(point - camera.Transform.Position), ray.Direction);

        // A narrower picture sees more above and below.
        camera.NarrowestAspect = 2 * host.Scene.Screen.Size.X / host.Scene.Screen.Size.Y;
        // A point on the upper edge of the view at depth 5 lands on 1 if HeightAt and the
        // projection treat NarrowestAspect alike.
        Assert.Equal(1, camera.WorldToViewport(new Vector3(0, 1 + camera.HeightAt(5) / 2, 0)).Y, 4);
    }

    [Fact]
    public void AnObjectThatSwitchesItselfOffAtItsBeginningTakesItsChildrenAlong()
    {
        var parent = new SceneObject("Parent");
        var child = new SceneObject("Child", parent).Add<Life>();
        // Shy is added after the child's component, yet it switches the parent off before the
        // child is enabled, so the child logs "created" alone.
        parent.Add<Shy>();
        host.Do(() => parent.Parent = host.Scene.Root);
        Assert.Equal((false, false), (parent.ActiveInTree, child.Object.ActiveInTree));
        Assert.Equal(["created"], child.Log);
    }

    [Fact]
    public void RaysHitTheNearestBoxOfTheirLayers()
    {
        for (var i = 0; i < 3; i++)
        {
            var box = new SceneObject($"Box{i}", host.Scene.Root) { Layer = i == 0 ? SceneLayer.Default : SceneLayer.Selectable };
            box.Transform.Position = new Vector3(0, 0, 2 + i * 3);
            box.Transform.LocalRotation = Rotation.Euler(0, 45, 0);
            box.Add<Collider>();
        }
        var hit = host.Scene.Cast(new Ray(Vector3.Zero, Vector3.UnitZ), SceneLayer.Selectable.Mask);
        Assert.Equal("Box1", hit!.Value.Collider.Object.Name);
        // The boxes stand at Z 2, 5 and 8, and Box0's layer isn't in the mask. A unit box turned
        // by 45 degrees points an edge at the ray, half a diagonal before its centre: 5 - 0.7071 =
        // 4.2929.
        Assert.Equal(5 - MathF.Sqrt(0.5f), hit.Value.Distance, 4);
        Assert.Null(host.Scene.Cast(new Ray(new(0, 2, 0), Vector3.UnitZ), ~0u));

        // Three boxes lie on the ray, but the count stops at the two places of the array. From Z
        // 6, Box1 is behind the start and Box2 alone is left.
        var hits = new RayHit[2];
        Assert.Equal(2, host.Scene.CastAll(new Ray(Vector3.Zero, Vector3.UnitZ), ~0u, hits));
        Assert.Equal(1, host.Scene.CastAll(new Ray(new(0, 0, 6), Vector3.UnitZ), ~0u, hits));
    }

    [Theory]
    [InlineData("Keymap/Image", "Window/Button/Keymap/Image")]
    [InlineData("./Text", "Window/Text")]
    [InlineData("Button/Text", "Window/Button/Text")]
    [InlineData("Text", null)]
    [InlineData("Window/Button", null)]
    [InlineData("./Image", null)]
    public void PathsMatchFromTheirEndAndExactlyOnce(string path, string? expected)
    {
        var window = new SceneObject("Window");
        var button = new SceneObject("Button", window);
        _ = new SceneObject("Text", window);
        _ = new SceneObject("Text", button);
        _ = new SceneObject("Image", new SceneObject("Keymap", button));
        // "Text" fits both Window/Text and Window/Button/Text and is refused like a path that fits
        // nothing. A leading "./" ties the path to the direct children, and the window's own name
        // is no part of what is searched.
        if (expected == null)
            Assert.Throws<ObjectPathException>(() => window.Find(path));
        else
            Assert.Equal(expected, window.Find(path).FullPath);
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{actual} is not {expected}.");

    private sealed class Last(int order, List<int> log) : Component, ILastUpdate
    {
        public int Order => order;

        public void LastUpdate() => log.Add(order);
    }

    private sealed class Shy : Component
    {
        protected override void OnCreated() => Object.Active = false;
    }

    public sealed class Life : Component, IUpdate
    {
        public List<string> Log { get; } = [];

        public void Update() => Log.Add("update");

        protected override void OnCreated() => Log.Add("created");

        protected override void OnEnabled() => Log.Add("enabled");

        protected override void OnStart() => Log.Add("start");

        protected override void OnDisabled() => Log.Add("disabled");

        protected override void OnDestroyed() => Log.Add("destroyed");
    }

    /// <summary>
    /// Holds what a copy has to sort out: references to objects and to a component, an array, a
    /// plain value and one marked NotCopied.
    /// </summary>
    public sealed class Link : Component
    {
        public SceneObject? Near { get; set; }

        public SceneObject? Far { get; set; }

        public SceneObject[] All { get; set; } = [];

        public Life? Mark { get; set; }

        public int Number { get; set; }

        [NotCopied]
        public int Secret { get; set; }
    }
}
