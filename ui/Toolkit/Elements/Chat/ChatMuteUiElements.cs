namespace Ui.UiElements;

/// <summary>Whom the player hears.</summary>
public sealed class ChatMuteUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Mute";

    public string Address => StaticAddress;

    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public UiList<ChatMutePlayerUiElements> PlayerList { get; private set; } = null!;
    public VelkText Title { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        PlayerList = mapper.List<ChatMutePlayerUiElements>("Selection/Scroll", "Selection/Scroll/Element");
        Title = mapper.Get<VelkText>("Title/Text");
    }
}
