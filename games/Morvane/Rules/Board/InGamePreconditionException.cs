namespace Game.Morvane;

public enum PreconditionCheckError
{
    NotInPlay,
    NotExpectedPhase,
    NotMyTurn,
    InvalidOperation,
}

/// <summary>The rules don't allow a move; the board has not changed.</summary>
public sealed class InGamePreconditionException(PreconditionCheckError error) : Exception($"InGamePreConditionException: {error}")
{
    public PreconditionCheckError Error { get; } = error;
}
