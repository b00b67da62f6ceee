/*
 * Drives a game round by round: it publishes what is about to happen, waits for the input of
 * whoever has to move, has Take apply it to the board and publishes the outcome. The board's phase
 * decides how long each loop goes on, so the flow keeps no progress of its own. Within a round,
 * actions, bets, bets on others and the result must follow in that order, as the board throws on a
 * step outside its phase.
 */
namespace GameScene.Krandel;

/// <summary>One game from the first round to the closed result.</summary>
public sealed class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;

    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat) => QuickActionNpc.ListMoves(seat, board);

    /// <summary>Lets the rules do a move; they refuse the wrong step of a round.</summary>
    public static void Take(Board board, IGameInputEvent move)
    {
        switch (move)
        {
            case InputActionUpdateKrandel update:
                board.UpdateKrandel(update.Player);
                break;
            case InputActionTakeCard take:
                board.TakeCard(take.Player);
                break;
            case InputDiscardCard discard:
                board.DiscardCard(discard.Player, discard.Card);
                break;
            case InputBetCall call:
                board.Call(call.Player);
                break;
            case InputBetRaise raise:
                board.Raise(raise.Player, raise.RaiseTo);
                break;
            case InputBetPass pass:
                board.Pass(pass.Player);
                break;
            case InputBetOnPlayer support:
                board.BetOnPlayer(support.Player, support.Target, support.Bet);
                break;
            default:
                throw new ForbiddenMoveException("no move");
        }
    }

    protected override Task Begin() => Publish(new Setup(board));

    protected override async Task Play()
    {
        await Publish(new GameStart(board));
        while (board.Phase != Phase.GameResult)
        {
            board.SetUpRound();
            await Publish(new RoundStart(board));
            // Each pass is one player's whole turn; the last player's turn moves the board to Bet
            // and ends the loop.
            while (board.Phase == Phase.Action)
                await FlowAction();
            await FlowBet();
            await FlowBetOnPlayer();
            board.RoundResult();
            await Publish(new RoundResult(board));
        }
        // Only after the loop, because the last RoundResult adds the achievements that depend on
        // the final medals.
        match.Decide<KrandelPlayRecord>(match.Count, board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new GameResult(board, closed, needClose)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    private async Task FlowAction()
    {
        // Kept in a local, since the move passes the turn on and TurnPlayer may then be somebody
        // else.
        var player = board.TurnPlayer.Id;
        await Publish(new Action(board, player));
        // In this phase the board accepts one other move, taking a card, which leaves the same
        // player in Discard; hence the second wait below.
        if (await Wait<IGameInputEvent>(player, move => Take(board, move)) is InputActionUpdateKrandel)
        {
            await Publish(new UpdateKrandel(board, player));
            return;
        }
        await Publish(new TakeCard(board, player));
        var discard = await Wait<InputDiscardCard>(player, move => Take(board, move));
        await Publish(new DiscardCard(board, player, discard.Card));
    }

    private async Task FlowBet()
    {
        await Publish(new BetStart(board));
        while (board.Phase == Phase.Bet)
        {
            var player = board.TurnPlayer.Id;
            await Publish(new Bet(board, player));
            // The board has already refused whatever isn't a bet, so the last case can only be a
            // call.
            await (await Wait<IGameInputEvent>(player, move => Take(board, move)) switch
            {
                InputBetRaise raise => Publish(new BetRaise(board, player, raise.RaiseTo)),
                InputBetPass => Publish(new BetPass(board, player)),
                _ => Publish(new BetCall(board, player)),
            });
        }
        await Publish(new BetFinish(board));
    }

    private async Task FlowBetOnPlayer()
    {
        // Empty when nobody passed, but also when all but one did: the board then skips to
        // RoundResult, although it has supporters.
        PlayerId[] supporters = board.Phase == Phase.BetOnPlayer ? [.. board.Supporters.Select(player => player.Id)] : [];
        await Publish(new BetOnPlayer(board, supporters));
        if (supporters.Length == 0)
            return;
        // The last argument turns true with the final stake, because that one moves the board on
        // to RoundResult.
        await WaitForAll<InputBetOnPlayer>(
            supporters, move => Take(board, move),
            move => Publish(new UpdateBetOnPlayer(board, move.Player, move.Target, move.Bet, board.Phase != Phase.BetOnPlayer)));
        await Publish(new BetOnPlayerFinish(board));
    }
}
