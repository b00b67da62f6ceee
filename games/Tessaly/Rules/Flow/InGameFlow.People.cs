/*
 * Makes moves for simulated people and shows the others a hint of some of them. ChoicesOf reads
 * the board's phase and returns a single input, mostly by asking the explorer, which tries actions
 * on the match's own board and takes them back. ActOut gets such an input, queues what the player
 * seems to be looking at, and waits a moment.
 */
using VelkCore.Random;

namespace GameScene.Tessaly;

/// <content>Simulated people play to win, think twice now and then, and let the others see what they think about.</content>
public sealed partial class InGameFlow
{
    /// <summary>
    /// Compared with a fresh random number whenever an action is due and the last one can be taken
    /// back.
    /// </summary>
    private const double ThinksTwice = 0.06;
    private const float SecondsToShow = 0.7f;

    private readonly SimulatedExplorer explorer = new(match.Board);

    /// <summary>
    /// The order of the TakeAction cases matters: second thoughts come before the search. When the
    /// explorer finds no action worth taking, the last case answers with a commit, which ends the
    /// actions. Order of play and robot fall through to it, too: first free place, no step.
    /// </summary>
    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat) =>
    [
        board.Phase switch
        {
            Phase.AssignRole => new InputAssignRole(seat, explorer.ChooseRole()),
            Phase.ConsumeOxygen => new InputRollDice(seat, explorer.ChooseCard()),
            Phase.ReRollDice => new InputReRollDice(seat, explorer.RollsAgain()),
            Phase.TakeAction when board.CanRevertAction(seat) && LinqExtensions.DefaultRandom.Next() < ThinksTwice =>
                new InputRevertAction(match.InputEvents.GetUniqueCommandCode(), seat),
            Phase.TakeAction when explorer.NextAction() is { } command => new InputTakeAction(match.InputEvents.GetUniqueCommandCode(), seat, command),
            Phase.ReplenishOxygen => new InputReplenishOxygen(seat, explorer.DrawsAgain()),
            _ => MinimalMove.Of(board),
        },
    ];

    public override async Task ActOut(IGameInputEvent choice, CancellationToken cancellationToken)
    {
        // Sharing has to be matched before other actions, or its details would be lost and just
        // the menu shown.
        IGameViewTemporaryEvent[] thoughts = choice switch
        {
            InputTakeAction { Command: ContainerSharing sharing, Player: var player } =>
            [
                new TakeActionSelectMenu(player, sharing.Type),
                new SelectContainerSharingState(
                    player, sharing.Target, sharing.SentOxygenCards, sharing.SentSupplyChips, sharing.ReceivedOxygenCards, sharing.ReceivedSupplyChips),
            ],
            InputTakeAction { Command: { } command } action => [new TakeActionSelectMenu(action.Player, command.Type)],
            InputAssignRole { Role: { } role } chosen => [new SelectRole(chosen.Player, role)],
            InputDecidePlayerOrder chosen => [new SelectOrder(chosen.Player, chosen.OrderIndex)],
            _ => [],
        };
        // Dice, cards and commits have nothing to show, so they cost no delay.
        if (thoughts.Length == 0)
            return;
        foreach (var thought in thoughts)
            match.InputEvents.Queue(new InputViewTemporaryEvent(thought));
        await Frame.Delay(SecondsToShow, cancellationToken);
    }
}
