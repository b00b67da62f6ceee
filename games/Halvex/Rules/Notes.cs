/*
 * Subscribes to the match's view events in the constructor and writes a few lines of text for
 * each. The handlers read the live board that the event carries, so a line shows the state at the
 * moment the event is handled.
 */
namespace GameScene.Halvex;

/// <summary>Writes a game down, turn by turn.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<RoundStart>(round => notes.WriteLine($"\nRound {round.Board.CurrentRound}, {Name(round.Board.StartPlayer.Id)} begins"));
        On<ChangeCardsOrientation>(choice => notes.WriteLine(
            $"    {Name(choice.Player),-6} {(choice.ChangeOrientation ? "turns" : "keeps")} {HandOf(choice.Board, choice.Player)}"));
        // The move has been applied by now, so the set on the table and the hand are those after
        // it.
        On<TurnAction>(turn => notes.WriteLine(
            $"{turn.Board.Turn,3} {Name(turn.Player),-6} {Tell(turn.Move),-14} "
            + $"{string.Join(' ', turn.Board.ActiveSet),-24} has {HandOf(turn.Board, turn.Player)}"));
        On<RoundResult>(round =>
        {
            notes.WriteLine($"    {round.Board.RoundEndReason}");
            // Gains carry their sign, as in +5, -2 or a plain 0, next to the total that already
            // includes them.
            foreach (var player in round.Board.PlayerOrder)
                notes.WriteLine($"    {Name(player.Id),-6} {player.LastRoundGainScore,3:+0;-0;0}, {player.Score} in all");
        });
        On<ShowGameResult>(result =>
        {
            notes.WriteLine();
            foreach (var (rank, player) in result.Board.GetRanking())
                notes.WriteLine($"{rank}. {Name(player.Id)}: {player.Score}");
        });
    }

    private static string HandOf(Board board, PlayerId player) => string.Join(' ', board.PlayerOf(player).Hand);

    /// <summary>
    /// HalvexAndShow falls to the last case, as would any new kind of move.
    /// </summary>
    private static string Tell(Move move) => move switch
    {
        Move.Halvex => "takes",
        Move.Show => "shows",
        _ => "takes and shows",
    };
}
