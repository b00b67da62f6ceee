namespace GameScene.Halvex;

/// <summary>Where a piece lies, and how large it is there.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation, float Scale)
{
    /// <summary>At once, whatever moves the piece.</summary>
    public void Take(Transform piece)
    {
        Tween.Renew(piece);
        (piece.Position, piece.Rotation, piece.LocalScale) = (Position, Rotation, new Vector3(Scale));
    }
}

/// <summary>
/// Says of every card and chip where it lies. All of that follows from what there is on the table and from the size of the window, never
/// from what happened before.
/// </summary>
/// <param name="order">As they sit around the table, whoever sees their own hand first.</param>
/// <param name="maySee">Whose hands show us their faces.</param>
public sealed class TableLayout(Camera camera, IReadOnlyList<PlayerId> order, Func<PlayerId, bool> maySee)
{
    private const float CardWidth = 0.5f;
    private const float CardDepth = 0.75f;

    private static readonly Quaternion UpsideDown = Rotation.About(Vector3.UnitY, 180);
    private static readonly Quaternion FaceDown = Rotation.About(Vector3.UnitZ, 180);

    private readonly int[] places = SeatPlaces.Of(order.Count);

    /// <summary>Whose hands are laid open, when a round is over.</summary>
    public HashSet<PlayerId> Open { get; } = [];

    public IEnumerable<(CardId Card, Pose Pose)> Cards(Tableau look)
    {
        foreach (var (i, card) in look.ActiveSet.Index())
            yield return (card.Id, InSet(look, i, card.Orientation));
        foreach (var player in order)
        {
            var hand = look.HandOf(player);
            foreach (var (i, card) in hand.Cards.Index())
                yield return (card.Id, player == order[0] ? InOwnHand(hand, i) : InHand(player, hand, i, look.LaidChip != null && hand.IsMarked(i)));
            foreach (var (i, won) in hand.Won.Index())
                yield return (won, Won(player, i));
        }
    }

    /// <summary>Ours pile up beside our hand; those of others lie behind their plates, where nothing is seen of them.</summary>
    public Pose Won(PlayerId player, int index)
    {
        if (player == order[0])
            return InOwnPile(160 + 1.5f * index, index, width: 44, Rotation.About(Vector3.UnitY, 17 * index % 13 - 6) * FaceDown);
        var plane = new CanvasPlane(camera, 9);
        var middle = SeatPlaces.MiddleOf(PlaceOf(player));
        return new Pose(plane.At(middle), plane.Facing * FaceDown, 22 * plane.Unit / CardDepth);
    }

    /// <summary>One that was earned with a card that somebody else has taken.</summary>
    public Pose Earned(PlayerId player, int index) =>
        player == order[0] ? InOwnPile(74 + 5 * index, index, width: 60, Quaternion.Identity) : Won(player, index) with { Scale = 0 };

    /// <summary>Turned over once it has been used.</summary>
    public Pose OwnChip(Tableau look)
    {
        var rotation = Rotation.Look(TableScene.At(0, 0, 1));
        return new Pose(TableScene.OwnChip, look.HandOf(order[0]).CanUseHalvexAndShow ? rotation : rotation * FaceDown, 1.5f);
    }

    /// <summary>Standing on the pedestal, each over its left neighbour.</summary>
    public Pose InSet(Tableau look, int index, Orientation orientation)
    {
        const float Size = 1.7f, Widest = 3.3f, Lean = 16;
        var count = look.ActiveSet.Count;
        var pitch = MathF.Min(0.66f, (Widest - Size * CardWidth) / Math.Max(count - 1, 1));
        var side = count == 1 ? 0 : index == 0 ? -1 : index == count - 1 ? 1 : 0;
        var (aside, lift) = look.IsOffered ? (0.22f * side, side != 0 || count == 1 ? 0.12f : 0) : (0, 0);
        var (sin, cos) = MathF.SinCos(Lean * MathF.PI / 180);
        var (up, towardsUs) = (TableScene.At(0, cos, sin), TableScene.At(0, sin, -cos));
        var foot = TableScene.Pedestal + TableScene.At((index - (count - 1) / 2f) * pitch + aside, 0, -0.35f);
        var middle = foot + up * (Size * CardDepth / 2 + lift) + towardsUs * (0.012f * index);
        return new Pose(middle, Turn(Rotation.Look(up, towardsUs), orientation), Size);
    }

    /// <summary>A chip before the set, where a card has been taken from it.</summary>
    public Pose InPlaceOfCard(Tableau look, int index) => new(
        TableScene.Pedestal + TableScene.At(index == 0 ? -0.72f : 0.72f, 0.03f, -0.55f), Rotation.Look(TableScene.At(0, 0, 1)), 1.4f);

    /// <summary>A slight arc that leaves room for the buttons below it.</summary>
    private Pose InOwnHand(HandState hand, int index)
    {
        const float Bottom = 113, Pitch = 47, Rise = 15;
        var (size, count) = (CanvasPlane.Size, hand.Cards.Count);
        var larger = Math.Clamp((size.Y - 450) / 450, 0, 1);
        var (width, widest) = (78 + 39 * larger, 590 + 90 * larger);
        var pitch = MathF.Min(Pitch * width / 78, (widest - width) / Math.Max(count - 1, 1));
        var away = index - (count - 1) / 2f;
        var plane = new CanvasPlane(camera, 5);
        var tilt = 0.9f * away;
        var height = Bottom + 70 * larger + width * CardDepth / CardWidth / 2 - 0.09f * away * away + (hand.IsMarked(index) ? Rise : 0);
        var place = plane.At(new Vector2(size.X / 2 + pitch * away, height), nearer: 1.2f * index);
        var rotation = Turn(plane.Facing * Rotation.About(Vector3.UnitY, tilt), hand.Cards[index].Orientation);
        return new Pose(place, Open.Contains(order[0]) || maySee(order[0]) ? rotation : rotation * FaceDown, width * plane.Unit / CardWidth);
    }

    /// <summary>A fan above the plate; to other players it shows its backs until the round is over.</summary>
    /// <param name="isTried">The card has just been taken from the table: all know it, and see how it is turned.</param>
    private Pose InHand(PlayerId player, HandState hand, int index, bool isTried)
    {
        const float Width = 32, Widest = 132, Pitch = 13;
        var (count, larger) = (hand.Cards.Count, TallSize.Factor);
        var pitch = MathF.Min(Pitch, (Widest - Width) / Math.Max(count - 1, 1));
        var away = index - (count - 1) / 2f;
        var plane = new CanvasPlane(camera, 8.5f);
        var height = 31 - 0.12f * away * away + (hand.IsMarked(index) ? 9 : 0);
        var middle = SeatPlaces.MiddleOf(PlaceOf(player)) + new Vector2(pitch * away, height) * larger;
        var rotation = plane.Facing * Rotation.About(Vector3.UnitY, 2.4f * away);
        return new Pose(
            plane.At(middle, nearer: 1.2f * index),
            isTried || Open.Contains(player) || maySee(player) ? Turn(rotation, hand.Cards[index].Orientation) : rotation * FaceDown,
            Width * larger * plane.Unit / CardWidth);
    }

    private Pose InOwnPile(float height, int index, float width, Quaternion turn)
    {
        // In a tall window the ground comes near, and the button below is larger.
        var plane = new CanvasPlane(camera, 5);
        var middle = new Vector2(CanvasPlane.Size.X - 46, height + (ScreenUtility.IsTall ? 32 : 0));
        return new Pose(plane.At(middle, nearer: 1.2f * index), plane.Facing * turn, width * plane.Unit / CardWidth);
    }

    private int PlaceOf(PlayerId player) => places[order.Index().First(seat => seat.Item == player).Index];

    private static Quaternion Turn(Quaternion rotation, Orientation orientation) =>
        orientation == Orientation.Up ? rotation : rotation * UpsideDown;
}
