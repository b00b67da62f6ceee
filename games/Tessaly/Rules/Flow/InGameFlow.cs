/*
 * Leads a game through its stages: roles, order of play, placing the players' objects, turns, and
 * the result. The board holds the rules and the state, and its phase ends the loops here; this
 * code publishes events and waits for inputs around it. Inputs of a seat go through Wait, while
 * placing objects and closing the result concern all users. Events that are just passing are
 * filtered by Fits against the turn player and the phase.
 */
namespace GameScene.Tessaly;

/// <summary>One game from the choice of roles to the closed result.</summary>
public sealed partial class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    /// <summary>
    /// The same board that the match shows to others, so a move made here is seen there at once.
    /// The match must have created it before this flow.
    /// </summary>
    private readonly Board board = match.Board;
    private readonly ActionCodes codes = new(match);

    protected override Task Begin() => Publish(new Setup(board));

    protected override async Task Play()
    {
        await FlowAssignRole();
        await FlowDecidePlayerOrder();
        await FlowPutMyPlayerObject();
        // Tested between turns: a turn that brings the end still runs through its remaining steps,
        // which skip themselves by phase, and publishes its end.
        while (!board.IsEndingPhase)
            await FlowTurn();
        // Achievements and the win or loss are settled before the result is shown, so they don't
        // depend on anybody closing it.
        match.Decide<TessalyPlayRecord>(match.Count, board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new ShowGameResult(board, closed, needClose)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    /// <summary>Only who decides now is seen thinking.</summary>
    protected override bool Fits(IGameViewEvent passing) => passing is ISeatEvent { Player: var thinker } && thinker == board.TurnPlayer.Id
        && board.Phase == passing switch
        {
            SelectRole => Phase.AssignRole,
            SelectOrder => Phase.DecidePlayerOrder,
            DiceRollStart or DiceRollStop => board.Phase == Phase.ReRollDice ? Phase.ReRollDice : Phase.ConsumeOxygen,
            _ => Phase.TakeAction,
        };

    private async Task FlowAssignRole()
    {
        await Publish(new AssignRoleStart(board));
        // Follows the phase rather than the number of players, because a player may answer without
        // a role and be asked again.
        while (board.Phase == Phase.AssignRole)
        {
            match.PlayForAbsent(board.TurnPlayer.Id);
            await Publish(new AssignRole(board));
            var input = await Wait<InputAssignRole>(board.TurnPlayer.Id, move => board.AssignRole(move.Player, move.Role));
            await Publish(new AssignRoleSelect(board, input));
        }
    }

    private async Task FlowDecidePlayerOrder()
    {
        await Publish(new DecideOrderStart(board));
        while (board.Phase == Phase.DecidePlayerOrder)
        {
            // Repeated in every round, as the one to decide may be somebody else now.
            match.PlayForAbsent(board.TurnPlayer.Id);
            await Publish(new DecideOrder(board));
            var input = await Wait<InputDecidePlayerOrder>(
                board.TurnPlayer.Id, move => board.DecidePlayerOrder(move.Player, move.OrderIndex));
            await Publish(new DecideOrderSelect(board, input));
        }
        await Publish(new DecideOrderEnd(board));
    }

    private async Task FlowPutMyPlayerObject()
    {
        // Waits for users, not for the turn player, and publishes progress along the way; the
        // first turn can't start before this is over.
        await Everyone(
            InGameUsers, landed => Publish(new PutMyPlayerObject(board, landed)),
            user => new InputPutMyPlayerObject(user), users => new InputPutMyPlayerObjectAll(users));
        await Publish(new PutMyPlayerObjectAll(board));
    }
}
