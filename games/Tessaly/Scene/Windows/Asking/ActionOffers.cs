/*
 * Turns the commands that the board allows for an action into places on the track, each paired
 * with its command, so that pressing a place yields the finished command. An empty list means that
 * the board allows none.
 */
namespace GameScene.Tessaly;

/// <summary>Where on the track the turn player can do something.</summary>
internal static class ActionOffers
{
    public static List<PlaceOffer<ActionCommand>> Of(Board board, ActionType action)
    {
        var from = BoardPlaces.PositionOf(board, board.TurnPlayer.Position);
        // Only moves show a price. Every step that the board offers must be among these ways, or
        // the lookup below throws.
        var costs = action == ActionType.Move ? board.TurnPlayer.GetAvailableMoveSteps().ToDictionary(way => way.Step, way => way.Cost) : null;
        return [.. board.GetAvailable(action).Select(command => new PlaceOffer<ActionCommand>(PlaceOf(command), command))];

        // From position 5, a slab laid backwards is offered on 4, while a supply put down is
        // offered beside 5. Checking a supply has no place and would throw.
        TrackPlace PlaceOf(ActionCommand command) => command switch
        {
            MoveCommand move => TrackPlace.On(from + move.Step, costs![move.Step]),
            ActivateOgs generator => TrackPlace.Beside(from, generator.Forward),
            DevelopRoute slab => TrackPlace.On(from + (slab.Forward ? 1 : -1)),
            GatherSupply gathering => TrackPlace.On(from + (gathering.Forward ? 1 : -1)),
            AbandonSupply dropping => TrackPlace.Beside(from, dropping.Forward),
            ContainerSharing sharing => TrackPlace.OfPerson(BoardPlaces.PositionOf(board, board.Players[sharing.Target].Position)),
            _ => throw new ArgumentOutOfRangeException(nameof(command), command, null),
        };
    }
}
