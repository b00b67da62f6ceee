namespace GameScene.Ferrow;

/// <summary>A finger or the mouse: a tap turns a tile over, a drag puts it onto another.</summary>
public sealed class TouchState : IState
{
    /// <summary>On the way of a tile in the hand; a shorter way is a tap.</summary>
    private const float DragDistance = 0.15f;

    /// <summary>How high above the table a tile is carried.</summary>
    private const float HoldingHeight = 0.3f;

    private readonly TileHand hand;
    private readonly TouchControlUi ui;

    /// <summary>Where a finger is, or was when it let go.</summary>
    private Vector2 lastTouch;
    private Vector3 pickupPosition;
    private (HoldingState State, TileId Tile) holding;

    /// <summary>Makes way for the tile in the hand.</summary>
    private TileId? target;

    public TouchState(TileHand hand)
    {
        (this.hand, ui) = (hand, hand.Ui.Touch!);
        ui.OfferFinish(ui.FinishButton.Object);
        ShowFlipButtons(true);
    }

    private enum HoldingState
    {
        None,

        /// <summary>Touched, and not yet moved.</summary>
        Dirty,
        Holding,
    }

    public bool Update(Controller? controller, Touch? touch)
    {
        PlaceFlipButtons();

        // A quick hand is up and down again within one frame, and elsewhere.
        if (holding.State != HoldingState.None && touch is not { IsNew: false })
            Release();
        lastTouch = touch?.Place ?? lastTouch;
        if (holding.State == HoldingState.Dirty && Vector3.Distance(OnPlane(lastTouch), pickupPosition) > DragDistance)
            Take();
        if (holding.State != HoldingState.None && touch?.IsDown != true)
            Release();
        if (holding.State == HoldingState.None && touch?.IsDown == true && hand.FindTile(lastTouch) is { } tile)
            Press(tile);
        if (holding.State == HoldingState.Holding)
        {
            hand.Tiles[holding.Tile].Transform.Position = OnPlane(lastTouch);
            Aim(FindTarget());
        }
        return hand.HoldFinish(ui.FinishButton.Holding);
    }

    public void Drop()
    {
        (holding, target) = (default, null);
        hand.Reset();
        ShowFlipButtons(true);
    }

    public void Dispose()
    {
        hand.HoldFinish(false);
        hand.Select(null);
        ui.OfferFinish(null);
        ShowFlipButtons(false);
    }

    /// <summary>The tile answers at once, whether it will be turned over or carried.</summary>
    private void Press(TileId tile)
    {
        (holding, pickupPosition) = ((HoldingState.Dirty, tile), OnPlane(lastTouch));
        hand.Lift(tile);
        hand.Select(tile);
    }

    private void Take()
    {
        hand.Play(Se.FerrowTilePick);
        holding.State = HoldingState.Holding;
        hand.Select(null);
        ShowFlipButtons(false);
    }

    private void Release()
    {
        var (state, tile) = holding;
        Aim(state == HoldingState.Holding ? FindTarget() : null);
        holding = default;
        hand.Select(null);
        ShowFlipButtons(true);
        if (target is { } other)
        {
            target = null;
            hand.Swap(tile, other);
            return;
        }
        hand.PutBack(tile);
        if (state == HoldingState.Dirty)
            hand.Flip(tile);
        else
            hand.Play(Se.FerrowTileCancel);
    }

    private void Aim(TileId? next)
    {
        if (next == target)
            return;
        if (target is { } before)
            hand.ComeBack(before);
        if (next is { } now)
            hand.MakeWay(now, hand.TileSet[holding.Tile].Position);
        hand.Select(target = next);
    }

    /// <summary>The tile that would make room for the one in the hand.</summary>
    private TileId? FindTarget() => hand.FindTile(lastTouch) is { } tile && tile != holding.Tile ? tile : null;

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
        {
            button.Position = new Vector3(hand.Camera.WorldToScreen(hand.PlaceOf(new Position(place)) + new Vector3(0, 0, 0.2f)), 0);
            button.LocalScale = new Vector3(OnlinePlaces.Now.SquareSize);
        }
    }
}
