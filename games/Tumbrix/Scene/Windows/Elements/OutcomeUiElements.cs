namespace GameScene.Tumbrix;

/// <summary>One large word, or a value.</summary>
public sealed class ShoutUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}

public sealed class PlacedChestsCounterUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Value { get; } = mapper.Get<VelkText>("Value");
}

/// <summary>How many chests a player has left.</summary>
public class CounterUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public VelkText ChestTitle { get; } = mapper.Get<VelkText>("Coffers Title");
    public VelkImage ChestIcon { get; } = mapper.Get<VelkImage>("Coffers/Icon");
    public VelkText ChestValue { get; } = mapper.Get<VelkText>("Coffers/Value");
}

/// <summary>And how many of the others' the player knocked down.</summary>
public sealed class CounterMinusUiElements(UiMapper mapper) : CounterUiElements(mapper)
{
    public VelkText PenaltyTitle { get; } = mapper.Get<VelkText>("Dropped Title");
    public VelkText DroppedValue { get; } = mapper.Get<VelkText>("Dropped/Value");
    public ChestsUiElements Penalties { get; } = mapper.Child<ChestsUiElements>("Penalties");
}

/// <summary>Small chests side by side, each in the colour of its owner.</summary>
public sealed class ChestsUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private const int Most = 16;

    private readonly UiLayout<DroppedItemUiElements> items = mapper.Layout<DroppedItemUiElements>("Item");

    /// <summary>Many lie over each other. Returns how wide they are together.</summary>
    public float Show(IEnumerable<Color> owners)
    {
        var colors = owners.Take(Most).ToArray();
        var size = LayoutRect.Size;
        var step = MathF.Min(size.Y + 1, (size.X - size.Y) / Math.Max(colors.Length - 1, 1));
        using var edit = items.Edit();
        foreach (var (i, color) in colors.Index())
        {
            var item = edit.Create();
            (item.Image.Color, item.LayoutRect.AnchoredPosition) = (color, new Vector2(i * step, 0));
        }
        return colors.Length > 0 ? (colors.Length - 1) * step + size.Y : 0;
    }
}

/// <summary>The chests that have just fallen, those of the turn player first.</summary>
public sealed class DroppedUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Title { get; } = mapper.Get<VelkText>("Title");
    public DroppedLabelUiElements Mine { get; } = mapper.Child<DroppedLabelUiElements>("Yours");
    public DroppedLabelUiElements Others { get; } = mapper.Child<DroppedLabelUiElements>("Minus");
    public float Width { get; } = mapper.Get("Grid").Rect.Size.X;
    public UiLayout<DroppedItemUiElements> Items { get; } = mapper.Layout<DroppedItemUiElements>("Grid/Item");
}

/// <summary>Below the chests that it is about.</summary>
public sealed class DroppedLabelUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public RectTransform Line { get; } = mapper.Get<RectTransform>("Line");
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}

public sealed class DroppedItemUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Image { get; } = mapper.Get<VelkImage>();
}
