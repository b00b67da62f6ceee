namespace GameScene.Ferrow;

/// <summary>What a hand can do with a player's tiles, whatever moves it.</summary>
/// <param name="tileSet">The player's own, which the board doesn't know before the player is done.</param>
public sealed class TileHand(TileSquare square, TileSet tileSet, TileControlUi ui, Camera camera, InGameSoundPlayer sounds)
{
    /// <summary>Heard while the finish is held down, from its beginning on.</summary>
    private static readonly Se[] FinishSounds =
        [Se.FerrowCompPushKeep1, Se.FerrowCompPushKeep2, Se.FerrowCompPushKeep3, Se.FerrowCompPushKeep4, Se.None];

    /// <summary>Of a tile's upper side, from its middle.</summary>
    private const float TileTop = 0.07f;

    /// <summary>A hand that only passes by moves nothing.</summary>
    private const float SecondsToStay = 0.07f;
    private const float SecondsToSlide = 0.12f;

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
        Tiles[id1].IsLifted = false;
        tileSet.Swap(id1, id2);
        square.Animator.Swap(tileSet[id1], tileSet[id2]);
    }

    /// <summary>Back to where it came from.</summary>
    public void PutBack(TileId id)
    {
        Tween.Renew(Tiles[id].Transform);
        Tiles[id].IsLifted = false;
        Tiles[id].Transform.Position = PlaceOf(tileSet[id].Position);
    }

    /// <summary>
    /// Whose place it is there, in pixels. A tile that is still on its way to that place is the one: a quick hand needn't wait for it.
    /// </summary>
    public TileId? FindTile(Vector2 place)
    {
        if (camera.ScreenToRay(place).MeetLevel(PlaceOf(default).Y + TileTop) is not { } point)
            return null;
        foreach (var position in Position.All)
        {
            var middle = PlaceOf(position);
            if (MathF.Max(MathF.Abs(point.X - middle.X), MathF.Abs(point.Z - middle.Z)) <= TableScene.Apart / 2)
                return tileSet[position].Id;
        }
        return null;
    }

    /// <summary>Comes a little nearer, from where it belongs.</summary>
    public void Lift(TileId id)
    {
        PutBack(id);
        Tiles[id].IsLifted = true;
    }

    /// <summary>Shows where it will go if the hand, which has stayed over it for a moment, puts its tile there.</summary>
    public void MakeWay(TileId id, Position hole) => Slide(id, hole, SecondsToStay);

    public void ComeBack(TileId id) => Slide(id, tileSet[id].Position, 0);

    public Vector3 PlaceOf(Position position) => square.PlaceOf(position);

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

    private void Slide(TileId id, Position to, float wait)
    {
        Run(Tiles[id].Transform, Tween.Renew(Tiles[id].Transform)).Detach();

        async Task Run(Transform tile, CancellationToken token)
        {
            await Tween.Wait(wait, token);
            await tile.MoveTo(PlaceOf(to), SecondsToSlide, Ease.OutQuart, token);
        }
    }
}
