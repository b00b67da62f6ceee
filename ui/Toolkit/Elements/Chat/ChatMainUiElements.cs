namespace Ui.UiElements;

/// <summary>The chat with its log and a field to write in. Three marks show where the focus of a gamepad is.</summary>
public sealed class ChatMainUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkInputField InputField { get; } = mapper.Get<VelkInputField>("ChatInputField").SetupForZabo();
    public SceneObject InputFieldActive { get; } = mapper.Get("ChatInputField/Active");
    public VelkButton SendButton { get; } = mapper.Get<VelkButton>("Send Button");
    public SceneObject SendButtonActive { get; } = mapper.Get("Send Button/Active");
    public UiList<ChatMessageUiElements> MessageList { get; } = mapper.List<ChatMessageUiElements>(
        "Messages/Scroll", "Messages/Scroll/Message");
    public SceneObject MessageListActive { get; } = mapper.Get("Message Active");
    public KeymapButtonUiElements ModeChange { get; } = mapper.Child<KeymapButtonUiElements>("Toggle Button");
}
