/*
 * Turns a decision of the match into an input event for the first of its seats. Ask gets the
 * answer from the windows, and Standard makes one without waiting for a player. Both choose by the
 * phase of the board and share the category wish, so that seats on the same device send the same
 * one.
 */
using GameScene.Ruskle.Window;

namespace GameScene.Ruskle;

/// <summary>Asks the players of this device. Who doesn't answer in time wishes, suspects and knows nothing, and a stroke ends where it is.</summary>
public sealed class ControllerRunner(Match match, RuskleWindows windows)
    : ControllerRunner<IGameInputEvent, IGameViewEvent>(match, windows.Time.CountdownFinished)
{
    private readonly Board board = match.Board;
    /// <summary>
    /// Keeps the first wish, from a player or from Standard; other seats get a copy with their own
    /// Player. It is not reset, so it holds for as long as this runner.
    /// </summary>
    private InputChooseCategory? chosen;

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        if (decision.Seats is not [var seat, ..])
            return null;
        var player = match.Seats[seat];
        switch (board.Phase)
        {
            case Phase.ChooseCategory:
                // One wish for all who share this device.
                chosen ??= new InputChooseCategory(seat, await windows.Categories!.Ask(cancellationToken));
                return chosen with { Player = seat };
            case Phase.Drawing:
                // A match with SimulatedSeconds set gets null here, without opening the paper for
                // a stroke.
                return match.SimulatedSeconds == null ? new InputDraw(seat, await Draw(seat, player, cancellationToken)) : null;
            case Phase.Voting:
                return new InputVote(seat, await Vote(seat, player, cancellationToken));
            // The title takes two answers in one phase. Until IsReady is true only readiness is
            // asked for and sent; after that the same phase falls to the default case, which asks
            // for the title itself. Standard makes the same distinction.
            case Phase.AnswerTitle when !windows.Titles!.IsReady:
                await windows.Titles.AskReady(player, cancellationToken);
                return new InputAnswerTitleReady(seat);
            default:
                return new InputAnswerTitle(seat, await windows.Titles!.Ask(player, cancellationToken));
        }
    }

    protected override IGameInputEvent? Standard(Decision decision)
    {
        if (decision.Seats is not [var seat, ..])
            return null;
        switch (board.Phase)
        {
            case Phase.ChooseCategory:
                chosen ??= new InputChooseCategory(seat, null);
                return chosen with { Player = seat };
            case Phase.Drawing:
                return new InputDraw(seat, windows.Canvas.Drawing.Interrupt());
            case Phase.AnswerTitle when !windows.Titles!.IsReady:
                return new InputAnswerTitleReady(seat);
            default:
                return NpcController.Pass(seat, board);
        }
    }

    /// <summary>
    /// False for a stroke and for readiness, true for any other event, such as a category wish.
    /// </summary>
    protected override bool IsDecidedByGame(IGameInputEvent standard) => standard is not (InputDraw or InputAnswerTitleReady);

    private async Task<LineStroke> Draw(PlayerId seat, IPlayer player, CancellationToken cancellationToken)
    {
        // The word is offered only where several share the device. Being disposed at the end of
        // the method, the offer also ends when drawing is cancelled.
        using var word = match.MyPlayerIds.Count > 1 ? windows.InGame.OfferWord(board, (IUserOrGuestPlayer)player) : null;
        // Points are passed on as temporary view events while the stroke is being drawn; the
        // returned stroke is what becomes the input.
        return await windows.Canvas.Drawing.Draw(
            ((IUserOrGuestPlayer)player).ToOperator(), match.MyPlayerIds.Count > 1,
            (start, points) => Pass(new InputViewTemporaryEvent(new DrawingPoints(seat, start, points))), cancellationToken);
    }

    private async Task<PlayerId> Vote(PlayerId seat, IPlayer player, CancellationToken cancellationToken)
    {
        // The next one has as much time, from when the buttons are there.
        windows.Time.Hide();
        await windows.InGame.CallVoter(player, match.MyPlayerIds.Count > 1, cancellationToken);
        windows.Time.Start(match.TimeLimit, match.TimeLimit, enableSe: true, myTurn: true);
        return await windows.InGame.AskVote(seat, cancellationToken);
    }
}
