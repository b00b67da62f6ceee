namespace Zabo.Scene;

/// <summary>
/// What is on the screen besides shelf and games: the windows, and above them the covers that hide every change of scene. A restart
/// makes a new one.
/// </summary>
internal sealed class MainScene : DisposableDisposer
{
    private readonly SceneObject root = new("Main", Core.Host.Scene.Root);

    public MainScene()
    {
        Core.SceneRoot = root;
        Disposable.Create(() =>
        {
            Core.SceneRoot = Core.Host.Scene.Root;
            root.Destroy();
        }).AddTo(this);
        var windows = new SceneObject("Canvas", root, ui: true).With(new Canvas());
        windows.Add(new CanvasSafeArea { SafeAreaRect = windows.Cover("Windows").With(new WindowManager()).Rect });
        var covers = new SceneObject("Covers", root, ui: true).With(new Canvas { Order = 1 });
        Animating = covers.Cover("Animating").With(new HitArea()).Hidden();
        Transition = covers.Cover("Transition").Add<TransitionDots>();
        Transition.CloseSoon();
        Loading = covers.Cover("Loading").Add<TransitionDots>();
        Loading.CloseSoon();
        ProcessingRoot = covers.Cover("Processing Root");
        TitleCamera = new SceneObject("Title Camera", root).Add<Camera>();
        new SceneObject("Ground", TitleCamera.Object, ui: true).With(new Canvas { Order = -1 }).Cover("Wood")
            .With(new Image { Color = Color.Hex("D8C8B8") }).With(new PictureSource { Address = "Texture/Wood" });
        Music = new SceneObject("Menu Music", root).Add(new SoundSource { Mixer = Core.Host.Sound, Loop = true });
    }

    public CancellationToken Lifetime => root.Lifetime;

    public SoundSource Music { get; }

    /// <summary>Keeps pointers away while inputs are disabled.</summary>
    public SceneObject Animating { get; }

    public TransitionDots Transition { get; }

    /// <summary>Looks like the closed transition, so that nobody sees one take the other's place.</summary>
    public TransitionDots Loading { get; }

    public SceneObject ProcessingRoot { get; }

    public Camera TitleCamera { get; }
}
