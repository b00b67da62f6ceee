namespace GameScene.Pindle;

/// <summary>A card with its phrase, and the pictures of those who chose it at its upper edge.</summary>
public sealed class CardUiElements : ElementSet, IListItem
{
    public CardUiElements(UiMapper mapper)
        : base(mapper)
    {
        Button = mapper.Get<VelkButton>();
        Text = mapper.Get<VelkText>("./Text");
        Active = mapper.Get("Active");
        BigPlayer = Heads("First Players");
        MiniPlayers = Heads("Other Players");

        UiLayout<UserIconUiElements> Heads(string place) =>
            mapper.Layout<UserIconUiElements>($"{place}/Player", new CrowdLayouter(mapper.Get(place).Rect.Size.X));
    }

    public VelkButton Button { get; }
    public VelkText Text { get; }

    /// <summary>Seen while the card can be chosen.</summary>
    public SceneObject Active { get; }

    public UiLayout<UserIconUiElements> BigPlayer { get; }
    public UiLayout<UserIconUiElements> MiniPlayers { get; }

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
