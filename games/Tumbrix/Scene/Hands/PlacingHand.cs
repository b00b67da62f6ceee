using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>Where a player wants the piece. A person and a chest slide along the plank of their turn, wherever the hand is.</summary>
internal sealed class PlacingHand(PlacementTest test)
{
    /// <summary>From the middle of the raft, for a plank: it is over the sea there. What stands on it gets to its end.</summary>
    private const float Farthest = 17;

    /// <summary>From the plank: so far away somebody wants to put the piece elsewhere.</summary>
    private const float FarBeside = 1.5f;

    private const float EdgeWidth = 1;

    /// <summary>Keys have stopped where the middle of the plank would leave the pile. Pushed once more, they get it over the edge.</summary>
    private bool isAtEdge;
    private bool mayLeave;

    /// <summary>In the frame before.</summary>
    private bool isMoving;

    private PutObjectState step;
    private Posture? plank;

    /// <summary>Where it last lay on more than an edge.</summary>
    private Posture? steady;

    /// <summary>Seen from above.</summary>
    public Vector2 Cursor { get; private set; }

    public Quaternion Rotation { get; private set; }

    /// <summary>Where the piece is if nobody moves it any more: where it was last allowed, or, with the hand over the sea, where it last lay well.</summary>
    public Posture? Accepted { get; private set; }

    public bool IsBesidePlank => Vector2.Distance(Cursor, OnPiece(Cursor)) > FarBeside;

    /// <param name="lumber">On which it has to stand.</param>
    public void Take(PutObjectState piece, Vector3 place, Quaternion rotation, Posture? lumber)
    {
        (step, plank, Cursor, Rotation) = (piece, lumber, new Vector2(place.X, place.Z), rotation);
        Accepted = steady = null;
    }

    public void Turn(float degrees) =>
        Rotation = Quaternion.Normalize(Ludaro.Engine.Rotation.About(Vector3.UnitY, degrees) * Rotation);

    /// <summary>
    /// A pointer goes where it likes. Keys and sticks stop where the sea begins, but get over people and chests. What is let go
    /// over the sea is back where it last lay well; over a person or a chest it waits for the next push.
    /// </summary>
    public void Move(PlacingWish wish)
    {
        var reach = new Vector2(Farthest + (plank == null ? 0 : PieceShape.Lumber.Size.X / 2));
        var next = Vector2.Clamp(Cursor + wish.Move, -reach, reach);
        if (wish.IsDragged)
            Cursor = next;
        else if (wish.Move == default)
            LetGo();
        else if (step == PutObjectState.PutLumber)
            Push(next);
        else
            Cursor = OnPiece(next);
        isMoving = wish.IsDragged || wish.Move != default;
    }

    private void LetGo()
    {
        (mayLeave, isAtEdge) = (mayLeave || isAtEdge, false);
        Cursor = OnPiece(Cursor);
        if (isMoving && !Try().IsSupported && Accepted is { } place)
            Cursor = new Vector2(place.Position.X, place.Position.Z);
    }

    /// <summary>Along an edge it slides.</summary>
    private void Push(Vector2 next)
    {
        var before = Cursor;
        Cursor = ((Vector2[])[next, next with { Y = before.Y }, next with { X = before.X }]).FirstOrDefault(CanReach, before);
        isAtEdge |= Cursor != next;
        mayLeave &= Cursor.LengthSquared() >= before.LengthSquared();
    }

    /// <summary>What would come of it there.</summary>
    public Seating Try()
    {
        var seating = test.PutOnGround(step, High(OnPiece(Cursor)), Rotation);
        if (seating.IsOk)
        {
            Accepted = new Posture(seating.Position, Rotation);
            steady = LiesWell(Cursor) ? Accepted : steady;
        }
        else if (!seating.IsSupported)
        {
            Accepted = steady ?? Accepted;
        }
        return seating;
    }

    private bool CanReach(Vector2 place) => place.LengthSquared() < Cursor.LengthSquared()
        || (test.PutOnGround(step, High(place), Rotation).IsSupported && (mayLeave || LiesWell(place) || !LiesWell(Cursor)));

    /// <summary>Its middle is over the pile, and not just at the edge.</summary>
    private bool LiesWell(Vector2 place) => test.IsOverPile(High(place * (1 + EdgeWidth / MathF.Max(place.Length(), EdgeWidth))));

    private static Vector3 High(Vector2 place) => new(place.X, 0, place.Y);

    private Vector2 OnPiece(Vector2 place)
    {
        if (plank is not { } lumber)
            return place;
        var near = OnPlank.Nearest(lumber, PlacementTest.ShapeOf(step), High(place));
        return new Vector2(near.X, near.Z);
    }
}
