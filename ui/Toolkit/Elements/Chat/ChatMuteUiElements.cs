/*
 * Binds the window in which players are muted to the objects that ChatMuteLayout builds; the list
 * takes its scroll area first and then the row that serves as its pattern.
 */
namespace Ui.UiElements;

/// <summary>Whom the player hears.</summary>
public sealed class ChatMuteUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Mute";

    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public UiList<ChatMutePlayerUiElements> PlayerList { get; } = mapper.List<ChatMutePlayerUiElements>(
        "Selection/Scroll", "Selection/Scroll/Element");
    public VelkText Title { get; } = mapper.Get<VelkText>("Title/Text");
}
