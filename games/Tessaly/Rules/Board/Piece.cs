namespace Game.Tessaly;

/// <summary>Something on a space. Nobody can stop there, and passing it costs nothing.</summary>
public abstract class Piece;

public sealed class PlayerPiece(Player player) : Piece
{
    public Player Player { get; } = player;
}

public sealed class RoutePiece(RoutePieceId id) : Piece
{
    public RoutePieceId RoutePieceId { get; } = id;
}

public sealed class RobotPiece : Piece;

/// <summary>The engineer's helper: one more to walk past. At the base it isn't in anybody's way.</summary>
public sealed class Robot(Space position)
{
    public RobotPiece Piece { get; } = new();

    public Space Position { get; internal set; } = position;

    public static bool CanStop(Space space) => space is BaseSpace || (space is not RoverSpace && space.Pieces.Count == 0);
}
