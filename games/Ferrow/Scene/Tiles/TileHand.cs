namespace GameScene.Ferrow;

/// <summary>What a hand can do with a player's tiles, whatever moves it.</summary>
/// <param name="tileSet">The player's own, which the board doesn't know before the player is done.</param>
public sealed class TileHand(TileSquare square, TileSet tileSet, TileControlUi ui, Camera camera, InGameSoundPlayer sounds)
{
    /// <summary>Heard while the finish is held down, from its beginning on.</summary>
    private static readonly Se[] FinishSounds =
        [Se.FerrowCompPushKeep1, Se.FerrowCompPushKeep2, Se.FerrowCompPushKeep3, Se.FerrowCompPushKeep4, Se.None];

    private readonly FinishTimerCounter finishTimer = new(ui.FinishTimer, target: 0.5f, resetTime: 0.65);

    public TileSet TileSet => tileSet;

    public TileControlUi Ui => ui;

    public Camera Camera => camera;

    public IReadOnlyDictionary<TileId, TileObject> Tiles => square.Tiles;

    public void Play(Se se) => sounds.Play(se);

    public void Reset() => square.Animator.Reset(tileSet);

    public void Flip(TileId id)
    {
        Play(Se.FerrowTileFlip);
        tileSet.Flip(id);
        square.Animator.Flip(tileSet[id]);
    }

    public void Swap(TileId id1, TileId id2)
    {
        Play(Se.FerrowTilePut);
        tileSet.Swap(id1, id2);
        square.Animator.Swap(tileSet[id1], tileSet[id2]);
    }

    /// <summary>Back to where it came from.</summary>
    public void PutBack(TileId id)
    {
        Tween.Renew(Tiles[id].Transform);
        Tiles[id].Transform.Position = PlaceOf(tileSet[id].Position);
    }

    /// <summary>None for what is no tile of this player.</summary>
    public TileId? FindTile(SceneObject piece)
    {
        foreach (var (id, tile) in Tiles)
        {
            if (tile.Root == piece)
                return id;
        }
        return null;
    }

    public Vector3 PlaceOf(Position position) => square.Positions[position.Index];

    /// <summary>Lights the tile that something will happen to, and no other.</summary>
    public void Select(TileId? selected)
    {
        foreach (var (id, tile) in Tiles)
            tile.Selecting = id == selected;
    }

    /// <summary>Gives true once the finish has been held long enough. Who lets go for a moment goes on from there.</summary>
    public bool HoldFinish(bool isHeld)
    {
        if (isHeld)
            finishTimer.Pressing(sounds, FinishSounds);
        else
            finishTimer.Release();
        return finishTimer.Leached;
    }
}
