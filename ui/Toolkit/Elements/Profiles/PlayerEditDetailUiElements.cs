namespace Ui.UiElements;

/// <summary>One player: name, avatar, and those who played here before.</summary>
public sealed class PlayerEditDetailUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Name Select";

    public string Address => StaticAddress;

    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public ActiveTextButtonUiElements ChangeIconButton { get; private set; } = null!;
    public ActiveTextButtonUiElements ChangeNameButton { get; private set; } = null!;
    public VelkText Title { get; private set; } = null!;
    public VelkInputField Name { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public IndicatorUiElements Indicator { get; private set; } = null!;
    public VelkText NoHistoryText { get; private set; } = null!;
    public UiList<GuestHistoryUiElements> History { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        ChangeIconButton = mapper.Child<ActiveTextButtonUiElements>("Change Icon Button");
        ChangeNameButton = mapper.Child<ActiveTextButtonUiElements>("Change Name Button");
        Title = mapper.Get<VelkText>("Player/Name");
        Name = mapper.Get<VelkInputField>("Player/InputField").SetupForZabo();
        Icon = mapper.Child<UserIconUiElements>("Player/Avatar");
        Indicator = mapper.Child<IndicatorUiElements>("Player/Indicator");
        NoHistoryText = mapper.Get<VelkText>("History/No Entry");
        History = mapper.List<GuestHistoryUiElements>("History/Scroll", "History/Scroll/Player Button");
    }

    /// <summary>Somebody who played here before.</summary>
    public sealed class GuestHistoryUiElements : ButtonRowElementSet
    {
        public VelkText Name { get; private set; } = null!;
        public UserIconUiElements Icon { get; private set; } = null!;

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Name = mapper.Get<VelkText>("Name/Text");
            Icon = mapper.Child<UserIconUiElements>("Avatar");
            mapper.Get("Active").Active = false;
        }
    }
}
