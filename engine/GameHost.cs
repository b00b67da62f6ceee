namespace Ludaro.Engine;

/// <summary>
/// One running program: the loop, the scene and the services around it. Without a window it is stepped by hand, with a clock, a
/// random source and files of the caller's.
/// </summary>
public sealed class GameHost : IDisposable
{
    public GameHost(IFiles files, FontSet fonts, Random random)
    {
        (Files, Fonts, Random) = (files, fonts, random);
        Loop = new MainLoop();
        Input = new InputSystem(Loop);
        Scene = new SceneTree(Loop, Screen, fonts);
        Presses = new Presses(Loop, Input, Screen);
        Ui = new UiEvents(Scene, Input, Presses);
        Sound.Failed = Loop.Report;
        Loop.Add(FramePhase.Update, () => Sound.PassSilently(Loop.Time.RealDelta));
        Assets = new AssetStore(files);
        Assets.AddFormat(".glb", Model.Decode);
        Assets.AddFormat(".png", (name, file) => Texture.Decode(name, file, mipmaps: true));
        Assets.AddFormat(".webp", (name, file) => Texture.Decode(name, file, mipmaps: true));
        Assets.AddFormat(".webp", SmallTexture.Decode);
        Assets.AddFormat(".film", Film.Decode);
        Assets.AddFormat(".atlas", SpriteAtlas.Decode);
        Assets.AddFormat(".ogg", (name, file) => SoundClip.Decode(name, file, streamed: name.Contains("/Bgm/")));
    }

    public MainLoop Loop { get; }

    public Screen Screen { get; } = new();

    public InputSystem Input { get; }

    public SceneTree Scene { get; }

    public UiEvents Ui { get; }

    public Presses Presses { get; }

    public SoundMixer Sound { get; } = new();

    public AssetStore Assets { get; }

    public IFiles Files { get; }

    public FontSet Fonts { get; }

    /// <summary>For what may differ between players; games that must agree have their own, seeded source.</summary>
    public Random Random { get; }

    /// <summary>Nothing while the program runs without a window.</summary>
    public IRenderer? Renderer { get; set; }

    /// <summary>The language of the player's system.</summary>
    public SystemLanguage Language { get; set; }

    /// <summary>The text passed between programs.</summary>
    public IClipboard? Clipboard { get; set; }

    /// <summary>Asked when the player closes the window; it stays open when the answer is false.</summary>
    public Func<bool> Closing { get; set; } = () => true;

    /// <summary>Ends the program after this frame.</summary>
    public Action Quit { get; set; } = () => { };

    public void Dispose()
    {
        Scene.Root.DestroyNow();
        Renderer?.Dispose();
        Loop.Dispose();
    }
}
