using Ludaro.Engine;
using R3;

namespace VelkCore;

/// <summary>The few services of the engine that every part of the program needs, and its language.</summary>
public static class Core
{
    private static GameHost? host;
    private static VelkCoreSettings? settingsCache;

    public enum EditorMode
    {
        Playing,
        ExitingPlayMode,
    }

    public interface IInternalAddressableLoader
    {
        Task<IDisposableAsset<TObject>> LoadAssetAsync<TObject>(string address, CancellationToken cancellationToken)
            where TObject : class;
    }

    /// <summary>The running program.</summary>
    public static GameHost Host => host ?? throw new InvalidOperationException("The program has not started.");

    /// <summary>What ends with the scene hangs below it; the root itself unless the program changes scenes.</summary>
    public static SceneObject SceneRoot { get; set; } = null!;

    public static IInternalAddressableLoader AddressableLoader { get; } = new DefaultInternalAddressableLoader();

    public static string Clipboard
    {
        get => Host.Clipboard?.Text ?? "";
        set
        {
            if (Host.Clipboard != null)
                Host.Clipboard.Text = value;
        }
    }

    /// <summary>True while its makers work on the program: missing texts are then shown instead of ending it.</summary>
    public static bool IsEditor { get; internal set; }

    public static bool IsDevelopmentBuild => false;

    public static bool IsEditorOrDevelopmentBuild => IsEditor;

    public static EditorMode EditorPlayMode => EditorMode.Playing;

    /// <summary>Seconds that <see cref="Time"/> is ahead of the engine.</summary>
    public static float TimeOffset => 0;

    public static float Time => (float)Host.Loop.Time.Elapsed + TimeOffset;

    public static float DeltaTime => Host.Loop.Time.Delta;

    public static int FrameCount => Host.Loop.Time.Frame;

    public static float TimeScale
    {
        get => Host.Loop.Time.Scale;
        set => Host.Loop.Time.Scale = value;
    }

    /// <summary>Makes a program the running one, before anything else here is used.</summary>
    public static void Start(GameHost program)
    {
        host = program;
        SceneRoot = program.Scene.Root;
        program.Assets.AddFormat(".bin", (_, bytes) => new BinaryObject(bytes));
        ObservableSystem.DefaultFrameProvider = new LoopFrameProvider(program.Loop);
        ObservableSystem.DefaultTimeProvider = new LoopTimeProvider(program.Loop);
        ObservableSystem.RegisterUnhandledExceptionHandler(failure => Host.Loop.Failed(failure));
    }

    public static Task<IDisposableAsset<TObject>> LoadAddressable<TObject>(string address, CancellationToken cancellationToken = default)
        where TObject : class => AddressableLoader.LoadAssetAsync<TObject>(address, cancellationToken);

    public static void Destroy(SceneObject target) => target.Destroy();

    /// <summary>Lets loading take more of the machine until disposed, for moments when nothing moves.</summary>
    public static IDisposable LoadBoost()
    {
        var assets = Host.Assets;
        var before = assets.Priority;
        assets.Priority = LoadingPriority.High;
        return Disposable.Create(() => assets.Priority = before);
    }

    /// <summary>The language of the machine, or the default when its texts don't ship.</summary>
    public static Language GetLanguage(SystemLanguage systemLanguage)
    {
        var settings = GetSettings();
        Language? candidate = systemLanguage switch
        {
            SystemLanguage.Chinese or SystemLanguage.ChineseSimplified => Language.SimplifiedChinese,
            SystemLanguage.ChineseTraditional => Language.TraditionalChinese,
            _ => Enum.TryParse<Language>(systemLanguage.ToString(), out var same) ? same : null,
        };
        return candidate is { } language && settings.SupportedLanguages.Any(row => row.Language == language)
            ? language
            : settings.DefaultLanguage;
    }

    public static IStopwatchLog LogWithStopwatch(string category, string message, params (string Name, object? Value)[] p) =>
        IsEditor ? new StopwatchLog(category, message, p) : EmptyStopwatchLog.Instance;

    public static VelkCoreSettings GetSettings() => settingsCache ??= VelkCoreSettings.Shipped;

    /// <summary>Other settings, until called again without any.</summary>
    public static void InitializeOnLoadMethodSettings(VelkCoreSettings? settings = null) => settingsCache = settings;

    public static string GetApplicationVersion() => GetSettings().ApplicationVersion;

    private sealed class DefaultInternalAddressableLoader : IInternalAddressableLoader
    {
        public async Task<IDisposableAsset<TObject>> LoadAssetAsync<TObject>(string address, CancellationToken cancellationToken)
            where TObject : class
        {
            AssetHandle<TObject> handle;
            try
            {
                handle = await Host.Assets.Load<TObject>(address, CancellationToken.None);
            }
            catch (AssetException failure)
            {
                cancellationToken.ThrowIfCancellationRequested();
                throw new InvalidOperationException($"Failed to load {address} Failed", failure);
            }
            if (cancellationToken.IsCancellationRequested)
            {
                handle.Dispose();
                cancellationToken.ThrowIfCancellationRequested();
            }
            return new DisposableAsset<TObject>(handle.Value, address, handle.Dispose);
        }
    }
}
