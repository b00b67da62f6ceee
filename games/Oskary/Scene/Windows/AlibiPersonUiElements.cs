namespace GameScene.Oskary;

/// <summary>One of the innocent people, and the two who know that.</summary>
public sealed class AlibiPersonUiElements : ElementSet
{
    private VelkImage[] looks = [];

    public VelkText Name { get; private set; } = null!;

    /// <summary>Its back, until the player of this device may know who it is.</summary>
    public VelkImage Tile { get; private set; } = null!;

    public bool IsKnown { get; private set; }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (Name, Tile) = (mapper.Get<VelkText>("Name"), mapper.Get<VelkImage>("Tile"));
        looks = [mapper.Get<VelkImage>("Look A"), mapper.Get<VelkImage>("Look B")];
        foreach (var look in looks)
            look.SetActive(false);
    }

    /// <summary>Ends when the player's mark is there.</summary>
    /// <param name="number">The first or the second.</param>
    public Task ShowLook(int number, Sprite look, CancellationToken cancellationToken, SkipToken skipToken)
    {
        looks[number].Picture = look;
        return looks[number].Object.PopIn(0.4f, Ease.OutQuart, cancellationToken, skipToken);
    }

    /// <summary>The tile sinks, and comes back with its value.</summary>
    public async Task Reveal(Sprite face, CancellationToken cancellationToken, SkipToken skipToken)
    {
        IsKnown = true;
        await Tile.Transform.ScaleTo(0, 0.3f, Ease.InQuart, cancellationToken, skipToken);
        Tile.Picture = face;
        await Tile.Transform.ScaleTo(1, 0.3f, Ease.OutQuart, cancellationToken, skipToken);
    }
}
