namespace Ui.UiElements;

/// <summary>The name of the game, as players of each language read it.</summary>
public sealed class LudaroLogoUiElements : ElementSet
{
    public SceneObject LogoJa { get; private set; } = null!;
    public SceneObject LogoEn { get; private set; } = null!;
    public SceneObject LogoZhTw { get; private set; } = null!;
    public SceneObject LogoZhCn { get; private set; } = null!;

    private SceneObject[] All => [LogoJa, LogoZhCn, LogoZhTw, LogoEn];

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        LogoJa = mapper.Get("Logo");
        LogoEn = mapper.Get("Logo EN");
        LogoZhTw = mapper.Get("Logo Traditional Chinese");
        LogoZhCn = mapper.Get("Logo Simplified Chinese");
    }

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
        foreach (var logo in All)
            logo.Get<VelkImage>()!.Color = color;
    }
}
