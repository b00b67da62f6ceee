using GameScene.Pindle.Window;

namespace GameScene.Pindle;

/// <summary>
/// Lets the players of this device lay a face or choose a card. When their time is over, the face is done as it is, and the guess wrong.
/// </summary>
public sealed class ControllerRunner(Match match, PartsController hands, InGameWindow window, ReadOnlyReactiveProperty<bool> timeOver)
    : ControllerRunner<IGameInputEvent, IGameViewEvent>(match, timeOver)
{
    private readonly Board board = match.Board;
    private double began;
    private PlayerId late;

    /// <summary>Names whoever has let the time run out.</summary>
    public void TellTimeRanOut() => window.TellGuessByChance(late).Detach();

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        if (decision.Seats.Count == 0 || board.Phase == Phase.Result)
            return null;

        // Whoever comes back hears first of what has happened meanwhile, and isn't faster than those who have guessed.
        var isLate = !match.IsSynced;
        await Frame.Until(() => match.IsSynced, cancellationToken);
        var seat = SeatOf(decision);
        if (seat != board.FaceMaker.Id)
        {
            began = GameTime.Time - (isLate ? match.LongestGuess / 1000.0 : 0);
            if (board.Phase == Phase.Guess && match.Face.Count == 0)
                return Standard(decision);
            var (card, time) = await window.Vote(seat, cancellationToken);
            return new InputGuess(seat, card, isLate ? Voting.TimeSince(began) : time);
        }

        // Hands of simulated people are seen like those of others.
        if (match.SimulatedSeconds != null)
            return null;
        using var calling = AskedPlayers.Call(match.Seats[seat]);
        await hands.Make(seat, ((IUserOrGuestPlayer)match.Seats[seat]).ToOperator(), cancellationToken);
        return new InputMakeFaceFinish(seat);
    }

    protected override IGameInputEvent? Standard(Decision decision)
    {
        if (decision.Seats.Count == 0 || board.Phase == Phase.Result)
            return null;
        var seat = SeatOf(decision);
        if (seat != board.FaceMaker.Id)
            return new InputGuess(late = seat, NpcController.WrongCard(board), Voting.TimeSince(began));
        hands.Let();
        return new InputMakeFaceFinish(seat);
    }

    protected override bool IsDecidedByGame(IGameInputEvent standard) => standard is not InputMakeFaceFinish;

    /// <summary>The face comes first.</summary>
    private PlayerId SeatOf(Decision decision) =>
        board.Phase == Phase.MakeFace && decision.Seats.Contains(board.FaceMaker.Id) ? board.FaceMaker.Id : decision.Seats[0];
}
