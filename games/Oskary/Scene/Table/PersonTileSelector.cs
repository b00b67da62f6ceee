using GameScene.StageComponent;

namespace GameScene.Oskary;

/// <summary>Lets a player of this device choose one of the suspects on the table, by touch or with a controller.</summary>
/// <param name="height">Where the suspects lie.</param>
public sealed class PersonTileSelector(
    GameObjectSelector picking, IReadOnlyDictionary<PersonTileId, PersonTileObject> tiles, float height)
{
    private const int Middle = 1;

    /// <summary>Whom a controller points at.</summary>
    public int? Focus => picking.Focus;

    /// <summary>Whom a controller points at hovers; for a touch, all of them do.</summary>
    public async Task<int> Choose(IReadOnlyList<PersonTile> suspects, CancellationToken cancellationToken)
    {
        PersonTileObject[] offered = [.. suspects.Select(suspect => tiles[suspect.Id])];
        using var hovering = Observable.EveryUpdate().Select(_ => Focus).DistinctUntilChanged().Subscribe(focus =>
        {
            foreach (var (i, tile) in offered.Index())
                tile.SetSelecting(focus == null || focus == i, height).Detach();
        });
        try
        {
            var (index, _) = await picking.Choose(
                offered.Select(tile => tile.Root), Middle, GameObjectSelector.GamepadType.LeftRight, Se.OskaryTileSuspectSelect,
                cancellationToken);
            SoundHolder.Play(Se.OskaryTileSuspectDecision);
            return index;
        }
        finally
        {
            foreach (var tile in offered)
                tile.SetSelecting(false, height).Detach();
        }
    }
}
