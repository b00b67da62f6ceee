namespace GameScene.Morvane;

/// <summary>The stacks that a player can put down.</summary>
public sealed class DropChipUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "MRV Drop Chip";

    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public UiLayout<DropChipButtonUiElements> Chips { get; } = mapper.Layout<DropChipButtonUiElements>(
        "Owned Chip Button", new CenteredRow());
    public RectTransform Sheet { get; } = mapper.Get<RectTransform>("Sheet");
    public SceneObject Active { get; } = mapper.Get("Active");
    public RectTransform ActiveRect { get; } = mapper.Get<RectTransform>("Active/Rect");

    /// <summary>The frame around a stack of one chip.</summary>
    public Vector2 ActiveRectSize { get; } = mapper.Get<RectTransform>("Active/Rect").Size;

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
public sealed class DropChipButtonUiElements(UiMapper mapper) : ElementSet(mapper), IListItem
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>();

    /// <summary>What the chips of each level are copied from.</summary>
    public DropChipButtonChipUiElements[] Levels { get; } =
        [.. Enumerable.Range(1, 4).Select(level => mapper.Child<DropChipButtonChipUiElements>($"Level{level}"))];

    public void Activate()
    {
    }

    public void Deactivate() => Button.ClearClickEvents();
}

public sealed class DropChipButtonChipUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public RectTransform RectTransform => LayoutRect;
}
