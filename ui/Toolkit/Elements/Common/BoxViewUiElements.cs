/*
 * Binds the view of a game's box to what BoxViewLayout builds. Each zoom direction has a button, a
 * key and a group on the box around them both, so that the two can be treated as one. The medals
 * are laid out from a single pattern item.
 */
namespace Ui.UiElements;

/// <summary>A game's box seen close, with its medals.</summary>
public sealed class BoxViewUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Box View";

    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public KeymapUiElements ZoomInKeymap { get; } = mapper.Child<KeymapUiElements>("Zoom In/Keymap");
    public VelkButton ZoomIn { get; } = mapper.Get<VelkButton>("Zoom In Button");
    /// <summary>
    /// Adds the group if the box has none, so building this element set can change the scene
    /// object.
    /// </summary>
    public UiGroup ZoomInRoot { get; } = mapper.Get("Zoom In").GetOrAdd<UiGroup>();
    public KeymapUiElements ZoomOutKeymap { get; } = mapper.Child<KeymapUiElements>("Zoom Out/Keymap");
    public VelkButton ZoomOut { get; } = mapper.Get<VelkButton>("Zoom Out Button");
    public UiGroup ZoomOutRoot { get; } = mapper.Get("Zoom Out").GetOrAdd<UiGroup>();
    public SceneObject MedalsRoot { get; } = mapper.Get("Medals");
    /// <summary>
    /// The item serves as the pattern, and the layouter works with the LayoutGroup that
    /// BoxViewLayout puts on "Medals", where the spacing of 6 is set.
    /// </summary>
    public UiLayout<MedalUiElements> Medals { get; } = mapper.Layout<MedalUiElements>(
        "Medals/Item", new VerticalLayouter(mapper.Get<LayoutGroup>("Medals")));
    public TextButtonUiElements OpenWeb { get; } = mapper.Child<TextButtonUiElements>("Open Web Button");
    public KeymapUiElements OpenWebKeymap { get; } = mapper.Child<KeymapUiElements>("Open Web/Keymap");

    /// <summary>A medal that the player has, or could win.</summary>
    public sealed class MedalUiElements(UiMapper mapper) : ElementSet(mapper)
    {
        /// <summary>
        /// Owned and NotOwned cover the same place and nothing here switches them; who fills the
        /// medal must show the one and hide the other.
        /// </summary>
        public SceneObject Owned { get; } = mapper.Get("Owned");
        public VelkImage OwnedIcon { get; } = mapper.Get<VelkImage>("Owned/Icon/Icon Group/Masked Image/Image");
        public SceneObject NotOwned { get; } = mapper.Get("Not Owned");
        public VelkText Title { get; } = mapper.Get<VelkText>("Title");
        public VelkText Description { get; } = mapper.Get<VelkText>("Desc");
    }
}
