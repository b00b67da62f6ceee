namespace GameScene.Morvane;

public static class BoardExtensions
{
    public static IReadOnlyPlayer PlayerOf(this IReadOnlyBoard board, PlayerId id) => board.Players[id];

    /// <summary>A number that every member gets for the same board.</summary>
    public static uint GenerateRandomValue(this IReadOnlyBoard board) => FastHash.CalculateHash(
        (uint)board.Air, (uint)board.Round, (uint)board.TurnPlayer.Value, (uint)board.Players.Values.Sum(player => player.Position));
}
