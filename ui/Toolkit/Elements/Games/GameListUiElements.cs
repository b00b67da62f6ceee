namespace Ui.UiElements;

/// <summary>All games at once.</summary>
public sealed class GameListUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Game List";

    public string Address => StaticAddress;

    public MultipleSelectUiElements MultipleSelect { get; private set; } = null!;
    public VelkImage WindowBase { get; private set; } = null!;
    public ItemUiElements ItemPrefab { get; private set; } = null!;
    public ActiveTextButtonUiElements Sort { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        MultipleSelect = mapper.Child<MultipleSelectUiElements>("Multiple Select Mode");
        WindowBase = mapper.Get<VelkImage>("Content/Base");
        ItemPrefab = mapper.Child<ItemUiElements>("Item Button");
        Sort = mapper.Child<ActiveTextButtonUiElements>("Sort Button");
    }

    /// <summary>Where several games can be chosen: what to do, and the way on and back.</summary>
    public sealed class MultipleSelectUiElements : ElementSet
    {
        public VelkText Description { get; private set; } = null!;
        public ActiveTextButtonUiElements Submit { get; private set; } = null!;
        public KeymapTextButtonUiElements Back { get; private set; } = null!;

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Description = mapper.Get<VelkText>("Desc");
            Submit = mapper.Child<ActiveTextButtonUiElements>("OK Button");
            Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        }
    }

    /// <summary>A game.</summary>
    public sealed class ItemUiElements : ElementSet
    {
        public VelkButton Button { get; private set; } = null!;
        public VelkImage Image { get; private set; } = null!;
        public SceneObject Active { get; private set; } = null!;
        public SceneObject Selected { get; private set; } = null!;
        public VelkText Text { get; private set; } = null!;

        /// <summary>What stands below the box. Without it the box takes the whole place.</summary>
        public string Label
        {
            set
            {
                Text.Text = value;
                Image.LayoutRect.SizeDelta = new(64, value.Length > 0 ? 50 : 64);
            }
        }

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Button = mapper.Get<VelkButton>();
            Image = mapper.Get<VelkImage>("Image");
            Active = mapper.Get("Active");
            Selected = mapper.Get("Selected");
            Text = mapper.Get<VelkText>("Text");
        }
    }
}
