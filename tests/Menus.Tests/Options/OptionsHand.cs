using Ludaro.Stage.Samples.Windows;

namespace Ludaro.Menus.Tests;

/// <summary>A player in front of the options, with real save files.</summary>
public abstract class OptionsHand : IDisposable
{
    /// <summary>Longer than any page takes to come or go.</summary>
    private const double PageSeconds = 1.2;

    protected OptionsHand()
    {
        Static.Repository.SetStorage(Program.Await(() => PreferenceStorage.Load(new LocalFile("Preference"))));
        Static.Repository.SetStorage(Program.Await(() => DeviceSpecificStorage.Load(new LocalFile("Device"))));
        Static.Repository.SetStorage(Program.Await(() => SaveDataStorage.Load(new LocalFile("Save"))));
        Static.Repository.SetStorage(Program.Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        Static.Repository.Save<IStandardWindows, VolatileStorage>(new StandardWindows());
    }

    protected MenusProgram Program { get; } = new();

    protected SampleTitle Model { get; } = new();

    /// <summary>The window that lies above all others.</summary>
    protected static SceneObject Page => WindowManager.Instance.Windows.CurrentValue[0].Window.Root;

    protected static string Title => Page.Find<VelkText>("Title/Text").Text;

    protected static string Back => Page.Find<VelkText>("Back Button/Text").Text;

    /// <summary>What can be read in the page's list.</summary>
    protected static string[] Rows =>
        [.. Below(Page.Find("Selection/Scroll/Content")).Select(item => item.Get<Label>()?.Text).OfType<string>()];

    public virtual void Dispose()
    {
        Program.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Until it has been there for a moment, keys weren't meant for it.</summary>
    protected void Open<T>(T window)
        where T : IWindowView
    {
        Program.Await(() => WindowManager.Instance.OpenAsync(Model, window, WindowLayer.Options));
        Program.Pass(0.3);
    }

    /// <summary>Clicks on what bears this text, and waits for what comes of it.</summary>
    protected void Press(params string[] texts)
    {
        foreach (var text in texts)
        {
            var label = Below(Page).LastOrDefault(item => item.Get<Label>()?.Text == text)
                ?? throw new InvalidOperationException($"Nothing bears '{text}', only {string.Join(", ", Rows)}.");
            Program.Click(label);
            Program.Pass(PageSeconds);
        }
    }

    /// <summary>What the next start of the program will find.</summary>
    protected TValue? Stored<TValue, TStorage>(ITag<IStorable<TValue, TStorage>>? tag, string file)
        where TStorage : FileStorage<TStorage>
        where TValue : class, IStorable<TValue, TStorage>
    {
        using var next = new Repository();
        next.SetStorage(Program.Await(() => FileStorage<TStorage>.Load(new LocalFile(file))));
        return next.LoadOrDefault(tag);
    }

    protected void Keep<TStorage>(params ICommitCommand<TStorage>[] records)
        where TStorage : FileStorage<TStorage> => Program.Await(() => Static.Repository.Commit(records));

    private static IEnumerable<SceneObject> Below(SceneObject item) =>
        item.Children.Where(child => child.Active).SelectMany(child => Below(child).Prepend(child));
}
