namespace Ui.UiElements;

/// <summary>Each player takes a controller.</summary>
public sealed class ControllerConnectUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Controller Connect";

    public string Address => StaticAddress;

    public VelkText Title { get; private set; } = null!;
    public VelkText Description { get; private set; } = null!;
    public KeymapTextButtonUiElements OkButton { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public RectTransform ItemRoot { get; private set; } = null!;
    public UiLayout<ItemLineUiElements> ItemLines { get; private set; } = null!;
    public FinishTimerUiElements FinishTimer { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Title = mapper.Get<VelkText>("Title/Text");
        Description = mapper.Get<VelkText>("Note");
        OkButton = mapper.Child<KeymapTextButtonUiElements>("OK Button");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        ItemRoot = mapper.Get<RectTransform>("VGrid");
        ItemLines = mapper.Layout<ItemLineUiElements>("VGrid/HGrid", new VerticalLayouter(mapper.Get<LayoutGroup>("VGrid")));
        FinishTimer = mapper.Child<FinishTimerUiElements>("Finish Timer");
    }

    public sealed class ItemLineUiElements : ElementSet
    {
        public UiLayout<ItemUiElements> Items { get; private set; } = null!;

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Items = mapper.Layout<ItemUiElements>("Item", new HorizontalLayouter(mapper.Get<LayoutGroup>()));
        }
    }

    /// <summary>A player, with a controller or without.</summary>
    public sealed class ItemUiElements : ElementSet
    {
        public VelkText Name { get; private set; } = null!;
        public ItemDisconnectedUiElements Disconnected { get; private set; } = null!;
        public ItemConnectedUiElements Connected { get; private set; } = null!;

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Name = mapper.Get<VelkText>("./Name");
            Disconnected = mapper.Child<ItemDisconnectedUiElements>("./Disconnected");
            Connected = mapper.Child<ItemConnectedUiElements>("./Connected");
        }
    }

    /// <summary>Which key takes the place: one, or that of a gamepad and that of the keyboard.</summary>
    public sealed class ItemDisconnectedUiElements : ElementSet
    {
        public VelkText Text { get; private set; } = null!;
        public SceneObject KeymapSingleRoot { get; private set; } = null!;
        public KeymapUiElements KeymapSingle { get; private set; } = null!;
        public SceneObject KeymapDoubleRoot { get; private set; } = null!;
        public KeymapUiElements[] KeymapDouble { get; private set; } = [];

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Text = mapper.Get<VelkText>("Text");
            KeymapSingleRoot = mapper.Get("Keymap Single");
            KeymapSingle = mapper.Child<KeymapUiElements>("Keymap Single/Keymap");
            KeymapDoubleRoot = mapper.Get("Keymap Double");
            KeymapDouble =
            [
                mapper.Child<KeymapUiElements>("Keymap Double/Keymap A"), mapper.Child<KeymapUiElements>("Keymap Double/Keymap B"),
            ];
        }
    }

    /// <summary>What the player has taken, and the key that gives it back.</summary>
    public sealed class ItemConnectedUiElements : ElementSet
    {
        public VelkText Text { get; private set; } = null!;
        public KeymapUiElements Keymap { get; private set; } = null!;
        public VelkImage PlayerColor { get; private set; } = null!;
        public SceneObject IconRoot { get; private set; } = null!;
        public SceneObject IconGamepad { get; private set; } = null!;
        public SceneObject IconKeyboard { get; private set; } = null!;

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Text = mapper.Get<VelkText>("Text");
            Keymap = mapper.Child<KeymapUiElements>("Keymap");
            PlayerColor = mapper.Get<VelkImage>("Player Color");
            IconRoot = mapper.Get("Graphic");
            IconGamepad = mapper.Get("Graphic/Gamepad");
            IconKeyboard = mapper.Get("Graphic/Keyboard");
        }
    }

    /// <summary>Fills while everybody holds the button.</summary>
    public sealed class FinishTimerUiElements : ElementSet
    {
        public Image Fill { get; private set; } = null!;

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Fill = mapper.Get<Image>("Fill");
        }
    }
}
