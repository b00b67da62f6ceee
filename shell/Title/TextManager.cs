using VelkTextMaster;

namespace Zabo.Misc;

/// <summary>The language of the program: its texts, its fonts, and the emotes that stand in texts.</summary>
public static class TextManager
{
    public static Language Language => LanguageMemo.Language;

    /// <summary>When it fails, the language stays as it was.</summary>
    /// <param name="language">None: that of the device.</param>
    public static async Task Load(Language? language)
    {
        var chosen = language ?? Core.GetLanguage(Core.Host.Language);
        if (!Static.Repository.Exists(Tag<VelkTextDefaultSettings>.Type))
        {
            var emotes = (await Core.LoadAddressable<SpriteAtlas>("Emote")).AddTo(Lifespan.Application);
            Static.Repository.Save(new VelkTextDefaultSettings(emotes.Value, RichText: true));
        }
        await TextMasterLoader.Load(AddressableAssets.GetTextMasterAddress(chosen));
        (LanguageMemo.Language, Core.Host.Fonts.Language) = (chosen, chosen.ToLanguageCode());
    }
}
