namespace GameScene.Pindle;

/// <summary>A card with its phrase, and the pictures of those who chose it at its upper edge.</summary>
public sealed class CardUiElements(UiMapper mapper) : ElementSet(mapper), IListItem
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>();
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");

    /// <summary>Seen while the card can be chosen.</summary>
    public SceneObject Active { get; } = mapper.Get("Active");

    public UiLayout<UserIconUiElements> BigPlayer { get; } = mapper.Layout<UserIconUiElements>(
        "First Players/Player", new CrowdLayouter(mapper.Get("First Players").Rect.Size.X));
    public UiLayout<UserIconUiElements> MiniPlayers { get; } = mapper.Layout<UserIconUiElements>(
        "Other Players/Player", new CrowdLayouter(mapper.Get("Other Players").Rect.Size.X));

    public IEnumerable<UserIconUiElements> Heads => BigPlayer.Elements.Concat(MiniPlayers.Elements);

    public void Activate()
    {
    }

    public void Deactivate()
    {
        BigPlayer.Edit().Dispose();
        MiniPlayers.Edit().Dispose();
    }
}

/// <summary>From left to right; where there are too many for the width, they move closer together.</summary>
internal sealed class CrowdLayouter(float width) : ILayouter
{
    private const float Gap = 1;

    public void Layout(UiMapper original, IReadOnlyList<UiMapper> elements)
    {
        var template = original.Root.Rect;
        var step = MathF.Min(template.Size.X + Gap, (width - template.Size.X) / Math.Max(elements.Count - 1, 1));
        foreach (var (i, element) in elements.Index())
            element.Root.Rect.AnchoredPosition = template.AnchoredPosition + new Vector2(i * step, 0);
    }
}
