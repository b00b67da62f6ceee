using GameScene.StageComponent;

namespace GameScene.Oskary;

/// <summary>Lets a player of this device choose one of the suspects on the table, by touch or with a controller.</summary>
public sealed class PersonTileSelector(GameObjectSelector picking, IReadOnlyDictionary<PersonTileId, PersonTileObject> tiles)
{
    private const int Middle = 1;

    private SceneObject[] offered = [];

    /// <summary>Whom a controller points at.</summary>
    public int? Focus => InputManager.Mode.CurrentValue == InputMode.Gamepad
        ? Array.FindIndex(offered, tile => tile.GetBelow<InGameSelectableEffect>() is { IsSelecting: true }) is >= 0 and var index
            ? index
            : null
        : null;

    public async Task<int> Choose(IReadOnlyList<PersonTile> suspects, CancellationToken cancellationToken)
    {
        offered = [.. suspects.Select(suspect => tiles[suspect.Id].Root)];
        try
        {
            while (true)
            {
                foreach (var tile in offered)
                    tile.GetOrAdd<TileHover>();
                var (index, _) = await picking.Wait(
                    offered, Middle, GameObjectSelector.GamepadType.LeftRight, Se.OskaryTileSuspectSelect, cancellationToken);
                if (index >= 0)
                {
                    SoundHolder.Play(Se.OskaryTileSuspectDecision);
                    return index;
                }
                Clear();
            }
        }
        finally
        {
            Clear();
        }
    }

    private void Clear()
    {
        foreach (var tile in offered)
        {
            if (!tile.IsDestroyed)
                tile.GetBelow<InGameSelectableEffect>()?.LeaveSelectingWithDestroy();
        }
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
        while (true)
        {
            await Transform.MoveAxisTo(1, resting.Value + Height / 5, 1.2f, Ease.OutSine, token);
            await Transform.MoveAxisTo(1, resting.Value + Height, 1.2f, Ease.OutSine, token);
        }
    }

    public override Task LeaveSelecting(SkipToken skipToken) => resting is { } height
        ? Transform.MoveAxisTo(1, height, 0.2f, Ease.OutQuart, Tween.Renew(this), skipToken)
        : Task.CompletedTask;
}
