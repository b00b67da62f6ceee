/*
 * Binds one avatar button of the options, with the mark that shows the choice.
 */
namespace Ui.UiElements;

/// <summary>An avatar to choose.</summary>
public sealed class OptionsIconUiElements(UiMapper mapper) : ButtonRowElementSet(mapper)
{
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public SceneObject Active { get; } = mapper.Get("Active");
}
