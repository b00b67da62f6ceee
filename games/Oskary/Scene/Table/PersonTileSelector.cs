using GameScene.StageComponent;

namespace GameScene.Oskary;

/// <summary>Lets a player of this device choose one of the suspects on the table, by touch or with a controller.</summary>
public sealed class PersonTileSelector(GameObjectSelector picking, IReadOnlyDictionary<PersonTileId, PersonTileObject> tiles)
{
    private const int Middle = 1;

    /// <summary>Whom a controller points at.</summary>
    public int? Focus => picking.Focus;

    public async Task<int> Choose(IReadOnlyList<PersonTile> suspects, CancellationToken cancellationToken)
    {
        SceneObject[] offered = [.. suspects.Select(suspect => tiles[suspect.Id].Root)];
        foreach (var tile in offered)
            tile.GetOrAdd<TileHover>();
        var (index, _) = await picking.Choose(
            offered, Middle, GameObjectSelector.GamepadType.LeftRight, Se.OskaryTileSuspectSelect, cancellationToken);
        SoundHolder.Play(Se.OskaryTileSuspectDecision);
        return index;
    }
}

/// <summary>The suspect under the focus rises and hovers.</summary>
public sealed class TileHover : InGameSelectingEffect
{
    private const float Height = 0.1f;

    private float? resting;

    public override async Task EnterSelecting(SkipToken skipToken)
    {
        resting ??= Transform.Position.Y;
        var token = Tween.Renew(this);
        await Transform.MoveAxisTo(1, resting.Value + Height, 0.3f, Ease.OutQuart, token, skipToken);
        await Tween.Swing(
            1.2f, rest: 0, Ease.OutSine, way => Transform.Position = Transform.Position with { Y = resting.Value + Height * (1 - 0.8f * way) },
            token);
    }

    public override Task LeaveSelecting(SkipToken skipToken) => resting is { } height
        ? Transform.MoveAxisTo(1, height, 0.2f, Ease.OutQuart, Tween.Renew(this), skipToken)
        : Task.CompletedTask;
}
