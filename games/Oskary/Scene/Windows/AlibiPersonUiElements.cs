namespace GameScene.Oskary;

/// <summary>One of the innocent people, and the two who know that.</summary>
public sealed class AlibiPersonUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Name { get; } = mapper.Get<VelkText>("Name");

    /// <summary>Its back, until the player of this device may know who it is.</summary>
    public VelkImage Tile { get; } = mapper.Get<VelkImage>("Tile");

    /// <summary>The marks of the two who know this person.</summary>
    public VelkImage[] Looks { get; } = [mapper.Get<VelkImage>("Look A").Hidden(), mapper.Get<VelkImage>("Look B").Hidden()];

    public bool IsKnown { get; private set; }

    /// <summary>The tile sinks, and comes back with its value.</summary>
    public async Task Reveal(Sprite face, CancellationToken cancellationToken, SkipToken skipToken)
    {
        IsKnown = true;
        await Tile.Transform.ScaleTo(0, 0.3f, Ease.InQuart, cancellationToken, skipToken);
        Tile.Picture = face;
        await Tile.Transform.ScaleTo(1, 0.3f, Ease.OutQuart, cancellationToken, skipToken);
    }
}
