namespace Ui.UiElements;

/// <summary>A seat of the room.</summary>
public sealed class PlayerUiElements : RowElementSet
{
    public VelkText Name { get; private set; } = null!;
    public VelkImage Base { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public ChatBalloonUiElements ChatBalloon { get; private set; } = null!;
    public SceneObject NoGuestRoot { get; private set; } = null!;
    public VelkText NoGuestText { get; private set; } = null!;
    public ActiveTextButtonUiElements TypeButton { get; private set; } = null!;
    public VelkImage TypeButtonBase { get; private set; } = null!;
    public SceneObject FixedTypeRoot { get; private set; } = null!;
    public VelkText FixedTypeText { get; private set; } = null!;
    public ActiveButtonUiElements KickButton { get; private set; } = null!;
    public UiLayout<PlayerMedalUiElements> Medals { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Name = mapper.Get<VelkText>("Name/Text");
        Base = mapper.Get<VelkImage>("Name/Base");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        ChatBalloon = mapper.Child<ChatBalloonUiElements>("Chat Message");
        ChatBalloon.Pivot = ChatBalloonPivot.Left;
        NoGuestRoot = mapper.Get("No Guest");
        NoGuestText = mapper.Get<VelkText>("No Guest/Text");
        TypeButton = mapper.Child<ActiveTextButtonUiElements>("Type Button");
        TypeButtonBase = mapper.Get<VelkImage>("Type Button/Base");
        FixedTypeRoot = mapper.Get("Type");
        FixedTypeText = mapper.Get<VelkText>("Type/Text");
        KickButton = mapper.Child<ActiveButtonUiElements>("Kick Button");
        Medals = mapper.Layout<PlayerMedalUiElements>("Medals/Item", new HorizontalLayouter(mapper.Get<LayoutGroup>("Medals")));
    }
}
