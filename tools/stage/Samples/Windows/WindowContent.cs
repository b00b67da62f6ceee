using Ludaro.Engine;
using Ludaro.Games;
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkCore.Repository;
using VelkTextMaster;
using VelkUi;
using Zabo.Input;
using Zabo.Misc;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>What a window shows when it is looked at or tested. A window without content of its own shows its fixed texts only.</summary>
public abstract class WindowContent
{
    /// <summary>All windows by address; those that look different on several pages stand here once for each, as "Option Users".</summary>
    public static IReadOnlyDictionary<string, WindowContent> All { get; } = FindAll();

    protected virtual string? Page => null;

    public abstract IWindowUiElements CreateElements();

    public abstract void Fill(IWindowUiElements ui, ITranslator texts);

    /// <summary>Fills an open window; for content that the window's own view makes.</summary>
    protected virtual void Fill(IWindow window, IWindowUiElements ui, ITranslator texts) => Fill(ui, texts);

    /// <summary>Shows what comes and goes over the rest.</summary>
    public virtual void ShowBalloons(IWindowUiElements ui, ITranslator texts)
    {
    }

    /// <summary>Loads the texts of the present language, and the layouts and pictures of all windows.</summary>
    public static async Task Prepare(GameHost host)
    {
        NgWordFilter.Init(new NgWordFilterNone());
        await TextManager.Load(Enum.GetValues<Language>().First(language => language.ToLanguageCode() == host.Fonts.Language));
        await Task.WhenAll(UserIcon.Preload(), GameIcon.Preload(), AchievementIcon.Preload(), KeymapImage.Preload());
        Static.Repository.Save(new CombineWindowResourceLoader(new DefaultWindowResourceLoader()));
        if (!Static.Repository.TryLoad(Tag<SoundHolder>.Type, out _))
        {
            VelkSound.Sounds.Create();
            Static.Repository.Save(new SoundHolder());
            await SoundHolder.Load(AddressableAssets.SeList);
        }
        if (!InputManager.Active)
            new SceneObject("InputManager", host.Scene.Root).Add<InputManager>();
        Layouts.Add();
        AllGames.Add(host.Assets);
        await Task.WhenAll(All.Values.Select(content => content.Load(host.Assets)));
    }

    /// <summary>What the window needs before it opens.</summary>
    protected virtual Task Load(AssetStore assets) => Task.CompletedTask;

    private static Dictionary<string, WindowContent> FindAll()
    {
        var contents = Make<WindowContent>(typeof(WindowContent)).ToDictionary(
            content => string.Join(' ', new[] { content.CreateElements().Address, content.Page }.OfType<string>()));
        foreach (var ui in Make<IWindowUiElements>(typeof(ElementSet)))
            contents.TryAdd(ui.Address, new FixedTexts(ui.GetType()));
        return contents;
    }

    private static IEnumerable<T> Make<T>(Type neighbour) => neighbour.Assembly.GetTypes()
        .Where(type => typeof(T).IsAssignableFrom(type) && !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) != null)
        .Select(type => (T)Activator.CreateInstance(type)!);

    /// <summary>The content as the view of a window.</summary>
    public sealed class View(WindowContent content, bool withBalloons = false) : IWindowView
    {
        public IWindowUiElements CreateElements() => content.CreateElements();

        public Task<IEventReceiver?> LoadAsync(IWindow window, IWindowUiElements ui, ITranslatorBase translator)
        {
            content.Fill(window, ui, (ITranslator)translator);
            if (withBalloons)
                content.ShowBalloons(ui, (ITranslator)translator);
            return Task.FromResult<IEventReceiver?>(null);
        }

        public void Dispose()
        {
        }
    }

    private sealed class FixedTexts(Type elements) : WindowContent
    {
        public override IWindowUiElements CreateElements() => (IWindowUiElements)Activator.CreateInstance(elements)!;

        public override void Fill(IWindowUiElements ui, ITranslator texts)
        {
        }
    }
}

/// <summary>Fills the window of one element set.</summary>
public abstract class WindowContent<TUi> : WindowContent
    where TUi : IWindowUiElements, new()
{
    public sealed override IWindowUiElements CreateElements() => new TUi();

    public sealed override void Fill(IWindowUiElements ui, ITranslator texts) => Fill((TUi)ui, texts.GetTranslator<UiText>());

    public sealed override void ShowBalloons(IWindowUiElements ui, ITranslator texts) =>
        ShowBalloons((TUi)ui, texts.GetTranslator<UiText>());

    protected abstract void Fill(TUi ui, ICategoryTranslator<UiText> text);

    protected virtual void ShowBalloons(TUi ui, ICategoryTranslator<UiText> text)
    {
    }
}
