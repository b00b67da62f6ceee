namespace Ui.UiElements;

/// <summary>The chat of a room.</summary>
public sealed class ChatUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Chat";

    public string Address => StaticAddress;

    public SceneObject ChatRoot { get; private set; } = null!;
    public ChatMainUiElements Main { get; private set; } = null!;
    public ChatMiniUiElements Mini { get; private set; } = null!;
    public SeparateKeymapButtonUiElements Trigger { get; private set; } = null!;
    public UiList<ChatEmoteUiElements> EmoteList { get; private set; } = null!;
    public Mask EmoteListMask { get; private set; } = null!;
    public SceneObject WindowBase { get; private set; } = null!;
    public KeymapButtonUiElements Mute { get; private set; } = null!;

    /// <summary>Leads back to the table.</summary>
    public TextButtonUiElements YourTurn { get; private set; } = null!;

    /// <summary>On the trigger, for texts that nobody has read.</summary>
    public SceneObject TriggerNewBadge { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        ChatRoot = mapper.Get("Chat UI/Window");
        Main = mapper.Child<ChatMainUiElements>("Full Window");
        Mini = mapper.Child<ChatMiniUiElements>("Emote Window");
        Trigger = mapper.Child<SeparateKeymapButtonUiElements>("Chat UI/Chat");
        EmoteList = mapper.List<ChatEmoteUiElements>("Emotes/Scroll", "Emotes/Scroll/Element");
        EmoteListMask = mapper.Get<Mask>("Emotes/Scroll");
        WindowBase = mapper.Get("Window Base");
        Mute = mapper.Child<KeymapButtonUiElements>("Mute Button");
        YourTurn = mapper.Child<TextButtonUiElements>("Turn Button");
        TriggerNewBadge = mapper.Get("Chat UI/Chat/Button/New Badge");
    }
}
