/*
 * Gives access to one emote button: its picture lies in the child "Text", and the button is on the
 * element's own object.
 */
namespace Ui.UiElements;

public sealed class ChatEmoteButtonUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Image { get; } = mapper.Get<VelkImage>("Text");
    public VelkButton Button { get; } = mapper.Get<VelkButton>();
    public SceneObject Active { get; } = mapper.Get("Active");
}
