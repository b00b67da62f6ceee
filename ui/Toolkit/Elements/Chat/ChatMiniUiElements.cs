/*
 * Binds the toggle of the small chat together with its badge for new messages, which the toggle in
 * the full chat isn't asked for.
 */
namespace Ui.UiElements;

/// <summary>The chat with emotes only.</summary>
public sealed class ChatMiniUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public KeymapButtonUiElements ModeChange { get; } = mapper.Child<KeymapButtonUiElements>("Toggle Button");
    public SceneObject NewBadge { get; } = mapper.Get("Toggle Button/New Badge");
}
