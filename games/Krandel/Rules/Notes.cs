/*
 * Keeps a readable record of a game by registering, in the constructor, a handler for each kind of
 * event worth a line, which formats the event and its board into the given writer.
 */
namespace GameScene.Krandel;

/// <summary>Writes a game down, move by move.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<RoundStart>(round =>
        {
            notes.WriteLine($"\nRound {round.Board.CurrentRound}, Krandel card {round.Board.Krandel.Top}");
            foreach (var player in round.Board.PlayerOrder)
                notes.WriteLine($"    {Name(player.Id),-6} {player.Hands[0],2}, {player.Medals} medals");
        });
        On<UpdateKrandel>(turn => notes.WriteLine($"{Name(turn.Player),-6} turns up {turn.Board.Krandel.Top}"));
        // Leaves the line open for the discard that follows. The drawn card is the last in hand,
        // as taking appends it.
        On<TakeCard>(turn => notes.Write($"{Name(turn.Player),-6} takes {turn.Board.Players[turn.Player].Hands[^1]}"));
        On<DiscardCard>(turn => notes.WriteLine($", discards {turn.Card}"));
        // Reads the player's bet, not the amount to reach: with a stake of 2 against 3, it notes
        // 2.
        On<BetCall>(bet => notes.WriteLine($"{Name(bet.Player),-6} calls {bet.Board.Players[bet.Player].Bet}"));
        On<BetRaise>(bet => notes.WriteLine($"{Name(bet.Player),-6} raises to {bet.RaiseTo}"));
        On<BetPass>(bet => notes.WriteLine($"{Name(bet.Player),-6} passes"));
        On<UpdateBetOnPlayer>(bet => notes.WriteLine($"{Name(bet.Player),-6} bets {bet.Bet} on {Name(bet.Target)}"));
        On<RoundResult>(round =>
        {
            var board = round.Board;
            // The lowest card counts together with the Krandel card, so a 2 with a 9 on top shows
            // as 11.
            var cards = board.Participants.Select(player => $"{Name(player.Id)} {board.BattleNumberOf(player)}");
            notes.WriteLine($"    {string.Join(", ", cards)}: {Name(board.RoundWinner!.Id)} wins {board.RoundWinner.WinMedals}");
        });
        On<GameResult>(result =>
        {
            notes.WriteLine();
            foreach (var (rank, player) in result.Board.GetRanking())
                notes.WriteLine($"{rank}. {Name(player.Id)}: {player.Medals}");
        });
    }
}
