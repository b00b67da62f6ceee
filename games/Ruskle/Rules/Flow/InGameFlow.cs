/*
 * Runs one Ruskle game by alternating view events with waits for input. Play goes through
 * category, drawing, vote and answer in that order, which must stay, since Board rejects a move
 * made in the wrong phase. Each step passes the moves to Board, whose state then steers the flow.
 * Beside this, ChoicesOf lists a seat's possible moves, ActOut plays a stroke as temporary events,
 * and Fits filters such events.
 */
namespace GameScene.Ruskle;

/// <summary>One game from the vote for a category to the closed result.</summary>
public sealed class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;

    /// <summary>In the order of play: on one device they decide one after the other.</summary>
    private readonly PlayerId[] everybody = [.. match.Board.PlayerOrder.Select(player => player.Id)];
    /// <summary>
    /// Splits the answer phase in two for ChoicesOf: until it is set, the only choice is to be
    /// ready, and after that the titles are offered.
    /// </summary>
    private bool isReadyToAnswer;

    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat) => board.Phase switch
    {
        Phase.ChooseCategory => board.CategoryOptions.Select(category => new InputChooseCategory(seat, category)),
        Phase.Drawing => [new InputDraw(seat, Doodles.NextStroke(board))],
        Phase.Voting => everybody.Where(suspect => suspect != seat).Select(suspect => new InputVote(seat, suspect)),
        _ when !isReadyToAnswer => [new InputAnswerTitleReady(seat)],
        _ => board.TitleOptions.Select(title => new InputAnswerTitle(seat, title)),
    };

    /// <summary>The others see the stroke while it is drawn.</summary>
    public override async Task ActOut(IGameInputEvent choice, CancellationToken cancellationToken)
    {
        if (choice is not InputDraw { LineStroke.Points: { } points } drawn)
            return;
        var time = 0f;
        foreach (var (i, point) in points.Index())
        {
            // Times count from the start of the stroke, so only the difference is waited: points
            // at 0, 0.1 and 0.25 wait 0, 0.1 and 0.15.
            await Frame.Delay(point.Time - time, cancellationToken);
            time = point.Time;
            match.InputEvents.Queue(new InputViewTemporaryEvent(new DrawingPoints(drawn.Player, i, [point])));
        }
    }

    protected override Task Begin() => Publish(new Setup(board));

    protected override async Task Play()
    {
        await Publish(new GameStart(board));
        await FlowChooseCategory();
        await FlowDraw();
        await FlowVote();
        await FlowAnswerTitle();
        match.Decide<RusklePlayRecord>(match.Count, board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new ShowGameResult(board, closed, needClose)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    /// <summary>Only the turn player's own lines are shown while they are drawn.</summary>
    protected override bool Fits(IGameViewEvent passing) => passing is not DrawingPoints points
        || (board.Phase == Phase.Drawing && points.PlayerId == board.TurnPlayer.Id && points.Points.AreDrawable());

    private async Task FlowChooseCategory()
    {
        await Publish(new ChooseCategory(board));
        await WaitForAll<InputChooseCategory>(
            everybody, move => board.ChooseCategory(move.Player, move.Category),
            move => Publish(new ChooseCategoryUpdate(move, board)));
        await Publish(new ChooseCategoryResult(board));
    }

    private async Task FlowDraw()
    {
        await Publish(new DrawStart(board));
        while (board.Phase == Phase.Drawing)
        {
            // Kept before the wait, because Board.Draw moves TurnPlayer on. The last stroke of
            // this player is then the one just added, already emptied if it wasn't drawable.
            var player = board.TurnPlayer;
            await Publish(new Draw(board));
            await Wait<InputDraw>(player.Id, move => board.Draw(move.Player, move.LineStroke));
            await Publish(new DrawResult(board, player.Id, player.Strokes[^1]));
        }
    }

    private async Task FlowVote()
    {
        await Publish(new Vote(board));
        await WaitForAll<InputVote>(
            everybody, move => board.Vote(move.Player, move.To), move => Publish(new VoteUpdate(move, board)));
        await Publish(new VoteResult(board));
    }

    /// <summary>Who is away answers at once, without having been ready.</summary>
    private async Task FlowAnswerTitle()
    {
        // SettleVote has made the impostor the turn player, whether caught or not.
        var impostor = board.TurnPlayer.Id;
        await Publish(new AnswerTitleReady(board));
        var said = await Wait<IAnswerInput>(impostor, Take);
        isReadyToAnswer = true;
        await Publish(new AnswerTitle(board));
        // An answer that came instead of the ready signal has already moved the board to Result,
        // which would reject another one, so a second wait happens only after a mere ready.
        var answer = said as InputAnswerTitle ?? await Wait<InputAnswerTitle>(impostor, Take);
        await Publish(new AnswerTitleResult(board, answer));

        void Take(IAnswerInput input)
        {
            if (input is InputAnswerTitle answer)
                board.AnswerTitle(answer.Player, answer.Title);
            else
                Require(input.Player == impostor);
        }
    }
}
