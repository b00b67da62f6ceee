/*
 * Binds the whole chat window that ChatLayout builds. Main and Mini search within their own
 * windows, so each finds its own "Toggle Button", while the strip of emotes, the mute button and
 * the trigger belong to neither and are bound here. The paths must change together with the names
 * in ChatLayout.
 */
namespace Ui.UiElements;

/// <summary>The chat of a room.</summary>
public sealed class ChatUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Chat";

    public SceneObject ChatRoot { get; } = mapper.Get("Chat UI/Window");
    public ChatMainUiElements Main { get; } = mapper.Child<ChatMainUiElements>("Full Window");
    public ChatMiniUiElements Mini { get; } = mapper.Child<ChatMiniUiElements>("Emote Window");
    public SeparateKeymapButtonUiElements Trigger { get; } = mapper.Child<SeparateKeymapButtonUiElements>("Chat UI/Chat");
    public UiList<ChatEmoteUiElements> EmoteList { get; } = mapper.List<ChatEmoteUiElements>("Emotes/Scroll", "Emotes/Scroll/Element");
    /// <summary>
    /// This is the mask on the scroll area, not the one with round corners that ChatLayout puts on
    /// "Emotes" itself.
    /// </summary>
    public Mask EmoteListMask { get; } = mapper.Get<Mask>("Emotes/Scroll");
    public SceneObject WindowBase { get; } = mapper.Get("Window Base");
    public KeymapButtonUiElements Mute { get; } = mapper.Child<KeymapButtonUiElements>("Mute Button");

    /// <summary>Leads back to the table.</summary>
    public TextButtonUiElements YourTurn { get; } = mapper.Child<TextButtonUiElements>("Turn Button");

    /// <summary>On the trigger, for texts that nobody has read.</summary>
    public SceneObject TriggerNewBadge { get; } = mapper.Get("Chat UI/Chat/Button/New Badge");
}
