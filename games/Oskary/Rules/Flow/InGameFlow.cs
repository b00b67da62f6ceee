/*
 * Plays a game by turns of changing the board and publishing what changed: each round is set up,
 * announced, played turn by turn and then resolved. The board's Phase ends both loops, so rounds
 * and turns are not counted here. Each Publish is awaited before the board changes again, which
 * matters because the events carry the live board.
 */
namespace GameScene.Oskary;

/// <summary>One game from the first round to the closed result.</summary>
public sealed class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;

    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat) =>
        Enumerable.Range(0, Constant.Suspects).Select(suspect => new InputDeclareCriminal(seat, suspect));

    protected override Task Begin() => Publish(new Setup(board));

    protected override async Task Play()
    {
        await Publish(new GameStart(board));
        while (board.Phase != Phase.GameResult)
        {
            board.SetUp();
            await Publish(new RoundStart(board));
            while (board.Phase == Phase.DeclareCriminal)
                await FlowTurn();
            board.RoundResult();
            await Publish(new RoundResult(board));
        }
        // Comes after the loop because Count reads the ranking, which is final only once the phase
        // is GameResult.
        match.Decide<OskaryPlayRecord>(match.Count, board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new ShowGameResult(board, closed, needClose)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    private async Task FlowTurn()
    {
        await Publish(new TurnStart(board));
        // Kept from before the wait, so that the event names who accused even when the declaration
        // has moved TurnPlayer on.
        var player = board.TurnPlayer.Id;
        var input = await Wait<InputDeclareCriminal>(
            player, move => board.DeclareCriminal(move.Player, move.DeclareIndex));
        await Publish(new DeclareCriminal(player, board, input));
        await Publish(new TurnEnd(board));
    }
}
