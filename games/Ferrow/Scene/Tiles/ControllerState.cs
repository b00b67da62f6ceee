namespace GameScene.Ferrow;

/// <summary>
/// A cursor goes from tile to tile, step by step or straight to where the stick points. One button picks a tile up and puts it down on
/// another, one turns over, one held down finishes.
/// </summary>
public sealed class ControllerState : IState
{
    /// <summary>Up to there a stick points nowhere.</summary>
    private const float DeadZone = 0.45f;

    /// <summary>How far a stick goes along an axis when it is tilted as far as it goes between two of them.</summary>
    private const float Diagonal = 0.707f;
    private const float Seconds = 0.1f;

    /// <summary>Where a stick points, from the left, in steps of an eighth of a turn.</summary>
    private static readonly Position[] Around = [new(0, 1), new(0, 2), new(1, 2), new(2, 2), new(2, 1), new(2, 0), new(1, 0), new(0, 0)];

    private static readonly Position Middle = new(1, 1);
    private static readonly Vector3 Grabbed = new(-0.05f, 0.3f, -0.15f);
    private static readonly Vector3 GrabbedBelowStick = new(-0.05f, 0.3f, -0.05f);

    private readonly TileHand hand;
    private readonly ReadOnlyReactiveProperty<FerrowControllerControlType> type;
    private Position cursor = Middle;

    /// <summary>Where the square is in the picture, whose shape may change.</summary>
    private Vector3 middle;
    private TileId? pickup;

    /// <summary>To the right and downwards, by one each.</summary>
    private (int X, int Y) pushed;

    /// <summary>The player has moved on with the button still down: letting go puts the tile down.</summary>
    private bool isDragging;
    private bool isFinishing;

    public ControllerState(TileHand hand, ReadOnlyReactiveProperty<FerrowControllerControlType> type)
    {
        (this.hand, this.type) = (hand, type);
        hand.Ui.Touch?.OfferFinish(hand.Ui.Touch.FinishBottom);
        hand.Ui.Cursor.Root.Active = true;
        hand.Ui.Cursor.LayoutRect.Position = ToScreen(cursor);
        Refresh();
    }

    /// <summary>The cursor goes straight to where the stick points, and back to the middle without it.</summary>
    private bool IsQuick => type.CurrentValue is FerrowControllerControlType.QuickNormal or FerrowControllerControlType.QuickSwap;

    /// <summary>The tile that was pushed away comes into the hand.</summary>
    private bool KeepsSwapped => type.CurrentValue is FerrowControllerControlType.DefaultSwap or FerrowControllerControlType.QuickSwap;

    public bool Update(Controller? controller, Touch? touch)
    {
        var pad = controller?.InGame;
        if (ToScreen(Middle) != middle)
            Refresh();
        MoveCursor(pad?.Vector ?? Vector2.Zero, pad?.SubmitPressing == true);
        if (pickup is { } held)
        {
            Carry(held, pad);
            return false;
        }
        var below = hand.TileSet[cursor].Id;
        if (pad?.SubmitPressingConsume() == true)
        {
            hand.Play(Se.FerrowTilePick);
            Take(below);
        }
        if (pad?.SquarePressingConsume() == true)
            hand.Flip(below);
        isFinishing = pickup == null && pad != null && (isFinishing || pad.CancelPressingConsume()) && pad.CancelPressing;
        return hand.HoldFinish(isFinishing);
    }

    public void Drop()
    {
        Take(null);
        hand.Reset();
        Refresh();
    }

    public void Dispose()
    {
        hand.HoldFinish(false);
        hand.Select(null);
        hand.Ui.Touch?.OfferFinish(null);
        hand.Ui.Cursor.Root.Active = false;
    }

    private void Carry(TileId held, InGameInputCallback? pad)
    {
        var isReleased = isDragging && pad?.SubmitPressing != true;
        if (pad?.CancelPressingConsume() == true)
        {
            PutBack(held);
            return;
        }
        if (pad?.SquarePressingConsume() == true)
            hand.Flip(held);
        if (pad?.SubmitPressingConsume() != true && !isReleased)
            return;
        var below = hand.TileSet[cursor].Id;
        if (below == held)
        {
            PutBack(held);
            return;
        }
        hand.Swap(held, below);
        Take(KeepsSwapped ? below : null);
    }

    private void PutBack(TileId held)
    {
        hand.Play(Se.FerrowTileCancel);
        Take(null);
        hand.PutBack(held);
    }

    private void Take(TileId? tile)
    {
        if (pickup is { } before)
            hand.Tiles[before].IsLifted = false;
        if (tile is { } taken)
            hand.Tiles[taken].IsLifted = true;
        (pickup, isDragging) = (tile, false);
        Refresh();
    }

    private void MoveCursor(Vector2 stick, bool isSubmitting)
    {
        var before = pushed;
        pushed = Follow(stick, before);
        var next = IsQuick ? PointAt(stick) : Step(cursor, before, pushed);
        if (IsQuick)
            FollowStick(stick);
        if (next == cursor)
            return;
        cursor = next;
        isDragging |= pickup != null && isSubmitting && !KeepsSwapped;
        hand.Play(Se.FerrowCursorMove);
        Refresh();
    }

    /// <summary>Between two directions a stick keeps the one that it had. Two keys at once are both pushed.</summary>
    private static (int X, int Y) Follow(Vector2 stick, (int X, int Y) before)
    {
        if (stick.Length() <= DeadZone)
            return default;
        if (MathF.Abs(stick.X) == MathF.Abs(stick.Y))
            return (MathF.Sign(stick.X), -MathF.Sign(stick.Y));
        return Degrees(stick) switch
        {
            > 240 and < 300 => (0, -1),
            > 330 or < 30 => (-1, 0),
            > 150 and < 210 => (1, 0),
            > 60 and < 120 => (0, 1),
            _ => before,
        };
    }

    /// <summary>From the left, against the clock.</summary>
    private static float Degrees(Vector2 stick) => MathF.Atan2(stick.Y, stick.X) * 180 / MathF.PI + 180;

    private static Position PointAt(Vector2 stick) =>
        stick.Length() <= DeadZone ? Middle : Around[(int)((Degrees(stick) + 22.5f) / 45) % Around.Length];

    /// <summary>One step for each new push, however long it lasts. Beyond an edge it goes on at the other.</summary>
    private static Position Step(Position from, (int X, int Y) before, (int X, int Y) now) => new(
        (from.X + (now.X == before.X ? 0 : now.X) + 3) % 3, (from.Y + (now.Y == before.Y ? 0 : now.Y) + 3) % 3);

    private void FollowStick(Vector2 stick)
    {
        var (middle, right) = (ToScreen(Middle), ToScreen(new(2, 1)));
        var way = Vector2.Clamp(stick, new(-Diagonal), new(Diagonal)) * (Vector3.Distance(middle, right) / Diagonal);
        hand.Ui.Cursor.LayoutRect.Position = middle + new Vector3(way, 0);
    }

    /// <summary>Shows where the cursor is, what it holds, and which tile would make room.</summary>
    private void Refresh()
    {
        middle = ToScreen(Middle);
        var ui = hand.Ui.Cursor;
        (ui.Normal.Active, ui.Grab.Active) = (pickup == null, pickup != null);
        var below = hand.TileSet[cursor].Id;
        hand.Select(below == pickup ? null : below);
        var token = Tween.Renew(ui);
        if (!IsQuick)
            ui.LayoutRect.MoveTo(ToScreen(cursor, pickup != null ? Grabbed : default), Seconds, Ease.OutQuart, token).Detach();
        if (pickup is not { } held)
            return;
        var tile = hand.Tiles[held].Transform;
        tile.MoveTo(hand.PlaceOf(cursor) + (IsQuick ? GrabbedBelowStick : Grabbed), Seconds, Ease.OutQuart, Tween.Renew(tile)).Detach();
    }

    private Vector3 ToScreen(Position position, Vector3 lift = default) => new(hand.Camera.WorldToScreen(hand.PlaceOf(position) + lift), 0);
}
