/*
 * Binds the objects that TitleLayout builds for the title, so that other code can reach each
 * figure and each lettering on its own. The paths repeat the layout's names.
 */
namespace Ui.UiElements;

/// <summary>The title: its figures, and the name of the game.</summary>
public sealed class TitleUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Title Base";

    public VelkText Version { get; } = mapper.Get<VelkText>("Version");
    public SceneObject Logo { get; } = mapper.Get("Logo");
    public SceneObject LogoA { get; } = mapper.Get("Logo/A");
    public SceneObject LogoB { get; } = mapper.Get("Logo/B");
    public SceneObject LogoC { get; } = mapper.Get("Logo/C");
    public SceneObject LogoD { get; } = mapper.Get("Logo/D");
    public SceneObject LogoE { get; } = mapper.Get("Logo/E");
    /// <summary>
    /// Stands at B's place, 84 from the left, with its pivot at 0.65 of its height instead of the
    /// foot.
    /// </summary>
    public SceneObject LogoF { get; } = mapper.Get("Logo/F");
    public SceneObject TypeJa { get; } = mapper.Get("Type JA");
    public SceneObject TypeEn { get; } = mapper.Get("Type");
    public SceneObject TypeZhTw { get; } = mapper.Get("Type Traditional Chinese");
    public SceneObject TypeZhCn { get; } = mapper.Get("Type Simplified Chinese");
}
