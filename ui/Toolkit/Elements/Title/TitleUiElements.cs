namespace Ui.UiElements;

/// <summary>The title: its figures, and the name of the game.</summary>
public sealed class TitleUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Title Base";

    public string Address => StaticAddress;

    public VelkText Version { get; private set; } = null!;
    public SceneObject Logo { get; private set; } = null!;
    public SceneObject LogoA { get; private set; } = null!;
    public SceneObject LogoB { get; private set; } = null!;
    public SceneObject LogoC { get; private set; } = null!;
    public SceneObject LogoD { get; private set; } = null!;
    public SceneObject LogoE { get; private set; } = null!;
    public SceneObject LogoF { get; private set; } = null!;
    public SceneObject TypeJa { get; private set; } = null!;
    public SceneObject TypeEn { get; private set; } = null!;
    public SceneObject TypeZhTw { get; private set; } = null!;
    public SceneObject TypeZhCn { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Version = mapper.Get<VelkText>("Version");
        Logo = mapper.Get("Logo");
        LogoA = mapper.Get("Logo/A");
        LogoB = mapper.Get("Logo/B");
        LogoC = mapper.Get("Logo/C");
        LogoD = mapper.Get("Logo/D");
        LogoE = mapper.Get("Logo/E");
        LogoF = mapper.Get("Logo/F");
        TypeJa = mapper.Get("Type JA");
        TypeEn = mapper.Get("Type");
        TypeZhTw = mapper.Get("Type Traditional Chinese");
        TypeZhCn = mapper.Get("Type Simplified Chinese");
    }
}
