/*
 * Runs a whole game on the match's board. Begin deals the first round and Play then repeats turns,
 * scoring and dealing until the board says that the game is finished. In a turn, Take lets the
 * board carry out a player's move, and Publish tells about it with a view event that holds the
 * same live board, so whoever handles the event reads the position after the move. ActOut runs
 * beside this and only shows a choice being considered, without changing the board.
 */
namespace GameScene.Zentro;

/// <summary>One game from the first round to the closed result.</summary>
public sealed class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;

    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat) => QuickActionNpc.ListMoves(seat, board);

    /// <summary>Lets the rules do a move; they refuse the wrong step of a turn.</summary>
    public static void Take(Board board, IGameInputEvent move)
    {
        switch (move)
        {
            case InputDrawCardFromPile draw:
                board.DrawCardFromPile(draw.Player);
                break;
            case InputTakeCardFromMarket take:
                board.TakeCardFromMarket(take.Player, take.Card);
                break;
            case InputPutCardToMarket put:
                board.PutCardToMarket(put.Player, put.Card);
                break;
            case InputPutCardToEstablished put:
                board.PutCardToEstablished(put.Player, put.Card);
                break;
            default:
                throw new ForbiddenMoveException("no move");
        }
    }

    /// <summary>Points at a card, then thinks about where to put it.</summary>
    public override async Task ActOut(IGameInputEvent choice, CancellationToken cancellationToken)
    {
        // Drawing and taking give null here, so only putting down a card from the hand is acted
        // out.
        CardId? card = choice switch
        {
            InputPutCardToMarket put => put.Card,
            InputPutCardToEstablished put => put.Card,
            _ => null,
        };
        if (card == null)
            return;
        // Half of the time passes after pointing at the card and half after turning to the areas.
        // Without simulated seconds both pauses are zero.
        var pause = match.SimulatedSeconds.GetValueOrDefault() / 2;
        Pass(new SelectCard(board.TurnPlayer, card));
        await Frame.Delay(pause, cancellationToken);
        Pass(new AreaSelecting(board.TurnPlayer));
        await Frame.Delay(pause, cancellationToken);

        void Pass(IGameViewTemporaryEvent passing) => match.InputEvents.Queue(new InputViewTemporaryEvent(passing));
    }

    protected override Task Begin()
    {
        board.SetUpRound();
        return Publish(new Setup(board));
    }

    protected override async Task Play()
    {
        // Begin has already dealt the first round, so the loop deals only after a scoring, and
        // only if another round follows. After the last one the board keeps its final position for
        // the result.
        await Publish(new GameStart(board));
        while (!board.GameFinished)
        {
            await Publish(new RoundStart(board));
            while (!board.WaitPointCalculation)
                await FlowTurn();
            await FlowPointCalculation();
            if (!board.GameFinished)
                board.SetUpRound();
        }
        await CloseByEveryone(
            (closed, needClose) => Publish(new ShowGameResult(board, closed, needClose)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    /// <summary>A card that is pointed at belongs to the hand of whose turn it is.</summary>
    protected override bool Fits(IGameViewEvent passing) =>
        board is { InPlay: true, Phase: Phase.PutCard } && (passing is not ISeatEvent { Player: var player } || player == board.TurnPlayer);

    private async Task FlowTurn()
    {
        await Publish(new TurnStart(board));
        await Publish(await Wait<IGameInputEvent>(board.TurnPlayer, move => Take(board, move)));
        // The first move takes a card and the second puts one down. Both waits look alike because
        // the board itself tells the steps apart by its phase.
        await Publish(await Wait<IGameInputEvent>(board.TurnPlayer, move => Take(board, move)));
        await Publish(new TurnFinish());
    }

    private async Task FlowPointCalculation()
    {
        // Scoring comes first, since it settles the points that the event shows and whether the
        // game is finished.
        board.CalculatePoint();
        await Publish(new PointCalculation(board));
        // Only the last round decides the match, and it does so before the wait for closing, so
        // the record doesn't depend on anyone closing the result.
        if (board.GameFinished)
            match.Decide<ZentroPlayRecord>(match.Count, board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new ShowRoundResult(board, closed, needClose)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
        await Publish(new HideRoundResult());
    }

    /// <summary>
    /// Take throws on any other kind of move, so a move that it has accepted finds its event here.
    /// </summary>
    private Task Publish(IGameInputEvent move) => move switch
    {
        InputDrawCardFromPile draw => Publish(new DrawCardFromPile(board, draw)),
        InputTakeCardFromMarket take => Publish(new TakeCardFromMarket(board, take)),
        InputPutCardToMarket put => Publish(new PutCardToMarket(board, put)),
        InputPutCardToEstablished put => Publish(new PutCardToEstablished(board, put)),
        _ => Task.CompletedTask,
    };
}
