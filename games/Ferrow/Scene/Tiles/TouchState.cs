namespace GameScene.Ferrow;

/// <summary>A finger or the mouse: a tap turns a tile over, a drag puts it onto another.</summary>
public sealed class TouchState : IState
{
    /// <summary>On the way of a tile in the hand; a shorter way is a tap.</summary>
    private const float DragDistance = 0.15f;

    /// <summary>How high above the table a tile is carried.</summary>
    private const float HoldingHeight = 0.3f;

    private const int MostHits = 8;

    private readonly TileHand hand;
    private readonly TouchControlUi ui;
    private readonly RayHit[] hits = new RayHit[MostHits];
    private Vector2 lastTouch;
    private Vector3 pickupPosition;
    private (HoldingState State, TileId Tile) holding;

    public TouchState(TileHand hand)
    {
        (this.hand, ui) = (hand, hand.Ui.Touch!);
        ui.FinishButton.Object.Active = true;
        ShowFlipButtons(true);
    }

    private enum HoldingState
    {
        None,

        /// <summary>Touched, and not yet moved.</summary>
        Dirty,
        Holding,
    }

    public bool Update(Controller? controller, Vector2? touch)
    {
        PlaceFlipButtons();
        if (holding.State != HoldingState.None)
            Move(touch);
        else if (touch is { } place && FindTile(place, null) is { } tile)
            (holding, pickupPosition) = ((HoldingState.Dirty, tile), OnPlane(place));
        if (hand.HoldFinish(ui.FinishButton.Holding))
            return true;
        if (touch is not { } now)
            return false;
        lastTouch = now;
        if (holding.State == HoldingState.Holding)
        {
            hand.Tiles[holding.Tile].Transform.Position = OnPlane(now);
            hand.Select(FindTile(now, holding.Tile));
        }
        return false;
    }

    public void Drop()
    {
        holding = default;
        hand.Reset();
        ShowFlipButtons(true);
    }

    public void Dispose()
    {
        hand.HoldFinish(false);
        hand.Select(null);
        ui.FinishButton.Object.Active = false;
        ShowFlipButtons(false);
    }

    private void Move(Vector2? touch)
    {
        var (state, tile) = holding;
        if (touch is { } place)
        {
            if (state == HoldingState.Dirty && Vector3.Distance(OnPlane(place), pickupPosition) > DragDistance)
            {
                hand.Play(Se.FerrowTilePick);
                Tween.Renew(hand.Tiles[tile].Transform);
                holding = (HoldingState.Holding, tile);
                ShowFlipButtons(false);
            }
            return;
        }
        holding = default;
        hand.Select(null);
        ShowFlipButtons(true);
        if (state == HoldingState.Holding && FindTile(lastTouch, tile) is { } other)
        {
            hand.Swap(tile, other);
            return;
        }
        hand.PutBack(tile);
        if (state == HoldingState.Dirty)
            hand.Flip(tile);
        else
            hand.Play(Se.FerrowTileCancel);
    }

    /// <summary>The tile whose middle is nearest to the finger.</summary>
    /// <param name="except">The one in the hand, which would always be hit.</param>
    private TileId? FindTile(Vector2 place, TileId? except)
    {
        var (nearest, shortest) = ((TileId?)null, float.MaxValue);
        foreach (var hit in hits.AsSpan(0, hand.Camera.GetTouchGameObjectAllRawWithoutUi(place, hits)))
        {
            var distance = Vector3.DistanceSquared(hit.Point, hit.Collider.Transform.Position);
            if (distance < shortest && hand.FindTile(hit.Collider.Object) is { } tile && tile != except)
                (nearest, shortest) = (tile, distance);
        }
        return nearest;
    }

    private Vector3 OnPlane(Vector2 place) => hand.Camera.ScreenToRay(place).MeetLevel(HoldingHeight) ?? Vector3.Zero;

    private void ShowFlipButtons(bool isShown)
    {
        PlaceFlipButtons();
        foreach (var button in ui.FlipButtons)
            button.Object.Active = isShown;
    }

    private void PlaceFlipButtons()
    {
        foreach (var (place, button) in ui.FlipButtons.Index())
            button.Position = new Vector3(hand.Camera.WorldToScreen(hand.PlaceOf(new Position(place)) + new Vector3(0, 0, 0.2f)), 0);
    }
}
