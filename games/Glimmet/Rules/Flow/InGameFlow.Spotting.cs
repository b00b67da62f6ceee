/*
 * Runs one round of searching, from the start of the clock to the look at the finished picture.
 * Spot waits on the finders' moves: Take checks a move and may open a claim in Answering, Show
 * then publishes what came of it and stops or resumes the clock, and Judge settles a pointed place
 * and closes the claim. While one claim is open, no other can be taken.
 */
namespace GameScene.Glimmet;

/// <content>All search for one player's lines, against the same clock.</content>
public sealed partial class InGameFlow
{
    private int claims;

    /// <inheritdoc cref="Match.Answering"/>
    public InputSpotDifferenceChallenge? Answering { get; private set; }

    /// <inheritdoc cref="Match.Claims"/>
    public int Claims => claims;

    /// <summary>Whoever searches; at the end all of them say that they are done.</summary>
    private PlayerId[] Finders => [.. board.Players.Values.Where(player => player != board.MainPlayer).Select(player => player.Id)];

    private async Task Spot()
    {
        var (hider, finders) = (board.MainPlayer!, Finders);
        (claims, Answering) = (0, null);
        using (match.Clock.BeginRound(hider.Id))
        {
            await Publish(new SpotDifferences(board, hider));
            if (board.ScreenMode == ScreenMode.Exclusive)
                await Sync(Moment.Sync);
            await Publish(new SpotDifferencesSynced(board, hider));
            Moment = Moment.Spot;
            match.Clock.Start(() => Finish(finders));
            await WaitForAll<ISearchMove>(finders, Take, move => Show(move, hider), move => move is InputSpotDifferenceFinished);
        }
        // Judge may already have ended the phase through the board; only a search that is still
        // open is closed as timed out.
        if (board.Phase == Phase.SpotDifferences)
            board.TimeUp();
        board.RoundResult();
        await Publish(new SpotDifferencesResult(board, hider));
        await Publish(new AppreciateStart(board, hider, Constant.AppreciateSeconds));
        await Sync(Moment.Appreciate);
        await Publish(new AppreciateFinish(board, hider));
    }

    /// <summary>Goes on when all devices have come as far.</summary>
    private Task Sync(Moment moment)
    {
        Moment = moment;
        return WaitForAll<InputRoundStartSync>(Everybody, _ => { }, _ => Task.CompletedTask);
    }

    /// <summary>A claim that comes too late counts for nothing, but it is no fault.</summary>
    private void Take(ISearchMove move)
    {
        switch (move)
        {
            case InputSpotDifferenceChallenge claim:
                // In milliseconds, both ends included: a limit of 60 allows 0 to 60000.
                Require(claim.Timestamp >= 0 && claim.Timestamp <= board.TimeLimit * 1000L);
                // Show raises the count for each accepted claim. Of two claims numbered 2, the one
                // taken second finds Answering set or, later, the count at 3, and is ignored.
                if (Answering == null && claim.SequenceNumber == claims && board.Phase == Phase.SpotDifferences
                    && board.CanAnswer(claim.Player, claim.Timestamp))
                    Answering = claim;
                break;
            case InputSpot spot:
                Require(Answering?.Player == spot.Player);
                Require(spot.Position.IsWithin(0, 1));
                break;
            default:
                Require(Answering?.Player != move.Player);
                break;
        }
    }

    private async Task Show(ISearchMove move, Player hider)
    {
        switch (move)
        {
            case InputSpotDifferenceChallenge claim when claim == Answering:
                claims++;
                match.Clock.StopAt(claim.Timestamp);
                await Publish(new SpotDifferenceAccept(board, claim));
                break;
            // Refused with no claim open: the claimant's own clock may be paused, so it resumes.
            // With another claim open no case matches, and the clock stays still.
            case InputSpotDifferenceChallenge when Answering == null:
                match.Clock.GoOn();
                break;
            case InputSpot spot:
                await Judge(spot, Answering!, hider);
                break;
            case InputSpotDifferenceFinished:
                await Publish(new SpotDifferenceFinishedReceive(board, move.Player));
                break;
        }
    }

    private async Task Judge(InputSpot spot, InputSpotDifferenceChallenge claim, Player hider)
    {
        // The time of the claim decides, not that of pointing. With 60 seconds, 29499 ms rounds to
        // 29 and is early, while 29500 ms rounds to 30 and is late.
        var isLate = match.Clock.IsSecondHalf(claim.Timestamp);
        var isRight = board.SpotDifferences(claim.Player, claim.Timestamp, spot.Position, isLate);
        await Publish(new Answer(board, hider, spot, claim, isLate, isRight));
        // Cleared before Finish, since Take refuses a done move from the seat that Answering
        // names.
        Answering = null;
        if (board.Phase == Phase.SpotDifferences && !match.Clock.IsOver)
            match.Clock.GoOn();
        else
            Finish(Finders);
    }

    /// <summary>
    /// The people of this device are done when the time is over, or when there is nothing left to find. Simulated ones say so themselves.
    /// </summary>
    private void Finish(PlayerId[] finders)
    {
        if (!match.IsSynced || match.SimulatedSeconds != null)
            return;
        // Both the clock and Judge can call this, so seats that are no longer awaited are left
        // out.
        foreach (var seat in finders.Where(seat => match.IsHere(seat) && match.Awaited.CurrentValue?.Seats.Contains(seat) == true))
            match.InputEvents.Queue(new InputSpotDifferenceFinished(seat));
    }
}
