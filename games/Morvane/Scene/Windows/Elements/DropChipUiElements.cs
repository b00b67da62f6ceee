namespace GameScene.Morvane;

/// <summary>The stacks that a player can put down.</summary>
public sealed class DropChipUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "MRV Drop Chip";

    public string Address => StaticAddress;

    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public UiLayout<DropChipButtonUiElements> Chips { get; private set; } = null!;
    public RectTransform Sheet { get; private set; } = null!;
    public SceneObject Active { get; private set; } = null!;
    public RectTransform ActiveRect { get; private set; } = null!;

    /// <summary>The frame around a stack of one chip.</summary>
    public Vector2 ActiveRectSize { get; private set; }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        Chips = mapper.Layout<DropChipButtonUiElements>("Owned Chip Button", new CenteredRow());
        Sheet = mapper.Get<RectTransform>("Sheet");
        Active = mapper.Get("Active");
        ActiveRect = mapper.Get<RectTransform>("Active/Rect");
        ActiveRectSize = ActiveRect.Size;
    }

    /// <summary>From left to right, with the original's place in the middle.</summary>
    private sealed class CenteredRow : ILayouter
    {
        public void Layout(UiMapper original, IReadOnlyList<UiMapper> elements)
        {
            var place = original.Root.Rect.AnchoredPosition;
            place.X -= elements.Sum(element => element.Root.Rect.Size.X) / 2;
            foreach (var rect in elements.Select(element => element.Root.Rect))
            {
                rect.AnchoredPosition = place + new Vector2(rect.Size.X / 2, 0);
                place.X += rect.Size.X;
            }
        }
    }
}

/// <summary>A stack to press.</summary>
public sealed class DropChipButtonUiElements : ElementSet, IListItem
{
    public VelkButton Button { get; private set; } = null!;

    /// <summary>What the chips of each level are copied from.</summary>
    public DropChipButtonChipUiElements[] Levels { get; private set; } = [];

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Get<VelkButton>();
        Levels = [.. Enumerable.Range(1, 4).Select(level => mapper.Child<DropChipButtonChipUiElements>($"Level{level}"))];
    }

    public void Activate()
    {
    }

    public void Deactivate() => Button.ClearClickEvents();
}

public sealed class DropChipButtonChipUiElements : ElementSet
{
    public RectTransform RectTransform => LayoutRect;
}
