/*
 * Maps the nodes built by GameListLayout for the window that lists the games. The nested sets get
 * a mapper of their own part, so that names such as "Text" or "OK Button" are looked up within it.
 * ItemPrefab is the one item in the layout, the pattern for the others.
 */
namespace Ui.UiElements;

/// <summary>All games at once.</summary>
public sealed class GameListUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Game List";

    public MultipleSelectUiElements MultipleSelect { get; } = mapper.Child<MultipleSelectUiElements>("Multiple Select Mode");
    public VelkImage WindowBase { get; } = mapper.Get<VelkImage>("Content/Base");
    public ItemUiElements ItemPrefab { get; } = mapper.Child<ItemUiElements>("Item Button");
    public ActiveTextButtonUiElements Sort { get; } = mapper.Child<ActiveTextButtonUiElements>("Sort Button");

    /// <summary>Where several games can be chosen: what to do, and the way on and back.</summary>
    public sealed class MultipleSelectUiElements(UiMapper mapper) : ElementSet(mapper)
    {
        public VelkText Description { get; } = mapper.Get<VelkText>("Desc");
        public ActiveTextButtonUiElements Submit { get; } = mapper.Child<ActiveTextButtonUiElements>("OK Button");
        public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    }

    /// <summary>A game.</summary>
    public sealed class ItemUiElements(UiMapper mapper) : ElementSet(mapper)
    {
        public VelkButton Button { get; } = mapper.Get<VelkButton>();
        public VelkImage Image { get; } = mapper.Get<VelkImage>("Image");
        public SceneObject Active { get; } = mapper.Get("Active");
        /// <summary>
        /// GameListLayout hides the "Active" ring but not this mark, so its first state is shown
        /// until somebody switches it off.
        /// </summary>
        public SceneObject Selected { get; } = mapper.Get("Selected");
        public VelkText Text { get; } = mapper.Get<VelkText>("Text");

        /// <summary>What stands below the box. Without it the box takes the whole place.</summary>
        public string Label
        {
            // Must not be null, as its length is read. With an empty label the picture is 64 high
            // and ends at 2 + 64 = 66 of the item's 68, over the place of the text; otherwise it
            // is 50 high.
            set
            {
                Text.Text = value;
                Image.LayoutRect.SizeDelta = new(64, value.Length > 0 ? 50 : 64);
            }
        }
    }
}
