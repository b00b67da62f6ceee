namespace Ui.UiElements;

/// <summary>The chat with its log and a field to write in. Three marks show where the focus of a gamepad is.</summary>
public sealed class ChatMainUiElements : ElementSet
{
    public VelkInputField InputField { get; private set; } = null!;
    public SceneObject InputFieldActive { get; private set; } = null!;
    public VelkButton SendButton { get; private set; } = null!;
    public SceneObject SendButtonActive { get; private set; } = null!;
    public UiList<ChatMessageUiElements> MessageList { get; private set; } = null!;
    public SceneObject MessageListActive { get; private set; } = null!;
    public KeymapButtonUiElements ModeChange { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        InputField = mapper.Get<VelkInputField>("ChatInputField").SetupForZabo();
        InputFieldActive = mapper.Get("ChatInputField/Active");
        SendButton = mapper.Get<VelkButton>("Send Button");
        SendButtonActive = mapper.Get("Send Button/Active");
        mapper.Get<ScrollView>("Messages/Scroll").Content!.Get<LayoutGroup>()!.Spacing = 5;
        MessageList = mapper.List<ChatMessageUiElements>("Messages/Scroll", "Messages/Scroll/Message");
        MessageListActive = mapper.Get("Message Active");
        ModeChange = mapper.Child<KeymapButtonUiElements>("Toggle Button");
    }
}
