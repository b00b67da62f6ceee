/*
 * Binds the two emote buttons of one column in the strip and drops their click handlers when the
 * column is deactivated.
 */
namespace Ui.UiElements;

/// <summary>Two emotes, one above the other.</summary>
public sealed class ChatEmoteUiElements(UiMapper mapper) : ElementSet(mapper), IListItem
{
    public ChatEmoteButtonUiElements Top { get; } = mapper.Child<ChatEmoteButtonUiElements>("Top Emote Button");
    public ChatEmoteButtonUiElements Bottom { get; } = mapper.Child<ChatEmoteButtonUiElements>("Bottom Emote Button");

    public void Activate()
    {
    }

    public void Deactivate()
    {
        // Handlers of the emotes shown before would otherwise remain on these buttons, so whoever
        // fills the pair again must add its handlers anew.
        Top.Button.ClearClickEvents();
        Bottom.Button.ClearClickEvents();
    }
}
