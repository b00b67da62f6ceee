/*
 * Binds the screen on which players take controllers to the tree from ControllerConnectLayout. Its
 * layouts are nested: ItemLines stacks the lines, and each line has its own Items, which sets
 * cards side by side. A card splits into a part for a free place and one for a taken place. The
 * classes here just find objects; texts, colours and the choice of what is visible have to come
 * from the user of this set.
 */
namespace Ui.UiElements;

/// <summary>Each player takes a controller.</summary>
public sealed class ControllerConnectUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Controller Connect";

    public VelkText Title { get; } = mapper.Get<VelkText>("Title/Text");
    public VelkText Description { get; } = mapper.Get<VelkText>("Note");
    public KeymapTextButtonUiElements OkButton { get; } = mapper.Child<KeymapTextButtonUiElements>("OK Button");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public RectTransform ItemRoot { get; } = mapper.Get<RectTransform>("VGrid");
    /// <summary>
    /// "HGrid" is the pattern for a line, and the LayoutGroup on "VGrid" gives the layouter its
    /// spacing.
    /// </summary>
    public UiLayout<ItemLineUiElements> ItemLines { get; } = mapper.Layout<ItemLineUiElements>(
        "VGrid/HGrid", new VerticalLayouter(mapper.Get<LayoutGroup>("VGrid")));
    public FinishTimerUiElements FinishTimer { get; } = mapper.Child<FinishTimerUiElements>("Finish Timer");

    public sealed class ItemLineUiElements(UiMapper mapper) : ElementSet(mapper)
    {
        /// <summary>
        /// Get without a path takes the LayoutGroup of the line itself, so the cards of one line
        /// are arranged apart from those of another.
        /// </summary>
        public UiLayout<ItemUiElements> Items { get; } = mapper.Layout<ItemUiElements>(
            "Item", new HorizontalLayouter(mapper.Get<LayoutGroup>()));
    }

    /// <summary>A player, with a controller or without.</summary>
    public sealed class ItemUiElements(UiMapper mapper) : ElementSet(mapper)
    {
        public VelkText Name { get; } = mapper.Get<VelkText>("./Name");
        /// <summary>
        /// Both parts contain a "Text", and each is mapped as a child of its own so that the
        /// lookups don't mix.
        /// </summary>
        public ItemDisconnectedUiElements Disconnected { get; } = mapper.Child<ItemDisconnectedUiElements>("./Disconnected");
        public ItemConnectedUiElements Connected { get; } = mapper.Child<ItemConnectedUiElements>("./Connected");
    }

    /// <summary>Which key takes the place: one, or that of a gamepad and that of the keyboard.</summary>
    public sealed class ItemDisconnectedUiElements(UiMapper mapper) : ElementSet(mapper)
    {
        public VelkText Text { get; } = mapper.Get<VelkText>("Text");
        /// <summary>
        /// The roots switch a whole group: show this one for a single key, or KeymapDoubleRoot for
        /// two.
        /// </summary>
        public SceneObject KeymapSingleRoot { get; } = mapper.Get("Keymap Single");
        public KeymapUiElements KeymapSingle { get; } = mapper.Child<KeymapUiElements>("Keymap Single/Keymap");
        public SceneObject KeymapDoubleRoot { get; } = mapper.Get("Keymap Double");
        /// <summary>
        /// The order matters to whoever fills it: index 0 is the left key, index 1 the right.
        /// </summary>
        public KeymapUiElements[] KeymapDouble { get; } =
            [mapper.Child<KeymapUiElements>("Keymap Double/Keymap A"), mapper.Child<KeymapUiElements>("Keymap Double/Keymap B")];
    }

    /// <summary>What the player has taken, and the key that gives it back.</summary>
    public sealed class ItemConnectedUiElements(UiMapper mapper) : ElementSet(mapper)
    {
        public VelkText Text { get; } = mapper.Get<VelkText>("Text");
        public KeymapUiElements Keymap { get; } = mapper.Child<KeymapUiElements>("Keymap");
        public VelkImage PlayerColor { get; } = mapper.Get<VelkImage>("Player Color");
        public SceneObject IconRoot { get; } = mapper.Get("Graphic");
        /// <summary>
        /// Gamepad and keyboard are drawn on the same spot, so show the one that fits the device
        /// and hide the other.
        /// </summary>
        public SceneObject IconGamepad { get; } = mapper.Get("Graphic/Gamepad");
        public SceneObject IconKeyboard { get; } = mapper.Get("Graphic/Keyboard");
    }

    /// <summary>Fills while everybody holds the button.</summary>
    public sealed class FinishTimerUiElements(UiMapper mapper) : ElementSet(mapper)
    {
        /// <summary>
        /// The coloured disc beneath "Hole"; how much of it is shown appears as a ring.
        /// </summary>
        public Image Fill { get; } = mapper.Get<Image>("Fill");
    }
}
