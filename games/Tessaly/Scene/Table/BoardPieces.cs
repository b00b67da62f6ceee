/*
 * Makes one scene object for each thing in the game and keeps it under the id that the rules use,
 * so that BoardPlaces can turn a board into places for objects. The constructor clones the
 * templates of ComponentAsset under the world object, while Explorers starts empty and is filled
 * from outside.
 */
namespace GameScene.Tessaly;

/// <summary>All things of a game, by what they stand for. Those out of play are hidden.</summary>
internal sealed class BoardPieces
{
    private readonly SceneObject world;

    /// <summary>
    /// Gathered chips, generators and slabs are made from the board's stocks, so the board must be
    /// one where none has left them yet: an id that is missing here fails when BoardPlaces looks it
    /// up.
    /// </summary>
    public BoardPieces(Board board, ComponentAsset components, SceneObject world)
    {
        // Has to come first, since Add reads it for each piece below.
        this.world = world;
        Supplies = Constant.SupplyChips.ToDictionary(chip => chip.Id, chip => Add(components.GetSupplyChip(chip.Area, chip.Undamaged)));
        Gathered = board.StockedCollectedChips.ToDictionary(id => id, _ => Add(components.GetBlankChip));
        Generators = board.StockedOgsChips.ToDictionary(id => id, _ => Add(components.GetOgsChip));
        Slabs = board.StockedRoutePieces.ToDictionary(id => id, _ => Add(components.GetRoute));
        Cards = Constant.Cards.ToDictionary(
            card => card.Id, card => Add(card is OxygenCard oxygen ? components.GetOxygenCard(oxygen.Oxygen) : components.GetMagneticStormCard));
        (Rover, Robot) = (Add(components.GetRover), Add(components.GetRobot));
    }

    public IReadOnlyDictionary<SupplyChipId, SceneObject> Supplies { get; }

    /// <summary>They mark where supplies were.</summary>
    public IReadOnlyDictionary<CollectedChipId, SceneObject> Gathered { get; }

    public IReadOnlyDictionary<OgsChipId, SceneObject> Generators { get; }

    public IReadOnlyDictionary<RoutePieceId, SceneObject> Slabs { get; }

    public IReadOnlyDictionary<CardId, SceneObject> Cards { get; }

    public Dictionary<PlayerId, SceneObject> Explorers { get; } = [];

    public SceneObject Rover { get; }

    public SceneObject Robot { get; }

    /// <summary>
    /// Put together anew on each read, so explorers added later are included.
    /// </summary>
    public IEnumerable<SceneObject> All =>
    [
        .. Supplies.Values, .. Gathered.Values, .. Generators.Values, .. Slabs.Values, .. Cards.Values, .. Explorers.Values, Rover, Robot,
    ];

    public SceneObject Add(SceneObject template)
    {
        var piece = template.Instantiate(world);
        piece.Active = false;
        return piece;
    }
}
