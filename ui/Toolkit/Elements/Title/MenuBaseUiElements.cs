/*
 * Binds the version text and the group of logos that MenuBaseLayout builds, by the same object
 * names.
 */
namespace Ui.UiElements;

/// <summary>What frames the shelf of games.</summary>
public sealed class MenuBaseUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Menu Base";

    public VelkText Version { get; } = mapper.Get<VelkText>("Version");
    public LudaroLogoUiElements Logo { get; } = mapper.Child<LudaroLogoUiElements>("Logo Group");
}
