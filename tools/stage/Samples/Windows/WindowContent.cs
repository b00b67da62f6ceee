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

    public abstract string Address { get; }

    protected virtual string? Page => null;

    /// <summary>The content as the view of a window.</summary>
    /// <param name="withBalloons">With what comes and goes over the rest.</param>
    public abstract IWindowView CreateView(bool withBalloons = false);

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
        var contents = typeof(WindowContent).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(WindowContent)) && type is { IsAbstract: false, IsGenericType: false })
            .Select(Make).ToDictionary(content => string.Join(' ', new[] { content.Address, content.Page }.OfType<string>()));
        var plain = typeof(ElementSet).Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(IWindowUiElements)) && !type.IsAbstract)
            .Select(type => Make(typeof(FixedTexts<>).MakeGenericType(type)));
        foreach (var content in plain)
            contents.TryAdd(content.Address, content);
        return contents;

        static WindowContent Make(Type type) => (WindowContent)Activator.CreateInstance(type)!;
    }

    private sealed class FixedTexts<TUi> : WindowContent<TUi>
        where TUi : IWindowUiElements;
}

/// <summary>Fills the window of one element set.</summary>
public abstract class WindowContent<TUi> : WindowContent
    where TUi : IWindowUiElements
{
    public sealed override string Address => TUi.Address;

    public sealed override IWindowView CreateView(bool withBalloons) => new View(this, withBalloons);

    /// <summary>For content that takes more than the usual texts, or that the window's own view makes.</summary>
    protected virtual void Fill(IWindow window, TUi ui, ITranslator texts) => Fill(ui, texts.GetTranslator<UiText>());

    protected virtual void Fill(TUi ui, ICategoryTranslator<UiText> text)
    {
    }

    protected virtual void ShowBalloons(TUi ui, ICategoryTranslator<UiText> text)
    {
    }

    private sealed class View(WindowContent<TUi> content, bool withBalloons) : IWindowView
    {
        public string Address => TUi.Address;

        public IWindowUiElements CreateElements(SceneObject root) => UiMapper.Map<TUi>(root);

        public Task<IEventReceiver?> LoadAsync(IWindow window, IWindowUiElements ui, ITranslatorBase translator)
        {
            var texts = (ITranslator)translator;
            content.Fill(window, (TUi)ui, texts);
            if (withBalloons)
                content.ShowBalloons((TUi)ui, texts.GetTranslator<UiText>());
            return Task.FromResult<IEventReceiver?>(null);
        }

        public void Dispose()
        {
        }
    }
}
