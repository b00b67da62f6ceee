/*
 * Works out from a board where each piece lies or stands, without moving anything itself. Of walks
 * the track and lets AddSpace place what is on each space, then adds the robot and the piles, and
 * returns a fresh dictionary. Standing and TopOf give the height and direction of people, on the
 * track and at the base alike. Positions are those of SceneElements: the base is -1, and the
 * track's list is one ahead of them.
 */
namespace GameScene.Tessaly;

/// <summary>Where everything belongs that a board has on the table. What is missing there is out of play, or somebody carries it.</summary>
internal sealed class BoardPlaces(SceneElements scene, BoardPieces pieces)
{
    public const float CardHeight = 0.005f;

    /// <summary>From the rover's wheels to its seat.</summary>
    public const float Seat = 0.135f;

    /// <summary>The rover is longer than a space: it stands a little beyond its own.</summary>
    private const float Aside = 0.09f;

    private const float SupplyHeight = 0.031f;
    private const float GeneratorHeight = 0.036f;
    private const float SlabHeight = 0.028f;

    /// <summary>Turns a flat thing over.</summary>
    public static readonly Quaternion Over = Rotation.About(Vector3.UnitZ, 180);

    private static readonly Quaternion Back = Rotation.About(Vector3.UnitY, 180);

    /// <summary>Between people at the base, who stand in one or two rows, so that every face can be seen.</summary>
    private static readonly Vector2 AtBase = new(0.235f, 0.36f);

    /// <summary>
    /// Counts the entries before the space and takes off one for the base: the first entry gives
    /// -1, the second 0. A space that isn't on the track isn't noticed; it gives the number just
    /// after the last one.
    /// </summary>
    public static int PositionOf(Board board, Space space) => board.Track.TakeWhile(other => other != space).Count() - 1;

    /// <summary>
    /// The reverse of PositionOf: -1 gives entry 0, the base. A position beyond the track throws.
    /// </summary>
    public static Space SpaceAt(Board board, int position) => board.Track.ElementAt(position + 1);

    public Dictionary<SceneObject, Place> Of(Board board)
    {
        var places = new Dictionary<SceneObject, Place>();
        foreach (var (steps, space) in board.Track.Index())
            AddSpace(board, places, space, steps - 1);
        if (board.RobotExists)
            places[pieces.Robot] = Standing(board, PositionOf(board, board.Robot.Position), null, isFacingForward: true, isRiding: false);
        // Stack puts the first thing at the bottom, so the stock is reversed to have its first
        // chip on top. The card piles below are not reversed: their last card is on top.
        Stack(board.StockedOgsChips.Reverse().Select(id => pieces.Generators[id]), scene.OgsPosition, GeneratorHeight, askew: 9);
        Stack(board.StockedRoutePieces.Reverse().Select(id => pieces.Slabs[id]), scene.RoutePosition, SlabHeight, askew: 9);
        Stack(board.DrawPile.Select(card => pieces.Cards[card.Id]), scene.PilePosition, CardHeight, isOver: true);
        Stack(board.DiscardPile.Select(card => pieces.Cards[card.Id]), scene.DiscardPosition, CardHeight);
        Stack(board.RemainStormCards.Select(card => pieces.Cards[card.Id]), scene.StormPosition, CardHeight);
        return places;

        void Stack(IEnumerable<SceneObject> things, Transform place, float height, float askew = 3, bool isOver = false)
        {
            // The index sets both the height and the slant, so a thing keeps its look while those
            // below it stay. With cards of 0.005, number 0 is at 0.003 and number 1 at 0.008.
            foreach (var (i, thing) in things.Index())
                places[thing] = Pile(place, i, height, isOver).Askew(i, askew);
        }
    }

    /// <summary>Of a card on a pile, counted from below.</summary>
    public static Place Pile(Transform pile, int number, float height = CardHeight, bool isOver = false) =>
        new(pile.Position + new Vector3(0, height * (number + 0.6f), 0), isOver ? pile.Rotation * Over : pile.Rotation);

    /// <summary>Where somebody stands on a space, or the robot if nobody is named.</summary>
    public Place Standing(Board board, int position, Player? player, bool isFacingForward, bool isRiding)
    {
        var turned = isFacingForward ? Quaternion.Identity : Back;
        var lift = new Vector3(0, isRiding ? Seat : 0, 0);
        // The base has no entry in ChipPosition, so -1 must not get to the index below. People
        // there are spread out by PlaceAtBase instead and stand on the ground, without the height
        // of a chip or a slab.
        if (position != SceneElements.Base)
        {
            var space = scene.ChipPosition[position];
            return new(space.Position + lift + new Vector3(0, TopOf(SpaceAt(board, position)), 0), space.Rotation * turned);
        }
        return new(scene.BoardPosition.Position + PlaceAtBase(board, player) + lift, scene.BoardPosition.Rotation * turned);
    }

    /// <summary>
    /// Counts all of the board's players and not just those at the base, so nobody shifts when
    /// another sets out. With three players and the robot there are four people in two rows: the
    /// robot is number 3, alone in row 1, and gets x = 0 and z = (0.5 - 1) * 0.36 = -0.18.
    /// </summary>
    private static Vector3 PlaceAtBase(Board board, Player? player)
    {
        const int InRow = 3;
        var people = board.Players.Count + (board.RobotExists ? 1 : 0);
        // The robot takes the number after the last player, which relies on player ids running
        // from 0 without gaps.
        var number = player?.Id.Value ?? people - 1;
        // The second division rounds up: three people need one row, four need two.
        var (row, rows) = (number / InRow, (people + InRow - 1) / InRow);
        var width = Math.Min(people - row * InRow, InRow);
        return new((number % InRow - (width - 1) / 2f) * AtBase.X, 0, ((rows - 1) / 2f - row) * AtBase.Y);
    }

    private static float TopOf(Space space)
    {
        // A slab adds its height once to whatever lies below: on a supply the top is at 0.031 +
        // 0.028 = 0.059. Spaces with no chip start at 0.
        var ground = space switch { SupplySpace => SupplyHeight, OgsSpace => GeneratorHeight, CollectedSpace => 0.013f, _ => 0 };
        return ground + (space.Pieces.Any(piece => piece is RoutePiece) ? SlabHeight : 0);
    }

    /// <summary>
    /// Also works for the base, since SpaceAt accepts -1. The rover has two sources: its own space
    /// while nobody rides it, otherwise the piece of the player who does.
    /// </summary>
    private void AddSpace(Board board, Dictionary<SceneObject, Place> places, Space space, int position)
    {
        var ground = scene.SpaceAt(position);
        switch (space)
        {
            // The chip's id makes its slant differ from its neighbours' and stay the same each
            // time places are worked out.
            case SupplySpace { Chip: var chip }:
                places[pieces.Supplies[chip.Id]] = Lying(SupplyHeight, chip.Id.Value, chip.IsFacedUp);
                break;
            case CollectedSpace { CollectedChipId: var id }:
                places[pieces.Gathered[id]] = Lying(0.013f, id.Value, isOver: false);
                break;
            case OgsSpace { OgsChipId: var id, IsBroken: var isBroken }:
                places[pieces.Generators[id]] = Lying(GeneratorHeight, id.Value, isBroken);
                break;
            case RoverSpace { IsRidden: false }:
                places[pieces.Rover] = new(ground.Position + Vector3.Transform(new(Aside, 0, 0), ground.Rotation), ground.Rotation * Back);
                break;
        }
        foreach (var piece in space.Pieces)
        {
            switch (piece)
            {
                case RoutePiece { RoutePieceId: var id }:
                    // TopOf already includes the slab, so half its height is taken off to get its
                    // middle: 0.059 - 0.014 = 0.045 on a supply.
                    places[pieces.Slabs[id]] = new(ground.Position + new Vector3(0, TopOf(space) - SlabHeight / 2, 0), ground.Rotation);
                    break;
                case PlayerPiece { Player: var player }:
                    var place = Standing(board, position, player, player.IsFacingForward, player.IsRidingRover);
                    places[pieces.Explorers[player.Id]] = place;
                    // The rider's place was lifted by Seat, so taking it off again puts the wheels
                    // back on the ground, with the rover facing as its rider does.
                    if (player.IsRidingRover)
                        places[pieces.Rover] = place.Raised(-Seat);
                    break;
            }
        }

        // They can be read from the front, wherever they lie.
        Place Lying(float height, int number, bool isOver) => new Place(
            ground.Position + new Vector3(0, height / 2 + 0.001f, 0), isOver ? Over : Quaternion.Identity).Askew(number, 10);
    }
}
