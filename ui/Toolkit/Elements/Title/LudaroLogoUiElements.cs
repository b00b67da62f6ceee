/*
 * Holds one logo object per language, all in the same place. Setup activates the one for
 * LanguageMemo.Language and deactivates the others, so it has to run again after the language
 * changes.
 */
namespace Ui.UiElements;

/// <summary>The name of the game, as players of each language read it.</summary>
public sealed class LudaroLogoUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject LogoJa { get; } = mapper.Get("Logo");
    public SceneObject LogoEn { get; } = mapper.Get("Logo EN");
    public SceneObject LogoZhTw { get; } = mapper.Get("Logo Traditional Chinese");
    public SceneObject LogoZhCn { get; } = mapper.Get("Logo Simplified Chinese");

    /// <summary>
    /// Setup and SetColor reach the logos only through this array; one left out would keep its
    /// state and color.
    /// </summary>
    private SceneObject[] All => [LogoJa, LogoZhCn, LogoZhTw, LogoEn];

    /// <summary>Shows the logo of the present language.</summary>
    public void Setup()
    {
        var shown = LanguageMemo.Language switch
        {
            Language.Japanese => LogoJa,
            Language.SimplifiedChinese => LogoZhCn,
            Language.TraditionalChinese => LogoZhTw,
            _ => LogoEn,
        };
        foreach (var logo in All)
            logo.Active = logo == shown;
    }

    public void SetColor(Color color)
    {
        // Hidden logos are painted too, so the color holds whichever Setup shows next.
        foreach (var logo in All)
            logo.Get<VelkImage>()!.Color = color;
    }
}
