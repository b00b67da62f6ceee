using PlatformEvent;
using VelkSound;
using Zabo.Misc;

namespace Zabo.Scene;

/// <summary>Everything that is there before the first menu, in the order in which one thing needs the other.</summary>
public static partial class Init
{
    /// <summary>Names the folder of the saves, and the saves their owner.</summary>
    private const string Owner = "google";

    private static Task? emotes;

    public static bool Initialized { get; private set; }

    /// <summary>Does nothing when called again.</summary>
    public static async Task Initialize()
    {
        if (Initialized)
            return;
        using var log = Core.LogWithStopwatch("Init", "Total");
        GameAssets.Provide(Core.Host.Assets);
        Layouts.Add();
        var pictures = Task.WhenAll(KeymapImage.Preload(), UserIcon.Preload(), AchievementIcon.Preload(), GameIcon.Preload());
        await GooglePlay.Authenticate();
        new SceneObject("InputManager", Core.Host.Scene.Root).Add<InputManager>();
        NgWordFilter.Init(new NgWordFilterNone());
        await SaveStorages.OpenSettings(Owner);
        Achievements.Initialize();
        InviteSubscriber.Initialize();
        Sounds.Create();
        MovieSoundPlayer.Create();
        await Task.WhenAll(
            pictures, LoadSe(), TextManager.Load(Static.Repository.LoadOrDefault(Tag<ZaboPreferences>.Type)?.Language));
        Static.Repository.Save(new ButtonReaction(button => new DefaultButtonReaction(button)));
        Static.Repository.Save(new StandardWindows());
        if (await SaveStorages.OpenGuarded(Owner))
            await Commit();
        Initialized = true;
        Disposable.Create(() => (Initialized, emotes) = (false, null)).AddTo(Lifespan.Application);
    }

    /// <summary>The sounds of emotes, which are heard at a table at the earliest.</summary>
    public static Task LoadEmotes() => emotes ??= SoundHolder.Load(AddressableAssets.EmoteSeList);

    private static Task LoadSe()
    {
        Static.Repository.Save(new SoundHolder());
        return SoundHolder.Load(AddressableAssets.SeList);
    }
}
