/*
 * Runs a turn as a fixed row of steps. A step publishes a prompt, waits for the turn player's
 * input, changes the board in the callback given to Wait, and publishes the result. Those board
 * calls also move the phase on, and the phase decides whether the optional steps run and how long
 * the loops go on. Codes of taken actions are kept beside the board, so both must be changed in
 * the same order.
 */
namespace GameScene.Tessaly;

/// <content>A turn: the robot, the dice, the actions, and oxygen at a generator. The board skips what isn't to be done.</content>
public sealed partial class InGameFlow
{
    private async Task FlowTurn()
    {
        // An explorer who does nothing would soon be the end of everybody.
        match.PlayForAbsent(board.TurnPlayer.Id);
        await Publish(new TurnStart(board));
        await FlowMoveRobot();
        await FlowRollDice();
        await FlowReRollDice();
        await FlowTakeAction();
        await FlowReplenishOxygen();
        await Publish(new TurnEnd(board));
    }

    private async Task FlowMoveRobot()
    {
        // Without this check a turn that has no robot to move would wait for an input that doesn't
        // fit.
        if (board.Phase != Phase.MoveRobot)
            return;
        await Publish(new MoveRobot(board));
        var input = await Wait<InputMoveRobot>(board.TurnPlayer.Id, move => board.MoveRobot(move.Player, move.Step));
        await Publish(new MoveRobotResult(board, input));
    }

    private async Task FlowRollDice()
    {
        await Publish(new RollDice(board));
        // One input does two things: the card is spent first, then the dice are rolled. There is
        // no phase check here, as this step belongs to every turn.
        var input = await Wait<InputRollDice>(board.TurnPlayer.Id, move =>
        {
            board.ConsumeOxygen(move.Player, move.CardId);
            board.RollDice(move.Player);
        });
        await Publish(new RollDiceResult(board, input));
    }

    private async Task FlowReRollDice()
    {
        if (board.Phase != Phase.ReRollDice)
            return;
        await Publish(new ReRollDice(board));
        var input = await Wait<InputReRollDice>(board.TurnPlayer.Id, move => board.ReRollDice(move.Player, move.ReRoll));
        await Publish(new ReRollDiceResult(board, input));
    }

    private async Task FlowTakeAction()
    {
        // Read once before the loop, so that the closing event names who acted, even if the board
        // has another turn player by then.
        var player = board.TurnPlayer.Id;
        while (board.Phase == Phase.TakeAction)
        {
            await Publish(new TakeAction(board));
            // Read before the wait, because the input may change the board. Codes from another
            // turn number are dropped when the next action is remembered.
            var turn = board.TurnCount;
            // A commit has no case here: it publishes nothing itself, and the loop ends when the
            // phase has changed.
            switch (await Wait<IActionInput>(player, Take))
            {
                case InputTakeAction taken:
                    codes.Remember(turn, taken.Code);
                    await Publish(new TakeActionResult(board, player, taken.Command!));
                    break;
                case InputRevertAction reverted:
                    // Takes the latest remembered code off the stack, so the board must have
                    // undone that same action just before.
                    codes.Forget(reverted.Code);
                    await Publish(new TakeActionRevert(board));
                    break;
            }
        }
        await Publish(new TakeActionEnd(board, player));
    }

    private void Take(IActionInput move)
    {
        switch (move)
        {
            case InputTakeAction action:
                board.TakeAction(action.Player, action.Command);
                break;
            case InputRevertAction:
                board.RevertAction(move.Player);
                break;
            // Among the action inputs, this is the commit.
            default:
                board.CommitAction(move.Player);
                break;
        }
    }

    /// <summary>At a working generator, card by card.</summary>
    private async Task FlowReplenishOxygen()
    {
        // The phase is checked again after each answer, so the board decides whether another card
        // may be drawn.
        while (board.Phase == Phase.ReplenishOxygen)
        {
            await Publish(new ReplenishOxygen(board));
            var input = await Wait<InputReplenishOxygen>(board.TurnPlayer.Id, move => board.ReplenishOxygen(move.Player, move.Draw));
            await Publish(new ReplenishOxygenResult(board, input));
        }
    }
}
